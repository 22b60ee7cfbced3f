/*
 * Takes deliveries from a supplier's list to a loaded truck. The supplier registers the truck,
 * assigns two deliveries to it and saves; a second person then finds the truck by its registration
 * and completes the loading. The registration and the two delivery codes tie the halves together,
 * and the second half needs the first to be saved.
 */
import {
  button,
  choose,
  expect,
  field,
  openService,
  signInAt,
  test,
  text,
  type,
  wheelTo,
} from './test';

const NOW = '2026-06-15T13:00:00';
/**
 * The form puts this together from four entries: city, letter, 11 and 4207. At the gate the same
 * text serves as the code.
 */
const TRUCK = 'ঢাকা মেট্রো ট 11-4207';

test('a supplier gives deliveries of the second page to a new truck, which is loaded and sent off', async ({
  page,
  otherPage: gate,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('nothing yet', { at: NOW });
  // The newest comes first, so these two are the last ones of 33.
  const items = [{ good: 8541, quantity: 120.5 }];
  const [first, second] = [8561, 8562].map((customer) =>
    sandbox.play('deliver goods', customer, { items }),
  );
  // These come after the two above and push them to the end of the list, beyond the first page.
  for (let n = 0; n < 31; n++) sandbox.play('deliver goods', 8561);

  await signInAt(page, 'lanternway', NOW);
  await button(page, /Transport Delivery/).click();
  await button(page, 'Add').click();
  await choose(page, 'Ship Point', 'North Works Gate 2');
  await choose(page, 'Vehicle City', 'ঢাকা মেট্রো');
  await choose(page, 'Registration Letter', 'ট');
  await choose(page, 'Registration Number', '11');
  await type(field(page, 'Vehicle Number'), '4207');
  await type(field(page, 'Driver Name'), 'Moslem Mia');
  await type(field(page, 'Driver Contact Number'), '01811002200');
  await choose(page, 'Vehicle Capacity', '7.5 Ton');
  await button(page, 'Create').dblclick();
  await expect(text(page, 'Created successfully!')).toBeVisible();
  await button(page, 'Back').click();

  await choose(page, 'SBU', 'Quistral Cement');
  await choose(page, 'Dist. Channel', 'Dealer Sales');
  await choose(page, 'Ship Point', 'North Works Gate 2');
  await choose(page, 'Status', 'Pending');
  await choose(page, 'Territory', 'Fatullah');
  await button(page, 'Show').click();
  const card = (id?: number) => button(page, new RegExp(`CODE: DC-${id}`));
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list first.
  await button(page, /CODE/).first().hover();
  await wheelTo(page, card(first), 3000);
  await card(first).click();
  await card(second).click();
  // The button is back at the top, hence the negative distance.
  await wheelTo(page, button(page, 'Pending'), -3000);
  await button(page, 'Pending').click();
  await choose(page, 'Vehicle No', TRUCK);
  await button(page, 'Save').dblclick();
  await expect(text(page, 'Transport Delivery')).toBeVisible();
  expect(sandbox.received('AssignSupplierToDelivery')).toHaveLength(1);
  expect(sandbox.received('CreateSupplierVehicle')).toHaveLength(1);

  await gate.goto(page.url());
  await signInAt(gate, 'rafiq', NOW);
  await openService(gate, 'Sales', 'Delivery Challan Status');
  await type(field(gate, 'Code'), TRUCK);
  await button(gate, 'Use code').click();
  await expect(text(gate, TRUCK)).toBeVisible();
  // Two deliveries of 120.5 make 241.00; any of the other 31 loaded by mistake would change the
  // total.
  await expect(gate.getByRole('row', { name: 'Total 241.00' })).toHaveCount(2);
  await choose(gate, 'TLM', 'TLM -3');
  await button(gate, 'Completed').click();
  await button(gate, 'CONFIRM').dblclick();
  await expect(text(gate, 'Load completed')).toBeVisible();
  expect(sandbox.received('CompletePacker')).toHaveLength(1);
});
