import type { LoadOptions } from '@/patterns/loading/useLoad';
import { useMenuBranch } from '@/patterns/menu/useMenu';

/** The tabs that the server grants. Only their labels are its: what they show goes by position. */
export const useDocumentMenu = (when: LoadOptions['when']) =>
  useMenuBranch({ tree: 'apps', path: [{ exactly: 'Document Management' }], when }).items;
