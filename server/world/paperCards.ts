import { recordsOf, type Id, type World } from './world';

/** What is printed on a visiting card, under the card reader's names. */
type Printed = Partial<
  Record<
    'name' | 'email' | 'company' | 'designation' | 'contact' | 'other_contact' | 'address',
    string
  >
>;

const CARDS = {
  full: {
    name: 'Kamrul Ahsan',
    email: 'kamrul@ambertide.example',
    company: 'Ambertide & Sons',
    designation: 'Key Account Manager',
    contact: '01811223344',
    other_contact: '02-55001122',
    address: '44 Harbour Lane, Chattogram',
  },
  'without a name': { company: 'Tindervale Trading', contact: '01911556677' },
  unreadable: undefined,
} satisfies Record<string, Printed | undefined>;

/** The cards that people have had read, and saved. */
export const keptCards = recordsOf<Printed & { employee: Id; kind: string }>();

const laidOut = recordsOf<keyof typeof CARDS>();

/** The sandbox cannot read pictures: each shows the next card that was laid out, else a full one. */
export const nextCard = (world: World): Printed | undefined =>
  CARDS[laidOut(world).shift() ?? 'full'];

const HOLDER = { Name: 'Md. Shafiqul Islam', DateOfBirth: '15 Jan 1988' };

const ID_CARDS = {
  full: { ID: '6452918307', ...HOLDER },
  'without a number': HOLDER,
  'smudged date': { ID: '6452918307', ...HOLDER, DateOfBirth: 'l5 J#n l9B' },
  unreadable: undefined,
};

const idsLaidOut = recordsOf<keyof typeof ID_CARDS>();

/** Likewise for national ID cards. */
export const nextIdCard = (world: World) => ID_CARDS[idsLaidOut(world).shift() ?? 'full'];

export const paperCardMoves = {
  layIdCard: (world: World, card: keyof typeof ID_CARDS) => void idsLaidOut(world).push(card),
  layCard: (world: World, card: keyof typeof CARDS) => void laidOut(world).push(card),
};
