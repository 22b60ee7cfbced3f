import { ScrollView, StyleSheet, View } from 'react-native';
import { MenuHeading } from '@/patterns/menu/MenuHeading';
import { Tile } from '@/patterns/menu/TileGrid';
import { useMenu } from '@/patterns/menu/useMenu';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { applicationsCardMenu } from '../menus/hrCore';

const TILE_WIDTH = 90;

/** The user's own HR applications, in a row that scrolls sideways. It runs from edge to edge. */
export function AllApplicationKyv() {
  const { entries, answered } = useMenu(applicationsCardMenu);
  return (
    <View style={styles.card}>
      <MenuHeading text="Applications" />
      <LoadingContainer isLoading={!answered} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row}>
        {entries.map((entry, at) => (
          <Tile key={at} entry={entry} width={TILE_WIDTH} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 4 },
  // As high as its tiles will be, so that nothing below jumps when they come.
  row: { minHeight: 96 },
});
