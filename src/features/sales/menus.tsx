/*
 * Two menu screens drawn from fixed lists: the sales reports in a boxed menu and the CRM entries
 * as a grid of tiles. An entry with a to names the screen it leads to, and one with says carries a
 * message instead, so a new item needs an entry here and no handler of its own.
 */
import { StyleSheet, View } from 'react-native';
import { BoxedMenu } from '@/patterns/menu/BoxedMenu';
import type { MenuEntry } from '@/patterns/menu/menu';
import { RoundBadge, TileGrid } from '@/patterns/menu/TileGrid';
import { Page } from '@/patterns/Page';
import { useOpen } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

// Both are the same for everybody: who may come here was decided by the menu that led here.

const salesReportRouteByLabel: MenuEntry[] = [
  { label: 'Customer Credit Limit', to: ['CustomerCreditLimit'] },
  { label: 'Complain', to: ['ComplainMainIndex'] },
  { label: 'Challan Analysis', to: ['CustomerReportMainIndex'] },
  { label: 'Market Share', to: ['MarketShareEntryMainIndex'] },
  { label: 'Program Information', to: ['MasonProgramIndex'] },
  { label: 'Delivery Challan Status', to: ['LoadingPointMainIndex'] },
];

export function SalesMainIndex() {
  return (
    <Page title="Sales" leaves="modules">
      <BoxedMenu
        entries={salesReportRouteByLabel}
        head={
          <View style={styles.head}>
            <Icon name="inventory-2" size={20} />
            <CustomTextNew text="REPORT" role="heading" txtWeight="500" />
          </View>
        }
      />
    </Page>
  );
}

/**
 * Dashboard has says and no to, as there is no screen to open for it. A to must name a screen, as
 * Lead Stage does.
 */
const crmHubTiles: MenuEntry[] = [
  {
    label: 'Dashboard',
    icon: 'dashboard',
    colour: COLORS.darkGray,
    says: { text: 'Upcoming feature', type: 'success' },
  },
  {
    label: 'Lead Stage',
    icon: 'bar-chart',
    colour: COLORS.darkGray,
    to: ['LeadGenarationMainIndex'],
  },
];

export function CRMMainIndex() {
  const open = useOpen();
  const contacts = {
    alterIcon: 'contacts-outline',
    // Wrapped in a function so that the directory opens on a press; a bare call to open would
    // navigate during rendering.
    alterIconPress: () => open(['EmployeeDirectory']),
  };
  return (
    <Page title="CRM" leaves="modules" bar={contacts}>
      <TileGrid
        entries={crmHubTiles}
        badge={(tile) => <RoundBadge {...tile} size={40} iconSize={20} />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 16 },
});
