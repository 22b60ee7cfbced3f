/*
 * Provides the two pages for reading and the article they are filled with. Library asks for
 * everything and draws an article per row; OneOfLibrary asks for one id and draws its first row.
 * The caller supplies the request and a function that turns a row into an element, usually an
 * Article, so these pages know nothing of the fields in a row. The user is taken from the session
 * and passed to the request.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Answer, Id } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { about, rowsOf, useList, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { ALL } from './operations';

// What the organisation asks of everybody is only read: all of it on one page, or one record.

type Reading<Row> = {
  /**
   * One function serves both pages: Library calls it with ALL, OneOfLibrary with the id of the
   * record.
   */
  ask: (user: UserInfo, id: Id) => Promise<Answer<Row[]>>;
  /**
   * Left out, the page loads without showing that it waits.
   */
  showsWait?: boolean;
};

type LibraryProps<Row> = Reading<Row> & {
  title: string;
  head?: ReactElement;
  article: (row: Row, at: number) => ReactElement;
};

/**
 * The article doubles as the card of the list, so it also receives the index of its row, counted
 * from 0.
 */
export function Library<Row extends object>(props: LibraryProps<Row>) {
  const { ask, showsWait, title, head, article } = props;
  const user = useUser();
  return (
    <RecordList
      title={title}
      list={useList(() => ask(user, ALL))}
      card={article}
      tabs={head}
      look="lines"
      wait={showsWait ? 'over' : 'nowhere'}
      empty={{ from: 'never' }}
    />
  );
}

type OneProps<Row> = Reading<Row> & {
  id: Id;
  /** It is drawn from the start, also without a record. */
  article: (row: Row | undefined) => ReactElement;
};

export function OneOfLibrary<Row extends object>(props: OneProps<Row>) {
  const { ask, showsWait, id, article } = props;
  const user = useUser();
  // The answer is a list even for one id. An empty one gives undefined, which is then handed to
  // the article.
  const { data, busy } = useLoad(async () => rowsOf(await ask(user, id))?.[0], {
    ...about(id),
    bad: 'keep',
  });
  // Without showsWait the loading flag stays falsy even while busy. The article is called on every
  // draw, so it has to cope with undefined until the record is there.
  return (
    <Page title="Details" pinned={<LoadingContainer isLoading={showsWait && busy} />}>
      {article(data)}
    </Page>
  );
}

type Panel = {
  title?: string;
  /** Of the title. */
  colour?: string;
  /**
   * Background of the panel; with it come padding and rounded corners.
   */
  ground?: string;
  lines: readonly string[];
};

type ArticleProps = {
  title: string;
  colour?: string;
  text: string;
  /** In italics, under the text. */
  statement?: string;
  caption: string;
  panels: readonly Panel[];
};

/**
 * The optional title colour stands last in its style array, so it wins over the default; when it
 * is undefined the entry is false, which React Native ignores. A panel without a ground lines up
 * with the text above it. Indexes serve as keys because two lines may read the same and the rows
 * hold no state here.
 */
export const Article = (props: ArticleProps) => (
  <View style={styles.article}>
    <CustomTextNew
      text={props.title}
      role="heading"
      txtStyle={[styles.title, props.colour !== undefined && { color: props.colour }]}
    />
    <CustomTextNew text={props.text} lineHight={21} />
    <CustomTextNew text={props.statement} txtStyle={styles.statement} />
    <CustomTextNew text={props.caption} txtStyle={styles.caption} />
    {props.panels.map(({ title, colour, ground, lines }, at) => (
      <View
        key={at}
        style={[styles.panel, ground !== undefined && [styles.ground, { backgroundColor: ground }]]}
      >
        <CustomTextNew text={title} txtColor={colour} txtSize={15} txtWeight="600" lineHight={22} />
        {lines.map((line, place) => (
          <CustomTextNew key={place} text={line} lineHight={21} />
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  article: { gap: 8, padding: 16 },
  title: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '700' },
  statement: { color: COLORS.textNewColor, fontSize: 14, lineHeight: 21, fontStyle: 'italic' },
  caption: {
    marginTop: 4,
    color: COLORS.textNewBold,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: '600',
  },
  panel: { gap: 6 },
  ground: { padding: 12, borderRadius: 8 },
});
