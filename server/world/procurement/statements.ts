import { quantityOf, sum, tidy } from '../sums';
import type { Time } from '../time';
import { recordsOf, type Id, type World } from '../world';
import { isApproved } from './approvals';
import { amountsOf, findBidder, moneyOf, whoHasBid, type Figures } from './bids';
import { biddingOf, type Quotation } from './quotations';

/** As the servers name them. */
type StatementType = 'Supplier Wise CS' | 'Item Wise CS';

/** What a statement gives one supplier of one line of the RFQ. */
export type Take = Figures & {
  /** The `rowId` of every bid and statement line on the wire. */
  slot: Id;
  invitation: Id;
  line: Id;
  /** Only in a foreign, item-wise one: the `PortPrice` that was chosen, and its freight charge. */
  port?: { id: Id; freight: number };
  /** What an approver has set in place of the purchaser's figures. */
  approved?: Figures;
};

/** An RFQ has one at most, which goes past the approvers under the RFQ's id. */
export type Statement = {
  rfq: Id;
  type: StatementType;
  by: Id;
  at: Time;
  notes: string;
  /** First place first; none in an item-wise one. */
  places: { place: 1 | 2; invitation: Id }[];
  /** Supplier-wise, each place has one for every line. Item-wise, only who gets something has. */
  takes: Take[];
  /** The invitation for which a supplier-wise one was last approved; the first place by default. */
  chosen?: Id;
};

/** What a foreign supplier's goods cost besides their price. */
export type Cost = { id: Id; rfq: Id; invitation: Id; head: Id; currency: Id; amount: number };

/** Every unit has all of them. */
export const COST_HEADS = [
  { id: 651, name: 'Customs Duty' },
  { id: 652, name: 'Marine Insurance' },
  { id: 653, name: 'L/C Commission' },
  { id: 654, name: 'Clearing & Forwarding Agent (সিঅ্যান্ডএফ)' },
];

export const statements = recordsOf<Statement>();
export const costs = recordsOf<Cost>();

export const statementOf = (world: World, rfq: Id) =>
  statements(world).find((one) => one.rfq === rfq);

export const costsOf = (world: World, rfq: Id) => costs(world).filter((one) => one.rfq === rfq);

/** What these takes cost with their VAT, by what the approvers have set. */
export const totalInTaka = (world: World, rfq: Quotation, takes: Take[]) =>
  sum(
    takes.map((take) => {
      const { inTaka } = moneyOf(world, findBidder(rfq, take.invitation)!);
      return amountsOf(take.approved ?? take).total * inTaka;
    }),
  );

/** The first line of which these takes want more than the RFQ asks for. */
export const exceededLine = (rfq: Quotation, takes: Take[]) =>
  rfq.lines.find(
    ({ id, quantity }) => quantityOf(takes.filter(({ line }) => line === id)) > tidy(quantity),
  );

/** In the words of the statement list. "N/A": bidding has not begun, or has ended without a bid. */
export function statementStatusOf(world: World, rfq: Quotation) {
  if (statementOf(world, rfq.id)) return isApproved(world, rfq.id) ? 'Approved' : 'Pending';
  const bidding = biddingOf(world, rfq);
  if (bidding === 'Live') return 'Live';
  const hasBids = whoHasBid(world, rfq).length > 0;
  return bidding === 'Closed' && hasBids ? 'Ready For CS' : 'N/A';
}

/** In the words of the RFQ list. */
export function rfqStatusOf(world: World, rfq: Quotation) {
  if (!statementOf(world, rfq.id)) return biddingOf(world, rfq);
  return isApproved(world, rfq.id) ? 'Approved' : 'Prepared';
}
