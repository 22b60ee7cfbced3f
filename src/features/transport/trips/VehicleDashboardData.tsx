/*
 * Shows one driver's trip totals over a span of days that can be changed on the page. The days
 * live in a form that starts at the current month. They are read when the question is sent, so
 * picking another day changes no figure until the ask row starts a reload. The one record that
 * comes back is shown partly field by field and partly as sums worked out from it, and both go
 * through the same formatter.
 */
import type { ReactNode } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { TintedBadge } from '@/patterns/details/Figure';
import { daysFields } from '@/patterns/forms/daysFields';
import { AskRow } from '@/patterns/forms/filter';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useRecord } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { _firstDateOfMonth, _lastDateOfMonth, type DateInput } from '@/ui/format/dates';
import { figureIn } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { getDriverDetailsByEnroll } from './operations';
import { sumsOf } from './totals';

type Days = { fromDate: DateInput; toDate: DateInput };

/** The driver's totals over some days, by default this month's. */
export function VehicleDashboardData() {
  const { intEmployeeId } = useUser();
  const form = useForm<Days>({
    defaultValues: { fromDate: _firstDateOfMonth(), toDate: _lastDateOfMonth() },
  });
  // Watched only for the field definitions below, which are built from the current first day at
  // each render. The question itself takes its days from `getValues`.
  const fromDate = useWatch({ control: form.control, name: 'fromDate' });
  // The callback reads the form when it runs, so a reload sends the days as they stand at that
  // moment. What is left of the result goes into `load`, which serves both the reload and the
  // failure line.
  const { record, ...load } = useRecord(() =>
    getDriverDetailsByEnroll(intEmployeeId, form.getValues()),
  );
  const handleDashFilter = () => void load.reload();
  // Before a record has come, an empty object takes its place, so the field reads and `sumsOf`
  // need no check. `figureIn` gets the record itself and not this substitute, so a missing record
  // stays distinct from an empty one.
  const totals = record ?? {};
  const sums = sumsOf(totals);
  const figure = figureIn(record);
  const taka = (amount: unknown) => `BDT ${figure(amount)}`;

  return (
    <View style={styles.page}>
      <AskRow
        form={form}
        fields={[daysFields({ fromDate }, ['শুরুর তারিখ', 'শেষের তারিখ'])]}
        onAsk={handleDashFilter}
      />
      <LoadFailed of={load} asLine text="The totals could not be loaded." />
      <View style={styles.band}>
        <CustomTextNew text="সর্বমোট (Total Bill)" txtSize={15} lineHight={24} txtWeight="600" />
        <CustomTextNew text={taka(sums.total)} txtStyle={styles.total} />
      </View>
      <Line icon="directions-car">
        <Total label="No. of Trip" value={figure(totals.totalTrip)} />
        <Total label="Km (mileage)" value={`${figure(totals.mileage)} km`} />
      </Line>
      <View>
        <Line icon="barrel">
          <Total label="Total Fuel Cost" value={taka(sums.fuel)} />
          <Total label="Cash" value={`${figure(sums.cash)} ৳`} />
          <Total label="Credit" value={`${figure(sums.credit)} ৳`} />
        </Line>
        <Facts
          values="beside"
          style={styles.facts}
          facts={sums.fuels.map(({ label, sum }) => ({ label, value: taka(sum) }))}
        />
      </View>
      <View>
        <Line icon="calculate">
          <Total label="Total Expanse" value={taka(sums.others)} />
        </Line>
        <Facts
          values="beside"
          style={styles.facts}
          facts={[
            { label: 'Toll Bill', value: taka(totals.numTollAmount) },
            { label: 'Food', value: taka(totals.numFoodAmount) },
            { label: 'Car Repairing', value: taka(totals.numRepairingAmount) },
            { label: 'Others Bill', value: taka(totals.numOthersAmount) },
          ]}
        />
      </View>
    </View>
  );
}

/**
 * The badge of 42 and the gap of 12 add up to 54, the left margin of `facts`, so the lists start
 * below the text and not below the badge. Change one of the three and the others must follow.
 */
const Line = ({ icon, children }: { icon: string; children: ReactNode }) => (
  <View style={styles.line}>
    <TintedBadge icon={icon} size={42} />
    {children}
  </View>
);

/**
 * Each total grows, so those on one line share the width that the badge leaves.
 */
const Total = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.wide}>
    <CustomTextNew text={label} subTxt txtSize={13} lineHight={19} />
    <CustomTextNew text={value} txtSize={15} lineHight={22} txtWeight="600" />
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 20, padding: 16 },
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 14,
    borderRadius: 8,
    backgroundColor: COLORS.newGray,
  },
  total: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '700' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  wide: { flexGrow: 1 },
  facts: { marginLeft: 54 },
});
