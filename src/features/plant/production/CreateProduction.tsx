/*
 * Enters a new production or reopens a stored draft, and saves it either as a draft or for good. A
 * reopened draft is read once and fills the form; whether it may still be changed follows from
 * that reading. On saving, the form is validated first, then the measures have to settle and a
 * draft has to pass the shift check, and only then is the body sent. Saving and deleting exclude
 * each other.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { asRecord, type Id } from '@/network/answers';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useFilling } from '@/patterns/drafts/formDrafts';
import { Fields } from '@/patterns/forms/Fields';
import { about, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { BlockHead, buttonPair } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { _todayDate, dateFormater } from '@/ui/format/dates';
import { amountOf, orNA } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { AddedRows } from '../AddedRows';
import { neverNegative } from '../figures';
import { useWorker } from '../worker';
import { newProduction, productionBody, resetForUpdate, typedOf } from './draft';
import { resetWastageItem, useProductionDraft } from './draft';
import type { ProductionDraft, ProductionValues } from './draft';
import { getOeeProductWastById, getShiftEnd, oeeProductionWasteEntry } from './operations';
import { PreProduction } from './PreProduction';
import type { OeeProductionRecord } from './records';
import { timeCheck } from './targets';
import { useDeletion } from './useDeletion';
import { useMeasures } from './useMeasures';

/** Both are given for a draft that is reopened. */
type Params = { intOeeProdWasteHeaderId: Id; isDraft: true };

const TITLE = 'New Production';

// What was typed stays to be read, as after any news.
const FINISHED =
  'This production has been saved for good, and cannot be changed any more. What was typed here since is not in it.';
/**
 * Shown for a closed draft unless its stored header says outright that it is no longer a draft;
 * then FINISHED is shown.
 */
const OVER =
  'A draft can be changed only on its own day, up to an hour after the shift. Please enter this production anew.';

export function CreateProduction({ route }: ScreenProps<Params | undefined>) {
  // The id counts only together with isDraft. It is also the key, so a different id mounts a new
  // form instead of carrying over what was typed for the previous one.
  const { intOeeProdWasteHeaderId, isDraft } = route.params;
  const id = isDraft ? intOeeProdWasteHeaderId : undefined;
  return <ProductionForm key={id} id={id} />;
}

