/*
 * Fills in a machine's check sheet, either as a new check or as a change to one of today. The
 * sheet is loaded once, valuesOf turns it into form values, and each criterion then edits its own
 * entry in `marks`. On saving, healthCheckRows joins sheet and marks again by position, so the
 * order of the criteria must stay the same from loading to saving. Whether a transaction id was
 * given decides which sheet is read, where the shop floor comes from and which request stores the
 * rows.
 */
import { useEffect, useState } from 'react';
import { useForm, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asRecord, trimmed, type Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { usePictureOverlay } from '@/patterns/files/PictureView';
import { Fields } from '@/patterns/forms/Fields';
import { about, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Choice } from '@/ui/Choice';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import type { DropDownOption } from '@/ui/fields/options';
import { useField } from '@/ui/fields/useField';
import { _todayDate, date_formater } from '@/ui/format/dates';
import { orNA, orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { useLookUp } from '../lookUps';
import { useWorker } from '../worker';
import { Attachment } from './Attachment';
import {
  createCheck,
  editCheck,
  getTodayHealthCheckById,
  getTodayHealthCheckTranById,
} from './operations';
import { criteriaOf, healthCheckRows, isMarked } from './records';
import type { CheckValues, HealthCheckCriterion, HealthCheckSheet } from './records';
import { statusColours, type WorkStatus } from './statusColours';

/**
 * Both kinds of check need the sheet id; the two optional fields belong to one kind each.
 */
type Params = {
  AssetHealthCheckId: Id;
  /** Given for a new check: where the machine was looked for. */
  shopFloorOrSection?: DropDownOption | null;
  /** Given for a check of today that is changed. */
  healthCheckTransactionIdDetails?: Id;
};

export function SaveHealthCheckStatus({ route }: ScreenProps<Params>) {
  const { AssetHealthCheckId: sheetId, shopFloorOrSection: shopFloor } = route.params;
  // An id of 0 counts as none and opens the screen for a new check.
  const isEdit = Boolean(route.params.healthCheckTransactionIdDetails);
  const worker = useWorker();
  // The lazy initial state keeps the day of opening, so that `refuse` can notice that midnight has
  // passed.
  const [day] = useState(_todayDate);
  // Empty until the sheet arrives; the effect below then resets the form to one mark per
  // criterion.
  const form = useForm<CheckValues>({
    defaultValues: { strSectionName: null, marks: [] },
  });
  const { show, overlay } = usePictureOverlay();

  // Once: asked again on a return to the screen, it would undo what was marked meanwhile.
  const { data: sheet, ...load } = useLoad(
    async () => {
      // A change starts from what this worker saved today, a new check from the sheet by its id.
      // Both answers have the same shape, so the rest of the screen needs no distinction.
      const answer = isEdit
        ? await getTodayHealthCheckTranById(worker.employeeId, sheetId)
        : await getTodayHealthCheckById(sheetId);
      return asRecord<HealthCheckSheet>(answer);
    },
    { when: 'open', ...about(sheetId) },
  );
  const sections = useLookUp('sections');
  // The reset replaces every value in the form, so its dependencies must not change while somebody
  // is marking. They are the form, the mode and the loaded sheet.
  useEffect(() => {
    if (sheet) form.reset(valuesOf(sheet, isEdit));
  }, [form, isEdit, sheet]);

  const save = useAction({
    changes: () => [{ assetHealthCheckId: sheetId }],
    call(values: CheckValues) {
      // The id does double duty. With 0, healthCheckRows takes the shop floor that was chosen
      // before; with the sheet's id, it takes the one in the sheet's header.
      const saving = { worker, healthCheckedId: isEdit ? sheetId : 0, shopFloor };
      const rows = healthCheckRows(sheet ?? {}, values, saving);
      return (isEdit ? editCheck : createCheck)(rows);
    },
    // A new check has no limit at midnight, because healthCheckRows stamps the day and time at the
    // moment of saving.
    refuse(values) {
      // After midnight it would be stored as the next day's.
      if (isEdit && day !== _todayDate())
        return `This check is of ${date_formater(day)}, and could be changed only on that day. Please make a new one for today.`;
      // One mark is enough. If one of five criteria is marked 'Damage', the save goes ahead with
      // five rows, four of them with an empty workStatus.
      return isMarked(values) ? undefined : 'Fill up any Machine status';
    },
    isRepeatable: isEdit,
    says: {
      done: isEdit ? 'Edit Successfully' : 'Saved successfully!',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    back: 1,
  });

  // Must stay below all the hooks, since React needs the same hooks in the same order on every
  // render.
  if (load.answered && !sheet) return <NoRecord title="Daily Health Check" of={load} />;
  const machine = orNA(sheet?.header?.machineName);
  return (
    <Page
      title={machine}
      form={form}
      isHeld={load.busy || save.busy}
      pinned={<LoadingContainer isLoading={load.busy || save.busy} />}
      isFloatBottomButton={!save.busy}
      btnText={isEdit ? 'Update' : 'Save'}
      btnTextAndStyle={styles.button}
      singleFloatBtmBtnPress={() => void form.handleSubmit((values) => save.run(values))()}
    >
      <View style={styles.band}>
        <CardLine as="title" text={machine} />
        <CardLine
          as="small"
          text={`Please select the ${machine}, Production Floor - ${orNA(shopFloor?.label)}`}
        />
      </View>
      <View style={styles.page}>
        <Fields
          form={form}
          fields={[
            {
              name: 'strSectionName',
              as: 'choice',
              label: 'Section',
              required: true,
              from: sections,
            },
          ]}
        />
        <Lines>
          {criteriaOf(sheet).map((criterion, at) => (
            <Criterion key={at} form={form} at={at} criterion={criterion} onShow={show} />
          ))}
        </Lines>
      </View>
      {overlay}
    </Page>
  );
}

/**
 * Produces the marks in the order of criteriaOf, which is the order in which the criteria are
 * drawn and saved.
 */
function valuesOf(sheet: HealthCheckSheet, isEdit: boolean): CheckValues {
  const criteria = criteriaOf(sheet);
  const section = orText(criteria[0]?.strSectionName);
  // The section is stored on the criteria, so the first one speaks for the whole check. Its option
  // can have the value 0 because saving sends just the label. A new check starts with null, which
  // leaves the required choice open.
  return {
    strSectionName: isEdit && criteria.length > 0 ? { value: 0, label: section } : null,
    marks: criteria.map(({ workStatus, remarks }) => ({
      workStatus: trimmed(workStatus),
      comment: orText(remarks),
    })),
  };
}

type CriterionProps = {
  form: UseFormReturn<CheckValues>;
  /**
   * Position in the sheet and, equally, in `marks`.
   */
  at: number;
  criterion: HealthCheckCriterion;
  onShow: (address: string) => void;
};

function Criterion({ form, at, criterion, onShow }: CriterionProps) {
  const { control } = form;
  // Bound to this criterion's status alone. Its value is one of the keys of statusColours, or
  // empty while nothing is marked. The same word is shown as the label and stored as the status,
  // so renaming a key also changes what is saved.
  const { value: workStatus, write } = useField<CheckValues, WorkStatus>({
    control,
    name: `marks.${at}.workStatus`,
  });
  const name = orNA(criterion.checkListCriteria);
  return (
    <View role="group" aria-label={name} style={styles.criterion}>
      <CustomTextNew text={name} txtSize={15} lineHight={22} txtWeight="500" />
      <CardLine as="small" text={orNA(criterion.standardValue)} />
      <Attachment files={criterion.imageUrl} onShow={onShow} />
      <View>
        <CustomTextNew text="Machine Status" subTxt txtSize={13} />
        <View style={styles.choices}>
          {(Object.keys(statusColours) as WorkStatus[]).map((status) => (
            <Choice
              key={status}
              label={status}
              isChosen={workStatus === status}
              onPress={() => write(status)}
            />
          ))}
        </View>
      </View>
      <CustomInputNew name={`marks.${at}.comment`} label="Comments" control={control} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { gap: 2, paddingVertical: 12, paddingHorizontal: 16, backgroundColor: COLORS.newGray },
  page: { gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  criterion: { gap: 10, paddingVertical: 18 },
  choices: { flexDirection: 'row', gap: 32 },
  button: { width: '90%', left: '5%', paddingVertical: 12 },
});
