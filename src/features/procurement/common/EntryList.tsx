import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { Entries, type Entry } from '@/ui/Entries';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { Rule } from '@/ui/Lines';

type Props<Line> = {
  of: readonly Line[];
  /** One that cannot be pressed has no arrow. */
  entryOf: (line: Line) => Entry;
  head: ReactElement;
  /** The frame has buttons at its bottom. */
  hasButtons?: boolean;
};

/**
 * The lines of a document under all that `head` tells of it. They scroll by themselves, and only those
 * near the window are drawn, so the frame needs `isScrollView={false}`.
 */
export const EntryList = <Line,>({ of, entryOf, head, hasButtons }: Props<Line>) => (
  <CustomFlatList
    data={of}
    headerComponent={head}
    RenderItems={({ item, index }) => <ListedEntry isFirst={index === 0} {...entryOf(item)} />}
    contentContainerStyle={hasButtons ? styles.clearOfButtons : styles.list}
  />
);

/** One of `Entries`, as a row of a list. */
export const ListedEntry = ({ isFirst, ...entry }: Entry & { isFirst: boolean }) => (
  <View style={styles.entry}>
    {!isFirst && <Rule />}
    <Entries of={[entry]} hasArrows={entry.onPress !== undefined} />
  </View>
);

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  clearOfButtons: { paddingBottom: BUTTONS_REACH + 8 },
  entry: { paddingHorizontal: 16 },
});
