import { asList, asRecord } from '@/network/answers';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';
import type { ApprovalDecision } from './decisions';
import { idAmong, type ApprovalKind } from './kind';

/** The rows that each kind's list shows. */
const listed = new WeakMap<object, readonly object[]>();

/** What waits for the user; nothing when no list came. A row without an id cannot be decided. */
export async function getWaiting<Row extends object>(kind: ApprovalKind<Row>, user: UserInfo) {
  const answer = await operation({ post: kind.paths.list, body: () => kind.filter(user) })();
  const listData = asRecord(answer)?.listData;
  if (!Array.isArray(listData)) return undefined;
  return asList<Row>(listData).filter((row) => idAmong(kind.idOf(row)) !== undefined);
}

/** What the list asks for. */
export async function listWaiting<Row extends object>(kind: ApprovalKind<Row>, user: UserInfo) {
  const rows = await getWaiting(kind, user);
  if (rows) listed.set(kind, rows);
  return rows;
}

/** The list's rows of these entries, which the details may hold in another form. */
export function listedRowsOf<Row>(kind: ApprovalKind<Row>, rows: readonly Row[]) {
  const ids = rows.map((row) => idAmong(kind.idOf(row)));
  const inList = (listed.get(kind) ?? []) as readonly Row[];
  return inList.filter((row) => ids.includes(idAmong(kind.idOf(row))));
}

/** Answers a bare text, in which "fail" is all that marks a refusal. */
export const postDecisions = <Row>(kind: ApprovalKind<Row>, decisions: ApprovalDecision[]) =>
  operation({ post: kind.paths.decision, body: () => decisions })();
