/*
 * Draws the controls of a running selection: buttons to add files and submit, the files added so
 * far, and the fields for comment and bill number. Each part gets the same `Selection` and keeps
 * nothing of the bill itself, so they can stand in different places of a screen and still act on
 * one bill. Both the list of orders and the details of one order show them only while the
 * selection is on. The submit dialog is rendered among the buttons, so it can only appear where
 * they are mounted.
 */
import { StyleSheet, View } from 'react-native';
import { useOpenFile } from '@/patterns/files/useOpenFile';
import { Box } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { orText } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import type { Selection } from './useSelection';

// What a list of receipts shows while some of them are selected.

/** For the app bar. */
export const SelectionButtons = ({ of: { files, submit } }: { of: Selection }) => (
  <View style={styles.buttons}>
    <CustomButtonNew
      btnText="Upload"
      bgColor={COLORS.statusBar}
      onBtnPress={files.add}
      btnstyle={styles.button}
    />
    <CustomButtonNew
      btnText="Submit"
      bgColor={COLORS.statusBar}
      onBtnPress={submit.run}
      btnstyle={styles.button}
    />
    {submit.dialog}
  </View>
);

/** The uploaded files by their names. */
export function SelectionFiles({ of: { files } }: { of: Selection }) {
  // The `overlay` belongs to this call of the hook and has to be rendered along with the names
  // that open the files.
  const { openFile, overlay } = useOpenFile();
  return (
    <View style={styles.files}>
      {files.files.map((file) => (
        <View key={file.id} style={styles.file}>
          <Box onPress={() => openFile(file.id)} style={styles.name}>
            <CustomTextNew text={orText(file.fileName, file.id)} numberOfLines={1} txtSize={13} />
          </Box>
          <IconButton
            removes
            name="close"
            label={`Remove ${orText(file.fileName, 'file')}`}
            size={18}
            onPress={() => files.remove(file)}
            style={styles.cross}
          />
        </View>
      ))}
      {overlay}
    </View>
  );
}

/**
 * `hasLongNumber` lets the bill number run over several lines. Left out, the field keeps to one.
 */
type TextsProps = { of: Selection; hasLongNumber?: boolean };

/** They stand under the list, so that they are in view wherever the receipts are selected. */
export const SelectionTexts = ({ of: { form }, hasLongNumber }: TextsProps) => (
  <View style={styles.texts}>
    <CustomInputNew
      name="comment"
      control={form.control}
      label="Comment"
      inputMainStyle={styles.half}
    />
    <CustomInputNew
      name="billNumber"
      control={form.control}
      label="Bill No."
      inputMainStyle={styles.half}
      multiline={hasLongNumber}
    />
  </View>
);

/**
 * A long file name gives way through `flexShrink`, within a chip no wider than its row, so that
 * the cross keeps its 36 points for the finger.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 8, marginRight: 8 },
  button: { paddingVertical: 6 },
  half: { flex: 1 },
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4 },
  file: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 100,
    backgroundColor: COLORS.lightPrimary2,
  },
  name: { flexShrink: 1, paddingVertical: 8, paddingLeft: 14 },
  cross: { width: 36, height: 36 },
  // Side by side, they leave the list its room.
  texts: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: COLORS.iconGrayBackground,
    backgroundColor: COLORS.white,
  },
});
