/*
 * Makes up the people of a world: the cast, seventy colleagues and, on demand, thousands more. A
 * colleague starts as a sketch, and filledIn derives the open fields from the id by plain
 * arithmetic, so each run gives the same people. The list is built once when the module loads, and
 * createPeople hands out copies of it.
 */
import { AT_HEADQUARTERS, AT_THE_WORKS, CAST, PASSWORD } from './cast';
import { DEPARTMENTS, DESIGNATIONS } from './organisation';
import type { Person } from './people';
import { addDays } from './time';
import { nextId, type World } from './world';

type Sketch = Pick<Person, 'id' | 'login' | 'name'> & Partial<Person>;

// Women and men take turns. Eleven and thirteen names give seventy different pairs.
const GIVEN = 'Ayesha Tanvir Nusrat Mahmud Sadia Arif Tahmina Sohel Rumana Kamal Lamia'.split(' ');
const FAMILY =
  "Rahman Chowdhury Ahmed Sarkar Talukder D'Costa Barua Khan Majumder Haque Biswas Siddique Roy".split(
    ' ',
  );
/** Names that try a screen's layout and the wire's encoding. */
const UNUSUAL: Record<number, Pick<Person, 'name' | 'gender'>> = {
  3: { name: 'সুমাইয়া আক্তার', gender: 'Female' },
  6: { name: 'Abu Saleh Mohammad Mostafizur Rahman Chowdhury', gender: 'Male' },
  17: { name: 'তানভীর হাসান', gender: 'Male' },
  49: { name: 'মৌসুমী রানী দাস', gender: 'Female' },
};
const QUARTERS = ['Dhanmondi', 'Mirpur', 'Uttara', 'Banani', 'Mohammadpur', 'Badda'];
/**
 * The colleagues take only the first four designations, in turn.
 */
const RANKS = DESIGNATIONS.slice(0, 4);

const idOf = (login: string) => CAST.find((one) => one.login === login)!.id;

/** The n-th of the seventy colleagues, who sign in as staff1 to staff70. */
function colleague(n: number): Sketch {
  const isNadias = n <= 7;
  // Even places in GIVEN are women's names, so this number settles the gender as well. For 12 it
  // is 1, which with family name 12 makes Tanvir Roy, a man.
  const given = n % GIVEN.length;
  // Later spreads win, and spreading false or undefined adds nothing. The fields set to undefined
  // at the end are meant: they override the defaults in filledIn, so every fifth colleague has no
  // phone and every seventh no mail.
  return {
    id: 1120 + n,
    login: `staff${n}`,
    name: `${GIVEN[given]} ${FAMILY[n % FAMILY.length]}`,
    gender: given % 2 === 0 ? 'Female' : 'Male',
    ...UNUSUAL[n],
    ...(n > 45 ? AT_THE_WORKS : n > 39 && { group: 9, workplace: 29 }),
    department: isNadias ? 'Finance & Accounts' : DEPARTMENTS[n % DEPARTMENTS.length]!.name,
    designation: RANKS[n % RANKS.length]!.name,
    supervisor: idOf(isNadias ? 'nadia' : n > 36 && n <= 45 ? 'omar' : 'farida'),
    lineManager: idOf('farida'),
    ...(n % 5 === 0 && { phone: undefined }),
    ...(n % 7 === 0 && { mail: undefined }),
    ...(n % 9 === 0 && { photo: undefined }),
    ...(n % 11 === 0 && { address: undefined }),
  };
}

/** The first so many of them. Nadia's team are seven. */
export const staffLogins = (count: number) =>
  Array.from({ length: count }, (_, n) => `staff${n + 1}`);

/** Whatever a sketch leaves open follows from the person's number. */
function filledIn(sketch: Sketch): Person {
  const { id, login, unit = AT_HEADQUARTERS.unit, type = 1 } = sketch;
  // Staff1 has the id 1121, hence 21 here, the code DG-0021 and the user 2121. He joined 21 × 397
  // % 2500 = 837 days after the first possible day.
  const n = id - 1100;
  return {
    user: 2100 + n,
    erpUser: 3100 + n,
    password: PASSWORD,
    root: 'client',
    type,
    code: `DG-${String(n).padStart(4, '0')}`,
    ...AT_HEADQUARTERS,
    joined: addDays('2016-02-01', (n * 397) % 2500),
    born: addDays('1978-01-10', (n * 1873) % 7000),
    gender: 'Male',
    mail: `${login}@${type === 1 ? 'dreswick' : 'partner'}.example`,
    phone: `0170000${id}`,
    address: `House ${n}, Road ${(n % 12) + 1}, ${QUARTERS[n % QUARTERS.length]}, Dhaka`,
    photo: type === 1 ? 7100 + n : undefined,
    grants: ['own affairs'],
    erpUnits: [unit],
    ...sketch,
  };
}

const EVERYBODY = [...CAST, ...Array.from({ length: 70 }, (_, n) => colleague(n + 1))].map(
  filledIn,
);

/**
 * A deep copy for each call, so that changes to one world's people do not reach the next.
 */
export const createPeople = (): Person[] => structuredClone(EVERYBODY);

/** Fills the headquarters' unit up to three thousand, with namesakes of the seventy. */
export function hireThousands(world: World) {
  const atHeadquarters = (one: Person) => one.type === 1 && one.unit === AT_HEADQUARTERS.unit;
  // Counting from those present makes the total come out at 3000: with 100 there, 2900 are added.
  // A second call adds nobody.
  const present = world.people.filter(atHeadquarters).length;
  for (let n = present; n < 3000; n++) {
    // Adding 70 leads past the unusual names, whose last number is 49. Only these four fields are
    // kept; the supervisor and the gaps of a colleague are not.
    const { name, gender, department, designation } = colleague(n + 70);
    const id = nextId(world);
    // Left open, the user would be the id plus 1000 and might meet a number that nextId gives to
    // something else.
    const accounts = { user: nextId(world), erpUser: nextId(world), login: `hired${n}` };
    // Pictures of the existing people are used again in turn. Where one has none, the undefined in
    // the sketch wins and the newcomer has none either.
    const photo = EVERYBODY[n % EVERYBODY.length]!.photo;
    world.people.push(filledIn({ id, ...accounts, name, gender, department, designation, photo }));
  }
}
