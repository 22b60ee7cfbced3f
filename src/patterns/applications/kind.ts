import type { ReactElement, Ref } from 'react';
import type { FieldValues, Path, PathValue } from 'react-hook-form';
import type { Answer, Id } from '@/network/answers';
import { editionOf, type Edition } from '@/session/edition';
import { firstId, subjectOf } from '@/session/subject';
import type { EmployeeActingData, Subject, Take } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';
import type { SheetHandle } from '@/ui/CustomBottomSheetNew';
import type { Fact } from '@/ui/Facts';
import type { DropDownOption } from '@/ui/fields/options';
import type { FileTag } from '../files/uploadFile';
import type { ButtonWait } from '../forms/FieldForm';
import type { Field } from '../forms/Fields';
import type { Choices } from '../forms/useOptions';
import type { PageProps } from '../Page';
import type { RouteName, To } from '../screens';
import type { CardFacts } from './ApplicationCard';

/** Who is at the screen, for whom, and under whose rules. */
export type Setting = { user: UserInfo; who: Subject; edition: Edition };

/** One application in its setting. A new one is an empty row: every field of a row is optional. */
export type Filing<Row> = Setting & { row: Row };

/** `fileId` is 0 without a document. */
export type Sending<Row, Values> = Filing<Row> & { values: Values; fileId: number };

export type Filling<Row, Values> = Filing<Row> & {
  values: Values;
  /** For inputs that the kind draws itself. */
  set: <Name extends Path<Values>>(name: Name, value: PathValue<Values, Name>) => void;
  /** The pick list that `form.types` loads. */
  types: Choices;
  /** The line that picks and shows the document, for the form to place. */
  document: ReactElement | false;
};

/** A request body for each edition that has its own; `other` serves the rest. */
export type Bodies<From> = Partial<Record<Edition, (from: From) => object>> & {
  other: (from: From) => object;
};

/** All that sets one kind of application apart. `screensOf` makes its three screens from it. */
export type ApplicationKind<Row, Values extends FieldValues> = {
  take?: Take;
  /** Of what is stored; a new application has none. */
  idOf: (row: Row) => Id;
  /** Only a pending application can be changed or withdrawn. */
  statusOf: (row: Row) => string | undefined;
  /** Files, changes and withdraws: the body says which. */
  send: (body: object) => Promise<unknown>;
  /** The sheet behind the info button of list and form. */
  Info?: (props: Filing<Row> & { handle: Ref<SheetHandle> }) => ReactElement;

  list: {
    title: string;
    load: (setting: Setting) => Promise<Answer<Row[]>>;
    /** What an unusable answer does to the rows on show. */
    bad?: 'keep';
    /** Stands above the rows, if there are any. */
    heading?: (rows: Row[]) => string | undefined;
    card: (row: Row) => CardFacts;
    /**
     * For a list of things to apply about, such as days: a row without a status is no application
     * yet and does not open, and the plus stands on those that may become one.
     */
    mayApplyFor?: (row: Row) => boolean;
  };

  details: Pick<PageProps, 'leaves'> & {
    route: RouteName;
    title: string;
    facts: (row: Row, edition: Edition) => Fact[];
    /** The picture that a last line, "File", opens. */
    fileOf?: (row: Row) => Id;
    withdraw?: {
      ask: string;
      refuse?: (row: Row) => string | undefined;
      bodies: Bodies<Filing<Row>>;
    };
  };

  form: {
    route: RouteName;
    title: string;
    buttons: { file: string; change: string };
    wait?: ButtonWait;
    isChange: (row: Row) => boolean;
    /** The ids that a stored row names. They hold against the list's. */
    idsOf?: (
      row: Row,
      user: UserInfo,
    ) => Partial<Record<'employeeId' | 'accountId' | 'unitId', number>>;
    types?: (setting: Setting) => Promise<Answer<DropDownOption[]>>;
    /** What an unusable answer does to the types on offer. */
    badTypes?: 'keep';
    document?: {
      tag: FileTag;
      /** The stored file, which a change sends again. */
      of?: (row: Row) => number | undefined;
      /** Said after an upload, in place of the usual words. */
      done?: string;
      /** Its line shows a small spinner while the application is sent. */
      showsSending?: true;
    };
    /** What the form starts with. */
    values: (filing: Filing<Row>) => Values;
    fields: (filling: Filling<Row, Values>) => Field<Values>[];
    /** Why these values cannot be sent, if there is a reason. */
    refuse?: (sending: Sending<Row, Values>) => string | undefined;
    bodies: Bodies<Sending<Row, Values>>;
  };
};

export type ApplicationProps<Row, Values extends FieldValues> = {
  kind: ApplicationKind<Row, Values>;
  filing: Filing<Row>;
  /** The way to another screen of the kind, for the same employee. */
  to: (screen: 'details' | 'form', row: Row) => To;
};

export const settingOf = (
  take: Take | undefined,
  acting: EmployeeActingData | undefined,
  user: UserInfo,
): Setting => ({ user, who: subjectOf(acting, user, take), edition: editionOf(user) });

/** As a form sees an application: a change never moves it to another employee. */
export function formFilingOf<Row, Values extends FieldValues>(
  { form }: ApplicationKind<Row, Values>,
  { who, ...filing }: Filing<Row>,
): Filing<Row> {
  const named = form.idsOf?.(filing.row, filing.user);
  const ids = {
    employeeId: firstId(named?.employeeId) ?? who.employeeId,
    accountId: firstId(named?.accountId) ?? who.accountId,
    unitId: firstId(named?.unitId) ?? who.unitId,
  };
  return { ...filing, who: { ...who, ...ids } };
}

export const bodyOf = <From extends Setting>(bodies: Bodies<From>, from: From) =>
  (bodies[from.edition] ?? bodies.other)(from);
