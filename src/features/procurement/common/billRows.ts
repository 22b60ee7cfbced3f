import type { Id } from '@/network/answers';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';

// The three ways to bill goods spell it in three ways, each as a list of rows.

/** What is typed for a bill. */
export type BillText = { comment?: string; billNumber?: string };

type Receipt = { inventoryTransactionId?: number };
type Files = readonly ProcurementFileRecord[];

/** One row for each receipt; the files are the same in all of them. */
export const billOfReceipts = (
  receipts: readonly Receipt[],
  { comment, billNumber = '' }: BillText,
  files: Files,
  userId: Id,
) =>
  receipts.map(({ inventoryTransactionId }) => ({
    inventoryTransactionId,
    ...(comment && { comments: comment }),
    userId,
    attachments: files.map(({ id }) => ({ attachment: id })),
    billNo: billNumber,
  }));

/** One row for each file. */
export const billOfReceipt = (
  { inventoryTransactionId }: Receipt,
  { comment = '', billNumber = '' }: BillText,
  files: Files,
  userId: Id,
) =>
  files.map(({ id }) => ({
    inventoryTransactionId,
    attachment: id,
    comments: comment,
    userId,
    billNo: billNumber,
  }));

/** One row for each delivery, and nothing beside it. */
export const billOfDeliveries = (deliveries: readonly { supplierDeliveryId?: number }[]) =>
  deliveries.map(({ supplierDeliveryId }) => ({ supplierDeliveryId, isBillSubmitted: true }));
