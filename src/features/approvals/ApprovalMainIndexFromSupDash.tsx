/*
 * Shows the inbox of approvals with `wait` set to "over".
 */
import { Inbox } from './Inbox';

export function ApprovalMainIndexFromSupDash() {
  return <Inbox wait="over" />;
}
