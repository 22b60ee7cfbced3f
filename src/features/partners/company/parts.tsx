import type { ComponentProps, ReactNode } from 'react';
import { useFieldArray } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Field } from '@/patterns/forms/Fields';
import { Fields } from '@/patterns/forms/Fields';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { IconButton } from '@/ui/IconButton';
import { raiseShields } from '@/ui/layers/PressShield';
import { COLORS, fitted } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import type { CompanyForm } from './useCompanyForm';
import { ROW_OF, type CompanyValues, type ListName } from './values';

/** Required, and marked as such. */
export const STAR = { required: true, isImportant: true } as const;
export const STARRED_TEXT = { as: 'text', ...STAR } as const;

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <CustomTextNew text={title} role="heading" txtSize={18} txtWeight="bold" />
    {children}
  </View>
);

/** One field to a line: none stands beside another. */
type Lines = readonly Exclude<Field<CompanyValues>, readonly unknown[]>[];

export const Block = ({ of, fields }: { of: CompanyForm; fields: Lines }) => (
  <Fields form={of.form} fields={of.wasSent ? fields.map(lockedField) : fields} />
);

/** What a section draws itself sees to its own lock. */
const lockedField = (field: Lines[number]) =>
  field === false || 'props' in field ? field : { ...field, locked: true };

type RowListProps = {
  of: CompanyForm;
  list: ListName;
  /** What a screen reader calls one row. */
  noun: string;
  /** The fields of the row that now stands at this place. */
  fields: (at: number, key: number) => Lines;
  /** With so many rows "Add More" is gone. */
  most?: number;
  /** Why "Add More" adds nothing to so many rows. */
  refuse?: (count: number) => string | undefined;
};

/** Rows on cards. Any of them can be removed, the last one too. */
export function RowList({ of, list, noun, fields, most = Infinity, refuse }: RowListProps) {
  const { fields: rows, append, remove } = useFieldArray({ control: of.form.control, name: list });

  function add() {
    const refusal = refuse?.(rows.length);
    if (refusal) return showToast(refusal, 'warning');
    raiseShields(); // the new card's delete icon may come to lie where the link was
    append(ROW_OF[list](), { shouldFocus: false });
  }

  function drop(key: number) {
    const at = of.form.getValues(list).findIndex((row) => row.key === key);
    if (at >= 0) remove(at);
  }

  return (
    <View style={styles.rows}>
      {rows.map(({ key }, at) => (
        <Card key={key} style={styles.card}>
          {!of.wasSent && (
            <IconButton
              removes
              name="delete-outline"
              label={`Remove ${noun} ${at + 1}`}
              size={22}
              color={COLORS.graySubText}
              onPress={() => drop(key)}
              style={styles.remove}
            />
          )}
          <Block of={of} fields={fields(at, key)} />
        </Card>
      ))}
      {!of.wasSent && rows.length < most && (
        <View style={styles.more}>
          <TextLink text="Add More" icon="plus" onPress={add} />
        </View>
      )}
    </View>
  );
}

type Option = { label: string; isSelected: boolean; onPress: () => void };
type RadiosProps = {
  of: CompanyForm;
  question: string;
  options: Option[];
  /** The load from which the answers come. */
  from?: ComponentProps<typeof LoadFailed>['of'];
};

/** A question with its answers, two to a line. */
export const Radios = ({ of, question, options, from }: RadiosProps) => (
  <View role="radiogroup" aria-label={question} style={styles.radios}>
    <CustomTextNew text={question} txtSize={15} txtWeight="500" />
    {from && options.length === 0 && (
      <LoadFailed of={from} asLine text="The answers could not be loaded." />
    )}
    <View style={styles.options}>
      {options.map(({ label, isSelected, onPress }, at) => (
        <Choice
          key={at}
          label={label}
          isChosen={isSelected}
          onPress={onPress}
          disabled={of.wasSent}
          style={[styles.option, isSelected && styles.selected]}
        >
          <CustomTextNew text={label} txtSize={fitted(14)} />
        </Choice>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 20 },
  rows: { gap: 12 },
  card: { marginTop: 0, paddingTop: 32, paddingBottom: 20 },
  remove: { position: 'absolute', top: 0, right: 0, zIndex: 1 },
  more: { alignSelf: 'flex-start', paddingVertical: 8 },
  radios: { gap: 8 },
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 4 },
  option: { width: '49%', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 22 },
  selected: { backgroundColor: COLORS.lightPrimary2 },
});
