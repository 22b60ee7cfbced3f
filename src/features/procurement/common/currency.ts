import { orText } from '@/ui/format/fallbacks';
import { TAKA } from './lookUps';

type Priced = { currencyCode?: string } | null | undefined;

/**
 * The code that belongs beside a record's amounts: its own, or else that of what it is a part of, which is
 * given behind it. Only where none is named they are in taka.
 */
export const currencyOf = (...records: Priced[]) =>
  records.map((record) => orText(record?.currencyCode)).find(Boolean) ?? TAKA.code;

/** The one currency of all these parts. Without one, nothing of them may be added, compared or preset. */
export function sharedCurrency(parts: readonly Priced[], whole?: Priced) {
  const [first = currencyOf(whole), ...others] = parts.map((part) => currencyOf(part, whole));
  return others.every((code) => code === first) ? first : undefined;
}
