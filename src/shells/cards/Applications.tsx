import { ScrollView, StyleSheet, View } from 'react-native';
import { Panel } from '@/patterns/cards/Panel';
import type { MenuEntry } from '@/patterns/menu/menu';
import { Tile } from '@/patterns/menu/TileGrid';
import { useMenu } from '@/patterns/menu/useMenu';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { applicationsCardMenu } from '../menus/hrCore';
import { useOnPull } from './pull';

/** They fill the card to its edge, so that nothing but a hint tells of the others. */
const IN_VIEW = 4;

export function AllApplicationKyv() {
  const { entries, reload } = useMenu(applicationsCardMenu);
  useOnPull(reload);
  return <Applications entries={entries} tileWidth="auto" />;
}

type Props = { entries: MenuEntry[]; tileWidth: number | 'auto' };

/** The user's own HR applications, in a row that scrolls sideways. */
export function Applications({ entries, tileWidth }: Props) {
  return (
    <Panel title="Applications" style={styles.card}>
      {entries.length > IN_VIEW && (
        <Icon name="swipe" size={20} color={COLORS.lightGray} style={styles.hint} />
      )}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row}>
        {entries.map((entry, at) => (
          <View key={at} style={styles.tile}>
            <Tile entry={entry} width={tileWidth} />
          </View>
        ))}
      </ScrollView>
    </Panel>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingBottom: 4 },
  hint: { position: 'absolute', top: 18, right: 16 },
  // As high as its tiles will be, so that nothing below jumps when they come.
  row: { minHeight: 96, marginHorizontal: -16 },
  // Without a width, a long label widens its tile: a second line, even out of view, would leave a gap under all.
  tile: { minWidth: 90 },
});
