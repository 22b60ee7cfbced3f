import { applicationRouteByLabel } from '@/features/applications/public';
import type { LabelTable, Menu } from '@/patterns/menu/menu';
import { hrCoreTileLook } from '@/ui/looks/tiles';

const {
  'Remote Attendance': attendance,
  'Attendance Adjustment': adjustment,
  ...namedAlike
} = applicationRouteByLabel;

/** The employee drawer's applications, two of them under shorter labels, and three more tiles. */
const hrCoreApplicationRouteByLabel: LabelTable = {
  ...namedAlike,
  Attendance: attendance,
  'Att. Adjust': adjustment,
  Directory: { to: ['EmployeeDirectory'] },
  Meeting: { to: ['MettingAgendaMainIndex'] },
  Task: { to: ['TodoMasterMainIndex'] },
};

export const hrCoreMenu: Menu = {
  tree: 'client',
  path: ['HR Core'],
  missing: 'keep',
  to: hrCoreApplicationRouteByLabel,
  other: { says: { text: 'Coming soon...', type: 'success' } },
  look: hrCoreTileLook,
};

/** The same tiles on a card, where blanks around a label do not cost it its colour. */
export const applicationsCardMenu: Menu = {
  ...hrCoreMenu,
  look: (label) => ({ ...hrCoreTileLook(label), colour: hrCoreTileLook(label.trim()).colour }),
};
