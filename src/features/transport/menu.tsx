/*
 * Shows the transport menu that fits the user's role. The role is asked of the server as a text
 * and looked up among the known menus; without a match, which includes the time before the answer,
 * cars and fuel are offered. The menu thus stays usable when the load fails.
 */
import { erpUlvoURL } from '@/config';
import { asText, isEmptyReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { unlessRefused, useLoad } from '@/patterns/loading/useLoad';
import { BoxedMenu } from '@/patterns/menu/BoxedMenu';
import type { MenuEntry } from '@/patterns/menu/menu';
import { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';

const CARS: MenuEntry = { label: 'Car Requisition', to: ['CarRequisitionMainIndex'] };
const FUEL: MenuEntry = { label: 'Fuel Requisition', to: ['FuelRequisitionMainIndex'] };
const LOG: MenuEntry = { label: 'Vehicle Log', to: ['VehicleLogBookMainIndex'] };
const PURCHASE: MenuEntry = { label: 'Fuel Purchase', to: ['FuelPurchaseMain'] };

/** By the role that the server names; anybody else asks for cars and fuel. */
const MENUS = new Map([
  ['Driver', [LOG, PURCHASE]],
  ['Both', [CARS, FUEL, PURCHASE]],
]);

const vehicleAssignAsDriver = operation<[user: UserInfo], string>({
  get: apiEndpoints.VehicleAssignAsDriver,
  at: erpUlvoURL,
  // A missing id goes out as 0: a user with only `intErpUserId` 7 is sent as UserId 7 and
  // EmployeeId 0.
  query: ({ intErpUserId, intEmployeeId }) => ({
    UserId: intErpUserId ?? 0,
    EmployeeId: intEmployeeId ?? 0,
  }),
});

export function AllRequistionMainIndex() {
  const user = useUser();
  const { data: role, ...load } = useLoad(
    async () => {
      const answer = await vehicleAssignAsDriver(user);
      // An empty reply becomes '', which matches no key of `MENUS` and so ends at cars and fuel.
      return unlessRefused(answer, isEmptyReply(answer) ? '' : asText(answer));
    },
    { bad: 'keep' },
  );
  // The role is trimmed before the lookup, so 'Driver ' still finds its menu, but 'driver' does
  // not.
  return (
    <Page title="Transport" leaves="modules">
      {/* A driver would look for the logbook in vain. */}
      {!role && <LoadFailed of={load} text="Your own menu could not be loaded." asLine />}
      <BoxedMenu entries={MENUS.get(role?.trim() ?? '') ?? [CARS, FUEL]} />
    </Page>
  );
}
