import { useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadedList } from '@/patterns/lists/LoadedList';
import type { Load } from '@/patterns/loading/useLoad';
import { Page, type PageProps } from '@/patterns/Page';
import type { Sought } from '@/ui/CustomFlatList';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { NoData } from '@/ui/NoData';
import { showToast } from '@/ui/toast';

type Props<Row> = Pick<PageProps, 'title' | 'onLeave'> & {
  list: Pick<Load, 'busy' | 'answered' | 'failed' | 'retry'> & { rows: readonly Row[] };
  /** Above the first row; it scrolls with the rows. */
  head: ReactNode;
  card: (row: Row, at: number) => ReactElement;
  /** The row that lacks something, as `useSayFault` has it. */
  sought?: Sought;
  /** How many cards fill the window. */
  firstRows?: number;
  /** False while no rows are to be expected. */
  saysEmpty?: boolean;
  /** The wide floating button. */
  button: [text: string, press: () => void] | undefined;
  /** Nothing can be changed meanwhile: what is saved is what the screen shows. */
  isSaving?: boolean;
  /** Sheets and dialogs. */
  children?: ReactNode;
};

/** Says why a statement cannot go, and brings the row that is to blame into view. */
export function useSayFault() {
  const [sought, setSought] = useState<Sought>();
  function sayFault({ say, row }: { say: string } & Partial<Sought>) {
    showToast(say, 'warning');
    if (row !== undefined) setSought({ row });
  }
  return { sought, sayFault };
}

/** The frame of every screen on which a statement is made: a head, cards, and one button. */
export function MakingPage<Row>(props: Props<Row>) {
  const { list, head, card, sought, firstRows, saysEmpty = true, button, isSaving = false } = props;
  return (
    <Page
      title={props.title}
      onLeave={props.onLeave}
      pinned={<LoadingContainer isLoading={list.busy || isSaving} />}
      isScrollView={false}
      isHeld={isSaving}
      isFloatBottomButton={Boolean(button)}
      btnText={button?.[0]}
      singleFloatBtmBtnPress={button?.[1]}
    >
      <LoadedList
        list={list}
        RenderItems={({ item, index }) => card(item, index)}
        firstRows={firstRows}
        sought={sought}
        headerComponent={<View style={styles.head}>{head}</View>}
        emptyComponent={saysEmpty && list.answered ? <NoData text="No data found" /> : null}
        contentContainerStyle={styles.list}
      />
      {props.children}
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: BUTTONS_REACH + 8 },
  head: { gap: 16, paddingTop: 14, paddingBottom: 8 },
});
