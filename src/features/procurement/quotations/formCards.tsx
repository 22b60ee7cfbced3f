/*
 * Draws the files, terms, timeline, rank, items and suppliers of one shared draft. Single values
 * are read from the draft's form with `useWatch`, lists with `useRows` and a selector. Changes go
 * back through the form or through `draft.change`, whose callback returns just the parts of the
 * rows that change. Screens that add something are opened with the draft's key. Most actions pass
 * through `unlessLive`, so the caller decides whether they run or warn.
 */
import { memo } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useRows, without } from '@/patterns/drafts/formDrafts';
import { FileCards } from '@/patterns/files/FileCards';
import { Fields } from '@/patterns/forms/Fields';
import { useOpen } from '@/patterns/screens';
import { BlockHead, TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Entries } from '@/ui/Entries';
import { _todayDate } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import { SwitchLine } from '@/ui/SwitchLine';
import { showToast } from '@/ui/toast';
import {
  linesOf,
  type RfqDraft,
  type RfqFormLine,
  type RfqFormSupplier,
  type RfqRows,
} from './draft';
import { summaryOf } from './rules';

// The cards of the RFQ form below its head. Each watches what it draws, and nothing else.

/** Acts; in a live RFQ it gives the warning instead. */
export type Lock = (warning: string, act: () => void) => void;

type Props = { draft: RfqDraft; unlessLive: Lock };

/**
 * These selectors stand outside the components so that `useRows` is given the same function at
 * each render.
 */
const filesOf = (rows: RfqRows) => rows.attachments;
const suppliersOf = (rows: RfqRows) => rows.selectedSuppliers;
const hasReferences = (rows: RfqRows) => rows.isWithReference;

const adding = (onPress: () => void) => ({ text: 'Add', icon: 'add', onPress });

/**
 * Adding is left to the caller through `onAdd`, but removal changes the draft here. Both go
 * through the lock when pressed, so the buttons stay active in a live RFQ and answer with a
 * warning.
 */
export function FilesCard({ draft, unlessLive, onAdd }: Props & { onAdd: () => void }) {
  const attachments = useRows(draft, filesOf);
  return (
    <Card>
      <FileCards
        files={attachments}
        onAdd={() => unlessLive('You can not pick attatchments on live mode', onAdd)}
        onRemove={(file) =>
          unlessLive('You can not remove attatchments on live mode', () =>
            draft.change((rows) => ({ attachments: without(rows.attachments, file) })),
          )
        }
      />
    </Card>
  );
}

export function OtherInfoCard({ draft, unlessLive }: Props) {
  const open = useOpen();
  // `compute` boils the form down to one text, so the card is drawn again when that text changes
  // and not at each typed letter elsewhere.
  const summary = useWatch({
    control: draft.form.control,
    // `summaryOf` gives undefined until the required choices are made; the card then shows an
    // empty text.
    compute: (values) => summaryOf(values) ?? '',
  });
  // The key is passed instead of the draft, so the opened screen works on the shared draft and not
  // on a copy.
  const add = () => open(['OtherInfoOfRFQ', { draft: draft.key }]);
  return (
    <Card role="group" aria-label="Other Info" style={styles.card}>
      <BlockHead
        title="Other Info"
        hint="Add more terms & conditions"
        action={adding(() => unlessLive('You can not change other info on live mode', add))}
      />
      <CustomTextNew text={summary} lineHight={20} />
    </Card>
  );
}

export function TimelineCard({ draft: { form } }: Pick<Props, 'draft'>) {
  // Watched because it is the lower bound of the end date, which has to move when the start moves.
  const startDate = useWatch({ control: form.control, name: 'startDate' });
  // `as const` keeps 'date' and 'time' as literal types; otherwise they would widen to `string`.
  const [date, time] = [
    { as: 'date', required: true },
    { as: 'time', required: true },
  ] as const;
  // The bounds work on days alone. A start at 3:05 PM and an end at 3:04 PM on the same day can
  // both be picked here, and it is `refusalOf` that turns them down.
  return (
    <Card style={styles.timeline}>
      <BlockHead title="RFQ Timeline" hint="Please select the bidding timeline for suppliers." />
      <Fields
        form={form}
        fields={[
          [
            { ...date, name: 'startDate', label: 'Start Date', earliest: _todayDate() },
            { ...time, name: 'startTime', label: 'Start Time' },
          ],
          [
            { ...date, name: 'endDate', label: 'End Date', earliest: startDate ?? _todayDate() },
            { ...time, name: 'endTime', label: 'End Time' },
          ],
        ]}
      />
    </Card>
  );
}

