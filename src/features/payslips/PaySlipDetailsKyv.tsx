/*
 * Shows one month's pay slip of an employee, loaded afresh when the employee or the month changes.
 * The answer runs through `clientSlipOf`, which yields either a slip for the cards or nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { asRecord, isEmptyReply } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { unlessRefused, useLoad } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { NoData } from '@/ui/NoData';
import { clientSlipOf, type ClientSlip } from './clientSlip';
import { lastMonth, notLoaded } from './month';
import { getClientSlip } from './operations';
import { noSlip, SlipCards, SlipPage } from './SlipPage';

/** The client edition's slip: the user's own, or with `empId` that employee's. */
export function PaySlipDetailsKyv({ route }: ScreenProps<{ empId?: number } | undefined>) {
  const { intEmployeeId } = useUser();
  const employeeId = route.params.empId ?? intEmployeeId;
  const [shown, show] = useState(lastMonth);

  // An empty reply counts as a record without amounts. `clientSlipOf` makes no slip of that, so
  // the page says that there is no data instead of reporting a failure.
  async function ask() {
    const answer = await getClientSlip(employeeId, shown);
    return unlessRefused(answer, isEmptyReply(answer) ? {} : asRecord<ClientSlip>(answer));
  }
  const { data, ...load } = useLoad(ask, { again: [employeeId, shown], bad: 'keep' });
  // Undefined while nothing has been loaded, too, so "no data" also depends on `load.failed`
  // below.
  const slip = clientSlipOf(data);

  return (
    <SlipPage shown={shown} onPick={show} reload={load.reload} isLoading={load.busy}>
      <LoadFailed of={load} over={slip} text={notLoaded(shown)} />
      {slip ? (
        <SlipCards shown={shown} slip={slip} />
      ) : load.failed ? null : (
        <View style={noSlip}>
          <NoData />
        </View>
      )}
    </SlipPage>
  );
}
