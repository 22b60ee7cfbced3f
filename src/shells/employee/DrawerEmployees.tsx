/*
 * Shows the employee management under the drawer's bar.
 */
import { EmpManagementFromDrawer } from '@/features/people/public';
import { useDrawerBar } from './useDrawerBar';

export function DrawerEmployees() {
  return <EmpManagementFromDrawer {...useDrawerBar()} />;
}
