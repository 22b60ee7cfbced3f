/*
 * Shows one appreciation as a card and shares that card as a picture. The row and its direction
 * arrive in the route params, while the hook below the screen owns the ref to the card, the
 * promise of its picture and the guard on presses. The card's layout starts the capture, and the
 * share button awaits that same promise before it opens the share sheet.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { sayNotShared } from '@/patterns/colleagues/shareView';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useOneAtATime } from '@/patterns/acting/useOneAtATime';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { captureView } from '@/platform/capture';
import { sharePicture } from '@/platform/share';
import { IconButton } from '@/ui/IconButton';
import { COLORS, SIZES } from '@/ui/theme';
import { AppreciationCard } from '../parts/AppreciationCard';
import { Confetti } from '../parts/Confetti';
import type { OpenedRow } from '../records';
import { PeerHead } from './rows';

const TITLE = 'Appreciate Details';
const FILE = 'document';

export function AppreciateDetails({ route }: ScreenProps<OpenedRow>) {
  const { item, isAppreciate } = route.params;
  const { frame, capture, shareToFacebook } = useCardPicture();
  // This return has to stay below the hook call, since React needs the same hooks in the same
  // order at each render.
  if (!item) return <NoRecord title={TITLE} />;

  return (
    <Page title={TITLE}>
      <PeerHead row={item} />
      <View testID="card" ref={frame} collapsable={false} onLayout={capture} style={styles.frame}>
        <AppreciationCard
          of={item}
          signature={isAppreciate ? item.senderSignature : item.employeeName}
          hasFooter
        />
      </View>
      <Confetti top={20} height={250} loops />
      <IconButton
        name="share"
        label="Share"
        size={30}
        color="#1877F2"
        onPress={() => void shareToFacebook()}
        style={styles.share}
      />
    </Page>
  );
}

/** The picture is taken once, when the card has been drawn. A press that comes sooner waits for it. */
function useCardPicture() {
  const frame = useRef<View>(null);
  // Holds the promise and not its result, so a press during the capture awaits the one already
  // running.
  const picture = useRef<Promise<string>>(undefined);
  const oneAtATime = useOneAtATime();

  function capture() {
    // A later layout or press finds the promise and starts nothing. A failed capture resolves to
    // an empty address instead of rejecting, and the press below reads that as failure.
    if (frame.current) picture.current ??= captureView(frame.current, FILE).catch(() => '');
  }

  const shareToFacebook = () =>
    oneAtATime(async () => {
      // Starts the capture if no layout has done so, or if an earlier failure has cleared the
      // promise.
      capture();
      const address = await picture.current;
      // The picture is kept here, so the next press shares it without a new capture. If the sheet
      // itself rejects, the outer catch tells the user.
      if (address) return sharePicture({ address, name: FILE, message: 'Appreciation Card' });
      picture.current = undefined; // so that trying again can succeed
      sayNotShared();
    }).catch(sayNotShared);

  return { frame, capture, shareToFacebook };
}

/** How far the button reaches beyond its glyph. */
const REACH = 7;

const styles = StyleSheet.create({
  // A JPEG would turn a see-through ground black.
  frame: { paddingHorizontal: 12, paddingVertical: 8, backgroundColor: COLORS.white },
  share: { position: 'absolute', top: SIZES.height / 6.8 - REACH, right: 22 - REACH },
});
