/*
 * Works out how loans and IOUs stand from the applications alone. No balance is stored: each call
 * derives it from the facts, the approval status and, for a loan, today's date.
 */
import { monthsBetween, today, yearOf } from '../time';
import type { World } from '../world';
import { filed, findApplication, type Application } from './applications';
import { statusOf } from './approval';

export const LOAN_TYPES = [
  { id: 421, name: 'Salary Advance' },
  { id: 422, name: 'Personal Loan' },
  { id: 423, name: 'Home & Family Loan' },
];

/** One instalment is taken from the salary after each full month. */
export function repaymentOf(world: World, loan: Application<'loan'>) {
  // An approved loan of 12000 in 12 instalments of 1000 still owes 9000 after 3 months. Before its
  // first day it owes the full 12000, and without approval nothing. The floor of 0 matters when
  // rounded-up instalments exceed the amount early.
  const { amount, instalments, instalment } = loan.facts;
  if (statusOf(loan) !== 'Approved') return { state: 'Not Started', owed: 0 };
  if (today(world) < loan.from) return { state: 'Not Started', owed: amount };
  const paid = monthsBetween(loan.from, today(world));
  if (paid >= instalments) return { state: 'Completed', owed: 0 };
  return { state: 'Running', owed: Math.max(amount - paid * instalment, 0) };
}

export const codeOf = ({ id, at }: Application<'iou'>) => `IOU-${yearOf(at)}-${id}`;

export const iouOf = (world: World, { facts }: Application<'iou adjustment'>) =>
  findApplication(world, 'iou', facts.iou)!;

/** Spent more than the advance, the employee is paid the rest; spent less, gives it back. */
export function settlementOf(world: World, iou: Application<'iou'>) {
  // `filed` puts the newest first and leaves out withdrawn ones, so a new adjustment takes the
  // place of a rejected one.
  const adjustment = filed(world, 'iou adjustment', iou.employee).find(
    ({ facts }) => facts.iou === iou.id,
  );
  const status = adjustment && statusOf(adjustment);
  if (!adjustment || status === 'Rejected') return { status, spent: 0, payable: 0, receivable: 0 };
  const { spent } = adjustment.facts;
  // With an advance of 5000, spending 5600 makes 600 payable; spending 4200 makes 800 receivable.
  // The other figure is 0.
  const over = spent - iou.facts.amount;
  return { status, spent, payable: Math.max(over, 0), receivable: Math.max(-over, 0) };
}
