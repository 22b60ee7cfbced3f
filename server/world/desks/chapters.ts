import { person } from '../people';
import { addDays, addMinutes, ago, now, today, type Time } from '../time';
import type { World } from '../world';
import { bookDesk, checkIn, DESKS } from './desks';

type Sketch = { days?: number; from?: string; to?: string; isIn?: boolean };

/** For an hour from now, unless the sketch says otherwise. */
function book(world: World, login: string, no: string, { days = 0, from, to, isIn }: Sketch = {}) {
  const me = person(world, login);
  const at = (time: string): Time => `${addDays(today(world), days)}T${time}:00`;
  const start = from ? at(from) : now(world);
  const desk = DESKS.find((one) => one.no === no)!;
  const { id } = bookDesk(world, me, desk, start, to ? at(to) : addMinutes(start, 60));
  if (isIn) checkIn(world, me, no, desk.floor.id);
  return id;
}

export const deskMoves = { 'book desk': book };

function anOrdinaryDay(world: World) {
  // Made yesterday, as some of today's hours have passed.
  ago(world, { days: 1 }, () => {
    const samples = [
      ['imran', '301', '09:00', '11:30'],
      ['staff6', '301', '14:00', '18:00'],
      ['staff3', '303', '10:15', '10:45'],
      ['nadia', '303', '10:45', '12:00'],
      ['shirin', '702', '09:00', '17:00'],
      // Not for the present hour: whoever tries the app wants to book that, and is refused in silence.
      ['rahim', '302', '17:00', '18:00'],
    ] as const;
    for (const [login, no, from, to] of samples) book(world, login, no, { days: 1, from, to });
  });
  book(world, 'staff10', '305', { isIn: true });
  book(world, 'rahim', '302', { days: 1, from: '10:00', to: '12:30' });
}

export const deskChapters = { 'an ordinary day': anOrdinaryDay };
