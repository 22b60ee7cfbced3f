/*
 * Makes a new entry of lost production time, or adds rows to a stored one. The fields and the
 * added rows live together in one draft, which AddNFTLossTime reaches through its key. A stored
 * entry is loaded, filled into that draft and shown with its fields locked, while Add Time stays
 * available. Saving reads the rows from the draft and sends them with the form's values in a
 * single request, for new and stored entries alike.
 */
import { useWatch } from 'react-hook-form';
import { asRecord, type Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { takeAll, useFilling } from '@/patterns/drafts/formDrafts';
import { CardForm } from '@/patterns/forms/CardForm';
import { useRowsUnder } from '@/patterns/forms/under';
import { about, useLoad } from '@/patterns/loading/useLoad';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { _todayDate } from '@/ui/format/dates';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { showToast } from '@/ui/toast';
import { AddedRows } from '../AddedRows';
import { ProductionShiftNames, useLookUp } from '../lookUps';
import { useWorker } from '../worker';
import { nptBody, storedItems, storedValues, typedOf, useNptDraft, type NptValues } from './draft';
import { createNPTEntry, getNPTToEdit } from './operations';
import type { NptEntry } from './records';

const TITLE = 'New NPT Entry Form';

export function CreateEditNFT({ route }: ScreenProps<{ intNptid?: Id } | undefined>) {
  const { intNptid } = route.params;
  // The key makes React mount a fresh form for another id, so no state of the previous entry
  // carries over.
  return <NptForm key={intNptid} intNptid={intNptid} />;
}

function NptForm({ intNptid }: { intNptid: Id }) {
  // Follows from the id in the route, so the fields are locked from the first render and not just
  // once the entry has arrived.
  const locked = Boolean(intNptid);
  const open = useOpen();
  const worker = useWorker();
  const draft = useNptDraft();
  const { control } = draft.form;
  // Watched, not just read, so that a new choice renders the form again and the lists below it
  // follow.
  const [plantName, shopFloor, workCenter] = useWatch({
    control,
    name: ['plantName', 'shopFloor', 'workCenter'],
  });

  const plants = useLookUp('plants');
  const shiftCategories = useLookUp('shiftCategories');
  // An answer counts as an entry when its header has a positive id. Without a header,
  // Number(undefined) is NaN, NaN > 0 is false, and the result is undefined. The save is given
  // this same function under `still`, so both readings apply one test.
  async function readEntry() {
    const entry = asRecord<NptEntry>(await getNPTToEdit(worker.businessUnitId, intNptid));
    return Number(entry?.header?.intNptid) > 0 ? entry : undefined;
  }
  const { data: loaded, ...load } = useLoad(readEntry, {
    when: 'open',
    ...about(intNptid),
  });
  // Splits the loaded entry into form values and rows. The name addedItems must match the one that
  // is used when rows are cleared, counted and sent.
  const { stored, still } = useFilling(
    draft,
    loaded,
    (entry) => ({ values: storedValues(entry), rows: { addedItems: storedItems(entry) } }),
    typedOf,
  );

  const enabled = !locked; // or a list would load that nobody can open
  // The lists form a chain: plant, shop floor, machine, sub-machine. Each names the choice
  // directly above it as its parent.
  const shopFloors = useLookUp('shopFloors', { under: { plantName }, enabled });
  const machines = useLookUp('stoppedMachines', { under: { shopFloor }, enabled });
  const subMachines = useLookUp('subMachines', { under: { workCenter }, enabled });
  // The categories of lost time are the shop floor's.
  useRowsUnder(control, ['shopFloor'], () => takeAll(draft, 'addedItems'));

  // 0 stands for an entry that is not stored yet, both in the body that is sent and on the screen
  // that adds rows.
  const storedId = stored?.header?.intNptid ?? 0;
  const save = useAction({
    changes: () => [{ intNptid }],
    still: { ...still, read: readEntry },
    // The rows are taken from the draft at the moment of sending, since they are not among the
    // form's values.
    call: (values: NptValues) =>
      createNPTEntry(nptBody(values, draft.rows().addedItems, worker, storedId)),
    // For the same reason the form's own required rules cannot notice that there are no rows.
    refuse: () => (draft.rows().addedItems.length === 0 ? 'NPT can not be emtpy!' : undefined),
    isRepeatable: stored !== undefined,
    says: {
      done: stored ? 'Updated Successfully' : 'Created successfully',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    back: 1,
  });

  // Checks four values directly instead of validating the form, so a missing shift does not yet
  // stand in the way. With plant, shop floor and machine chosen but no date, the warning appears.
  // The shop floor has to be known first because the loss categories are looked up by it.
  function addTime() {
    const values = draft.form.getValues();
    const needed = [values.plantName, values.shopFloor, values.workCenter, values.lossTimeDate];
    if (needed.every(Boolean)) open(['AddNFTLossTime', { draft: draft.key, intNptId: storedId }]);
    else showToast('Please fill up the required fields', 'warning');
  }

  // Kept below the hooks, so that their order does not change when the entry turns out to be
  // absent.
  if (load.answered && !stored) return <NoRecord title={TITLE} of={load} />;
  // `as const` keeps 'choice' a literal type instead of widening it to string when the object is
  // spread into the fields.
  const choice = { as: 'choice', placeholder: 'Choose', locked } as const;
  // What a stored entry lacks, nobody could enter.
  const required = { ...choice, required: !locked } as const;

  // The sub-machine spreads `choice` and not `required`, so it may stay empty. The date goes no
  // later than today.
  return (
    <CardForm
      title={TITLE}
      isHeld={load.busy}
      pinned={<LoadingContainer isLoading={save.busy} />}
      form={draft.form}
      button={stored ? 'Update' : 'Save'}
      onSend={save.run}
      busy={save.busy}
      wait="unchanged"
      cards={[
        {
          fields: [
            {
              ...required,
              name: 'plantName',
              label: 'Plant Name',
              from: plants,
            },
            {
              ...required,
              name: 'shopFloor',
              label: 'Shop Floor/Section',
              from: shopFloors,
            },
            {
              ...required,
              name: 'workCenter',
              label: 'Work Center/Machine',
              from: machines,
            },
            { ...choice, name: 'subMachine', label: 'Sub-Machine', from: subMachines },
            {
              name: 'lossTimeDate',
              as: 'date',
              label: 'Loss Time Date',
              required: !locked,
              latest: _todayDate(),
              locked,
            },
            [
              {
                ...required,
                name: 'shiftCategory',
                label: 'Shift Category',
                from: shiftCategories,
              },
              {
                ...required,
                name: 'shiftName',
                label: 'Shift Name',
                options: ProductionShiftNames,
              },
            ],
            { name: 'partsName', as: 'lines', label: 'Parts Name', locked },
          ],
        },
        <AddedRows
          key="rows"
          draft={draft}
          head={
            <BlockHead
              title="Loss Time Entry"
              action={{ text: 'Add Time', icon: 'add', onPress: addTime }}
            />
          }
          textsOf={(item) => ({
            title: `${item.categoryLabel} | ${item.subCategoryLabel}`,
            lines: [`Loss Time: ${item.lossTime}`, `Reason: ${item.reason}`],
            isBrief: true,
          })}
        />,
      ]}
    />
  );
}
