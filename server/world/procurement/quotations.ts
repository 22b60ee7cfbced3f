import { now, type Day, type Time } from '../time';
import { recordsOf, type Id, type World } from '../world';
import { ASSET_PR, SERVICE_PR, STANDARD_PR } from './items';
import type { Site } from './sites';
import type { Taking } from './taken';

/** An RFQ takes its lines from requests of its type's `requestType`. */
export const RFQ_TYPES = [
  { id: 1, requestType: STANDARD_PR, name: 'Standard RFQ' },
  { id: 2, requestType: SERVICE_PR, name: 'Service RFQ' },
  { id: 3, requestType: ASSET_PR, name: 'Asset RFQ' },
];

export const FOB = 11;

/** Suppliers may bid under 1 and 11 only. */
export const INCOTERMS = [
  { id: 1, name: 'CFR (Cost and Freight)' },
  { id: 2, name: 'CIF (Cost, Insurance and Freight)' },
  { id: FOB, name: 'FOB (Free on Board)' },
];

export type QuotationLine = {
  id: Id;
  item: Id;
  quantity: number;
  description: string;
  /** The request and its line; missing in a line without reference. */
  from?: { request: Id; line: Id };
};

export type Invitation = {
  id: Id;
  partner: Id;
  /** Where this supplier's rate for each line will go. They are there before the first bid. */
  slots: { id: Id; line: Id }[];
};

export type Terms = {
  currency: Id;
  payment: string;
  address: string;
  /** "Company", "Supplier", or empty. */
  carrier: string;
  transportCost: number;
  includes: { vat: boolean; tds: boolean; vds: boolean };
  conditions: string;
  incoterm: Id;
};

export type Quotation = {
  id: Id;
  code: string;
  by: Id;
  raised: Day;
  site: Site;
  type: Id;
  title: string;
  delivery: Day;
  opens: Time;
  closes: Time;
  showsRank: boolean;
  terms: Terms;
  lines: QuotationLine[];
  invited: Invitation[];
  files: { id: Id; key: string }[];
};

export const quotations = recordsOf<Quotation>();

export const findQuotation = (world: World, id: Id) =>
  quotations(world).find((one) => one.id === id);

/** By the clock alone. */
export function biddingOf(world: World, { opens, closes }: Quotation) {
  if (now(world) < opens) return 'Upcoming';
  return now(world) < closes ? 'Live' : 'Closed';
}

export const quoted = (world: World): Taking[] =>
  quotations(world).flatMap((document) =>
    document.lines.flatMap(({ from, quantity }) =>
      from ? [{ as: 'quoted' as const, line: from.line, quantity, document }] : [],
    ),
  );
