/*
 * Shows the document management under the drawer's bar.
 */
import { DocManagementIndex } from '@/features/documents/public';
import { useDrawerBar } from './useDrawerBar';

export function DrawerDocuments() {
  return <DocManagementIndex {...useDrawerBar()} />;
}
