import { use, useState } from 'react';
import { applicationMenu } from '@/features/applications/public';
import { asList } from '@/network/answers';
import { entriesOf, hasLabel, type LabelTable, type Menu } from '@/patterns/menu/menu';
import type { MenuTreeItem } from '@/session/operations';
import { getIconByLabel } from '@/ui/looks/tiles';
import { Applications } from '../cards/Applications';
import { DrawerMenu } from './drawerMenu';

const routeByLabel: LabelTable = {
  ...applicationMenu.to,
  Directory: { to: ['EmployeeDirectoryFromHome'] },
  Meeting: { to: ['MeetingAgendaMainFromDash'] },
  Task: { to: ['TodoMasterMainIndex'] },
};

/** Here blanks around a label cost a tile its colour and its way, but not its icon. */
const tiles: Omit<Menu, 'tree' | 'path'> = {
  hide: applicationMenu.hide,
  to: Object.fromEntries(
    Object.entries(routeByLabel).map(([label, row]) => [
      label,
      { ...row, exact: label !== 'Expense' },
    ]),
  ),
  look(label) {
    const look = applicationMenu.look?.(label);
    return { ...look, icon: look?.icon ?? getIconByLabel(label.trim()) };
  },
};

/** The dashboard's applications. A menu without their list leaves the tiles that were there. */
export function AllApplication() {
  const branch = use(DrawerMenu).items.find((item) => hasLabel(item, { exactly: 'Application' }));
  const listed = branch?.childList;
  const [kept, keep] = useState(listed);
  if (Array.isArray(listed) && listed !== kept) keep(listed);
  return <Applications entries={entriesOf(asList<MenuTreeItem>(kept), tiles)} />;
}
