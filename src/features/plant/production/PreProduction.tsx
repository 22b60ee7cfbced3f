/*
 * Renders the planning part of the production form and the targets that follow from it. The
 * choices depend on one another: the plant decides the shop floors, the shop floor the machines,
 * and machine and plant together the items. There are two degrees of locking, one for a reopened
 * draft and a stricter one for a closed draft. Supervisor and operator have a field of their own,
 * because each choice is checked against the other.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { takeAll } from '@/patterns/drafts/formDrafts';
import { Fields } from '@/patterns/forms/Fields';
import { useRowsUnder } from '@/patterns/forms/under';
import { BlockHead } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { emptiedUnless, isQuantity } from '@/ui/fields/figures';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';
import { showToast } from '@/ui/toast';
import { neverNegative } from '../figures';
import { ProductionShiftNames, useLookUp } from '../lookUps';
import type { ProductionDraft } from './draft';
import { TargetSummary } from './TargetSummary';
import type { useMeasures } from './useMeasures';

type Props = {
  draft: ProductionDraft;
  measures: ReturnType<typeof useMeasures>;
  /** What the shift was planned for stays as it is in a reopened draft. */
  locked: boolean;
  /** Nor does anything else change. */
  isClosed: boolean;
};

/** What the shift was planned for, and what follows from it. */
export function PreProduction({ draft, measures, locked, isClosed }: Props) {
  // Watched rather than read once, since the lists below need a new render when one of these
  // changes.
  const [plantName, shopFloor, workCenter] = useWatch({
    control: draft.form.control,
    name: ['plantName', 'shopFloor', 'workCenter'],
  });
  const plants = useLookUp('plants');
  const shiftCategories = useLookUp('shiftCategories');
  const supervisors = useLookUp('employees');
  // The same list of people as for the supervisors, but looked up separately, so each dropdown is
  // spread its own set of props.
  const operators = useLookUp('employees');
  const enabled = !locked; // or a list would load that nobody can open
  // `under` ties the list to the choice above it; changing the plant changes which shop floors are
  // on offer.
  const shopFloors = useLookUp('shopFloors', { under: { plantName }, enabled });
  const machines = useLookUp('producingMachines', { under: { shopFloor }, enabled });
  // Items hang on two choices at once, so a change of either the machine or the plant affects
  // them.
  const itemNames = useLookUp('items', { under: { workCenter, plantName }, enabled });
  // The categories of wastage are the plant's.
  useRowsUnder(draft.form.control, ['plantName'], () => takeAll(draft, 'addedItems'));
  // Common to the dropdowns that describe the planned shift. They are required, and locked as soon
  // as a draft is reopened.
  const choice = { as: 'choice', required: true, locked } as const;

  // Fields with `locked` are fixed in any reopened draft, while the two people and the downtime
  // reason follow isClosed and can still be corrected as long as the draft is open.
  return (
    <Card style={styles.card}>
      <BlockHead title="Pre Production" />
      <Fields
        form={draft.form}
        fields={[
          [
            {
              ...choice,
              name: 'plantName',
              label: 'Plant Name',
              from: plants,
            },
            {
              ...choice,
              name: 'shopFloor',
              label: 'Shop Floor/Section',
              from: shopFloors,
            },
          ],
          {
            ...choice,
            name: 'workCenter',
            label: 'Work Center/Machine',
            from: machines,
          },
          { ...choice, name: 'itemName', label: 'Item Name', from: itemNames },
          <PersonField
            key="supervisor"
            draft={draft}
            name="supervisor"
            label="Shift Incharge"
            from={supervisors}
            locked={isClosed}
            unlike="operator"
            refusal="Can not select due to selected as Operator"
          />,
          <PersonField
            key="operator"
            draft={draft}
            name="operator"
            label="Operator"
            from={operators}
            locked={isClosed}
            unlike="supervisor"
            refusal="Can not select due to selected as supervisor"
          />,
          [
            {
              name: 'productionDate',
              as: 'date',
              label: 'Production Date',
              required: true,
              latest: _todayDate(),
              locked,
            },
            { ...choice, name: 'shiftCategory', label: 'Shift Category', from: shiftCategories },
          ],
          [
            {
              name: 'shiftTime',
              as: 'number',
              label: 'Shift Time',
              required: true,
              locked,
              refuse: withinADay,
            },
            { ...choice, name: 'shiftName', label: 'Shift Name', options: ProductionShiftNames },
          ],
          {
            name: 'downTime',
            as: 'number',
            label: 'Planned Down Time',
            locked,
            refuse: neverNegative('Planned Down Time'),
          },
          { name: 'downTimeReason', as: 'text', label: 'Downtime Reason', locked: isClosed },
        ]}
      />
      <TargetSummary draft={draft} of={measures} />
    </Card>
  );
}

/**
 * The shift time is in minutes, and the limit is 24 * 60 = 1440: 1440 still passes the test, 1441
 * does not. The constant may stand below the component because it is read only when that renders,
 * after the module has loaded.
 */
const withinADay = emptiedUnless((text) => isQuantity(text) && Number(text) <= 24 * 60);

/**
 * `name` is the field being set and `unlike` the one it is compared with; the two uses above
 * mirror each other.
 */
type PersonProps = {
  draft: ProductionDraft;
  name: 'supervisor' | 'operator';
  label: string;
  from: ReturnType<typeof useLookUp>;
  locked: boolean;
  /** Nobody can be both. */
  unlike: 'supervisor' | 'operator';
  refusal: string;
};

/**
 * A component of its own instead of a plain entry in the field list, since a choice has to be
 * checked before it reaches the form.
 */
function PersonField({ draft: { form }, name, label, from, locked, unlike, refusal }: PersonProps) {
  // On a clash the form keeps its previous person and a warning is shown. Otherwise the value is
  // set, and it is validated at once only after a first attempt to submit, so an untouched form
  // shows no early errors.
  function choose(person: DropDownOption) {
    // Both ids are made numbers, so '7' and 7 count as the same person. While the other field is
    // empty its side is NaN, which equals nothing, and the choice goes through.
    if (Number(person.value) === Number(form.getValues(unlike)?.value))
      showToast(refusal, 'warning');
    else form.setValue(name, person, { shouldValidate: form.formState.isSubmitted });
  }
  // The lookup props are spread last, so a prop of the same name in them would win over those
  // written here.
  return (
    <CustomDropDownNew
      name={name}
      label={label}
      control={form.control}
      rules={{ required: true }}
      isDisable={locked}
      onChange={choose}
      {...from}
    />
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
