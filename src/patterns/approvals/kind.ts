import type { ComponentType, ReactNode, Ref } from 'react';
import type { Id } from '@/network/answers';
import type { Edition } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';
import type { SheetHandle } from '@/ui/CustomBottomSheetNew';
import type { Fact } from '@/ui/Facts';
import type { Empty, ListWait } from '../lists/RecordList';
import type { Still } from '../acting/still';
import type { RouteName } from '../screens';
import type { CardFacts, OwnCard } from './ApprovalCard';

export type Applicant = {
  photo?: Id;
  name: string | undefined;
  /** Where the lines do not have it. */
  employeeId?: Id;
  lines: (string | number | undefined)[];
};

export type Completed<Row> = {
  row: Row;
  /** What is on view is not yet enough to decide on. */
  isWaiting: boolean;
  fetchAgain?: () => unknown;
  /** How it is looked at again, if it did not come from the list. */
  still?: Still<[]>;
};

export type BelowProps<Row> = { row: Row; buttons?: ReactNode };

export type InfoProps<Row> = { row: Row; handle: Ref<SheetHandle> };

/** All that sets one kind of approval apart. `screensOf` makes its two screens from it. */
export type ApprovalKind<Row> = {
  /** What the questions call it. A kind without one is decided at a press, with no question. */
  noun?: string;
  paths: { list: string; decision: string };
  /** The body of the list's request. */
  filter: (user: UserInfo) => object;
  idOf: (row: Row) => Id;
  /** The id's name in a decision, where it is not `applicationId`. It then comes last. */
  idField?: string;
  /** Further fields of a decision. */
  also?: (row: Row) => object;

  list: {
    title: string;
    card: (row: Row, isSelected: boolean) => CardFacts | OwnCard;
    /** Splits the one answer; the first is chosen at the start. */
    tabs?: readonly { label: string; holds: (row: Row) => boolean }[];
    /** Several can be decided at once; the bar then holds an "All" box, or their count and a cross. */
    choose?: 'all box' | 'count';
    /** False leaves a selected row without its check mark: its text moves closer to the picture. */
    ticks?: false;
    /** Gives the list a search, over this name. */
    nameOf?: (row: Row) => string | undefined;
    /** `start` says "No data found" before the first answer, too. */
    empty?: Extract<Empty['from'], 'start'>;
    /** `keep` leaves the rows on show when an answer is not usable. */
    bad?: 'keep';
    wait?: ListWait;
    /** The spinner shows while a decision is under way, too. */
    waitsForDecision?: boolean;
  };

  details: {
    route: RouteName;
    title: string;
    /** Adds what the screen fetches by itself. Everything below is given the completed row. */
    useCompleted?: (given: Row) => Completed<Row>;
    /** Left out where the application is nobody's own, as a place is. */
    applicant?: (row: Row) => Applicant;
    /** The record from which the applicant's profile learns whose it is. */
    profileOf?: (given: Row) => object;
    facts?: (row: Row, edition: Edition) => Fact[];
    /** A piece of the kind's own under the facts: a map, a day's punches. */
    Below?: ComponentType<BelowProps<Row>>;
    /** The two buttons follow the facts, or go to `Below`, and do not stand at the screen's foot. */
    buttons?: 'below';
    /** False leaves the question to the list: here a press decides. */
    asks?: false;
    /** Whether the app bar carries the chip "Pending". */
    saysPending?: (row: Row) => boolean;
    /** Without it the buttons are always there. */
    isDecidable?: (row: Row) => boolean;
    /** Why no decision can be built from it. A press then says so, and fetches again. */
    lacks?: (row: Row) => string | undefined;
    /** The sheet behind the info button. */
    Info?: ComponentType<InfoProps<Row>>;
  };
};

/** The first of these that names something, as a number: a push message holds texts only. */
export const idAmong = (...ids: Id[]) => ids.map(Number).find((id) => id > 0);
