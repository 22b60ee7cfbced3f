/*
 * Checks what the access operations grant to several logins. The approval groups are compared
 * between the two menus, which are fetched by different ids, and the ERP's units are looked up by
 * both numbers of one person.
 */
import { signedIn } from '../testing/client';
import type { MenuItem } from '../world/menu';

/**
 * The default covers a menu without an "Approval" entry, whose child list is then undefined.
 */
const labels = (items: MenuItem[] = []) => items.map(({ label }) => label);

test.each([
  ['rahim', []],
  ['nadia', ['HR Approvals', 'Procurement Approvals', 'Other Approvals']],
  ['farida', ['HR Approvals', 'Procurement Approvals', 'Other Approvals']],
])('%s may approve %j, in both menus alike', async (login, groups) => {
  const { get, post, user, id } = signedIn(login);
  const [client, drawer] = [
    await post<MenuItem[]>('/SmartKyv/GetMenuListPermissionWise', undefined, {
      userId: user.intUserId,
    }),
    await get<MenuItem[]>('/Auth/GetMenuListPermissionWiseApps', { EmployeeId: id }),
  ];
  expect(labels(client.find(({ label }) => label === 'Approval')?.childList)).toEqual(groups);
  // With groups the entry must stand at index 4, the fifth place; without any it must be missing,
  // which indexOf reports as -1.
  expect(labels(drawer).indexOf('Approval')).toBe(groups.length > 0 ? 4 : -1);
});

test("the ERP's units are found by the ERP's own number of a person, and by no other", async () => {
  const { get, user, id } = signedIn('imran');
  const units = (ERPUserId: number) =>
    get('/EProcurement/GetOrganizationalUnitUserPermission', { ERPUserId });
  expect(await units(user.intErpUserId)).toHaveLength(3);
  expect(await units(id)).toEqual([]);
});
