/*
 * Holds the fixed lists of suppliers, currencies and payment terms. The suppliers are put together
 * once, when the module loads, by joining their entries with their bank accounts over the
 * supplier's number, so all worlds share the same objects.
 */
import { listed, type Id } from '../world';

type Supplier = {
  /** The partner's number. */
  id: Id;
  code: string;
  name: string;
  address: string;
  phone: string;
  mail: string;
  /** Who is paid in cash has none. */
  bank?: { account: string; routing: string; name: string; branch: string };
};

/** The first three can sign in: see `partner` in the cast. For the others, the purchaser enters bids. */
export const [AMBERTIDE, TINDERVALE, LANTERNWAY, O_FARROW, MEGHNA] = [4001, 4002, 4003, 4004, 4005];

const ENTRIES: [Id, name: string, address: string, mailbox: string][] = [
  [AMBERTIDE, 'Ambertide & Sons', '41 Nawabpur Road, Dhaka', 'ambertide'],
  [TINDERVALE, 'Tindervale Trading', '8 Harbour Crescent, Singapore', 'tindervale'],
  [LANTERNWAY, 'Lanternway Fuel', 'Airport Road, Uttara, Dhaka', 'lanternway'],
  [O_FARROW, "O'Farrow Industrial Supply", '17 Strand Road, Chattogram', 'ofarrow'],
  [MEGHNA, 'মেঘনা Hardware + Tools', '220 Dholaikhal, Dhaka', 'meghna'],
];

const bankOf = (account: string, routing: string, name: string, branch: string) => ({
  account,
  routing,
  name,
  branch,
});

/**
 * Lanternway and Meghna have no entry, so the lookup gives undefined and their `bank` stays empty.
 * The value type allows for that.
 */
const BANKS: Record<Id, Supplier['bank']> = {
  [AMBERTIDE]: bankOf('1071200045518', '090271725', 'Padma Commerce Bank', 'Nawabpur'),
  [TINDERVALE]: bankOf('SG-0048-771-2', 'HSTVSGSG', 'Straits Merchant Bank', 'Harbour Crescent'),
  [O_FARROW]: bankOf('2201400093361', '130150205', 'Karnaphuli Bank & Trust', 'Strand Road'),
};

/** Every unit buys from all of them. */
export const SUPPLIERS = ENTRIES.map(([id, name, address, mailbox]): Supplier => ({
  id,
  code: `SUP-${id}`,
  name,
  address,
  phone: `0171100${id}`,
  mail: `sales@${mailbox}.example`,
  bank: BANKS[id],
}));

export const [TAKA, DOLLAR] = [141, 155];

/**
 * `inTaka` is what one unit is worth in taka: 50 dollars make 50 * 120 = 6000.
 */
export const CURRENCIES = [
  { id: TAKA, code: 'BDT', name: 'Taka', inTaka: 1 },
  { id: DOLLAR, code: 'USD', name: 'US Dollar', inTaka: 120 },
];

/**
 * Also serves as a check: enterCosts calls it and drops the result.
 */
export function currency(id: Id) {
  return listed(CURRENCIES, id, 'currency');
}

export const PAYMENT_TERMS = [
  { id: 1, name: 'Cash' },
  { id: 2, name: 'Credit' },
  { id: 3, name: 'Advance' },
];
