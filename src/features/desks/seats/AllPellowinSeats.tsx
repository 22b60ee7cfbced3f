import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { RecordList } from '@/patterns/lists/RecordList';
import { about, useList } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { _todayDate, dateFormater } from '@/ui/format/dates';
import { FloorFacts } from '../FloorFacts';
import { getDeskDetailsByFloor, saveEmployeeDeskBook, type DeskHours } from '../operations';
import { TODAYS, UPCOMING, type DeskRecord, type DeskResourceRecord } from '../records';
import { blankHours, BookingForm } from './BookingForm';
import { DeskCard } from './DeskCard';

/** The desks of one floor, whose record is all of its parameters. */
export function AllPellowinSeats({ route }: ScreenProps<DeskResourceRecord>) {
  const floor = route.params;
  const user = useUser();
  const desks = useList(() => getDeskDetailsByFloor(floor), about(floor.officeId, floor.floorId));
  /** The desk under which the form stands. What is typed goes along to another one. */
  const [chosen, choose] = useState<DeskRecord['deskId']>();
  const form = useForm<DeskHours>({ defaultValues: blankHours() });

  // Whether a time is free is for the server to say, and its answer can be seen from the hours.
  const book = useAction({
    call: (desk: DeskRecord, hours: DeskHours) => saveEmployeeDeskBook(user, floor, desk, hours),
    says: {},
    tab: (_, { bookDate }) => (dateFormater(bookDate) === _todayDate() ? TODAYS : UPCOMING),
    reload: desks.reload,
    after() {
      form.reset(blankHours());
      choose(undefined);
    },
  });
  const busy = desks.busy || book.busy;

  return (
    <RecordList
      title="Vusk House"
      list={{ ...desks, busy }}
      wait="over"
      empty={{ from: 'never' }}
      isHeld={book.busy}
      grownRow={desks.rows.findIndex(({ deskId }) => deskId === chosen)}
      head={<FloorFacts floor={floor} />}
      card={(desk) => {
        const isChosen = desk.deskId === chosen;
        return (
          <DeskCard
            desk={desk}
            floor={floor}
            onBook={() => choose(isChosen ? undefined : desk.deskId)}
          >
            {isChosen && (
              <BookingForm
                form={form}
                ratePerHour={floor.ratePerHour}
                disabled={busy}
                onBook={(hours) => book.run(desk, hours)}
              />
            )}
          </DeskCard>
        );
      }}
    />
  );
}
