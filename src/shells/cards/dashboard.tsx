import { createContext, memo, use, type ComponentType, type ReactNode } from 'react';
import { getEmployeeDashboard, type EmployeeDashboard } from '@/features/dashboards/public';
import { trimmed } from '@/network/answers';
import { useRecord, type Load } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { timeFormaterToPmAm } from '@/ui/format/dates';
import { useOnPull } from './pull';

/** What the cards are given that show a part of the dashboard's answer. */
export type Fed = { empDashboardData: EmployeeDashboard | undefined };

const Dashboard = createContext<(Load & { record?: EmployeeDashboard }) | undefined>(undefined);

/** Asks once for all cards inside it. */
export function DashboardProvider({ children }: { children: ReactNode }) {
  const user = useUser();
  const dashboard = useRecord(() => getEmployeeDashboard(user));
  useOnPull(dashboard.reload);
  return <Dashboard value={dashboard}>{children}</Dashboard>;
}

export function useDashboard() {
  const dashboard = use(Dashboard);
  if (!dashboard) throw new Error('This card belongs inside HomeBlocks.');
  return dashboard;
}

/** Makes a block of a card that shows a part of the dashboard's answer. */
export function fed(Card: ComponentType<Fed>) {
  const Steady = memo(Card); // asking again redraws nothing until the answer is there
  return function FedCard() {
    return <Steady empDashboardData={useDashboard().record} />;
  };
}

export const viewOf = (data: Fed['empDashboardData']) => data?.employeeDashboardViewModel ?? {};

export const timeOr = (time: unknown, alt = '') => timeFormaterToPmAm(trimmed(time)) ?? alt;
