import { getMenuData, getMenuPermissionAPI } from '@/session/operations';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { askedOnce } from '../loading/askedOnce';
import { rowsOf, useLoad, type LoadOptions } from '../loading/useLoad';
import { branchOf, entriesOf, type Menu } from './menu';

const askFor = askedOnce((tree: Menu['tree'], user: UserInfo) =>
  tree === 'client' ? getMenuData(user.intUserId) : getMenuPermissionAPI(user.intEmployeeId),
);

type Source = Pick<Menu, 'tree' | 'path' | 'missing'> & Pick<LoadOptions, 'when'>;

/** A branch of the menu that the server grants. A failed call leaves the items that were there. */
export function useMenuBranch({ tree, path, missing = 'empty', when }: Source) {
  const user = useUser();
  const { data, ...load } = useLoad(
    async () => {
      const whole = rowsOf(await askFor(tree, user));
      return whole && (branchOf(whole, path) ?? (missing === 'empty' ? [] : null));
    },
    { when, bad: 'keep' },
  );
  return { ...load, items: data ?? [] };
}

/** The tiles or rows of a menu. */
export function useMenu(menu: Menu) {
  const branch = useMenuBranch(menu);
  return { ...branch, entries: entriesOf(branch.items, menu) };
}
