/*
 * Shows the controls for picking or photographing a file, and below them the state of that file.
 * The attachment passed in holds the file and does the uploading; this code only calls its
 * functions and draws what it reports. Whether the picture is open is the one thing kept here.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { PictureView } from './PictureView';
import type { UploadedFileRecord } from './uploadFile';
import type { Attachment } from './useAttachment';

type Props = {
  attachment: Attachment;
  /**
   * Both the text on the line and its accessible name.
   */
  label?: string;
  /** A small spinner stands in place of the held file. */
  isSending?: boolean;
};

/** The line that picks a picture, or another in its place, and under it the held one. */
export function AttachmentField({ attachment, label = 'File Upload', isSending }: Props) {
  // One state shows at a time: sending goes before uploading, and uploading before the held file.
  // So while a replacement uploads, the cancel button stands where the file's line was. With none
  // of the three, only the picking line is drawn.
  const { file, busy, pick, cancel, drop } = attachment;
  return (
    <View style={styles.field}>
      <View style={styles.line}>
        <Box aria-label={label} onPress={() => void pick('photos')} style={styles.main}>
          <Icon name="file-upload" color={COLORS.primary} />
          <CustomTextNew text={label} txtColor={COLORS.primary} txtWeight="600" />
        </Box>
        <IconButton
          name="photo-camera"
          label="Take a photo"
          color={COLORS.primary}
          onPress={() => void pick('camera')}
        />
      </View>
      {isSending ? (
        <ActivityIndicator aria-label="Sending" color={COLORS.primary} style={styles.sending} />
      ) : busy ? (
        <View style={[styles.line, styles.held]}>
          <View style={styles.main}>
            <ActivityIndicator aria-label="Uploading" size={24} color={COLORS.primary} />
            <CustomTextNew text="Uploading..." subTxt />
          </View>
          <IconButton removes name="close" label="Cancel upload" size={20} onPress={cancel} />
        </View>
      ) : (
        file && <FileLine file={file} onDrop={drop} />
      )}
    </View>
  );
}

/**
 * The held file: a press on its name opens the picture, and the cross calls `onDrop`.
 */
function FileLine({ file, onDrop }: { file: UploadedFileRecord; onDrop: () => void }) {
  // Lives only as long as this line. When an upload or a sending takes its place, the state is
  // lost, and the picture starts closed afterwards.
  const [isShown, setIsShown] = useState(false);
  // A stored record knows only the id of its document.
  const name = orText(file.fileName, 'Document');
  // The picture is found by the file's id, not by its name, so a file shown as "Document" opens in
  // the same way.
  return (
    <View style={[styles.line, styles.held]}>
      <Box aria-label={name} onPress={() => setIsShown(true)} style={styles.main}>
        <Icon name="image" color={COLORS.graySubText} />
        <CustomTextNew text={name} numberOfLines={1} txtStyle={styles.name} />
      </Box>
      <IconButton removes name="close" label="Remove file" size={20} onPress={onDrop} />
      <PictureView fileId={file.globalFileUrlId} open={isShown} onClose={() => setIsShown(false)} />
    </View>
  );
}

/**
 * `held` has to come after `line` in a style array, since the later entry wins: it turns the
 * dashed border solid. `sending` is 50 high to match a held line, which is 48 for `main` plus a
 * border of 1 above and below, so the form does not jump when the spinner takes over.
 */
const styles = StyleSheet.create({
  field: { gap: 8 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLORS.lightGray,
    borderRadius: 8,
  },
  held: { borderStyle: 'solid', borderColor: COLORS.newGray, backgroundColor: COLORS.newGray },
  main: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 48,
    paddingLeft: 12,
  },
  sending: { height: 50 },
  name: { flex: 1, fontSize: 14, textDecorationLine: 'underline' },
});
