/*
 * Builds the four procurement tabs: applications, approvals, reports and a placeholder dashboard.
 * The first two show a menu under a field for the working unit, while the reports are a fixed list
 * with the unit picker in the app bar. One helper gives the pages their common props.
 */
import type { MenuEntry } from '@/patterns/menu/menu';
import { MenuBody } from '@/patterns/menu/MenuPage';
import { MenuRows } from '@/patterns/menu/MenuRow';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { Page, type Bar } from '@/patterns/Page';
import { UnitField } from '@/patterns/workingUnit/UnitField';
import { useUnitPicker } from '@/patterns/workingUnit/useUnitPicker';
import { useWorkingUnit } from '@/patterns/workingUnit/useWorkingUnit';
import { COLORS } from '@/ui/theme';
import { procurementApprovalsMenu } from '../menus/approvals';
import { procurementMenu, procurementReports } from '../menus/procurement';
import { ModuleTabs, tabPage, type ModuleTab } from '../ModuleTabs';
import { GrowingBars } from './GrowingBars';

/**
 * What is named here overrides tabPage, even a bar left undefined. The const assertion keeps
 * 'modules' a literal type instead of a plain string.
 */
const procurementPage = (title: string, bar?: Bar) =>
  ({ ...tabPage, leaves: 'modules', title, bar }) as const;

/**
 * Takes nothing but the icon from the entry, so a colour set by the menu would not show.
 */
const darkBadge = ({ icon }: MenuEntry) => (
  <RoundBadge icon={icon} colour={COLORS.textNewColor} size={40} iconSize={20} />
);

function ProcurementApplicationMainIndex() {
  // One state serves both the field, which receives it whole, and the tiles, which stay disabled
  // until it holds a unit.
  const working = useWorkingUnit();
  return (
    <Page {...procurementPage('Application')}>
      <UnitField {...working} />
      {/* Every screen behind the tiles works in the chosen unit. */}
      <MenuBody menu={procurementMenu} look={{ badge: darkBadge, disabled: !working.unit }} />
    </Page>
  );
}

/** Whoever comes here first works in no unit yet, and would find that nothing waits. */
function ProcurementApprovalsMainIndex() {
  // Unlike the application tiles, the rows get no disabled flag here; the field is offered, but a
  // missing unit does not lock them.
  const working = useWorkingUnit();
  return (
    <Page {...procurementPage('Approvals')}>
      <UnitField {...working} />
      <MenuBody menu={procurementApprovalsMenu} look="rows" />
    </Page>
  );
}

function ProcurementReportsMainIndex() {
  // Only the picker's bar is needed, since the rows are the same for every unit and go to MenuRows
  // directly, without a menu to look up.
  const { bar } = useUnitPicker();
  return (
    <Page {...procurementPage('Reports', bar)}>
      <MenuRows entries={procurementReports} />
    </Page>
  );
}

const ProcurementDashboardMainIndex = () => (
  <Page {...procurementPage('Procurement')}>
    <GrowingBars caption="Upcoming" />
  </Page>
);

const tabs: ModuleTab[] = [
  { name: 'Application', icon: 'text-box', component: ProcurementApplicationMainIndex },
  { name: 'Approval', icon: 'calendar-check', component: ProcurementApprovalsMainIndex },
  { name: 'Report', icon: 'file-document', component: ProcurementReportsMainIndex },
  { name: 'Dashboard', icon: 'home', component: ProcurementDashboardMainIndex },
];

export default function ProcurementBottomTab() {
  return <ModuleTabs tabs={tabs} />;
}
