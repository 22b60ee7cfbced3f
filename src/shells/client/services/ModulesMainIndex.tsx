/*
 * Shows the services menu as a grid of pictures, and clears the working unit and the carts through
 * its hooks.
 */
import { useEmptyCarts } from '@/patterns/carts';
import { MenuBody } from '@/patterns/menu/MenuPage';
import type { GridLook } from '@/patterns/menu/TileGrid';
import { useClearedUnit } from '@/patterns/workingUnit/useWorkingUnit';
import { servicesMenu } from '../../menus/services';
import { ClientPage } from '../ClientPage';
import { SVGController } from './SVGController';

const pictureTiles: GridLook = {
  perRow: 3,
  pressed: 'badge',
  labelSize: 14,
  // Labels are trimmed because the pictures are found by name: " CRM " would otherwise miss the
  // entry "CRM".
  badge: ({ label }) => <SVGController name={label.trim()} />,
};

/** The "Services" tab: a tile for each module that the server grants. */
export function ModulesMainIndex() {
  useClearedUnit();
  useEmptyCarts();
  return (
    <ClientPage>
      <MenuBody menu={servicesMenu} look={pictureTiles} />
    </ClientPage>
  );
}
