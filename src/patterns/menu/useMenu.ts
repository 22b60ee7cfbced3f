import { getMenuData, getMenuPermissionAPI } from '@/session/operations';
import { withFreshToken } from '@/session/refresh';
import { useUser } from '@/session/useUser';
import { rowsOf, useLoad } from '../loading/useLoad';
import { branchOf, entriesOf, type Menu } from './menu';

type Source = Pick<Menu, 'tree' | 'path' | 'missing'>;

/** A branch of the menu that the server grants. A failed call leaves the items that were there. */
export function useMenuBranch({ tree, path, missing = 'empty' }: Source) {
  const { intUserId, intEmployeeId } = useUser();
  const ask = () => (tree === 'client' ? getMenuData(intUserId) : getMenuPermissionAPI(intEmployeeId));

  const { data, ...load } = useLoad(
    async () => {
      const whole = rowsOf(await withFreshToken(ask));
      return whole && (branchOf(whole, path) ?? (missing === 'empty' ? [] : undefined));
    },
    { bad: 'keep' },
  );
  return { ...load, items: data ?? [] };
}

/** The tiles or rows of a menu. */
export function useMenu(menu: Menu) {
  const branch = useMenuBranch(menu);
  return { ...branch, entries: entriesOf(branch.items, menu) };
}
