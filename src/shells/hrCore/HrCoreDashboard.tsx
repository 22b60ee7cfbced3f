import { NotBuiltPage } from '@/patterns/NotBuiltYet';
import { useHrCorePage } from './useHrCorePage';

export function HrCoreDashboard() {
  return <NotBuiltPage name="Dashboard" {...useHrCorePage()} />;
}
