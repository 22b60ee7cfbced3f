/*
 * Shows the approvals inbox under the drawer's bar.
 */
import { Inbox } from '@/features/approvals/public';
import { useDrawerBar } from './useDrawerBar';

export function DrawerApprovalIndex() {
  return <Inbox wait="nowhere" {...useDrawerBar()} />;
}
