/*
 * Takes a purchaser through the bids of one request for quotation: by supplier, by item, and down
 * to the attached offers. The steps share one page and build on each other, so each must leave the
 * screen where the next begins; the last one even starts by closing the alert of the download
 * before it. Downloads are checked by their bytes, and one is held back on the server to make two
 * results meet.
 */
import { readFile } from 'node:fs/promises';
import { openStatements } from './stating';
import { button, expect, test, text } from './test';

test("the purchaser compares the bids by supplier and by item, reads a bidder's offer and keeps it", async ({
  page,
  sandbox,
}) => {
  sandbox.reset('bids are in');
  await openStatements(page);
  await button(page, /Spares for the kiln/).click();

  await test.step('by supplier', async () => {
    await button(page, "Supplier's").click();
    await expect(text(page, 'Total participant supplier is 3 out of 3')).toBeVisible();
    await button(page, /^Ambertide/).click();
    await expect(text(page, 'Discount: BDT1500')).toBeVisible();
    await expect(text(page, 'BDT17200')).toBeVisible();
    await button(page, 'Back').click();
    await button(page, 'Back').click();
  });

  await test.step('by item, with what it cost the last time', async () => {
    await button(page, 'Item Wise').click();
    await button(page, 'Ball Bearing 6205').click();
    // The list must match in number and order: three bids, the cheapest first.
    await expect(text(page, /^Rate /)).toHaveText([
      'Rate 398.5 BDT',
      'Rate 400 BDT',
      'Rate 405 BDT',
    ]);
    await button(page, 'Last Purchase').click();
    await expect(text(page, '412.5')).toBeVisible();
    await button(page, 'Back').click();
  });

  await test.step('the terms, the offer, and its download', async () => {
    await button(page, 'Terms & Files').nth(1).click();
    await expect(text(page, 'Delivery within ten days of the order.')).toBeVisible();
    await button(page, /^\d+_.*\.\.\.$/).click();
    await expect(text(page, /^\d+_Offer/)).toBeVisible();
    await button(page, 'Back').click();

    // Listening starts before the press, because a quick download would otherwise be missed.
    const saving = page.waitForEvent('download');
    await button(page, 'Download').click();
    const file = await saving;
    expect(file.suggestedFilename()).toBe('document.pdf');
    // Latin-1 turns every byte into one character, so a binary file can be searched as text, and
    // the s flag lets the pattern run across line breaks.
    expect(await readFile(await file.path(), 'latin1')).toMatch(/^%PDF.*Our offer/s);
    await expect(text(page, 'Your file download is complete')).toBeVisible();
  });

  await test.step('a picture; and of two downloads, a double press closes one alert', async () => {
    await button(page, 'OK').click();
    await button(page, 'Back').click();
    await button(page, 'Terms & Files').first().click();
    await button(page, /^\d+_.*\.\.\.$/)
      .last()
      .click();
    await expect(page.getByRole('img', { name: 'Attached picture' })).toBeVisible();
    await button(page, 'Close').click();

    // Counts the PDF downloads alone, since other attachments, such as the picture, are not what
    // is being waited for.
    const asked = () =>
      sandbox.received('DownlloadFile').filter(({ query }) => query.id?.endsWith('.pdf')).length;
    const before = asked();
    sandbox.next({ path: 'DownlloadFile', do: 'fail', held: true });
    await button(page, 'Download').first().click();
    // The prepared failure must be taken by the first download before the second is asked for;
    // otherwise the second would fail instead.
    await expect.poll(asked).toBe(before + 1);
    await button(page, 'Download').last().click();
    await expect(text(page, 'Your file download is complete')).toBeVisible();
    const failing = page.waitForResponse((reply) => reply.status() === 500);
    sandbox.release();
    await failing;
    // The failure arrives while the alert of the finished download is still open. Two presses 40
    // ms apart may close that one only, so the message about the failure must still be there to
    // read.
    await button(page, 'OK').dblclick({ delay: 40 });
    await expect(text(page, 'Failed to download the file.')).toBeVisible();
  });
});
