import type { ReactElement, ReactNode } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { BarFrame } from '@/ui/appBar/BarFrame';
import { SpinnerRow } from '@/ui/CustomFlatList';
import type { Pull } from '@/ui/frame/pull';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { NoData } from '@/ui/NoData';
import { SearchHeader } from '@/ui/SearchHeader';
import { Reachable } from '../loading/outOfReach';
import type { List } from '../loading/useLoad';
import { Page, type PageProps } from '../Page';
import { useOpen, type To } from '../screens';
import { LoadedList } from './LoadedList';
import type { Search } from './useSearch';
import { useShownWhole } from './whole';

export type Empty = {
  text?: string;
  /** Says that there are none yet, in place of the text. It gives way while a search or filter may hide some. */
  shows?: ReactElement;
  /** From when a list without rows says so. */
  from?: 'start' | 'first answer' | 'never';
  /** There is such a filter, or a tab. The search is known. */
  isNarrowed?: boolean;
};

/** A large spinner `above`, `below` or `instead` of the rows, or a small one floating `over` them. */
export type ListWait = 'above' | 'below' | 'instead' | 'over' | 'nowhere';

type Props<Row> = PageProps & {
  /** What `useList` or `usePagedList` answers. */
  list: Omit<List<Row>, 'reload'>;
  card: (row: Row, at: number) => ReactElement;
  /** Cards keep a margin; lines run from edge to edge. */
  look?: 'cards' | 'lines';
  /** Under the app bar; it stays while the rows scroll. */
  tabs?: ReactNode;
  /** Above the first row; it scrolls with the rows. */
  head?: ReactElement;
  empty?: Empty;
  wait?: ListWait | readonly ListWait[];
  pull?: Pull;
  /** How near its end, in windows, the list asks for the next page. */
  moreWithin?: number;
  firstRows?: number;
  screensAlive?: number;
  /** The position of a row that has unfolded, and is to be seen whole; -1 while none has. */
  grownRow?: number;
  /** Puts a search button into the app bar. What the text does to the rows is up to the screen. */
  search?: Search & {
    /** The open search bar takes the app bar's place. */
    inBar?: boolean;
  };
  /** What the round plus button opens, or does. */
  add?: To | (() => void);
  /** Words in place of the plus. */
  addText?: string;
  /** Sheets and dialogs. */
  children?: ReactNode;
};

/** The frame's button that adds something: to be spread into a `Page` that is no list. */
export function useAddButton({ add, addText }: Pick<Props<never>, 'add' | 'addText'>) {
  const open = useOpen();
  return {
    isFloatBottomButton: Boolean(add),
    btnText: addText,
    btnTextAndStyle: addText ? styles.worded : undefined,
    singleFloatBtmBtnPress: () => (typeof add === 'function' ? add() : add && open(add)),
  };
}

/**
 * A whole list screen: app bar, rows, the wait, the empty state, the next page. A list that could not be
 * loaded says so, whatever `empty` is: it is not known to be empty.
 */
export function RecordList<Row>(props: Props<Row>) {
  const {
    list,
    card,
    look = 'cards',
    tabs,
    head,
    empty,
    wait = 'below',
    pull,
    moreWithin,
    firstRows,
    screensAlive,
    grownRow,
    search,
    add,
    addText,
    ...page
  } = props;
  const addButton = useAddButton({ add, addText });
  useShownWhole(() => {
    if (!add || !search) return;
    search.setIsSearch(false);
    search.setInputText('');
  });
  const waits = (place: ListWait) => list.busy && [wait].flat().includes(place);
  const hasEnded = list.answered || !list.busy;
  const sought = search?.inputText.trim();
  const givesWay = Boolean(empty?.shows && (sought || empty.isNarrowed));
  const saysEmpty = (empty?.from === 'start' && !givesWay) || (empty?.from !== 'never' && hasEnded);
  const searchButton = search && {
    alterIcon: 'search',
    alterIconPress() {
      if (search.inBar) LayoutAnimation.configureNext(LayoutAnimation.Presets.spring);
      search.setIsSearch(!search.isSearch);
      if (search.isSearch) search.setInputText('');
    },
  };

  const searchBar = search?.isSearch && <SearchHeader {...search} floats={false} />;
  const inBar = search?.inBar && search.isSearch;
  const nothing = sought ? `Nothing found for "${sought}"` : 'Nothing found with this filter';

  return (
    <Page
      {...page}
      header={inBar ? <BarFrame style={styles.bar}>{searchBar}</BarFrame> : page.header}
      bar={{ ...searchButton, ...page.bar }}
      isScrollView={false}
      {...addButton}
    >
      {!inBar && searchBar}
      {tabs}
      <LoadingContainer isLoading={waits('over')} />
      {waits('instead') && <SpinnerRow isLoading />}
      <LoadedList
        list={list}
        hidden={waits('instead')}
        RenderItems={({ item, index }) => <Reachable row={item}>{card(item, index)}</Reachable>}
        question={list.question}
        moreWithin={moreWithin}
        pull={pull}
        firstRows={firstRows}
        screensAlive={screensAlive}
        grownRow={grownRow}
        isLoading={waits('below')}
        headerComponent={
          <>
            {head}
            {waits('above') && <SpinnerRow isLoading />}
          </>
        }
        emptyComponent={
          saysEmpty ? (
            <View style={styles.empty}>
              {givesWay ? (
                <NoData text={nothing} />
              ) : (
                (empty?.shows ?? <NoData text={empty?.text ?? 'No data found'} />)
              )}
            </View>
          ) : null
        }
        contentContainerStyle={[styles[look], add && styles.clearOfButton]}
      />
      {page.children}
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'column', alignItems: 'stretch', paddingLeft: 0, paddingRight: 0 },
  cards: { paddingHorizontal: 16, paddingTop: 6, paddingBottom: 24 },
  lines: { paddingBottom: 24 },
  clearOfButton: { paddingBottom: 140 },
  empty: { paddingTop: 100 },
  worded: { minWidth: '30%', paddingVertical: 12 },
});