export function RankCard({ draft: { form } }: Pick<Props, 'draft'>) {
  // Undefined in a form where nobody touched the switch. It is shown as off, and `rfqBody` sends
  // false for it too.
  const isRankVisible = useWatch({ control: form.control, name: 'isRankVisible' });
  return (
    <Card>
      <SwitchLine
        label="Do you want the supplier/vendor to show their rank when they bid?"
        isOn={isRankVisible ?? false}
        onChange={(isOn) => form.setValue('isRankVisible', isOn)}
      />
    </Card>
  );
}

// There can be hundreds of lines, which a look-up's answer or a searched letter must not draw again.
export const ItemsCard = memo(function ItemsCard(props: Props & { canRemove: boolean }) {
  // `memo` compares props by identity, so a caller that passes a new `unlessLive` at each render
  // loses its effect.
  const { draft, unlessLive, canRemove } = props;
  const open = useOpen();
  const lines = useRows(draft, linesOf);
  // Decides the link's text and the screen it opens. `linesOf` follows the same flag, so the lines
  // shown always belong to the chosen kind.
  const isWithReference = useRows(draft, hasReferences);

  function addItem() {
    // Read at the moment of the press and not watched, so changes of these fields do not redraw
    // the lines.
    const { plant, purchaseOrg, warehouse } = draft.form.getValues();
    // The item look-ups are narrowed by these choices, so there is nothing sensible to search
    // before they are made.
    if (!plant || !purchaseOrg || !warehouse)
      return showToast('Please select plant, purchase org and warehouse first !', 'error');
    open([isWithReference ? 'AddItemWithRef' : 'AddItemWithoutRef', { draft: draft.key }]);
  }

  // Only a new RFQ lets go of lines, and all of those have a reference.
  const removeWithRefItem = (line: RfqFormLine) =>
    draft.change((held) => ({ withRefSelectedItem: without(held.withRefSelectedItem, line) }));
  // Goes one way: nothing on this card sets the flag back to false. Lines without reference stay
  // in the draft, but `linesOf` passes them over, so they are neither shown nor sent.
  const withReference = () => draft.change(() => ({ isWithReference: true }));
  return (
    <Card style={styles.card}>
      <BlockHead title="Add Item" />
      <Choice
        label="With Reference"
        hint="You have to select a purchase request reference."
        isChosen={isWithReference}
        onPress={() => unlessLive('You can not change reference type on live mode', withReference)}
      />
      <View style={styles.link}>
        <TextLink
          icon="add"
          text={`Add Item ${isWithReference ? 'With' : 'Without'} Reference`}
          onPress={() => unlessLive('You can not add item on live mode', addItem)}
        />
      </View>
      <Entries
        of={lines.map((item) => ({
          title: item.label,
          lines: [`Quotation Quantity : ${item.quantity}`],
          // Hands over the line itself and not the draft's key, so the details show the line as it
          // was when pressed.
          onPress: () => open(['RFQAddedItemDetails', { item, isWithReference }]),
          remove: {
            disabled: !canRemove,
            // Guarded by `disabled` and not by the lock, so there is no warning here.
            onPress: () => removeWithRefItem(item),
          },
        }))}
      />
    </Card>
  );
});

export function SuppliersCard({ draft, unlessLive }: Props) {
  const open = useOpen();
  const selectedSuppliers = useRows(draft, suppliersOf);
  const add = () => open(['AddSupplierOfRFQ', { draft: draft.key }]);
  // The list is taken from the `rows` given to the callback, not from the rendered one, so the
  // removal applies to what the draft holds when it runs.
  const removeSupplier = (supplier: RfqFormSupplier) =>
    unlessLive('You can not remove Supplier on live mode', () =>
      draft.change((rows) => ({ selectedSuppliers: without(rows.selectedSuppliers, supplier) })),
    );
  return (
    <Card role="group" aria-label="Add Supplier" style={styles.card}>
      <BlockHead
        title="Add Supplier"
        hint="Selected suppliers can participate"
        action={adding(() => unlessLive('You can not add Supplier on live mode', add))}
      />
      <Entries
        of={selectedSuppliers.map((supplier) => ({
          title: supplier.label,
          lines: [orText(supplier.supplierAddress)],
          onPress: () => open(['SupplierDetails', { supplier }]),
          remove: { onPress: () => removeSupplier(supplier) },
        }))}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  timeline: { gap: 16 },
  link: { flexDirection: 'row', paddingVertical: 6 },
});
