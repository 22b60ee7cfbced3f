/*
 * Shows the HR Core menu as a grid of tiles and, for managers, a section about their people under
 * it. The menu hook gives the tiles, and the user's record tells who is a manager.
 */
import { MenuHeading } from '@/patterns/menu/MenuHeading';
import { RoundBadge, TileGrid } from '@/patterns/menu/TileGrid';
import { useMenu } from '@/patterns/menu/useMenu';
import { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { hrCoreMenu } from '../menus/hrCore';
import { EmployeeManagement } from './EmployeeManagement';
import { useHrCorePage } from './useHrCorePage';

export function HrCoreApplicationMainIndex() {
  // Without entries the heading is left out. The managers' section waits for the answered flag,
  // not for entries, so an empty menu does not hide it.
  const { entries, answered } = useMenu(hrCoreMenu);
  const isManager = Boolean(useUser().isSupNLMORManagement);
  return (
    <Page {...useHrCorePage()}>
      {entries.length > 0 && <MenuHeading text="Applications" />}
      <TileGrid entries={entries} badge={(entry) => <RoundBadge {...entry} iconSize={24} />} />
      {isManager && answered && (
        <>
          <Band />
          <EmployeeManagement />
        </>
      )}
    </Page>
  );
}
