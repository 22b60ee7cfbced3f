/*
 * Draws a document's stored files in three forms: tiles with a thumbnail, small chips, and a grid
 * with captions. Tiles and chips hand `Strip` a function that draws one file, and `Strip` gives it
 * the id and a ready `open`; the grid lays out its files itself. All of them reduce the records to
 * ids with `storedIds`, so a record without an id gets no place. Opening goes through
 * `useOpenFile`, whose `overlay` has to be drawn along with the files.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getEprocurementImageURL } from '@/network/fileAddresses';
import { isPdf } from '@/patterns/files/procurementStore';
import { useSaveFile } from '@/patterns/files/saveFile';
import { useOpenFile } from '@/patterns/files/useOpenFile';
import { Picture } from '@/platform/picture';
import { TextLink } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { downloadName } from './downloadName';
import { FileTag } from './FileTag';
import { storedIds, type StoredFile } from './storedFile';

type StripProps = {
  files: readonly StoredFile[] | undefined;
  /** Said while there are no files. */
  none?: string;
  /** Of the document sign. */
  colour?: string;
};

type TilesProps = StripProps & {
  /** Puts "Download" under each tile, and names the file on the phone, all but its ending. */
  saveAs?: (id: string) => string;
};

/** Stored files with their thumbnails, to look at and perhaps to keep. */
export function FileTiles({ colour, saveAs, ...strip }: TilesProps) {
  // Called even where `saveAs` is missing and nothing can be saved, because a hook may not depend
  // on a condition.
  const { save } = useSaveFile({
    done: { text: 'Your file download is complete' },
    failed: { title: 'Error', text: 'Failed to download the file.' },
  });

  // `name` arrives complete with its ending. For the id "7_Rates.xlsx" and the stem "document" it
  // is "document.xlsx"; for "7_Offer.pdf.apk" it is "document.jpg", as only the very end of the id
  // counts.
  const downloadFile = (id: string, name: string) =>
    save({
      address: getEprocurementImageURL(id),
      folder: 'Downloads',
      name,
      description: 'Downloading document',
    });

  // `colour` and `saveAs` were taken out above, so the spread passes on just `files` and `none`.
  // The link stands beside the pressable card and not in it, which keeps a tap on "Download" from
  // opening the file as well.
  return (
    <Strip
      {...strip}
      each={(id, open) => (
        <>
          <Box onPress={open} style={styles.card}>
            <FileTag id={id} colour={colour} />
            <Thumbnail id={id} />
          </Box>
          {saveAs && (
            <TextLink
              text="Download"
              icon="file-download"
              onPress={() => downloadFile(id, downloadName(id, saveAs(id)))}
            />
          )}
        </>
      )}
    />
  );
}

/** Stored files by a piece of their ids alone. */
export const FileChips = ({
  colour,
  nameOf,
  ...strip
}: StripProps & { nameOf: (id: string) => string }) => (
  <Strip
    {...strip}
    each={(id, open) => (
      <Box onPress={open} hitSlop={6} style={styles.chip}>
        <FileTag id={id} name={nameOf(id)} colour={colour} />
      </Box>
    )}
  />
);

/**
 * There is no `colour` here, since the grid draws no `FileTag`.
 */
type GridProps = Pick<StripProps, 'files' | 'none'> & { captionOf: (id: string) => string };

/** Stored files as large tiles, two in a row, with their captions under them. */
export function FileGrid({ files, none, captionOf }: GridProps) {
  const { openFile, overlay } = useOpenFile();
  const ids = storedIds(files);
  // `half` must come after `card`, whose fixed width of 128 it replaces. Two tiles take 96% of a
  // row and `space-between` puts the other 4% between them; a last odd tile stands at the left.
  return (
    <View style={styles.grid}>
      {ids.length === 0 && <CustomTextNew text={none} subTxt />}
      {ids.map((id, at) => (
        <Box key={at} onPress={() => openFile(id)} style={[styles.card, styles.half]}>
          <Thumbnail id={id} />
          <CustomTextNew text={captionOf(id)} numberOfLines={1} txtStyle={styles.caption} />
        </Box>
      ))}
      {overlay}
    </View>
  );
}

/**
 * `open` is already bound to the file. Where it is attached decides what can be tapped: the whole
 * chip, but only the card of a tile.
 */
type Each = (id: string, open: () => void) => ReactNode;

/** It scrolls sideways from edge to edge, and so brings its own margins. */
function Strip({ files, none, each }: StripProps & { each: Each }) {
  // One opener serves the whole strip, however many files it has.
  const { openFile, overlay } = useOpenFile();
  // An id that occurs twice is kept twice. The keys are therefore positions, as equal ids would
  // clash.
  const ids = storedIds(files);
  // The overlay stays outside the `ScrollView`, so it is no part of the content that scrolls
  // sideways.
  return (
    <>
      <ScrollView horizontal style={styles.low} contentContainerStyle={styles.strip}>
        {ids.length === 0 && <CustomTextNew text={none} subTxt />}
        {ids.map((id, at) => (
          <View key={at} style={styles.file}>
            {each(id, () => openFile(id))}
          </View>
        ))}
      </ScrollView>
      {overlay}
    </>
  );
}

/** The large icon stays in view where no picture comes to cover it. */
const Thumbnail = ({ id }: { id: string }) => (
  <View style={styles.thumbnail}>
    <Icon name={isPdf(id) ? 'picture-as-pdf' : 'image'} size={36} color={COLORS.lightGray} />
    {!isPdf(id) && (
      <Picture
        source={{ uri: getEprocurementImageURL(id) }}
        fit="cover"
        style={StyleSheet.absoluteFill}
      />
    )}
  </View>
);

/**
 * `low` stops the `ScrollView` from growing into the free height of the screen, as it does by
 * default. `overflow` in `card` cuts the picture off at the rounded corners.
 */
const styles = StyleSheet.create({
  low: { flexGrow: 0 },
  strip: { gap: 12, paddingHorizontal: 16 },
  file: { alignItems: 'center', gap: 12 },
  card: {
    width: 128,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 8,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  half: { width: '48%' },
  caption: { padding: 8, color: COLORS.textNewColor, fontSize: 13, lineHeight: 18 },
  chip: { paddingHorizontal: 4, borderRadius: 100, backgroundColor: COLORS.newGray },
  thumbnail: {
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.newGray,
  },
});
