/*
 * Shows the application menu as a page, with three more labels hidden and its routes rebuilt under
 * a stricter match.
 */
import type { Menu } from '@/patterns/menu/menu';
import { MenuPage } from '@/patterns/menu/MenuPage';
import { applicationMenu, applicationRouteByLabel } from './menus';

/**
 * Labels listed here get `exact: false` below; any other label gets `exact: true`.
 */
const FORGIVES_BLANKS = ['Expense', 'Market Visit'];

/** The drawer's menu, but here blanks around a label count. */
const menu: Menu = {
  ...applicationMenu,
  hide: [{ exactly: 'IOU Adjustment' }, { exactly: 'Overtime' }, 'Location Assign'],
  to: Object.fromEntries(
    Object.entries(applicationRouteByLabel).map(([label, { to }]) => [
      label,
      { to, exact: !FORGIVES_BLANKS.includes(label) },
    ]),
  ),
};

export function AllApplicationFromDash() {
  return <MenuPage title="Application" menu={menu} />;
}
