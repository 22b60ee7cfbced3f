/*
 * Puts the four HR Core tabs together and hands them to the shared tab shell. The dashboard and
 * the applications have files of their own, while the two smaller tabs are built here from common
 * pages. The tab pages take their title and app bar from one hook, except the dashboard, which has
 * its own frame.
 */
import { StyleSheet } from 'react-native';
import { MenuPage } from '@/patterns/menu/MenuPage';
import { Page } from '@/patterns/Page';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { hrApprovalsMenu } from '../menus/approvals';
import { ModuleTabs, type ModuleTab } from '../ModuleTabs';
import { HrCoreApplicationMainIndex } from './HrCoreApplicationMainIndex';
import { HrCoreDashboardMainIndex } from './HrCoreDashboard';
import { useHrCorePage } from './useHrCorePage';

const HrCoreApprovalsMainIndex = () => (
  <MenuPage menu={hrApprovalsMenu} look="rows" empty="No data found" {...useHrCorePage()} />
);

const HrCoreReportsMainIndex = () => (
  <Page isScrollView={false} style={styles.centred} {...useHrCorePage()}>
    <CustomTextNew text="Upcoming" txtSize={16} txtWeight="500" />
  </Page>
);

/**
 * A component is handed over as a reference to a module-level function. An inline arrow in a
 * render would be a new component type each time, and React would remount the page.
 */
const tabs: ModuleTab[] = [
  { name: 'Dashboard', icon: 'home', component: HrCoreDashboardMainIndex },
  { name: 'Application', icon: 'text-box', component: HrCoreApplicationMainIndex },
  { name: 'Approval', icon: 'calendar-check', component: HrCoreApprovalsMainIndex },
  { name: 'Report', icon: 'file-document', component: HrCoreReportsMainIndex },
];

export default function HrCoreBottomTab() {
  return <ModuleTabs tabs={tabs} />;
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
