import { NotBuiltPage } from '@/patterns/NotBuiltYet';
import { useDrawerBar } from './useDrawerBar';

export function DrawerDocuments() {
  return (
    <NotBuiltPage name="Document Management" title="Document Management" {...useDrawerBar()} />
  );
}
