/*
 * Loads the counts of waiting approvals for the current user and draws each as a menu row, whose
 * route is looked up by its pipeline code.
 */
import { trimmed } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { MenuRow } from '@/patterns/menu/MenuRow';
import type { PageProps } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import { countOf, getPendingApprovals, type PendingApprovalDashboardRow } from './pending';
import { approvalRouteByPipelineCode } from './pipelines';

/** How many approvals of each kind wait. A kind that the app does not know is listed, and inert. */
export function Inbox(page: PageProps & { wait: 'over' | 'nowhere' }) {
  const user = useUser();
  const list = useList(() => getPendingApprovals(user), { asksOffline: true });
  // `page` is spread last, so what the caller passes wins over the props set here.
  return <RecordList title="Approval" list={list} card={row} empty={{ from: 'start' }} {...page} />;
}

/**
 * For an unknown code the lookup gives undefined, and spreading that adds nothing: the entry has a
 * label and a count but no route.
 */
const row = ({ pipelineCode, menuName, totalCount }: PendingApprovalDashboardRow) => (
  <MenuRow
    entry={{
      ...approvalRouteByPipelineCode.get(pipelineCode),
      label: trimmed(menuName),
      count: countOf(totalCount),
    }}
  />
);
