import { StyleSheet, View } from 'react-native';
import { asList, asText } from '@/network/answers';
import { useOpenFile } from '@/patterns/files/useOpenFile';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import type { StoredFile } from './storedFile';

type Props = {
  files: readonly StoredFile[] | undefined;
  /** Stands before a file's number. */
  word?: string;
  colour?: string;
  /** One under the other, and not side by side. */
  isColumn?: boolean;
};

/** With or without a dot before it. */
const endsInPdf = (id: string) => /pdf$/i.test(id);

/** A bid's files as links, numbered by their position. */
export function FileLinks({ files, word = 'Attachment', colour = COLORS.blue, isColumn }: Props) {
  const { openFile, overlay } = useOpenFile(endsInPdf);
  return (
    <View style={isColumn ? styles.column : styles.row}>
      {asList<StoredFile>(files).map(({ attachmentId }, at) => (
        <Box key={at} onPress={() => openFile(asText(attachmentId))} style={styles.link}>
          <CustomTextNew
            text={`${word} ${at + 1}`}
            txtColor={colour}
            textDecorationLine="underline"
          />
        </Box>
      ))}
      {overlay}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  column: { alignItems: 'flex-start' },
  link: { minHeight: 36, justifyContent: 'center' },
});
