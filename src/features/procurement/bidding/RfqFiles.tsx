/*
 * Shows an RFQ's attachments as a strip that scrolls sideways, each with a card to open it and a
 * link to download it. An attachment is reduced to its id, which gives the address, the saved name
 * and the choice between a PDF icon and a picture. Opening and saving each come from a hook, and
 * what those hooks have to show is rendered after the strip, outside its scrolled content.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { asList, asText } from '@/network/answers';
import { getEprocurementImageURL } from '@/network/fileAddresses';
import { isPdf } from '@/patterns/files/procurementStore';
import { useSaveFile } from '@/patterns/files/saveFile';
import { useOpenFile } from '@/patterns/files/useOpenFile';
import { Picture } from '@/platform/picture';
import { TextLink } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { FileTag } from '../common/bids/FileTag';
import type { RfqAttachment } from '../common/rfq';

/** The files that the purchaser gave the RFQ, to look at and to keep. */
export function RfqFiles({ files }: { files: RfqAttachment[] | undefined }) {
  const { openFile, overlay } = useOpenFile();
  const { save, dialog } = useSaveFile({
    done: { text: 'Your file download is complete' },
    failed: { title: 'Error', text: 'Failed to download the file.' },
  });

  // No two files share an id, and it has the file's own ending.
  const downloadFile = (id: string) =>
    save({
      address: getEprocurementImageURL(id),
      folder: 'Downloads',
      name: `document-${id}`,
      description: 'Downloading document',
    });

  // An attachment for which asText gives nothing becomes an empty array, which flatMap flattens
  // away, so what is left is text only. Order is kept and a repeated id stays in, which the key by
  // position below allows.
  const ids = asList<RfqAttachment>(files).flatMap((file) => asText(file.attachmentId) ?? []);
  return (
    <>
      <ScrollView horizontal contentContainerStyle={styles.strip}>
        {ids.map((id, at) => (
          <View key={at} style={styles.file}>
            <FileCard id={id} onPress={() => openFile(id)} />
            <TextLink text="Download" icon="file-download" onPress={() => downloadFile(id)} />
          </View>
        ))}
      </ScrollView>
      {overlay}
      {dialog}
    </>
  );
}

/** The large icon stays in view where no picture comes to cover it. */
const FileCard = ({ id, onPress }: { id: string; onPress: () => void }) => (
  <Box onPress={onPress} style={styles.card}>
    <FileTag id={id} />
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
  </Box>
);

/**
 * The card clips what it holds, so a picture keeps to the rounded corners. The thumbnail's fixed
 * height of 80 gives the absolutely placed picture its bounds, and its centring places the icon
 * beneath.
 */
const styles = StyleSheet.create({
  strip: { gap: 12, paddingHorizontal: 16 },
  file: { alignItems: 'center', gap: 12 },
  card: {
    width: 128,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 8,
  },
  thumbnail: {
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.newGray,
  },
});
