import { NotBuiltPage } from '@/patterns/NotBuiltYet';
import { useDrawerBar } from './useDrawerBar';

export function DrawerEmployees() {
  return (
    <NotBuiltPage name="Employee Management" title="Employee Management" {...useDrawerBar()} />
  );
}
