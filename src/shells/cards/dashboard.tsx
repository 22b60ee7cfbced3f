import { createContext, memo, use, type ComponentType, type ReactNode } from 'react';
import {
  getEmployeeDashboard,
  type EmployeeDashboard,
  type Fed,
} from '@/features/dashboards/public';
import type { Answer } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { useOnPull } from '@/patterns/cards/pull';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useRecord, type Load } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { useAwaited } from './wait';

const Dashboard = createContext<(Load & { record?: EmployeeDashboard }) | undefined>(undefined);

export type AskDashboard = (user: UserInfo) => Promise<Answer<EmployeeDashboard>>;

type Props = { ask?: AskDashboard; children: ReactNode };

/** Asks once for all cards inside it. */
export function DashboardProvider({ ask = getEmployeeDashboard, children }: Props) {
  const user = useUser();
  const dashboard = useRecord(() => ask(user));
  useOnPull(dashboard.reload);
  useAwaited(dashboard.busy);
  return <Dashboard value={dashboard}>{children}</Dashboard>;
}

export function useDashboard() {
  const dashboard = use(Dashboard);
  if (!dashboard) throw new Error('This card belongs inside Landing.');
  return dashboard;
}

/** A block that is there only after a failure: the cards would look like those of a blank day. */
export function DashboardFailed() {
  const dashboard = useDashboard();
  if (!dashboard.failed || dashboard.record) return null;
  return (
    <Panel>
      <LoadFailed of={dashboard} text="Your dashboard could not be loaded." />
    </Panel>
  );
}

/** Makes a block of a card that shows a part of the dashboard's answer. */
export function fed(Card: ComponentType<Fed>) {
  const Steady = memo(Card); // asking again redraws nothing until the answer is there
  return function FedCard() {
    return <Steady empDashboardData={useDashboard().record} />;
  };
}
