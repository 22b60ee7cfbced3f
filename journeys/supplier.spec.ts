/*
 * Follows a foreign supplier from an open quotation to a saved bid, its history and a changed
 * password. The request, its approval and the quotation are played in the sandbox first, since the
 * bid needs something to answer. The three steps share one page and one sign-in, so each begins on
 * the screen where the one before ended. The history step compares the ports, rates, terms and
 * file with what the first step entered.
 */
import {
  button,
  choose,
  expect,
  field,
  giveFile,
  pdfFile,
  retype,
  signIn,
  tab,
  test,
  text,
  type,
} from './test';

const OFFER = pdfFile('Offer & terms.pdf', 'Gypsum by sea');

test('a foreign supplier bids on two ports with a file, changes the password and signs in with it', async ({
  page,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('nothing yet');
  // The id returned here ties the three plays together: the same request is approved and then put
  // out for quotation, in that order.
  const request = sandbox.play('raise request', 'imran', {
    site: { org: 12 },
    purpose: 'One shipload',
    lines: [[5005, 1000]],
  });
  sandbox.play('approve document', request);
  sandbox.play('raise quotation', 'imran', request);
  await signIn(page, 'tindervale');

  await test.step('the bid is typed and saved', async () => {
    await button(page, /Quotation Bidding/).click();
    await button(page, /One shipload/).click();
    await button(page, 'Place Bid').click();
    const mode = page.getByRole('combobox', { name: 'Mode of Shipment' });
    await button(page, '+ Add More port').click();
    await page.getByPlaceholder('Port Description').last().scrollIntoViewIfNeeded();
    // The second port pushes the first field off screen. Without this check, the one after Save
    // could pass although the form had not scrolled back to the field left empty.
    await expect(mode).not.toBeInViewport();
    await button(page, 'Save').click();
    await expect(mode).toBeInViewport();

    await choose(page, 'Mode of Shipment', 'By Sea');
    await page.getByRole('combobox', { name: 'Incoterm' }).click();
    // The pattern would also match CIF, and a list given to toHaveText fixes both count and order,
    // so this shows that CIF is not among the choices.
    await expect(button(page, /^(CFR|CIF|FOB)/)).toHaveText([/CFR/, /FOB/]);
    await button(page, /^CFR/).click();
    await field(page, 'EDT Date').fill('2027-02-01');
    await field(page, 'ETA Date').fill('2027-02-15');
    await choose(page, 'Currency', 'US Dollar');

    for (const [place, name, rate] of [
      [1, 'Salalah', '0.75'],
      [2, 'Jebel Ali', '0.5'],
    ] as const) {
      const row = page.getByRole('group', { name: `Port ${place}` });
      await row.getByRole('combobox').click();
      // The search asks for at least three letters, so the name is cut to just that: 'Sal' finds
      // Salalah and 'Jeb' finds Jebel Ali.
      await retype(page.getByPlaceholder('Search (min 3 letter)'), name.slice(0, 3));
      await button(page, name).click();
      // The list of choices has to be gone before the rate is typed into the row beneath it.
      await expect(page.getByLabel('Choices')).toBeHidden();
      await type(row.getByLabel('Rate (USD)'), rate);
    }

    await button(page, /Add files, terms/).click();
    await button(page, '+ Add').click();
    await giveFile(page, 'CONFIRM', OFFER);
    await expect(button(page, OFFER.name)).toBeVisible();
    await type(field(page, 'Terms and Condition'), 'Letter of credit');
    await button(page, 'Add').click();
    await button(page, 'Save').dblclick();
    await expect(text(page, 'Created successfully!')).toBeVisible();
    expect(sandbox.received('CreateQuotationEntry')).toHaveLength(1);
  });

  await test.step('it is read back from the history', async () => {
    await button(page, /Applied.*One shipload/).click();
    await tab(page, 'BIDDING HISTORY').click();
    await button(page, 'View Details').click();
    // The pattern gathers port names and rates alike, in page order, so a rate shown beside the
    // wrong port would fail.
    await expect(text(page, /^(Salalah|Jebel Ali|0\.\d+)$/)).toHaveText([
      'Salalah',
      '0.75',
      'Jebel Ali',
      '0.5',
    ]);
    await expect(text(page, 'ETA/Laycan - 2027-02-15')).toBeVisible();
    await expect(text(page, 'Terms and Condition - Letter of credit')).toBeVisible();
    await button(page, 'Attachment 1').click();
    await expect(page.frameLocator('iframe').getByText('Gypsum by sea')).toBeVisible();
    // Back is pressed four times, first out of the attachment, and each press must uncover exactly
    // the next screen of the way in.
    for (const below of ['Bidding History', 'Bidding Details', 'My Bidding', 'Supplier Portal']) {
      await button(page, 'Back').click();
      await expect(text(page, below)).toBeVisible();
    }
  });

  await test.step('the new password is the only one that signs in', async () => {
    await button(page, 'Profile').click();
    await button(page, 'Change Password').click();
    await type(page.getByRole('textbox', { name: 'New Password' }), 'port#2');
    await type(page.getByRole('textbox', { name: 'Confirm Password' }), 'port#2');
    await button(page, 'Confirm').click();
    await expect(text(page, 'Password changed successfully')).toBeVisible();
    // The list of phones may take a moment to empty, so it is asked again until it does, before
    // anyone signs in anew.
    await expect.poll(() => sandbox.phones()).toEqual([]);

    // Without a third argument signIn uses the password from before the change, which must now be
    // refused.
    await signIn(page, 'tindervale');
    await expect(text(page, 'Invalid user. Try again!')).toBeVisible();
    await signIn(page, 'tindervale', 'port#2');
    await expect(text(page, 'Supplier Portal')).toBeVisible();
  });
});
