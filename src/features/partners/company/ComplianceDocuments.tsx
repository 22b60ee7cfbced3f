/*
 * Lists one slot for each entry of SLOTS, in which a paper can be uploaded, opened or taken away.
 * An upload goes through `papers`, and its result is written into the form under the slot's name;
 * the slot watches that value and redraws from it. Once the form was sent, slots can only be
 * looked at.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { Section } from './parts';
import type { CompanyForm } from './useCompanyForm';
import type { Papers } from './usePapers';
import { SLOTS } from './values';

type Props = { of: CompanyForm; papers: Papers };

export const ComplianceDocuments = (props: Props) => (
  <Section title="Compliance Documents">
    <View style={styles.slots}>
      {SLOTS.map((slot) => (
        <Slot key={slot.slot} {...props} {...slot} />
      ))}
    </View>
  </Section>
);

function Slot({ of, papers, slot, add, stored }: Props & (typeof SLOTS)[number]) {
  const { control, setValue } = of.form;
  // The const assertion keeps the name a union of literal paths, so that useWatch and setValue can
  // check it and type the file.
  const name = `documents.${slot}` as const;
  const file = useWatch({ control, name });

  // The form changes only when the upload calls back, so an earlier file stays until then and is
  // replaced by the new one. The submit awaits papers.settled() before it reads the values.
  const selectMultiFile = () =>
    void papers.add((uploaded) => setValue(name, uploaded), { place: name });

  // Empties the slot in the form; no request is made here to delete the uploaded file.
  const deleteAttachment = () => setValue(name, null);

  // Has to stay below useWatch, since hooks must run in the same order at each render. A sent form
  // shows nothing for an empty slot.
  if (of.wasSent && !file) return null;
  return (
    <View style={styles.slot}>
      {!of.wasSent && (
        <Box onPress={selectMultiFile} style={styles.line}>
          <Icon name="add-circle-outline" size={22} color={COLORS.primary} />
          <CustomTextNew text={add} txtStyle={styles.add} />
        </Box>
      )}
      {file && (
        <View style={styles.line}>
          <Box
            onPress={() => papers.handleImageClick(file.globalFileUrlId)}
            style={[styles.file, !of.wasSent && styles.under]}
          >
            <CustomTextNew
              text={orText(file.fileName, stored)}
              numberOfLines={2}
              txtColor={COLORS.primary}
              textDecorationLine="underline"
            />
          </Box>
          {!of.wasSent && (
            <IconButton
              removes
              name="delete-outline"
              label={`Remove ${stored}`}
              size={22}
              color={COLORS.graySubText}
              onPress={deleteAttachment}
            />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The 32 of `under` is the add icon's 22 plus the gap of 10, which puts the file name right below
 * the wording of the add line.
 */
const styles = StyleSheet.create({
  slots: { marginTop: -12 },
  slot: { paddingVertical: 4, borderBottomWidth: 1, borderBottomColor: '#DEDEDE' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  add: { flex: 1, color: COLORS.primary, fontSize: 15, fontWeight: '500' },
  file: { flex: 1, justifyContent: 'center', minHeight: 44 },
  under: { paddingLeft: 32 },
});
