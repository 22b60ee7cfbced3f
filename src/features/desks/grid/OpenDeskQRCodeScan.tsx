/*
 * Takes a seat in two steps that share one screen. Saving the form stores its values in `span`,
 * and while `span` is set the scanner covers the form. A code that is read is sent together with
 * those values, and clearing `span` brings the form back as it was filled in.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { FieldForm } from '@/patterns/forms/FieldForm';
import { useOptions } from '@/patterns/forms/useOptions';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { storedChoice, type DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';
import { ScanPane } from '@/ui/ScanPane';
import { getHotDeskFloors, takeSeat, type SeatSpan } from '../operations';
import type { HotDeskFloorOption, HotDeskReportRow } from '../records';
import { saysOfSeat } from '../saysOfSeat';

type Values = SeatSpan & { floor: DropDownOption | null };
type Params = {
  fromScreen: HotDeskReportRow;
  floorValue: Pick<HotDeskFloorOption, 'floorId' | 'floorName'>;
};

/** Takes a seat without a booking: first for how long, then its code. */
export function OpenDeskQRCodeScan({ route }: ScreenProps<Params>) {
  // Both are read with `?.` further down, so the screen also opens without a seat or a floor.
  const { fromScreen, floorValue } = route.params;
  const { intEmployeeId } = useUser();
  const [span, setSpan] = useState<Values>();
  // Leaving the screen closes the scanner. The `useCallback` is needed: a new function at each
  // render would run the clean-up each time and clear `span` as soon as it was set.
  useFocusEffect(useCallback(() => () => setSpan(undefined), []));

  // A floor that came along is locked in the form; null leaves it to be chosen.
  const given = storedChoice(floorValue?.floorId, floorValue?.floorName);
  // Both dates begin as today, but the times are blank, so they have to be picked before the
  // scanner opens.
  const form = useForm<Values>({
    defaultValues: {
      floor: given,
      fromDate: _todayDate(),
      toDate: _todayDate(),
      fromTime: '',
      toTime: '',
    },
  });
  const floors = useOptions(getHotDeskFloors);
  const take = useAction({
    // The desk is the scanned one, not the one pressed in the grid: after a press on 304, scanning
    // 305 takes 305.
    call: (desk: string, values: Values) =>
      takeSeat(intEmployeeId, desk, values.floor?.value, values),
    isRepeatable: true, // a seat is taken once
    says: saysOfSeat('Created Successfully!'),
    // Past the grid from which a seat was chosen.
    back: fromScreen?.hotDeskNo ? 2 : 1,
  });

  const required = true;
  return (
    <FieldForm
      title={take.busy ? 'Pellowin' : 'Scaning...'}
      cover={
        span !== undefined && {
          element: <ScanPane reads="on" onRead={(desk) => take.run(desk, span)} />,
          onClose: () => setSpan(undefined),
        }
      }
      form={form}
      fields={[
        {
          name: 'floor',
          as: 'choice',
          label: 'Floor',
          required,
          from: floors,
          locked: given !== null,
        },
        [
          { name: 'fromDate', as: 'date', label: 'From Date', required },
          { name: 'toDate', as: 'date', label: 'To Date', required },
        ],
        [
          { name: 'fromTime', as: 'time', label: 'From Time', required },
          { name: 'toTime', as: 'time', label: 'To Time', required },
        ],
      ]}
      button="Save"
      onSend={setSpan}
      busy={floors.busy || take.busy}
      isHeld={take.busy}
    />
  );
}
