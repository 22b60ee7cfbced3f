import { nameIn } from '../organisation';
import { sum } from '../sums';
import type { Day } from '../time';
import type { Id, World } from '../world';
import { bills, receiptsFrom, worthOf } from './bills';
import { item } from './items';
import { LEDGERS, orderOf } from './orders';
import type { Receipt } from './receipts';
import { valued } from './receiving';
import { SUPPLIERS } from './suppliers';

// Each receipt is booked once, as it arrives: the goods on the order's ledger, and what they are worth
// as owed to their supplier. A payment takes that off again.

const PAYABLE = { code: '2101', name: 'Accounts Payable' };

/** In taka. What is credited is below 0. */
type Posting = { ledger: string; partner?: Id; detail: string; amount: number };

export const journalCodeOf = ({ code }: Receipt) => code.replace('GRN', 'JV');

export function postingsOf(world: World, receipt: Receipt): Posting[] {
  const order = orderOf(world, receipt);
  const goods = valued(world, receipt).map(({ ordered, value }) => ({
    ledger: nameIn(LEDGERS, order.ledger),
    detail: item(ordered.item).name,
    amount: value,
  }));
  const vat = { ledger: 'VAT Current Account', detail: receipt.vatChallan, amount: receipt.vat };
  const owed = {
    ledger: PAYABLE.name,
    partner: order.partner,
    detail: nameIn(SUPPLIERS, order.partner),
    amount: -worthOf(world, receipt),
  };
  return [...goods, ...(receipt.vat > 0 ? [vat] : []), owed];
}

type Entry = { on: Day; debit: number; credit: number; narration: string };

/** One supplier's book in one unit, oldest first, each entry with what is owed after it. */
export function bookOf(world: World, partner: Id, unit: Id, from: Day, to: Day) {
  const arrived = receiptsFrom(world, partner)
    .filter((receipt) => orderOf(world, receipt).site.unit === unit)
    .map((receipt): Entry => ({
      on: receipt.dated,
      debit: 0,
      credit: -sum(
        postingsOf(world, receipt).flatMap((one) => (one.partner === partner ? one.amount : [])),
      ),
      narration: `Goods received: ${receipt.code}`,
    }));
  const paid = bills(world)
    .filter((bill) => bill.paid && orderOf(world, bill).partner === partner)
    .filter((bill) => orderOf(world, bill).site.unit === unit)
    .map((bill): Entry => ({
      on: bill.paid!.on,
      debit: bill.paid!.amount,
      credit: 0,
      narration: `Payment of ${bill.code}`,
    }));
  let balance = 0;
  return [...arrived, ...paid]
    .sort((a, b) => a.on.localeCompare(b.on))
    .map((entry) => {
      balance = sum([balance, entry.credit, -entry.debit]);
      return { ...entry, balance, ledger: PAYABLE };
    })
    .filter(({ on }) => from <= on && on <= to);
}
