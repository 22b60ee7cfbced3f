import { typedNumber } from '@/patterns/applications/rules';
import type { LoanApplicationRow } from './operations';

// What typing the amount, the count or the interest does to "Amount Per Install".

export type Instalments = {
  loanAmount: string;
  installment: string;
  interest: string;
  amountPerInst: string;
  /** No inputs: the last numbers that were typed, and whether the amount was never emptied. */
  lastAmount: number;
  lastCount: number;
  isAmountKept: boolean;
};

type Change = Partial<Instalments>;

const typedOrStored = (typed: number, stored = 0) => (typed === 0 ? stored : typed);

const written = (amount: number, decimals?: number) => {
  if (!Number.isFinite(amount)) return '';
  return decimals === undefined ? String(amount) : amount.toFixed(decimals);
};

/** In a new request the amount only empties the result: it is the count that computes it. */
export function afterAmount(now: Instalments, row: LoanApplicationRow): Change {
  if (now.loanAmount === '') return { installment: '', amountPerInst: '', isAmountKept: false };
  const lastAmount = typedNumber(now.loanAmount);
  const count = typedOrStored(now.lastCount, row.numberOfInstallment);
  const follows = now.isAmountKept && Boolean(row.numberOfInstallment);
  return { lastAmount, amountPerInst: follows ? written(lastAmount / count, 2) : '' };
}

export function afterCount(now: Instalments, row: LoanApplicationRow): Change {
  if (now.installment === '') return { amountPerInst: '' };
  const lastCount = typedNumber(now.installment);
  const amount = typedOrStored(now.lastAmount, row.loanAmount);
  const divides = lastCount > 0 && amount > lastCount;
  return { lastCount, amountPerInst: divides ? written(amount / lastCount, 2) : '' };
}

/** Unrounded, unlike the other two, which also leave the interest out again. */
export function afterInterest(now: Instalments): Change {
  const [amount, count] = [typedNumber(now.loanAmount), typedNumber(now.installment)];
  const rate = typedNumber(now.interest);
  const whole = rate > 0 ? (amount * rate) / 100 + amount : amount;
  return { amountPerInst: written(whole / count) };
}
