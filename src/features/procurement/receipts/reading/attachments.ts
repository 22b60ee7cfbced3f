import { asList } from '@/network/answers';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import { _todayDate } from '@/ui/format/dates';
import type { InventoryTransactionDetails } from '../records';

/** What stands under a receipt's photo: the start of the name in its id. */
export const photoCaption = (id: string) => `${(id.split('_')[1] ?? id).slice(0, 10)}...`;

/** A receipt's files are saved as one set: the new ones, and those that it has. */
export const attachmentBody = (
  { header, attachmentList }: InventoryTransactionDetails,
  added: readonly ProcurementFileRecord[],
) =>
  [
    ...added.map(({ id }) => id),
    ...asList<{ attachmentId?: string }>(attachmentList).map(({ attachmentId }) => attachmentId),
  ].map((documentId) => ({
    referenceId: header?.inventoryTransactionId,
    referenceCode: header?.inventoryTransactionCode,
    documentId,
    isActive: true,
    lastActionDatetime: _todayDate(),
    transectionType: 'Inventory Transaction',
  }));
