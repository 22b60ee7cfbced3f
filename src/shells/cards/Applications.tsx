import { ScrollView, StyleSheet } from 'react-native';
import { Panel } from '@/patterns/cards/Panel';
import { useOnPull } from '@/patterns/cards/pull';
import type { MenuEntry } from '@/patterns/menu/menu';
import { Tile } from '@/patterns/menu/TileGrid';
import { useMenu } from '@/patterns/menu/useMenu';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { applicationsCardMenu } from '../menus/hrCore';

/** They fill the card to its edge, so that nothing but a hint tells of the others. */
const IN_VIEW = 4;

export function AllApplicationKyv() {
  const { entries, reload } = useMenu(applicationsCardMenu);
  useOnPull(reload);
  return <Applications entries={entries} />;
}

/** The user's own HR applications, in a row that scrolls sideways. */
export function Applications({ entries }: { entries: MenuEntry[] }) {
  return (
    <Panel title="Applications" style={styles.card}>
      {entries.length > IN_VIEW && (
        <Icon name="swipe" size={20} color={COLORS.lightGray} style={styles.hint} />
      )}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row}>
        {entries.map((entry, at) => (
          <Tile key={at} entry={entry} width={90} />
        ))}
      </ScrollView>
    </Panel>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingBottom: 4 },
  hint: { position: 'absolute', top: 18, right: 16 },
  // As high as tiles with a label of two lines, so that nothing below jumps when they come.
  row: { minHeight: 112, marginHorizontal: -16 },
});
