import { NotBuiltPage } from '@/patterns/NotBuiltYet';
import { useDrawerBar } from './useDrawerBar';

export function DrawerDirectory() {
  return <NotBuiltPage name="Employee Directory" title="Employee Directory" {...useDrawerBar()} />;
}
