/*
 * Shows the employee directory under the drawer's bar.
 */
import { EmployeeDirectoryFromDrawer } from '@/features/people/public';
import { useDrawerBar } from './useDrawerBar';

export function DrawerDirectory() {
  return <EmployeeDirectoryFromDrawer {...useDrawerBar()} />;
}
