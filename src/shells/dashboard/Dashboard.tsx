import { useState, type ComponentProps } from 'react';
import {
  ManagerDashboardMainIndex,
  SupervisorDashboardMainIndex,
} from '@/features/roleViews/public';
import { useBackLeavesApp } from '@/platform/backKey';
import { Blocks, Landing, type Block } from '../cards/Landing';
import { ChosenRole } from './RoleMenu';

type Props = Omit<ComponentProps<typeof Landing>, 'view' | 'children'> & {
  /** The employee's view. */
  blocks: readonly Block[];
};

/** A landing screen with a view for each role. `Frame` puts `DashboardButtons` into its app bar. */
export function Dashboard({ blocks, ...landing }: Props) {
  const chosen = useState(0);
  const [role] = chosen;
  useBackLeavesApp();
  return (
    <ChosenRole value={chosen}>
      {/* A role is its position in the server's list, whatever its label. */}
      <Landing {...landing} view={role}>
        {role === 0 && <Blocks blocks={blocks} />}
        {role === 1 && <SupervisorDashboardMainIndex />}
        {role === 2 && <ManagerDashboardMainIndex />}
      </Landing>
    </ChosenRole>
  );
}
