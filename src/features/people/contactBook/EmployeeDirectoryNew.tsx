/*
 * Puts the contact book on the screen. `useContactBook` holds the state; `linesOf` turns it into
 * one list of lines and `draw` picks the component for each. While the search is closed the hits
 * are listed plainly; opening it adds the search bar and the chips.
 */
import type { ReactElement } from 'react';
import { orText } from '@/ui/format/fallbacks';
import { ColleagueList } from '../directory/ColleagueList';
import { Chips } from './Chips';
import { inSections, type SectionLine } from './filters';
import { Hit, PlainHit, SavedCard, SectionHeading } from './Hits';
import type { ContactBookRow, VisitingCard } from './operations';
import { SearchBar } from './SearchBar';
import { useContactBook, type ContactBook } from './useContactBook';

/**
 * The kinds of line are told apart by the key they carry, so a new kind needs a key of its own and
 * a branch in `draw`.
 */
type Line = SectionLine | { plain: ContactBookRow } | { card: VisitingCard };

/**
 * The order matters: a closed search lists all hits whatever `filterType` says. "Contact" takes
 * saved cards in place of hits and leaves out those without a mobile number.
 */
function linesOf({ isOpen, filterType, hits, cards }: ContactBook): Line[] {
  if (!isOpen) return hits.rows.map((plain) => ({ plain }));
  if (filterType !== 'Contact') return inSections(hits.rows, filterType);
  return cards.filter(({ mobileNo }) => orText(mobileNo)).map((card) => ({ card }));
}

/**
 * A line with none of the three keys is a heading, and its fields become the props.
 */
function draw(line: Line): ReactElement {
  if ('plain' in line) return <PlainHit hit={line.plain} />;
  if ('card' in line) return <SavedCard card={line.card} />;
  return 'hit' in line ? <Hit hit={line.hit} /> : <SectionHeading {...line} />;
}

/** The contact book: everybody, or people, skills and places as they are searched, or saved cards. */
export function EmployeeDirectoryNew() {
  const book = useContactBook();
  // `rows` comes after the spread, so the lines replace the raw hits while the rest of the load's
  // state is passed on.
  return (
    <ColleagueList
      title="Contact Book"
      bar={{ alterIcon: 'search', alterIconPress: book.toggleSearchButton }}
      header={book.isOpen ? <SearchBar book={book} /> : undefined}
      tabs={book.isOpen && <Chips book={book} />}
      list={{ ...book.hits, rows: linesOf(book) }}
      card={draw}
      wait={book.isOpen ? 'nowhere' : 'instead'}
      afterMark={() => void book.hits.reload()}
    />
  );
}
