import { useEffect, useState } from 'react';
import { useForm, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { trimmed, type Id } from '@/network/answers';
import { useOptions } from '@/patterns/forms/useOptions';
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
import type { ForEmployee } from '../params';
import { getVisitingCompanies } from './operations';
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

const EMPTY: Values = { companyDDL: null, companyInput: '', location: '', remarks: '' };
const TYPE_IT: DropDownOption = { label: 'Enter Company Name...', value: 'type' };

export function MarketVisitMainIndex({ route }: ScreenProps<ForEmployee>) {
  const { employeeData } = route.params;
  const here = useWhereabouts({ by: 'fix' });
  const day = usePunch(market, employeeData, here);
  const form = useForm({ defaultValues: EMPTY });
  const { control, setValue } = form;
  useEffect(() => setValue('location', here.address), [setValue, here.address]);

  // Only one of the two company fields ever holds something.
  function visit({ companyDDL, companyInput, remarks }: Values) {
    if (day.isLatePress()) return undefined; // the form is empty because its visit is recorded
    const visitingCompany = trimmed(companyDDL?.label ?? companyInput);
    if (!visitingCompany) return showToast('Please select or enter a company name.', 'warning');
    const visitingCompanyId = companyDDL?.value ?? 0;
    return day.punch({ visitingCompany, visitingCompanyId, remarks }, () =>
      form.reset({ ...EMPTY, location: here.now().address }),
    );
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
        <Company form={form} employeeId={day.who.employeeId} />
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
    </RecordList>
  );
}

/** Chosen from the day's companies, or typed. */
function Company({ form, employeeId }: { form: UseFormReturn<Values>; employeeId: Id }) {
  const [isTyping, setTyping] = useState(false);
  const companies = useOptions(
    () => getVisitingCompanies(employeeId, _todayDate()),
    about(employeeId),
  );
  const field = { control: form.control, label: 'Company', isImportant: true };

  function choose(option: DropDownOption | null) {
    form.setValue('companyDDL', option === TYPE_IT ? null : option);
    form.setValue('companyInput', '');
    setTyping(option === TYPE_IT);
  }

  const undo = () => (
    <IconButton name="undo" label="Undo" color={COLORS.graySubText} onPress={() => choose(null)} />
  );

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
