import { commonURL, kyvURL, zubURL } from '@/config';
import type { UserInfo } from '@/store/models/user';

/** Whose rules hold. Every tenant without rules of its own is `other`. */
export type Edition = 'client' | 'shared' | 'zub' | 'other';

export function editionOf({ strUrl }: Pick<UserInfo, 'strUrl'>): Edition {
  if (strUrl === kyvURL) return 'client';
  if (strUrl === commonURL) return 'shared';
  return strUrl === zubURL ? 'zub' : 'other';
}

export const isClient = (user: Pick<UserInfo, 'strUrl'>) => editionOf(user) === 'client';

const EMPLOYEE = 1;
const SUPPLIER = 2;

/** Where the user lands. The client edition has no shell for its other types of user. */
export function shellRoute(user: Pick<UserInfo, 'strUrl' | 'intUserTypeId'>) {
  if (editionOf(user) !== 'client') return 'EmpDrawer';
  if (user.intUserTypeId === EMPLOYEE) return 'KyvDrawer';
  return user.intUserTypeId === SUPPLIER ? 'SupDrawer' : undefined;
}

type Groups = Pick<UserInfo, 'intWorkplaceGroupId' | 'originalWorkplaceGroupId'>;

// The servers write "none" as 0, too.
const either = (id: number | null, other: number | null) => (id === null || id === 0 ? other : id);

/** What the user looks at: the group that was picked, else that of the sign-in. */
export const workplaceGroupOf = (user: Groups) =>
  either(user.intWorkplaceGroupId, user.originalWorkplaceGroupId);

/** Whose employee the user is, whichever group is looked at: that of the sign-in. */
export const ownGroupOf = (user: Groups) =>
  either(user.originalWorkplaceGroupId, user.intWorkplaceGroupId);
