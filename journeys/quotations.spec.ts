/*
 * Carries a request into a request for quotation and checks that nothing typed is lost on the way.
 * The request is first cut down from three lines to two and approved, since the quotation takes
 * its lines from it. The created and edited quotations are then compared by the bodies the app
 * sent: the first against what was typed, the second against the first. A field dropped by the
 * edit form therefore fails even if no screen shows it.
 */
import type { Page } from '@playwright/test';
import { chooseSite, raiseRequest } from './buying';
import {
  button,
  card,
  choose,
  expect,
  field,
  giveFile,
  pdfFile,
  retype,
  test,
  text,
  type,
} from './test';

/**
 * Several cards have their own Add button, so the click is confined to one card. `exact` matters
 * because a role's name otherwise matches any part, as in 'Add Item With Reference'.
 */
const addIn = (page: Page, title: string) =>
  card(page, title).getByRole('button', { name: 'Add', exact: true }).click();

/**
 * The name has spaces and an ampersand to carry through the upload, and the text inside is looked
 * for when the stored file is opened.
 */
const DRAWING = pdfFile('Drawing A & B.pdf', 'Shaft and bearing');

test('a request is raised, changed and approved; its lines go into an RFQ, which is edited without loss', async ({
  page,
  sandbox,
}) => {
  test.slow();
  await raiseRequest(page, sandbox, {
    'Ball Bearing': '40',
    'V-Belt': '5',
    'Roller Bearing': '12',
  });

  await test.step('the request is changed and approved', async () => {
    await button(page, /PR Code/).click();
    await button(page, 'Edit').click();
    // The second click must not remove the line that moves up: the roller bearing has to be there
    // still when the quotation is filled in.
    await button(page, 'Remove V-Belt B72 [BLT-B.72]').dblclick();
    await button(page, 'Update & Send').click();
    await button(page, 'CONFIRM').click();
    await expect(text(page, 'Updated Successfully')).toBeVisible();

    const { body } = sandbox.received('EditPurchaseRequest')[0]!;
    // Played without naming an approver, this completes both steps of the sequence.
    sandbox.play('approve document', (body as { purchaseRequestId: number }).purchaseRequestId);
    await button(page, 'Approver').click();
    await expect(text(page, /^Sequence/)).toHaveText([/Status Approved/, /Status Approved/]);
    // Each Back is followed by a wait for a button of the screen beneath, so that the next click
    // does not hit a screen that is still leaving.
    for (const below of ['Approver', 'Add', 'RFQ']) {
      await button(page, 'Back').click();
      await expect(button(page, below)).toBeVisible();
    }
  });

  await test.step('the RFQ is filled in and saved', async () => {
    await button(page, 'RFQ').click();
    await button(page, 'Add').click();
    await type(field(page, 'RFQ Title'), 'Bearings & belts');
    await choose(page, 'RFQ Type', 'Standard RFQ');
    await chooseSite(page);
    for (const [label, value] of Object.entries({
      'Delivery Date': '2026-07-01',
      'Start Date': '2026-06-16',
      'Start Time': '09:30',
      'End Date': '2026-06-18',
      'End Time': '15:05',
    }))
      await field(page, label).fill(value);
    await page.getByRole('switch').click();

    await giveFile(page, '+ Add', DRAWING);
    await expect(button(page, DRAWING.name)).toBeVisible();

    await addIn(page, 'Other Info');
    await choose(page, 'Payment Terms', 'Credit');
    await page.getByRole('checkbox', { name: 'Transport Charge' }).click();
    await choose(page, 'Transport Provider', 'Company');
    await type(field(page, 'Transport Amount'), '1500');
    await choose(page, 'VAT/AIT', 'Included');
    await choose(page, 'TDS', 'Excluded');
    await choose(page, 'VDS', 'Included');
    await type(field(page, 'Terms & condition'), 'দর ৩০ দিন বহাল');
    await button(page, 'Add').click();

    await button(page, 'Add Item With Reference').click();
    await choose(page, 'Reference', 'PR-DRW-2026-0001');
    await button(page, 'Place All').click();
    // The line removed from the request must not be offered here.
    await expect(card(page, 'V-Belt B72')).toBeHidden();
    // 12.5 here and all 12 roller bearings make the `totalQuantity` of 24.5 expected below.
    await type(card(page, 'Ball Bearing 6205').getByLabel('RFQ Qty'), '12.5');
    await retype(card(page, 'Ball Bearing 6205').getByLabel('Description'), 'Sealed on both sides');
    await card(page, 'Roller Bearing 22212').getByText('Make All').click();
    await button(page, 'Add').click();

    await addIn(page, 'Add Supplier');
    // 'Add & New' leaves the form open for the next supplier, and the plain 'Add' ends the round
    // with the last.
    for (const [supplier, how] of [
      [/^Ambertide/, 'Add & New'],
      [/^O'Farrow/, 'Add & New'],
      [/^মেঘনা/, 'Add'],
    ] as const) {
      await choose(page, 'Supplier', supplier);
      await button(page, how).click();
    }
    await button(page, 'Save').dblclick();
    await expect(text(page, 'RFQ-DRW-2026-0001 created.')).toBeVisible();
  });

  await test.step('it is reopened and edited', async () => {
    await button(page, /Upcoming.*Bearings & belts/).click();
    await expect(text(page, '18 Jun, 2026, 3:05 PM')).toBeVisible();
    await expect(text(page, 'Quantity: 12.5 Pcs')).toBeVisible();
    await button(page, 'Edit').click();
    // The stored file's name begins with digits and an underscore, put before the name it was
    // given.
    await button(page, /^\d+_Drawing/).click();
    await expect(page.frameLocator('iframe').getByText('Shaft and bearing')).toBeVisible();
    await button(page, 'Back').click();
    // The terms are opened and confirmed untouched, so that the edit would show any term the form
    // failed to load.
    await addIn(page, 'Other Info');
    await button(page, 'Add').click();
    await retype(field(page, 'RFQ Title'), 'Bearings only');
    await button(page, 'Update').click();
    await expect(text(page, 'Update Successfull')).toBeVisible();
    await expect(text(page, 'Bearings only')).toBeVisible();
  });

  // Calls without a body are dropped, which leaves the creation and the edit in that order. A
  // second creation from the double click on Save would end up in `more` or take the place of the
  // edit.
  const [created, edited, ...more] = sandbox
    .received('RequestForQuotation/')
    .flatMap(({ body }) => (body === undefined ? [] : [body as Record<string, unknown>]));
  expect(more).toEqual([]);
  expect(created).toMatchObject({
    quotationEntryStart: '2026-06-16T09:30:00',
    isRankVisible: true,
    deliveryAddress: 'Shed 5, North Works, Gazipur',
    transportCost: 1500,
    termsAndConditions: 'দর ৩০ দিন বহাল',
    totalQuantity: 24.5,
    rowList: [{ description: 'Sealed on both sides' }, { description: 'For the packing line' }],
    partnerList: [
      { businessPartnerId: 4001 },
      { businessPartnerId: 4004 },
      { businessPartnerId: 4005 },
    ],
  });

  // All but what the server has given it since, and the way in which it writes days.
  const GIVEN = /^(id|rowId|partnerRfqid|requestForQuotation(Id|Code)|createdAt)$/;
  // The reviver visits every level of the copy, and returning undefined deletes the property.
  // Dates are cut to the day, so '2026-07-01T00:00:00' and '2026-07-01' count as equal.
  const typed = (body: unknown): unknown =>
    JSON.parse(JSON.stringify(body), (name, value: unknown) =>
      GIVEN.test(name)
        ? undefined
        : /^(rfq|delivery)Date$/.test(name)
          ? String(value).slice(0, 10)
          : value,
    );
  // Its suppliers have the messages already.
  const rowList = (created!.rowList as object[]).map((row) => ({ ...row, chatList: [] }));
  // Apart from the emptied messages, the new title is the only difference allowed.
  expect(typed(edited)).toEqual(typed({ ...created, rowList, rfqTitle: 'Bearings only' }));
});
