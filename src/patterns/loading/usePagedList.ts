import { useState } from 'react';
import type { Answer } from '@/network/answers';
import { asItWas } from './asItWas';
import { dated, isOvertaken } from './outOfReach';
import { nothingYet, PAGE_SIZE, withPage, withRestOf, type Pages, type Paging } from './pages';
import { useAsking, type Attempt } from './useAsking';
import { rowsOf, type List, type LoadOptions } from './useLoad';

/** `asked`: the page that is on its way. */
type Held<Row> = Pages<Row> & {
  question: string;
  refresh: readonly unknown[];
  asked?: number;
  failed: boolean;
};

type Options<Row> = LoadOptions &
  Paging<Row> & {
    /** Asked again, the list brings as many pages as it has on show, so that the reader keeps the place. */
    keepsPlace?: boolean;
  };

type PagedList<Row> = List<Row> & {
  /** The values of `refresh` for which the rows on show were answered. */
  shownFor?: readonly unknown[];
  reloadPage: (page: number) => Promise<void>;
  /** Page 1 is on its way: the rows on show may be out of date. */
  isRenewing: boolean;
};

// Where `keep` leaves few rows or none, there is no end to scroll to: the next page follows by
// itself until a screen is filled. Not for ever, as a server may answer every page alike.
const A_SCREENFUL = 10;
const MOST_PAGES_AT_ONCE = 20;

/**
 * Who has read on further than that begins anew: on a bad line, the list would not come back for long. Where
 * nobody asked, only so many pages come anew, and the others stay as they are.
 */
const MOST_PAGES_AGAIN = 5;

const NOTHING: never[] = [];

/**
 * Loads a list page by page. A new question, `reload` and a return to the screen ask for page 1.
 * A further page that fails loses nothing, and is asked for again at the next `more`. `isMore`: the page is
 * to follow those on show, and not to take the place of one.
 */
export function usePagedList<Row extends object>(
  askFor: (page: number, isMore: boolean) => Promise<Answer<Row[]>>,
  { bad = 'empty', pageSize = PAGE_SIZE, keyOf, keep, keepsPlace, ...when }: Options<Row> = {},
): PagedList<Row> {
  const [held, setHeld] = useState<Held<Row>>();
  const { refresh = NOTHING } = when;
  const isOld = JSON.stringify(held?.refresh) !== JSON.stringify(refresh);

  /** Asks for these pages side by side. `sofar`: how much has come before them, since somebody asked. */
  const pagesOf =
    (first: number, last = first, sofar = { pages: 0, rows: 0 }): Attempt =>
    async (question, isLatest, unasked) => {
      setHeld((was) =>
        was?.question === question && (!unasked || was.failed) ? { ...was, asked: first } : was,
      );
      const numbers = Array.from({ length: last - first + 1 }, (_, at) => first + at);
      const answers = await Promise.all(
        numbers.map((one) => dated(async () => rowsOf(await askFor(one, first > 1)))),
      );
      const isWhole = answers.every((answer) => answer !== undefined);
      const rows = unasked && !isWhole ? undefined : answers[0];
      const shown = keep
        ? answers.flatMap((answer = []) => answer.filter(keep)).length
        : A_SCREENFUL;
      const came = { pages: sofar.pages + answers.length, rows: sofar.rows + shown };
      const isPart = unasked && !keyOf && !isOld && held?.question === question && last < held.page;
      const isFull = isWhole && answers.at(-1)!.length >= pageSize;
      const goesOn =
        isFull && !isPart && came.rows < A_SCREENFUL && came.pages < MOST_PAGES_AT_ONCE;
      if (isLatest()) {
        setHeld((was) => {
          const own = was?.question === question ? was : undefined;
          if (!rows && unasked === 'first try' && own && own.asked === undefined) return own;
          const before = own ?? nothingYet;
          const isKept =
            rows !== undefined ||
            first > 1 ||
            unasked !== undefined ||
            bad === 'keep' ||
            isOvertaken(before.rows);
          let pages: Pages<Row> = isKept ? before : nothingYet;
          for (const [at, answer] of answers.entries()) {
            if (!rows || !answer) break;
            pages = withPage(pages, first + at, answer, { pageSize, keyOf, keep });
          }
          if (isPart && pages.hasMore) pages = withRestOf(before, pages, { pageSize });
          return {
            ...pages,
            rows: unasked ? asItWas(before.rows, pages.rows) : pages.rows,
            question,
            refresh,
            asked: goesOn ? last + 1 : undefined,
            // The pages before a further one that fails are the latest.
            failed: first > 1 ? (own?.failed ?? false) : !rows,
          };
        });
        if (goesOn) return pagesOf(last + 1, last + 1, came)(question, isLatest);
      }
      return isWhole;
    };

  const fromTheStart: Attempt = (question, isLatest, unasked) => {
    const isAgain = (keepsPlace || (unasked && !keyOf)) && !isOld && held?.question === question;
    const isHere = isAgain && (unasked !== undefined || held.page <= MOST_PAGES_AGAIN);
    const last = isHere ? Math.min(Math.max(held.page, 1), MOST_PAGES_AGAIN) : 1;
    return pagesOf(1, last)(question, isLatest, unasked);
  };

  const asking = useAsking(fromTheStart, when, held?.rows);
  const own = held?.question === asking.question ? held : undefined;
  // A further page leaves those before it as old as they were: these can still be asked for again.
  const reloadPage = (number: number) =>
    asking.ask(
      async (...asked) => (await pagesOf(number)(...asked)) && !(number > 1 && held?.failed),
    );
  const isDue = asking.enabled && (!own || isOld);
  const asked = own?.asked ?? (isDue ? 1 : undefined);

  return {
    rows: (own ?? nothingYet).rows,
    busy: asked !== undefined,
    isRenewing: asked === 1,
    answered: own !== undefined,
    failed: own?.failed ?? false,
    retry: asking.retry,
    shownFor: own?.refresh,
    reload: () => asking.ask(),
    reloadPage,
    more: own?.hasMore && asked === undefined ? () => void reloadPage(own.page + 1) : undefined,
  };
}
