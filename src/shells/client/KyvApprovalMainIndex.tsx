/*
 * Shows the approvals of the client edition, grouped as in the menu, below the field for the
 * working unit. The menu's branch supplies the groups, and their children become tiles whose
 * targets are looked up by label.
 */
import { Fragment } from 'react';
import { useEmptyCarts } from '@/patterns/carts';
import { childrenOf, entriesOf, labelOf, type MenuEntry } from '@/patterns/menu/menu';
import { MenuHeading } from '@/patterns/menu/MenuHeading';
import { RoundBadge, TileGrid } from '@/patterns/menu/TileGrid';
import { useMenuBranch } from '@/patterns/menu/useMenu';
import { UnitField } from '@/patterns/workingUnit/UnitField';
import { useWorkingUnit } from '@/patterns/workingUnit/useWorkingUnit';
import { Band } from '@/ui/Band';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { APPROVAL, approvalRouteByLabel } from '../menus/approvals';
import { ClientPage } from './ClientPage';

/** The "Approvals" tab: the working unit, and a tile for each list that the user may decide on. */
export function KyvApprovalMainIndex() {
  useEmptyCarts();
  const working = useWorkingUnit();
  // Takes nothing but the items, so a menu that fails leaves the page without a message.
  const { items } = useMenuBranch({ tree: 'client', path: [APPROVAL] });
  // Filtering comes before drawing, so a group without children leaves neither a heading nor a
  // band. With three groups of which the first is empty, the second gets index 0 and no band above
  // it.
  const groups = items.filter((group) => childrenOf(group).length > 0);

  return (
    <ClientPage>
      <LoadingContainer isLoading={working.busy} />
      <UnitField {...working} />
      {groups.map((group, at) => (
        <Fragment key={at}>
          {at > 0 && <Band />}
          <MenuHeading text={labelOf(group)} />
          <TileGrid
            entries={entriesOf(childrenOf(group), { to: approvalRouteByLabel })}
            badge={greyBadge}
          />
        </Fragment>
      ))}
    </ClientPage>
  );
}

const greyBadge = ({ icon }: MenuEntry) => (
  <RoundBadge icon={icon} iconSize={24} tint={COLORS.graySubText} colour={COLORS.newGray} />
);
