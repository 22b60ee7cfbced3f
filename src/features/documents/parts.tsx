/*
 * Stateless pieces for showing a document: a heading with lines beneath it, and a framed picture
 * of the stored file. The caller supplies the texts, the file id and the height of the frame. The
 * frame keeps that height with or without a file id, so what stands below it does not jump.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { getImageURL } from '@/network/fileAddresses';
import { Picture } from '@/platform/picture';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { COLORS, SIZES } from '@/ui/theme';

type HeadProps = {
  title?: string | null;
  /** The title is cut after so many. */
  lines?: number;
  children: ReactNode;
};

/** A document's title over some lines about it. */
export const DocumentHead = ({ title, lines, children }: HeadProps) => (
  <View style={styles.head}>
    <CustomTextNew text={title} role="heading" numberOfLines={lines} txtStyle={styles.title} />
    {children}
  </View>
);

export const HeadLine = ({ text }: { text?: string | null }) => (
  <CustomTextNew text={text} txtStyle={styles.line} />
);

/** The stored file, whole. Its place stays empty if it is no picture. */
export const Preview = ({ fileId, height }: { fileId: Id; height: number }) => (
  <View style={[styles.preview, { height }]}>
    {orText(fileId) ? (
      <Picture
        source={{ uri: getImageURL(fileId) }}
        fit="contain"
        label="Picture of the document"
        style={StyleSheet.absoluteFill}
      />
    ) : null}
  </View>
);

/**
 * With a SIZES.width of 390 the preview is about 355 wide, and maxWidth holds it inside a narrower
 * parent. The picture fills the frame absolutely, so overflow has to be hidden for the rounded
 * corners to cut it.
 */
const styles = StyleSheet.create({
  head: { gap: 4 },
  title: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  line: { flexShrink: 1, color: COLORS.graySubText, fontSize: 14, lineHeight: 20 },
  preview: {
    alignSelf: 'center',
    width: SIZES.width / 1.1,
    maxWidth: '100%',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: COLORS.newGray,
  },
});
