import { NotSent } from '@/patterns/acting/useAction';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import type { BillText } from '../../common/billRows';

/** A bill goes with its paper and its number, be it for one receipt or for several. */
export function checkIsWhole(
  files: readonly ProcurementFileRecord[],
  { billNumber = '' }: BillText,
) {
  if (files.length === 0) throw new NotSent('Add Attachment');
  if (!billNumber.trim()) throw new NotSent('Add Bill No.');
}
