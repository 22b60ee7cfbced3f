import { done, isAskedIn, periodIn } from '../../core/answers';
import type { Fields } from '../../core/fields';
import type { Application, Hours, Kind, Wish } from '../../world/hr/applications';
import { clockOf } from '../../world/hr/hours';
import { KINDS } from '../../world/hr/kinds';
import { submit, withdraw } from '../../world/hr/pipeline';
import type { Day } from '../../world/time';
import { Refusal, type Id } from '../../world/world';
import { unlessRefused, type Call } from '../subject';

/** `id` is 0 for a new application; a kind of one day leaves `to` out. */
type Sent<K extends Kind> = Omit<Wish<K>, 'kind' | 'id' | 'from' | 'to'> & {
  id: Id;
  days: [from: Day | undefined, to?: Day];
};

/** The body is read inside, so that a reader can refuse too. */
export const saved = <K extends Kind>({ world, me }: Call, kind: K, read: () => Sent<K>) =>
  unlessRefused(() => {
    const { id, days, ...rest } = read();
    const [from = '', to = ''] = [days[0], days.at(-1)];
    submit(world, me, { ...rest, kind, id: id === 0 ? undefined : id, from, to });
    return done(`${KINDS[kind].name} application ${id === 0 ? 'submitted' : 'updated'}.`);
  });

export const withdrawn = ({ world, me }: Call, kind: Kind, id: Id) =>
  unlessRefused(() => {
    withdraw(world, me, kind, id);
    return done(`${KINDS[kind].name} application deleted.`);
  });

/** Reads "13:30", "13:30:00" and "1:30 PM". */
function clockIn(text: string) {
  const [, hour, minute, half] = /^(\d\d?):([0-5]\d)(?::\d\d)?(?: ([AP]M))?$/.exec(text) ?? [];
  if (!hour || Number(hour) > 23) throw new Refusal(`"${text}" is not a time.`);
  const hours = half ? (Number(hour) % 12) + (half === 'PM' ? 12 : 0) : Number(hour);
  return clockOf(hours * 60 + Number(minute));
}

export const hoursIn = (start = '', end = ''): Hours => ({
  start: clockIn(start),
  end: clockIn(end),
});

/** Those with a day in the period that the query asks for. */
export function fallingIn(query: Fields) {
  const { first, last } = periodIn(query);
  return ({ from, to }: Application) => first <= to && from <= last;
}

/** Those that were handed in during that period. */
export function filedIn(query: Fields) {
  const isAsked = isAskedIn(query);
  return ({ at }: Application) => isAsked(at);
}
