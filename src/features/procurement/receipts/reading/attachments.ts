import { asList, isEmptyReply, isRecord, statusOf } from '@/network/answers';
import { judge, type Outcome } from '@/network/judge';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import { _todayDate } from '@/ui/format/dates';
import { nameIn } from '../../common/files/captionOf';
import type { StoredFile } from '../../common/files/storedFile';
import type { InventoryTransactionDetails } from '../records';

/** What stands under a receipt's photo, however short its id. */
export const photoCaption = (id: string) => nameIn(id, 10);

/**
 * A receipt's files are saved as one set: the new ones, and those that it has but for what was added in this
 * visit. Some of that may have been saved and then taken back.
 */
export const attachmentBody = (
  { header, attachmentList }: InventoryTransactionDetails,
  added: readonly ProcurementFileRecord[],
  ofThisVisit: ReadonlySet<string | undefined>,
) =>
  [
    ...added.map(({ id }) => id),
    ...asList<StoredFile>(attachmentList)
      .map(({ attachmentId }) => attachmentId)
      .filter((id) => !ofThisVisit.has(id)),
  ].map((documentId) => ({
    referenceId: header?.inventoryTransactionId,
    referenceCode: header?.inventoryTransactionCode,
    documentId,
    isActive: true,
    lastActionDatetime: _todayDate(),
    transectionType: 'Inventory Transaction',
  }));

/** A saved set is answered in no certain form, or not in words. A failure brings its status, or nothing. */
export function judgeSaved(answer: unknown): Outcome {
  const outcome = judge(answer, 'text');
  const isFailure = answer === '' || (isRecord(answer) && statusOf(answer) !== undefined);
  const isSaved = isEmptyReply(answer) || (outcome.is === 'unclear' && !isFailure);
  return isSaved ? { is: 'done' } : outcome;
}
