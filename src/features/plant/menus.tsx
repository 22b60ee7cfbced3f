/*
 * Builds the menu screens for OPEX, OEE and TPM. OPEX takes its entries from a menu that is
 * loaded, and leads on to the other two, whose entries are written out here. All three show the
 * same unit picker bar.
 */
import { StyleSheet, View } from 'react-native';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { BoxedMenu } from '@/patterns/menu/BoxedMenu';
import type { Menu, MenuEntry } from '@/patterns/menu/menu';
import { MENU_FAILED } from '@/patterns/menu/MenuPage';
import { useMenu } from '@/patterns/menu/useMenu';
import { Page } from '@/patterns/Page';
import { useUnitPicker } from '@/patterns/workingUnit/useUnitPicker';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { NoData } from '@/ui/NoData';

/**
 * The keys of `to` are matched with entries of the loaded menu, and the values name the screens
 * exported below.
 */
const OPEX: Menu = {
  tree: 'client',
  path: [{ exactly: 'OPEX' }],
  to: { OEE: { to: ['OEEMainIndex'] }, TPM: { to: ['TPMMainIndex'] } },
};

export function OPEXMainIndex() {
  const { bar } = useUnitPicker();
  const { entries, ...menu } = useMenu(OPEX);
  // NoData appears only once the load has answered, has not failed and brought no entries, so
  // neither a running nor a failed load looks like an empty menu.
  return (
    <Page
      title="OPEX"
      leaves="modules"
      bar={bar}
      pinned={<LoadingContainer isLoading={menu.busy} />}
    >
      <BoxedMenu entries={entries} />
      <LoadFailed of={menu} over={entries.length} text={MENU_FAILED} />
      {menu.answered && !menu.failed && entries.length === 0 && (
        <View style={styles.empty}>
          <NoData />
        </View>
      )}
    </Page>
  );
}

/** A menu that is the same for everybody. */
const fixedMenu = (title: string, entries: readonly MenuEntry[]) =>
  function FixedMenu() {
    // The hook is called in the returned component, not in fixedMenu itself, which runs once at
    // module load, outside any render.
    const { bar } = useUnitPicker();
    return (
      <Page title={title} bar={bar}>
        <BoxedMenu entries={entries} />
      </Page>
    );
  };

/**
 * Made at module level so that the component stays the same between renders; one made during a
 * render would be mounted afresh each time.
 */
export const OEEMainIndex = fixedMenu('OEE', [
  { label: 'Production Entry', to: ['ProductionMainIndex'] },
  { label: 'NPT Entry', to: ['NFTEntryMainIndex'] },
]);

export const TPMMainIndex = fixedMenu('TPM', [
  { label: 'Daily Health Check', to: ['AssestHealthCheck'] },
]);

const styles = StyleSheet.create({ empty: { paddingTop: 100 } });
