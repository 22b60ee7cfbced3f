import { createContext } from 'react';
import type { MenuTreeItem } from '@/session/operations';

/** The whole menu as the drawer has it, so that its dashboard need not ask a second time. */
export const DrawerMenu = createContext({ items: [] as MenuTreeItem[], reload: async () => {} });
