/*
 * Draws the suppliers of one item: a card with inputs for a selected one, and a plain line for one
 * that was not. The form belongs to the caller, who passes its `control` together with the current
 * `entries`. What is typed goes into the form and comes back through `entries`, from which the
 * card works out its VAT and total. The limits and sums themselves come from `approvedValues`.
 */
import type { Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { FigureInput } from '@/ui/fields/FigureInput';
import { emptiedUnless, type Guard } from '@/ui/fields/figures';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { FileLinks } from '../../common/files/FileLinks';
import { isForeignName, sourcingByName } from '../../common/sourcing';
import { contactLine } from '../parts/BidderRow';
import { figuresOf, firstPort, presetEntry, quantityFits, rateFits } from './approvedValues';
import type { Entry } from './approvedValues';
import type { ItemWiseCSApprovalSupplier } from './records';

// The bidders for one item of an item-wise statement.

export type Values = { entries: Entry[] };

type Props = {
  supplier: ItemWiseCSApprovalSupplier;
  /**
   * Only put into the texts; the sums don't depend on them.
   */
  words: { unit: string; currency: string };
};

type SelectedProps = Props & {
  /**
   * Decides whether there is a port or a VAT field, and is passed on to the check of the rate.
   */
  organizationName: string | undefined;
  control: Control<Values>;
  /** Those of all selected suppliers; this one's is `at`. */
  entries: readonly Entry[];
  /**
   * Must be the supplier's position in the form as well, since it both picks the entry and names
   * the fields, such as `entries.1.supplierRate`.
   */
  at: number;
};

export function SelectedSupplier(props: SelectedProps) {
  const { supplier, words, organizationName, control, entries, at } = props;
  // The caller must hold an entry for each supplier it draws; the card can't be drawn without one.
  const entry = entries[at]!;
  const { vatAmount, total } = figuresOf(entry);
  // Goes by the saved quantities, not by what is being typed. A supplier with either one above 0
  // is named in black, and one that gets nothing in red.
  const getsSome =
    amountOf(supplier.approvedQuantity) !== 0 || amountOf(supplier.takenQuantity) !== 0;

  // One field of this supplier's entry. `required` keeps a blank from being submitted, and the
  // proposed value comes from the supplier's record, whatever has been typed since. `refuse` gets
  // the whole list of entries for a quantity, because the suppliers share what can be taken.
  const input = (name: keyof Entry, label: string, refuse?: Guard) => (
    <FigureInput
      control={control}
      name={`entries.${at}.${name}`}
      label={label}
      placeholder={name === 'vatPercentage' ? 'Vat Percentage' : label}
      rules={{ required: true }}
      refuse={refuse}
      proposed={presetEntry(supplier)[name]}
      inputMainStyle={styles.input}
    />
  );

  return (
    <Card role="group" aria-label={orText(supplier.businessPartnerName)}>
      <Who supplier={supplier} colour={getsSome ? COLORS.black : COLORS.red} />
      <CardLine
        as="label"
        text={`Taken ${priced(supplier.takenQuantity, entry.supplierRate, words)}`}
      />
      {isForeignName(organizationName) && <Port supplier={supplier} currency={words.currency} />}
      <View style={styles.inputs}>
        {input(
          'approvedQuantity',
          'Taken Quantity',
          emptiedUnless(
            (text) => quantityFits(text, supplier, entries, at),
            'The quantities can not be greater than the quoted one',
          ),
        )}
        {input(
          'supplierRate',
          'Supplier Rate',
          emptiedUnless(
            (text) => rateFits(text, supplier, organizationName),
            'Supplier Rate can not be greater than the quoted one',
          ),
        )}
        {sourcingByName(organizationName).isLocal && input('vatPercentage', 'Vat %')}
      </View>
      <CardLine as="small" text={`Vat Amount ${words.currency} ${vatAmount}`} />
      <CardLine as="title" text={`Total Amount ${words.currency} ${total}`} />
    </Card>
  );
}

/**
 * Shows the bid as it was quoted, with nothing to fill in.
 */
export const OtherSupplier = ({ supplier, words }: Props) => (
  <>
    <View style={styles.other}>
      <Who supplier={supplier} colour={COLORS.textNewBold} />
      <CardLine as="label" text={priced(supplier.quantity, supplier.supplierRate, words)} />
    </View>
    <Rule />
  </>
);

/**
 * 10 and 120 with "Pcs" and "BDT" give "Quantity 10 Pcs * Rate BDT 120"; a missing figure reads 0.
 */
const priced = (quantity: unknown, rate: unknown, { unit, currency }: Props['words']) =>
  `Quantity ${orText(quantity, '0')} ${unit} * Rate ${currency} ${orText(rate, '0')}`;

const Who = ({ supplier, colour }: Pick<Props, 'supplier'> & { colour: string }) => (
  <>
    <CustomTextNew
      text={supplier.businessPartnerName}
      txtColor={colour}
      txtSize={15}
      txtWeight="600"
      lineHight={22}
    />
    <CardLine as="small" text={contactLine(supplier)} />
    <FileLinks files={supplier.attachmentList} colour={COLORS.primary} />
  </>
);

/**
 * Shows the first port only, even when the bid has several.
 */
function Port({ supplier, currency }: Pick<Props, 'supplier'> & { currency: string }) {
  const port = firstPort(supplier);
  // A blank text is passed on as it is, so that no label stands without its value. The port's own
  // line keeps its label.
  const [freight, remarks] = [orText(port?.freightCharge), orText(port?.portRemarks)];
  return (
    <View style={styles.port}>
      <CardLine as="small" text={freight && `FreightCharge: ${currency} ${freight}`} />
      <CardLine as="small" text={`Port: ${orText(port?.portName)}`} />
      <CardLine as="small" text={remarks && `Remarks: ${remarks}`} />
    </View>
  );
}

/**
 * Two inputs of 47 % fill a row and leave 6 % between them; the VAT field, where there is one,
 * wraps to the next.
 */
const styles = StyleSheet.create({
  other: { paddingVertical: 12 },
  port: { marginTop: 4 },
  inputs: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 12,
    marginVertical: 12,
  },
  input: { width: '47%' },
});
