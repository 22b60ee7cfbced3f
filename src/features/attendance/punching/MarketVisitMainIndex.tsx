/*
 * Records check-ins and check-outs at the companies an employee visits, and lists the punches
 * below the form. The company is chosen or typed, the location follows the phone's position, and
 * the punch itself is left to `usePunch`. Before a punch is sent, the company is compared with
 * that of the visit still open. If they differ, the user is asked to check out there first, and
 * the form keeps what was filled in.
 */
import { useEffect, useState } from 'react';
import { useForm, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { useOptions, type Choices } from '@/patterns/forms/useOptions';
import { RecordList } from '@/patterns/lists/RecordList';
import { about } from '@/patterns/loading/useLoad';
import { WhomLine } from '@/patterns/people/WhomLine';
import { useWhereabouts } from '@/patterns/position/useWhereabouts';
import type { ScreenProps } from '@/patterns/screens';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';
import { IconButton } from '@/ui/IconButton';
import { PlaceOnMap, SPANS } from '@/ui/places/PlaceOnMap';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { useAlert } from '@/ui/useAlert';
import type { ForEmployee } from '../params';
import { getVisitingCompanies, type RemoteAttendancePunchListRow } from './operations';
import { PunchButton } from './PunchButton';
import { PunchCard } from './PunchCard';
import { market } from './twins';
import { usePunch } from './usePunch';

type Values = {
  companyDDL: DropDownOption | null;
  companyInput: string;
  location: string;
  remarks: string;
};

/**
 * Serves both as the first state of the form and as what it goes back to after a punch.
 */
const EMPTY: Values = { companyDDL: null, companyInput: '', location: '', remarks: '' };
/**
 * Recognised by identity in `choose`, so it has to remain this one object; a copy with the same
 * label would be taken for a company.
 */
const TYPE_IT: DropDownOption = { label: 'Enter Company Name...', value: 'type' };

/** Where the last visit began, if it has not ended. The list is not taken to be in any order. */
function companyLeftOpen(punches: readonly RemoteAttendancePunchListRow[]) {
  // The times are compared as texts, which works while they are all written in the same form:
  // "09:10" comes before "17:05".
  const timeOf = (punch: RemoteAttendancePunchListRow) => trimmed(punch.tmAttendanceTime);
  // Starts from an empty punch, so an empty list gives one without a company. With `>=`, the later
  // entry in the list wins between equal times.
  const last = punches.reduce<RemoteAttendancePunchListRow>(
    (latest, punch) => (timeOf(punch) >= timeOf(latest) ? punch : latest),
    {},
  );
  // If the last punch is not a check-in, the text is empty and no visit counts as open.
  return last.CheckInOut === 'Check in' ? trimmed(last.strVisitingCompany) : '';
}

/** For comparing: nobody types a name twice with the same capitals, blanks and dots. */
const bare = (company: string) => company.toLowerCase().replace(/[\s.,&-]/g, '');

export function MarketVisitMainIndex({ route }: ScreenProps<ForEmployee>) {
  const { employeeData } = route.params;
  const here = useWhereabouts({ by: 'fix' });
  const day = usePunch(market, employeeData, here);
  const form = useForm({ defaultValues: EMPTY });
  const { control, setValue } = form;
  // Sets only this field when the address changes, so a new fix does not wipe a company or remarks
  // already filled in.
  useEffect(() => setValue('location', here.address), [setValue, here.address]);
  const companies = useOptions(
    () => getVisitingCompanies(day.who.employeeId, _todayDate()),
    about(day.who.employeeId),
  );
  const alert = useAlert();

  // Only one of the two company fields ever holds something.
  function visit({ companyDDL, companyInput, remarks }: Values) {
    if (day.isLatePress()) return undefined; // the form is empty because its visit is recorded
    // A chosen company goes before a typed one. Blanks alone come to nothing and lead to the
    // warning.
    const visitingCompany = trimmed(companyDDL?.label ?? companyInput);
    if (!visitingCompany) return showToast('Please select or enter a company name.', 'warning');
    // Only while the employee is checked in can a visit be open; otherwise the list is not
    // searched.
    const open = day.isIn ? companyLeftOpen(day.list.rows) : '';
    // "A.B. Trading" and "ab trading" both become "abtrading", so this counts as the same visit
    // and goes on to the punch without a question.
    if (open && bare(open) !== bare(visitingCompany)) return askToCheckOut(open);
    // A typed company has no ID, so 0 is sent with its name.
    const visitingCompanyId = companyDDL?.value ?? 0;
    // The form is emptied through the callback given to `punch`. The location has to be put back
    // by hand: if the address is unchanged, the effect above does not run again and the required
    // field would stay empty.
    return day.punch({ visitingCompany, visitingCompanyId, remarks }, () =>
      form.reset({ ...EMPTY, location: here.now().address }),
    );
  }

  /** The form stays as it is: it was filled in for the visit that can begin then. */
  function askToCheckOut(visitingCompany: string) {
    // The open visit is known here only by its name, so its ID is looked up among the day's
    // companies. If it is not among them, or they are not loaded, the ID is 0.
    const known = companies.data?.find(({ label }) => trimmed(label) === visitingCompany);
    // The remarks are left blank because those in the form belong to the next visit. `punch` gets
    // no callback here, which is why the form is not reset.
    const visit = { visitingCompany, visitingCompanyId: known?.value ?? 0, remarks: '' };
    alert.show({
      title: 'Confirmation',
      text: `The visit to ${visitingCompany} has not ended. Check out there first?`,
      buttons: [{ text: 'CANCEL' }, { text: 'CHECK OUT', onPress: () => day.punch(visit) }],
    });
  }

  const button = (
    <PunchButton
      isIn={day.isIn}
      bgColor={COLORS.statusBar}
      disabled={day.list.busy}
      isLoading={day.busy}
      // Without an address nothing is sent, and only a new fix can bring one.
      onBtnPress={() => void form.handleSubmit(visit, here.locate)()}
      btnstyle={styles.button}
    />
  );

  const head = (
    <View>
      <View style={styles.form}>
        <WhomLine who={day.subject} />
        <Company form={form} companies={companies} />
        <CustomInputNew
          control={control}
          name="location"
          label="Location"
          rules={{ required: true }}
          isImportant
          multiline
          disabled
        />
        <CustomInputNew control={control} name="remarks" label="Remarks" />
      </View>
      {here.position && (
        <PlaceOnMap point={here.position} span={SPANS.here} circle={0.001} style={styles.map} />
      )}
    </View>
  );

  return (
    <RecordList
      title="Market Visiting"
      bar={{ headerColor: true, components: button }}
      head={head}
      isHeld={day.busy}
      list={{ ...day.list, busy: day.isSettingUp }}
      card={(punch) => <PunchCard punch={punch} isVisit />}
      look="lines"
      wait="above"
      empty={{ from: 'never' }}
    >
      {here.dialog}
      {alert.dialog}
    </RecordList>
  );
}

type CompanyProps = { form: UseFormReturn<Values>; companies: Choices<DropDownOption> };

/** Chosen from the day's companies, or typed. */
function Company({ form, companies }: CompanyProps) {
  // Kept apart from the form, as it says only which of the two inputs is shown.
  const [isTyping, setTyping] = useState(false);
  const field = { control: form.control, label: 'Company', isImportant: true };

  // Each choice sets or clears both fields, so that a name typed earlier cannot be left behind a
  // chosen company. The entry for typing is stored as null, which keeps its label from being sent
  // as a company name.
  function choose(option: DropDownOption | null) {
    form.setValue('companyDDL', option === TYPE_IT ? null : option);
    form.setValue('companyInput', '');
    setTyping(option === TYPE_IT);
  }

  // Choosing null clears the typed name and brings the drop-down back.
  const undo = () => (
    <IconButton name="undo" label="Undo" color={COLORS.graySubText} onPress={() => choose(null)} />
  );

  // The entry for typing comes first and does not depend on the load, so a company can be entered
  // even when the day's companies are missing.
  return isTyping ? (
    <CustomInputNew {...field} name="companyInput" rightIcon={undo} />
  ) : (
    <CustomDropDownNew
      {...field}
      name="companyDDL"
      data={[TYPE_IT, ...(companies.data ?? [])]}
      retry={companies.retry}
      onChange={choose}
    />
  );
}

const styles = StyleSheet.create({
  button: { marginRight: 10, paddingVertical: 7 },
  form: { gap: 14, padding: 16 },
  map: { height: 220, marginBottom: 4 },
});
