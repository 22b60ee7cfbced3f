import { StyleSheet, View } from 'react-native';
import { NoData } from '@/ui/NoData';
import { LoadFailed } from '../loading/LoadFailed';
import type { Load } from '../loading/useLoad';
import { Page, type PageProps } from '../Page';
import type { Menu } from './menu';
import { MenuRows } from './MenuRow';
import { TileGrid, type GridLook } from './TileGrid';
import { useMenu } from './useMenu';

type Props = {
  menu: Menu;
  /** Cards across the screen, or tiles. */
  look?: 'rows' | GridLook;
  /** Said under the empty picture; without it an empty menu is a blank page. */
  empty?: string;
};

/** A whole screen that is one menu. */
export const MenuPage = ({ menu, look, empty, ...page }: PageProps & Props) => (
  <Page {...page}>
    <MenuBody menu={menu} look={look} empty={empty} />
  </Page>
);

/** A menu with its empty state. It shows no wait. */
export function MenuBody({ menu, look, empty }: Props) {
  const { entries, ...load } = useMenu(menu);
  return (
    <>
      {look === 'rows' ? <MenuRows entries={entries} /> : <TileGrid entries={entries} {...look} />}
      {entries.length === 0 && <EmptyMenu of={load} text={empty} />}
    </>
  );
}

export const MENU_FAILED = 'This menu could not be loaded.';

function EmptyMenu({ of, text }: { of: Load; text?: string }) {
  if (!of.failed && !text) return null;
  return (
    <View style={styles.empty}>
      {text && !of.failed ? <NoData text={text} /> : <LoadFailed of={of} text={MENU_FAILED} />}
    </View>
  );
}

const styles = StyleSheet.create({ empty: { paddingTop: 100 } });