function ProductionForm({ id }: { id: Id }) {
  const isReopened = Boolean(id);
  const worker = useWorker();
  const draft = useProductionDraft(newProduction());
  // Shared between the summary in PreProduction and the save below, so the figures that are sent
  // come from the same source as those on display.
  const measures = useMeasures(draft);
  const { stored, still, isOpen, load } = useStoredDraft(id, draft);

  /** A draft that is closed as it arrives could be neither finished nor deleted. */
  async function checkShift({ productionDate, shiftTime, shiftCategory }: ProductionValues) {
    // A reopened draft is judged by its stored header, whose shift fields are locked in the form.
    // A new one has no header yet, so the same three fields are put together from the form, with
    // the end of the shift asked from the server.
    const header = stored?.header ?? {
      dteProductionDate: dateFormater(productionDate),
      numShiftDurationMinute: amountOf(shiftTime),
      dteShiftEndTime: await getShiftEnd(worker.businessUnitId, shiftCategory?.value),
    };
    // Throwing here rejects the Promise.all in the save, which stops it before anything is
    // written.
    if (!timeCheck(header))
      throw new NotSent(
        'A draft can be changed only up to an hour after its shift. Save the entry instead.',
      );
  }

  const save = useAction({
    // For a new production the id is undefined, as there is no stored record to name yet.
    changes: () => [{ intOeeProdWasteHeaderId: id }],
    // Answers with the text of the refusal, or undefined to go ahead. A draft dated yesterday is
    // refused and one dated today passes; a final save is not held to the date.
    refuse: (values: ProductionValues, asDraft: boolean) =>
      asDraft && dateFormater(values.productionDate) < _todayDate()
        ? 'A draft of an earlier day could not be changed any more. Save the entry instead.'
        : undefined,
    still,
    async call(values, asDraft) {
      // Both waits run side by side. For a final save the second is plain false, which Promise.all
      // accepts as a settled value, and its result is not used in either case.
      const [{ capacity, lost }] = await Promise.all([
        measures.settled(),
        asDraft && checkShift(values),
      ]);
      // Null and undefined mean different things here: null is a machine without a configured
      // capacity, undefined a capacity that did not load. They need separate messages, so a loose
      // comparison would not do.
      if (capacity === null) throw new NotSent('You have to configure the item first.');
      if (capacity === undefined)
        throw new NotSent(
          'The capacity of this machine could not be loaded. Try again, or have the item configured.',
        );
      // Compared with undefined and not tested for falsiness, because 0 lost minutes is a valid
      // figure and must pass.
      if (lost === undefined)
        throw new NotSent('The NPT of this production could not be loaded. Try again.');
      // 0 marks a production that is not stored yet; a reopened draft sends the id it was read
      // with.
      const storedId = stored?.header?.intOeeProdWasteHeaderId ?? 0;
      const saving = { worker, capacity, lost, isDraft: asDraft, id: storedId };
      return oeeProductionWasteEntry(productionBody(values, draft.rows().addedItems, saving));
    },
    // Only a reopened draft saved as a draft again may be repeated. A new production goes out with
    // the id 0, so there is no stored record that a second sending would refer to, and a final
    // save closes the draft.
    isRepeatable: (_, asDraft) => isReopened && asDraft,
    says: {
      done: isReopened ? 'Updated successfully!' : 'Created successfully!',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    back: 1,
  });
  const remove = useDeletion(id, still);

  // The counterpart of the check in `bin` below: no save starts during a deletion, and no deletion
  // during a save.
  function send(asDraft: boolean) {
    if (remove.busy) return;
    // handleSubmit returns a function, which is called at once; it runs the save only if the
    // fields are valid. The draft flag is passed beside the values because both buttons share this
    // path.
    void draft.form.handleSubmit((values) => save.run(values, asDraft))();
  }

  // Nothing is stored for a new production, so it is never closed, whatever isOpen says. A
  // reopened draft is not closed before it has arrived.
  const isClosed = stored !== undefined && !isOpen;
  // The constant type keeps 'number' a literal, which the field list needs to tell kinds of field
  // apart.
  const figure = (label: string) =>
    ({
      as: 'number',
      label,
      required: true,
      locked: isClosed,
      refuse: neverNegative(label),
    }) as const;

  // An empty form would be filled in anew, and could not be saved.
  if (load.answered && !stored) return <NoRecord title={TITLE} of={load} />;
  // Offered in the bar only while the draft is open.
  const bin = { deleteIcon: 'delete', deleteIconPress: () => !save.busy && remove.run() };
  return (
    <Page
      title={TITLE}
      bar={isOpen ? bin : undefined}
      form={draft.form}
      isHeld={load.busy || save.busy || remove.busy}
      pinned={<LoadingContainer isLoading={load.busy || save.busy || remove.busy} />}
      {...buttonPair(
        [isReopened ? 'Update Draft' : 'Draft', () => send(true)],
        ['Save', () => send(false)],
      )}
      isBottomDoubleButton={(!isReopened || isOpen) && !save.busy}
    >
      <View style={styles.page}>
        {isClosed && (
          <CustomTextNew
            text={stored.header?.isDraft === false ? FINISHED : OVER}
            txtStyle={styles.closed}
          />
        )}
        <PreProduction draft={draft} measures={measures} locked={isReopened} isClosed={isClosed} />
        <Card style={styles.card}>
          <BlockHead title="Production Entry" />
          <Fields
            form={draft.form}
            fields={[
              [
                { ...figure('Actual Output (Qty)'), name: 'actualOutput' },
                { ...figure('Good Production (Qty)'), name: 'goodProduction' },
              ],
              { ...figure('Actual RPM'), name: 'actualRPM' },
            ]}
          />
        </Card>
        <Wastage draft={draft} isClosed={isClosed} />
      </View>
    </Page>
  );
}

/** Reads the draft that is reopened, once, and fills the form with it. */
function useStoredDraft(id: Id, draft: ProductionDraft) {
  const { businessUnitId } = useWorker();
  async function read() {
    // A missing header gives NaN, and NaN > 0 is false, so an answer without a header counts as no
    // record, just like one with the id 0. The form then gives way to NoRecord.
    const entry = asRecord<OeeProductionRecord>(await getOeeProductWastById(businessUnitId, id));
    return Number(entry?.header?.intOeeProdWasteHeaderId) > 0 ? entry : undefined;
  }
  const { data, ...load } = useLoad(read, { when: 'open', ...about(id) });
  // The stored entry is split in two: its header fields become form values, its wastage rows the
  // added items of the draft.
  const { stored, still } = useFilling(
    draft,
    data,
    (entry) => ({ values: resetForUpdate(entry), rows: { addedItems: resetWastageItem(entry) } }),
    typedOf,
  );
  // As of when it was read: nobody's buttons vanish while he types. A colleague may have made it final.
  const isOpen = useMemo(
    () => stored?.header?.isDraft !== false && timeCheck(stored?.header),
    [stored],
  );
  // The read is added to `still`, so the save and the deletion can fetch the stored draft in the
  // same way as the first load did.
  return { stored, still: { ...still, read }, isOpen, load };
}

/**
 * The row screen receives the key of the draft, not the draft itself, as a parameter. In a closed
 * draft the line with the add button is left out, and AddedRows is told that it is closed.
 */
function Wastage({ draft, isClosed }: { draft: ProductionDraft; isClosed: boolean }) {
  const open = useOpen();
  return (
    <AddedRows
      draft={draft}
      isClosed={isClosed}
      head={
        <>
          <BlockHead title="Wastage Entry" />
          {!isClosed && (
            <View style={styles.addLine}>
              <CustomTextNew text="Add Wastage Entry" subTxt />
              <CustomButtonNew
                btnText="Add"
                icon="add"
                onBtnPress={() => open(['AddItemProduction', { draft: draft.key }])}
                btnstyle={styles.add}
              />
            </View>
          )}
        </>
      }
      textsOf={(item) => ({
        title: orNA(item.title),
        lines: [`Reason: ${item.reason}`, `Qty: ${item.wastageQty}`],
      })}
    />
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 40 },
  closed: { paddingTop: 16, color: COLORS.red, lineHeight: 20 },
  card: { gap: 12 },
  addLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  add: { paddingVertical: 6 },
});
