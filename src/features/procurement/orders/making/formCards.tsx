/*
 * Draws the files, the lines and the further terms of an order in the making, and leads to the
 * screens where lines and terms are added. All cards share one draft: lists are read through
 * `useRows`, head values through `useWatch`, and removing something writes to the draft, from
 * which the card is drawn again. The opened screens are given the draft's key, not the draft
 * itself. Adding lines or terms waits for a filled head, adding files does not.
 */
import { memo } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useRows, without } from '@/patterns/drafts/formDrafts';
import { FileCards } from '@/patterns/files/FileCards';
import { useOpen } from '@/patterns/screens';
import { BlockHead, TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { figure, orText, tidy } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';
import { TotalBand } from '@/ui/TotalBand';
import { Entries } from '@/ui/Entries';
import { ItemFactsSheet, useLineSheet } from '../../common/ItemFacts';
import { amountsOf, totalsOf } from './amounts';
import { removeWithoutRefItem, type OrderDraft, type OrderRows } from './draft';
import type { PurchaseOrderItemEntry } from './lines';
import { addingBy, currencyCodeOf, formFullfilled, summaryOf } from './rules';

// The cards of the order's form below its head. Each watches what it draws, and nothing else.

type Props = { draft: OrderDraft };

/**
 * Each hands back the list itself and not a copy, so as long as that list is not replaced, the
 * same array comes out.
 */
const filesOf = (rows: OrderRows) => rows.attachments;
const linesOf = (rows: OrderRows) => rows.lines;

/** Acts once the head says enough. */
function onceFilled({ form }: OrderDraft, act: () => void) {
  // Read at the moment of the press instead of being watched, so typing in the head does not
  // redraw the cards for this. A supplier is required too, except for an order without reference.
  if (formFullfilled(form.getValues())) act();
  else showToast('Please fill up required fields first', 'warning');
}

/**
 * When a stored order is edited, files can be neither added nor removed, in line with `orderBody`,
 * which sends no image list then. A file named "7_drawing_x.png" is captioned "drawing", and a
 * name without an underscore is shown whole.
 */
export function FilesCard(props: Props & { isEdit: boolean; onAdd: () => void }) {
  const { draft, isEdit, onAdd } = props;
  const attachments = useRows(draft, filesOf);
  const refuse = () => showToast('You can not upload file in edit mode', 'warning');
  return (
    <Card>
      <FileCards
        files={attachments}
        // "number_name_rest.ext"
        caption={({ fileName }) => fileName?.split('_')[1] ?? fileName}
        onAdd={isEdit ? refuse : onAdd}
        onRemove={
          isEdit
            ? undefined
            : (file) => draft.change((rows) => ({ attachments: without(rows.attachments, file) }))
        }
      />
    </Card>
  );
}

// There can be hundreds of lines, which a look-up's answer or a searched letter must not draw again.
export const LinesCard = memo(function LinesCard({ draft }: Props) {
  const open = useOpen();
  const lines = useRows(draft, linesOf);
  const { word, route } = addingBy(
    useWatch({ control: draft.form.control, name: 'referenceType' }),
  );
  const details = useLineSheet<PurchaseOrderItemEntry>();
  // With `compute`, a change in the form redraws the card only when the resulting code differs, so
  // typing in other fields leaves the long list alone.
  const currency = useWatch({ control: draft.form.control, compute: currencyCodeOf });
  // A price goes out in the order's currency, also where that has changed since it was typed.
  const codeOf = (line: PurchaseOrderItemEntry) => (line.currencyCode ? currency : '');

  return (
    <Card role="group" aria-label="Add Item" style={styles.card}>
      <BlockHead title="Add Item" />
      <View style={styles.link}>
        <TextLink
          icon="add"
          text={`Add Item ${word} Reference`}
          onPress={() => onceFilled(draft, () => open([route, { draft: draft.key }]))}
        />
      </View>
      <Totals lines={lines} />
      <Entries
        of={lines.map((line) => ({
          title: line.label,
          lines: [
            `Order Quantaty: ${orText(line.itemQty, '0')} ${orText(line.uoMname)}`,
            `Base Price: ${codeOf(line)} ${orText(line.itemBasePrice, '0')}`,
            line.referenceCode && `Reference: ${line.referenceCode}`,
          ],
          // Removing goes through the draft's own function, which first keeps what was typed for
          // the line, apart from its quantity. Filtering the list here instead would lose those
          // inputs.
          onPress: () => details.show(line),
          remove: { onPress: () => removeWithoutRefItem(draft, line) },
        }))}
      />
      {details.line && (
        <LineSheet
          {...details.sheet}
          line={details.line}
          code={codeOf(details.line)}
          currency={currency}
        />
      )}
    </Card>
  );
});

function Totals({ lines }: { lines: OrderRows['lines'] }) {
  const { net, vat } = totalsOf(lines);
  // Covers the empty list as well. The amount shown includes the VAT: 10 pieces at 100 with 5 %
  // read 1,050 net and 50 VAT.
  if (net === 0) return null;
  return <TotalBand texts={[`Net Amount ${figure(net, 2)}`, `Total VAT ${figure(vat, 2)}`]} />;
}

type SheetProps = {
  open: boolean;
  onClose: () => void;
  line: PurchaseOrderItemEntry;
  code: string;
  /** The order's, for a line without a code, too. */
  currency: string;
};

/**
 * VAT is shown as money when there is an amount but no percentage, so a line with 60 typed as
 * money reads 60 in the currency, and one at 5 % reads "5 %". A line without VAT falls to the
 * second case and reads "0 %". `currency` is used there because `code` is empty for a line that
 * has no currency code of its own.
 */
function LineSheet({ line, code, currency, ...sheet }: SheetProps) {
  const { totalCalAmount, vatPercentage, itemVatAmount } = amountsOf(line);
  return (
    <ItemFactsSheet
      {...sheet}
      share={1 / 1.6}
      item={{ ...line, itemName: line.label }}
      typeLabel="Item-Type:"
      alt="N/A"
      below={[
        {
          icon: 'receipt',
          label: 'Item Amount',
          value: `${code} ${figure(tidy(totalCalAmount))}`,
        },
        { icon: 'sell', label: 'Order Quantity', value: orText(line.itemQty, '0') },
        {
          icon: 'payments',
          label: 'Base Price',
          value: `${code} ${orText(line.itemBasePrice, '0')}`,
        },
        {
          icon: 'percent',
          label: 'VAT',
          value:
            itemVatAmount > 0 && vatPercentage === 0
              ? `${currency} ${figure(itemVatAmount)}`
              : `${figure(vatPercentage)} %`,
        },
      ]}
    />
  );
}

export function OtherInfoCard({ draft }: Props) {
  const open = useOpen();
  // Watches the finished sentence, so a change in a field that the summary leaves out does not
  // draw the card again.
  const summary = useWatch({ control: draft.form.control, compute: summaryOf });
  return (
    <Card role="group" aria-label="Other Info" style={styles.card}>
      <BlockHead
        title="Other Info"
        hint="Add more terms & conditions"
        action={{
          text: 'Add',
          icon: 'add',
          // Goes through the same check as adding a line, so the terms cannot be opened before the
          // head is filled.
          onPress: () => onceFilled(draft, () => open(['OtherInfoOfPO', { draft: draft.key }])),
        }}
      />
      <CustomTextNew text={summary} lineHight={20} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  link: { flexDirection: 'row', paddingVertical: 6 },
});
