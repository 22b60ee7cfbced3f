import { useEffect, useRef, useState, type ReactElement } from 'react';
import { ActivityIndicator, FlatList, Platform, ScrollView, StyleSheet, View } from 'react-native';
import type { ScrollViewProps, StyleProp, ViewStyle } from 'react-native';
import { pullControl, type Pull } from './frame/pull';
import { COLORS } from './theme';
import { useGrownRow } from './useGrownRow';
import { useSoughtRow, type Sought } from './useSoughtRow';

export type { Sought };

type Props<Row> = {
  data?: readonly Row[];
  /** Called as a function, not drawn as a component: hooks belong into what it returns. */
  RenderItems: (row: { item: Row; index: number }) => ReactElement | null;
  /** By default a row's key is its position. */
  keyOf?: (row: Row, index: number) => string | number;
  /** Called near the end. Give it only while there is a next page. */
  onMore?: () => void;
  /** How near, in windows. */
  moreWithin?: number;
  /** For a screen that counts the pages itself, in place of `onMore`. */
  currentPage?: number;
  setCurrentPage?: (raise: (page: number) => number) => void;
  isLoading?: boolean;
  /** Out of sight and reach, it keeps the place to which it was scrolled. */
  hidden?: boolean;
  /** For a box that is to be only as high as its rows: on the phone, the list could stretch it. */
  isShort?: boolean;
  /** How many rows are drawn at once, before any scrolling. */
  firstRows?: number;
  /** How many windows' worth of rows stay mounted. Fewer redraw sooner, and run out in a fast fling. */
  screensAlive?: number;
  headerComponent?: ReactElement | null;
  isStickyHeader?: boolean;
  /** Below the last row, in a list that shows no spinner there. */
  footerComponent?: ReactElement | null;
  /** The footer takes all the room that the rows leave. */
  footerFills?: boolean;
  /** Drawn in place of the rows while there are none. */
  emptyComponent?: ReactElement | null;
  /** Pull-to-refresh, which a frame that does not scroll cannot offer. */
  pull?: Pull;
  horizontal?: boolean;
  /** The first row stands at the bottom, where the list opens: a chat. */
  inverted?: boolean;
  /** What the rows answer. When it changes, the list returns to its first row. */
  question?: string;
  /** The position of a row that has unfolded, and is to be seen whole; -1 while none has. */
  grownRow?: number;
  /** Brings a row into view, if it is there; once for each new record. */
  sought?: Sought;
  numColumns?: number;
  showHorizontalScrollIndicator?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

const PAGE_SIZE = 30;
const SCREENS_ALIVE = 5;
const FIRST_ROWS = 15;

/**
 * A browser tells of a covered list that it stands at its start, and nothing as it is back at its old
 * place. Believed, the list would draw its first rows there, and show none.
 */
const scrollsWhileShown = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView
    {...props}
    onScroll={(event) => {
      if (event.nativeEvent.layoutMeasurement.height > 0) onScroll?.(event);
    }}
  />
);

/**
 * Keeps only the rows near the window alive, however many are loaded. For that it has to do the
 * scrolling itself: give its frame `isScrollView={false}`.
 */
export function CustomFlatList<Row>(props: Props<Row>) {
  const { data = [], RenderItems, keyOf, currentPage = 0, setCurrentPage, isLoading } = props;
  const isPageFull = currentPage > 0 && data.length >= currentPage * PAGE_SIZE;
  const more =
    props.onMore ?? (isPageFull ? () => setCurrentPage?.((page) => page + 1) : undefined);

  // The spinner's room stays once the list has pages. If the list grew and shrank with it, it would
  // reach its end anew after each failed page, and ask without pause.
  const [hasPages, setHasPages] = useState(false);
  if (more && !hasPages) setHasPages(true);

  const list = useRef<FlatList<Row>>(null);
  const { question } = props;
  useEffect(() => {
    if (question !== undefined) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [question]);
  const showsSoughtRow = useSoughtRow(list, props.sought);
  const showsGrownRow = useGrownRow(list, props.grownRow);

  return (
    <FlatList
      {...showsSoughtRow}
      {...showsGrownRow}
      ref={list}
      aria-hidden={props.hidden}
      // Android's scroll view does not read `aria-hidden`.
      importantForAccessibility={props.hidden ? 'no-hide-descendants' : undefined}
      style={[props.isShort && styles.short, props.hidden && styles.hidden]}
      data={data}
      renderItem={RenderItems}
      keyExtractor={(row, index) => String(keyOf?.(row, index) ?? index)}
      onEndReached={more && (() => more())}
      onEndReachedThreshold={props.moreWithin ?? 0.1}
      initialNumToRender={props.firstRows ?? FIRST_ROWS}
      windowSize={props.screensAlive ?? SCREENS_ALIVE}
      removeClippedSubviews={false}
      renderScrollComponent={Platform.OS === 'web' ? scrollsWhileShown : undefined}
      ListHeaderComponent={props.headerComponent}
      stickyHeaderIndices={props.isStickyHeader && props.headerComponent ? [0] : undefined}
      ListEmptyComponent={props.emptyComponent}
      ListFooterComponent={
        isLoading || hasPages ? <SpinnerRow isLoading={isLoading} /> : props.footerComponent
      }
      ListFooterComponentStyle={props.footerFills ? styles.filling : undefined}
      refreshControl={props.pull && pullControl(props.pull)}
      horizontal={props.horizontal}
      inverted={props.inverted}
      numColumns={props.numColumns}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={props.showHorizontalScrollIndicator}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[props.footerFills && styles.filling, props.contentContainerStyle]}
    />
  );
}

/** A large spinner on a line of its own. The line keeps its room while nothing loads. */
export const SpinnerRow = ({ isLoading }: { isLoading?: boolean }) => (
  <View style={styles.spinnerRow}>
    {isLoading && <ActivityIndicator aria-label="Loading" size="large" color={COLORS.primary} />}
  </View>
);

const styles = StyleSheet.create({
  hidden: { opacity: 0, pointerEvents: 'none' },
  short: { flexGrow: 0 },
  filling: { flexGrow: 1 },
  spinnerRow: { minWidth: 68, height: 68, alignItems: 'center', justifyContent: 'center' },
});
