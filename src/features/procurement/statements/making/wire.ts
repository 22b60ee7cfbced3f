import type { PortRate } from '../../common/bids/records';
import type { SavedPort } from '../records';

/** A body has no notes at all while their field was never typed in. */
export const notesOf = (approvalNotes: string | undefined) =>
  approvalNotes === undefined ? {} : { approvalNotes };

export const savedPort = (
  { id, portId, portName, rate }: PortRate,
  freightCharge: number,
): SavedPort => ({ id, portId, portName, rate, freightCharge });
