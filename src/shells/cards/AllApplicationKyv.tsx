import { ScrollView, StyleSheet } from 'react-native';
import { Tile } from '@/patterns/menu/TileGrid';
import { useMenu } from '@/patterns/menu/useMenu';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { applicationsCardMenu } from '../menus/hrCore';
import { Panel } from './Panel';
import { useOnPull } from './pull';

const TILE_WIDTH = 90;

/** The user's own HR applications, in a row that scrolls sideways. */
export function AllApplicationKyv() {
  const { entries, answered, reload } = useMenu(applicationsCardMenu);
  useOnPull(reload);
  return (
    <Panel title="Applications" style={styles.card}>
      <LoadingContainer isLoading={!answered} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row}>
        {entries.map((entry, at) => (
          <Tile key={at} entry={entry} width={TILE_WIDTH} />
        ))}
      </ScrollView>
    </Panel>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingBottom: 4 },
  // As high as its tiles will be, so that nothing below jumps when they come.
  row: { minHeight: 96, marginHorizontal: -16 },
});
