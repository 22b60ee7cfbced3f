import { person } from '../people';
import { DAY, addDays, ago, msBetween, today, yearOf, type Day } from '../time';
import type { Id, World } from '../world';
import { applications, type Application, type Kind, type Wish } from './applications';
import { turnOf, type Step } from './approval';
import { decide, submit } from './pipeline';
import { wishFrom, type Sketch } from './samples';

export type Outcome = 'Pending' | NonNullable<Step['verdict']>;

const FILED_AFTERWARDS: Kind[] = ['overtime', 'attendance adjustment', 'iou adjustment'];

function on<Result>(world: World, day: Day, move: () => Result) {
  return ago(world, { days: Math.max(msBetween(day, today(world)) / DAY, 0) }, move);
}

/** Never before New Year: some lists go by the day of filing. */
function filingDay(world: World, { kind, from, to }: Wish) {
  if (FILED_AFTERWARDS.includes(kind)) return addDays(to, 1);
  const early = [addDays(from, -3), addDays(today(world), -2)].sort()[0]!;
  return [early, `${yearOf(today(world))}-01-01`].sort()[1]!;
}

/** An adjustment that names no IOU gets one of its own, approved a while ago. */
function completed(world: World, login: string, sketch: Sketch): Sketch {
  if (sketch.kind !== 'iou adjustment' || sketch.facts?.iou !== undefined) return sketch;
  const iou = happened(world, login, 'Approved', { kind: 'iou', near: sketch.near ?? -7 });
  return { ...sketch, from: iou.to, facts: { ...sketch.facts, iou: iou.id } };
}

/** For stories: filed on a fitting day of the past, and decided on the next. */
export function happened(
  world: World,
  login: string,
  outcome: Outcome,
  sketch: Sketch,
): Application {
  const applicant = person(world, login);
  const wish = wishFrom(world, applicant.id, completed(world, login, sketch));
  const day = filingDay(world, wish);
  const application = on(world, day, () => submit(world, applicant, wish));
  if (outcome === 'Pending') return application;
  for (let step = turnOf(application); step; step = turnOf(application)) {
    const approver = person(world, step.approver);
    const decision = { id: application.id, verdict: outcome };
    on(world, addDays(day, 1), () => decide(world, approver, wish.kind, [decision]));
  }
  return application;
}

/** Without an id: the last one filed of those that wait for this approver. */
const deciding = (verdict: 'Approved' | 'Rejected') => (world: World, login: string, id?: Id) => {
  const approver = person(world, login);
  const application = applications(world).findLast((one) =>
    id === undefined ? turnOf(one)?.approver === approver.id : one.id === id,
  );
  if (!application) throw new Error(`${login} has no such application to decide`);
  decide(world, approver, application.kind, [{ id: application.id, verdict }]);
  return application.id;
};

/** Each answers the application's id, or throws the refusal. */
export const hrMoves = {
  apply(world: World, login: string, sketch: Sketch) {
    const applicant = person(world, login);
    return submit(world, applicant, wishFrom(world, applicant.id, completed(world, login, sketch)))
      .id;
  },
  /** Changes some facts of one that still waits, also in somebody else's name. */
  correct(world: World, login: string, id: Id, facts: object) {
    const application = applications(world).find((one) => one.id === id);
    if (!application) throw new Error(`There is no application ${id}`);
    const wish = { ...application, facts: { ...application.facts, ...facts } } as Application;
    return submit(world, person(world, login), wish).id;
  },
  approve: deciding('Approved'),
  reject: deciding('Rejected'),
};
