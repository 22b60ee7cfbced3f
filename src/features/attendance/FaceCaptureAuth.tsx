/*
 * Takes a photo of a face and sends it, with the user's id, to the face service, either to teach
 * the face or to compare it. Both buttons go through captureFor, which takes the picture, shows it
 * and runs the action it was given; byValidity then turns the answer into success or refusal.
 * While either action is busy, all three buttons are disabled.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { IMAGES } from '@/assets/images';
import { faceServiceURL } from '@/config';
import { asRecord, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { useAction } from '@/patterns/acting/useAction';
import { useOneAtATime } from '@/patterns/acting/useOneAtATime';
import { Page } from '@/patterns/Page';
import { captureFace } from '@/platform/faceCapture';
import { Picture } from '@/platform/picture';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';

/**
 * Makes an operation whose body differs only in the key that holds the picture: image for a scan,
 * images for a training.
 */
const showing = (post: string, field: string) =>
  operation<[id: Id, face: string]>({
    post,
    at: faceServiceURL,
    body: (id, face) => ({ id, [field]: face }),
  });

const SCAN = {
  call: showing(apiEndpoints.check_attendance, 'image'),
  says: { done: 'Face mathced', otherwise: "Face doesn't mathced" },
};
const TRAIN = {
  call: showing(apiEndpoints.train, 'images'),
  says: { done: 'Face train succesfull', otherwise: 'Try again' },
};

/**
 * Only a literal true counts as done. A missing record, a missing validity or the text "true" is
 * refused, and the words under otherwise are shown.
 */
const byValidity = (answer: unknown) =>
  ({ is: asRecord(answer)?.validity === true ? 'done' : 'refused' }) as const;

/** A trial of attendance by face. No menu leads here. */
export function FaceCaptureAuth() {
  const { intEmployeeId } = useUser();
  const [face, setFace] = useState<string>();
  const scan = useAction<[Id, string]>({ ...SCAN, as: byValidity });
  const train = useAction<[Id, string]>({ ...TRAIN, as: byValidity });
  // One guard for both buttons. It covers the time the camera is open, when neither action is busy
  // yet and the buttons can still be pressed.
  const pickOnce = useOneAtATime();
  const busy = scan.busy || train.busy;

  async function captureFor(action: typeof scan) {
    const captured = await pickOnce(captureFace);
    if (!captured) return;
    setFace(captured);
    // Passes the picture itself rather than the state, which holds the new face only from the next
    // render on.
    action.run(intEmployeeId, captured);
  }

  const button = (text: string, onPress: () => void) => (
    <CustomButtonNew btnText={text} disabled={busy} onBtnPress={onPress} btnstyle={styles.button} />
  );

  return (
    <Page title="Test Face Scan" contentContainerStyle={styles.page}>
      <LoadingContainer isLoading={busy} />
      <Picture
        source={face ? { uri: `data:image/png;base64,${face}` } : IMAGES.NoImage}
        label={face && 'Captured face'}
        style={styles.face}
      />
      {button('Face Scan', () => void captureFor(scan))}
      {button('Face Train', () => void captureFor(train))}
      {button('Reset', () => setFace(undefined))}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  face: {
    width: 150,
    height: 150,
    marginTop: 72,
    marginBottom: 24,
    borderRadius: 75,
    backgroundColor: COLORS.newGray,
  },
  button: { width: 220, marginTop: 12 },
});
