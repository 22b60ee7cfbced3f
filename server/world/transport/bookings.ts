/*
 * Takes a request for a pool car through its two verdicts, the supervisor's and then the
 * administrator's. requestCar stores it, roleIn says who may act on it now, and decideBooking
 * records the verdict and, on the administrator's approval, has assignTrip make the trip. No state
 * is stored: stateOf derives it from the two verdicts and from the trip that points back to the
 * booking, so a change to either shows at once.
 */
import { findPerson, person, type Person } from '../people';
import { now, type Day, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';
import { assignTrip, trips } from './trips';

/** Times are kept as the form writes them: "9:05 AM". */
type Leg = { place: string; day: Day; time: string };

type Passenger = { employee: Id; pickup: string };

/** What somebody asks for when they ask for a pool car. */
export type BookingWish = {
  start: Leg;
  end: Leg;
  purpose: string;
  type: string;
  isRound: boolean;
  passengers: Passenger[];
};

export type Verdict = 'approved' | 'declined';

export type Booking = BookingWish & {
  id: Id;
  by: Id;
  unit: Id;
  created: Time;
  /**
   * Both verdicts are absent until they are given, and roleIn and stateOf rely on that.
   */
  supervisor?: Verdict;
  administrator?: Verdict;
};

export const bookings = recordsOf<Booking>();

export function booking(world: World, id: Id) {
  return listed(bookings(world), id, 'requisition');
}

export function requestCar(world: World, by: Person, wish: BookingWish) {
  // An empty start day sorts before any other text and would slip through the comparison below.
  if (!wish.start.day || !wish.end.day) throw new Refusal('A journey needs its days.');
  // Days written year first compare correctly as texts. A journey within one day passes.
  if (wish.end.day < wish.start.day) throw new Refusal('A journey cannot end before it starts.');
  // decideBooking later takes the trip's pickup from the asker's own entry among the passengers.
  if (!wish.passengers.some(({ employee }) => employee === by.id))
    throw new Refusal('Whoever asks for a car travels in it.');
  if (wish.passengers.some(({ employee }) => !findPerson(world, employee)))
    throw new Refusal('A passenger is no employee.');
  const stored: Booking = {
    ...wish,
    id: nextId(world),
    by: by.id,
    unit: by.unit,
    created: now(world),
  };
  bookings(world).push(stored);
  return stored;
}

export function withdrawBooking(world: World, actor: Person, id: Id) {
  const gone = booking(world, id);
  if (gone.by !== actor.id) throw new Refusal('This is not your requisition.');
  // From then on a trip refers to this booking by its id. One that is pending or declined can
  // still go.
  if (gone.administrator === 'approved') throw new Refusal('The car is assigned already.');
  remove(bookings(world), (one) => one === gone);
}

/** The trip that the administrator's approval has made. */
export const tripOf = (world: World, { id }: Booking) =>
  trips(world).find((trip) => trip.booking === id);

/**
 * One decline is enough, whoever gave it, so it is tested first. The supervisor's approval alone
 * still reads 'Pending'; after the administrator's, only the trip tells 'Approved' from
 * 'Completed'.
 */
export function stateOf(world: World, one: Booking) {
  if (one.supervisor === 'declined' || one.administrator === 'declined') return 'Reject';
  if (one.administrator !== 'approved') return 'Pending';
  return tripOf(world, one)?.isComplete ? 'Completed' : 'Approved';
}

const assignsCars = ({ designation }: Person) => designation === 'Transport Administrator';

export const carAdministrators = (world: World) => world.people.filter(assignsCars);

/** In which role somebody decides about a requisition, if they do. */
export function roleIn(world: World, { by, supervisor }: Booking, one: Person) {
  const isSupervisor = person(world, by).supervisor === one.id;
  // Must come before the supervisor's test: an administrator who is also the supervisor would
  // otherwise only ever get that role, and could not assign a car.
  if (assignsCars(one) && isSupervisor) return 'Both';
  if (isSupervisor) return 'Supervisor';
  // Until the supervisor has agreed, there is nothing to assign.
  return assignsCars(one) && supervisor !== undefined ? 'Admin' : undefined;
}

/** Whom the administrator sends, and in what. */
type Assignment = {
  driver: Id;
  driverPhone: string;
  vehicle: Id;
  startMileage: number;
  remarks: string;
};

/** Only an administrator's approval makes a trip. */
export function decideBooking(
  world: World,
  actor: Person,
  id: Id,
  verdict: Verdict,
  assignment: Assignment,
) {
  const decided = booking(world, id);
  const role = roleIn(world, decided, actor);
  if (!role) throw new Refusal('This requisition does not wait for you.');
  // Needed beside the role: after a supervisor's decline an administrator still has the role
  // 'Admin', but there is nothing left to decide.
  if (stateOf(world, decided) !== 'Pending') throw new Refusal('This requisition is decided.');
  if (role === 'Supervisor') {
    // After the supervisor's approval the state is still 'Pending', so a second verdict gets past
    // the test above and is stopped here.
    if (decided.supervisor) throw new Refusal('You have decided already.');
    decided.supervisor = verdict;
    return;
  }
  // Only this case reads the assignment; for a decline or a supervisor's verdict its contents do
  // not matter.
  if (verdict === 'approved') {
    // Comes before the verdict is stored: if assignTrip throws, the requisition stays pending and
    // can be decided again.
    assignTrip(world, actor, {
      ...assignment,
      unit: decided.unit,
      day: decided.end.day,
      purpose: decided.purpose,
      type: decided.type,
      isRound: decided.isRound,
      booking: id,
      usedBy: decided.by,
      pickup: decided.passengers.find(({ employee }) => employee === decided.by)?.pickup ?? '',
      passengers: decided.passengers.map(({ employee }) => employee),
    });
  }
  decided.administrator = verdict;
  // One decision counts for both roles, so no second one is awaited.
  if (role === 'Both') decided.supervisor = verdict;
}
