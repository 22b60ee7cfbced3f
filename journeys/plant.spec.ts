/*
 * Plays one shift at a single machine, from its health check through its lost time to its
 * production. The order matters: the minutes lost are entered first, because the production form
 * takes them off its loading time. Both forms therefore have to name the same plant, machine and
 * shift. The sandbox and the browser are set to the same moment, and at the end the requests
 * received show that double presses stored nothing twice.
 */
import type { Page } from '@playwright/test';
import {
  button,
  choose,
  expect,
  field,
  openService,
  retype,
  signIn,
  test,
  text,
  type,
} from './test';

const NOW = '2026-06-15T13:10:00';

/**
 * Each criterion offers the same statuses, so a radio button is found only within the group of its
 * criterion.
 */
const radio = (page: Page, criterion: string, status: string) =>
  page.getByRole('group', { name: criterion }).getByRole('radio', { name: status });

async function chooseMachine(page: Page) {
  await choose(page, 'Shop Floor/Section', 'Grinding Section');
  await choose(page, 'Work Center/Machine', 'Ball Mill 1', 'mill');
}

/**
 * Fills in one loss without adding it, so that the caller can choose between "Add & New" and
 * "Add".
 */
async function lose(page: Page, category: string, subCategory: string | RegExp, minutes: string) {
  await choose(page, 'Category', category);
  await choose(page, 'Sub-Category', subCategory);
  await type(field(page, 'Loss Time (Minute)'), minutes);
}

test.use({ timezoneId: 'Asia/Dhaka' });

test('a shift: the machine is checked, lost time entered, and production measured against it', async ({
  page,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('nothing yet', { at: NOW });
  // Sets the date but lets timers run on as usual. With the offset and the zone above, the page
  // reads 13:10, as the sandbox does.
  await page.clock.setSystemTime(`${NOW}+06:00`);
  await signIn(page, 'jamal');
  await openService(page, 'OPEX', 'TPM');

  await button(page, 'Daily Health Check').click();
  await button(page, 'Add').click();
  await choose(page, 'Plant', 'Quistral Mill');
  await chooseMachine(page);
  await button(page, 'Show check sheets').click();
  await button(page, /^Main Drive/).click();
  await radio(page, 'Motor temperature', 'Working').click();
  await radio(page, 'Noise & vibration', 'Damage').click();
  await button(page, 'Save').click();
  // The section is still missing, so this first press on Save may send nothing. The count of one
  // further down covers the double press and the later update too.
  expect(sandbox.received('CreateAssetHealth')).toEqual([]);
  await choose(page, 'Section', 'Mechanical');
  await button(page, 'Save').dblclick();

  await button(page, /Working - 1 Damage - 1/).click();
  await button(page, 'Edit').click();
  await expect(radio(page, 'Noise & vibration', 'Damage')).toBeChecked();
  await radio(page, 'Noise & vibration', 'Working').click();
  await button(page, 'Update').click();
  await expect(text(page, 'Working - 2')).toBeVisible();
  expect(sandbox.received('CreateAssetHealth')).toHaveLength(1);
  for (let n = 0; n < 4; n++) await button(page, 'Back').click();

  await button(page, 'OEE').click();
  await button(page, 'NPT Entry').click();
  await button(page, 'Add').click();
  await choose(page, 'Plant Name', 'Quistral Mill');
  await chooseMachine(page);
  await field(page, 'Loss Time Date').fill('2026-06-15');
  await choose(page, 'Shift Category', /^Morning/);
  await choose(page, 'Shift Name', 'Durbar');
  await button(page, 'Add Time').click();
  await lose(page, 'Mechanical', 'Belt', '30');
  await button(page, 'Add & New').click();
  // An emptied field shows that the first loss was taken and the form is ready for the second;
  // typing sooner could mix the two.
  await expect(field(page, 'Loss Time (Minute)')).toHaveValue('');
  await lose(page, 'Electrical', /^Power Cut/, '15');
  await button(page, 'Add').dblclick({ delay: 60 }); // "Save" lies under it
  await button(page, 'Save').dblclick();
  // 30 and 15 minutes make one entry of 45, and the double press on Save must not leave two.
  await expect(button(page, /45 minutes loss time/)).toHaveCount(1);
  await button(page, 'Back').click();

  await button(page, 'Production Entry').click();
  await button(page, 'Add').click();
  await choose(page, 'Plant Name', 'Quistral Mill');
  await chooseMachine(page);
  await choose(page, 'Item Name', 'Portland Cement');
  await choose(page, 'Shift Incharge', /^Farida Noor/);
  await choose(page, 'Operator', /^Jamal Hossain/, 'jamal');
  await choose(page, 'Shift Category', /^Morning/);
  await type(field(page, 'Shift Time'), '480');
  await choose(page, 'Shift Name', 'Durbar');
  await type(field(page, 'Planned Down Time'), '30');
  // Loading time is what remains of the shift: 480 minutes less 30 planned and 45 lost is 405.
  await expect(text(page, /Shift Target Qty- 900.0.*Loading Time 405.0 minute/)).toBeVisible();
  await type(field(page, 'Actual Output (Qty)'), '800');
  await type(field(page, 'Good Production (Qty)'), '765');
  await type(field(page, 'Actual RPM'), '15.5');
  await button(page, 'Add').click();
  await choose(page, 'Wastage Category', 'Torn Bags');
  await type(field(page, 'Wastage Qty'), '20.5');
  await button(page, 'Add').click();
  await button(page, 'Draft').dblclick();

  await button(page, /Draft.*Portland Cement/).click();
  // The wastage was added before the draft was saved, and has to come back with it.
  await expect(text(page, 'Qty: 20.5')).toBeVisible();
  await retype(field(page, 'Good Production (Qty)'), '720');
  await button(page, 'Save').click();
  await expect(text(page, 'Updated successfully!')).toBeVisible();
  // 720 good pieces of a target of 900 are 80 %. The 765 of the draft would give 85 %, so this
  // also shows that the corrected number is the one used.
  const entry = button(page, /80.00% \(OEE\)/);
  await expect(entry).toHaveCount(1);
  await expect(button(page, /Draft/)).toHaveCount(0);
  await entry.click();
  await expect(text(page, '405')).toBeVisible();
  // One request for the draft and one for the save. The double press on Draft adds none.
  expect(sandbox.received('OeeProductionWasteEntry')).toHaveLength(2);
});
