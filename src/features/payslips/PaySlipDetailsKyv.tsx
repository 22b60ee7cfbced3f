import { useState } from 'react';
import { View } from 'react-native';
import { asRecord } from '@/network/answers';
import { useLoad } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { NoData } from '@/ui/NoData';
import { clientSlipOf, type ClientSlip } from './clientSlip';
import { lastMonth } from './month';
import { getClientSlip } from './operations';
import { noSlip, SlipCards, SlipPage } from './SlipPage';

/** The client edition's slip: the user's own, or with `empId` that employee's. */
export function PaySlipDetailsKyv({ route }: ScreenProps<{ empId?: number } | undefined>) {
  const { intEmployeeId } = useUser();
  const employeeId = route.params.empId ?? intEmployeeId;
  const [shown, show] = useState(lastMonth);

  // A refusal takes the slip away; a lost line leaves it.
  async function ask() {
    const answer = await getClientSlip(employeeId, shown);
    return answer === undefined ? undefined : (asRecord<ClientSlip>(answer) ?? {});
  }
  const { data, busy, reload } = useLoad(ask, { again: [employeeId, shown], bad: 'keep' });
  const slip = clientSlipOf(data);

  return (
    <SlipPage shown={shown} onPick={show} reload={reload} isLoading={busy}>
      {slip ? (
        <SlipCards shown={shown} slip={slip} />
      ) : (
        <View style={noSlip}>
          <NoData />
        </View>
      )}
    </SlipPage>
  );
}
