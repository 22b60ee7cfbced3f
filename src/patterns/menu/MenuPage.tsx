import { StyleSheet } from 'react-native';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { NoData } from '@/ui/NoData';
import { Page, type PageProps } from '../Page';
import type { Menu } from './menu';
import { TileGrid } from './TileGrid';
import { useMenu } from './useMenu';

type Props = PageProps & {
  menu: Menu;
  /** Said under the empty picture; without it an empty menu is a blank page. */
  empty?: string;
};

/** A whole screen that is one menu's tiles. */
export function MenuPage({ menu, empty, ...page }: Props) {
  const { entries, answered } = useMenu(menu);
  return (
    <Page contentContainerStyle={styles.page} {...page}>
      <LoadingContainer isLoading={!answered} />
      <TileGrid entries={entries} />
      {empty ? <NoData data={entries.length} text={empty} /> : null}
    </Page>
  );
}

const styles = StyleSheet.create({ page: { padding: 8 } });
