import { Inbox } from './Inbox';

export default function ApprovalMainIndexFromSupDash() {
  return <Inbox wait="over" />;
}
