/*
 * Lists the partner's major customers, each with its details and one attachment. Fields are
 * addressed by the row's position, but an upload outlives a render, so it remembers the row's
 * lasting key and looks the position up when the file arrives. The form keeps just the file's id,
 * which is enough to open it again.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { UploadedFileRecord } from '@/patterns/files/uploadFile';
import type { Choices } from '@/patterns/forms/useOptions';
import { TextLink } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { RowList, Section, STAR, STARRED_TEXT } from './parts';
import type { CompanyForm } from './useCompanyForm';
import type { Papers } from './usePapers';

type Props = { of: CompanyForm; papers: Papers };

export const MajorCustomers = ({ of, papers, types }: Props & { types: Choices }) => (
  <Section title="Major Customers">
    <RowList
      of={of}
      list="majorCustomer"
      noun="customer"
      fields={(at, key) => [
        { name: `majorCustomer.${at}.companyName`, label: 'Company Name', ...STARRED_TEXT },
        {
          name: `majorCustomer.${at}.contactPersonName`,
          label: 'Contact Person Name',
          ...STARRED_TEXT,
        },
        {
          name: `majorCustomer.${at}.majorCustomerContactNumber`,
          label: 'Contact Number',
          ...STARRED_TEXT,
        },
        {
          name: `majorCustomer.${at}.majorCustomerType`,
          as: 'choice',
          label: 'Customer Type',
          from: types,
          ...STAR,
        },
        <Attachment key={at} of={of} papers={papers} at={at} rowKey={key} />,
      ]}
    />
  </Section>
);

function Attachment({ of, papers, at, rowKey }: Props & { at: number; rowKey: number }) {
  const { control, getValues, setValue } = of.form;
  // Watches this one path by its exact name. When rows move, `at` changes and the row reads the id
  // at its new place.
  const id = useWatch({ control, name: `majorCustomer.${at}.intAttachmentId`, exact: true });

  // By the time the file has arrived, its row may have moved up, or be gone.
  function attach({ globalFileUrlId }: UploadedFileRecord) {
    // With keys 1, 2 and 3, a file picked for key 3 would go to position 2; if the first row is
    // removed meanwhile, it goes to 1. If its own row is gone, findIndex gives -1 and the id is
    // dropped.
    const now = getValues('majorCustomer').findIndex(({ key }) => key === rowKey);
    // Position 0 is a valid row, so the test must be against -1 and not for truth.
    if (now >= 0) setValue(`majorCustomer.${now}.intAttachmentId`, globalFileUrlId);
  }

  // The upload's place is named by key, so it stays with its row, while the link counts positions:
  // the row at 0 reads "Attachment 1". Comparing `id > 0` yields a boolean; a bare 0 would be
  // rendered as text outside a Text, which React Native does not allow.
  return (
    <View style={styles.line}>
      {!of.wasSent && (
        <Box
          onPress={() => void papers.add(attach, { place: `customer ${rowKey}` })}
          style={styles.upload}
        >
          <Icon name="file-upload" size={20} color={COLORS.primary} />
          <CustomTextNew text="Upload Attachment" txtColor={COLORS.statusBar} txtWeight="500" />
        </Box>
      )}
      {id > 0 && (
        <TextLink text={`Attachment ${at + 1}`} onPress={() => papers.handleImageClick(id)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
  upload: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: COLORS.lightPrimary2,
  },
});
