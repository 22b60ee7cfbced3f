/*
 * Draws a form's attachments: a heading row with an optional count and add button, then a card per
 * file. The list stays with the caller: adding and removing only call back, and a card comes or
 * goes when new `files` are passed in. The one state held here is whether the question before an
 * add is open. A press on a card hands the file's id to `useOpenFile`, whose `overlay` has to be
 * drawn here, or a picture would never appear.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import type { ProcurementFileRecord } from './procurementStore';
import { useOpenFile } from './useOpenFile';

/**
 * Generic, so that `onRemove` and `caption` get the caller's own record type, with whatever fields
 * it has beyond the stored file's.
 */
type Props<File> = {
  title?: string;
  hint?: string;
  /**
   * May hold the same file twice, since the cards are keyed by position and not by id.
   */
  files: readonly File[];
  /** How many there are of how many, where the button stood: "1/1". */
  count?: string;
  /** Without it there is no "+  Add". */
  onAdd?: () => void;
  /** "+  Add" asks first. */
  asks?: boolean;
  /** Without it the cards have no cross. */
  onRemove?: (file: File) => void;
  /** By default a file's name. A card without a caption opens nothing. */
  caption?: (file: File) => string | null | undefined;
};

/** A form's files in the e-procurement store: a heading with its button, and a card for each. */
export function FileCards<File extends ProcurementFileRecord>(props: Props<File>) {
  const { title = 'Attachment', hint, files, count, onAdd, asks, onRemove } = props;
  // A passed `caption` replaces the default altogether: where it answers null, the file's name
  // does not step in.
  const { caption = (file) => file.fileName } = props;
  const { openFile, overlay } = useOpenFile();
  const [isAsking, setIsAsking] = useState(false);
  // With `asks` the button only opens the modal, and `onAdd` is left to the modal's confirmation.
  // Without it the press is `onAdd` itself.
  const press = asks ? () => setIsAsking(true) : onAdd;
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <CustomTextNew text={title} role="heading" txtStyle={styles.title} />
          <CustomTextNew text={hint} subTxt txtSize={13} lineHight={19} />
        </View>
        <CustomTextNew text={count} subTxt />
        {onAdd && (
          <CustomButtonNew
            btnText="+  Add"
            onBtnPress={press}
            btnstyle={styles.add}
            btnTextStyle={styles.addText}
          />
        )}
      </View>
      {files.map((file, at) => {
        // No caption becomes the empty text, which disables the card. Its cross still works: a
        // file whose `fileName` is null gets the label "Remove file".
        const name = caption(file) ?? '';
        return (
          <View key={at} style={styles.card}>
            <Box
              aria-label={name}
              disabled={!name}
              onPress={() => openFile(file.id)}
              style={styles.main}
            >
              <View style={styles.badge}>
                <Icon name="image" size={20} color={COLORS.primary} />
              </View>
              <View style={styles.texts}>
                <CustomTextNew text={name} numberOfLines={2} txtWeight="500" lineHight={20} />
                <CustomTextNew text="100% uploaded" subTxt txtSize={12} lineHight={18} />
              </View>
            </Box>
            {onRemove && (
              <IconButton
                removes
                name="close"
                label={`Remove ${name || 'file'}`}
                size={20}
                onPress={() => onRemove(file)}
              />
            )}
          </View>
        );
      })}
      {asks && (
        <CustomModalNew
          isModalShow={isAsking}
          setIsModalShow={setIsAsking}
          modalText="Are you sure want to add Attachment?"
          onPressCallApi={onAdd}
        />
      )}
      {overlay}
    </View>
  );
}

/**
 * `texts` takes the spare width in the heading and in a card, which pushes the count, the button
 * and the cross to the right edge.
 */
const styles = StyleSheet.create({
  block: { gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 36 },
  title: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  add: {
    paddingVertical: 5,
    borderWidth: 1,
    borderColor: COLORS.primary,
    backgroundColor: COLORS.white,
  },
  addText: { color: COLORS.primary },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 4,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 8,
  },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  badge: { padding: 9, borderRadius: 20, backgroundColor: COLORS.lightPrimary2 },
  texts: { flex: 1 },
});
