/*
 * Follows one employee through a duty and a target on his own profile. He likes, ranks and reports
 * the duty, and each mark is looked for again after leaving the dialog or the screen. Then an
 * achievement is entered, and the score on another screen has to follow from it. Counts of
 * requests show that double presses write once.
 */
import type { Page } from '@playwright/test';
import { button, expect, field, signIn, tab, test, text, type } from './test';

/**
 * Goes by the More tab, where several buttons may be called "Details"; the first one is taken.
 */
async function openProfile(page: Page) {
  await tab(page, 'More').click();
  await button(page, 'Details').first().click();
}

test('Rahim marks and reports a duty, and an achievement moves his KPI score', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'rahim');
  await openProfile(page);
  await button(page, /^JR-101.*Answer questions/).click();
  // The same button turns into "Take back like", so a second press that counted would undo the
  // first. One request and the changed name together rule that out.
  await button(page, 'Like').dblclick();
  await expect(button(page, 'Take back like')).toBeVisible();
  expect(sandbox.received('SaveEmployeeJobDescriptionReact')).toHaveLength(1);

  await button(page, 'Priority and responsibility').click();
  await page.getByRole('radio', { name: 'Do First' }).click();
  await button(page, 'Save').click();
  await expect(text(page, 'Do First')).toBeVisible();

  await button(page, 'Report').click();
  await page.getByRole('checkbox', { name: 'It is out of date' }).click();
  await type(field(page, 'Add Any Comments'), 'এখন অন্য বিভাগ & we both do it');
  await button(page, 'Submit').click();
  await expect(text(page, 'Report submitted successfully')).toBeVisible();
  // Opened a second time to see that the report comes back filled in, with the Bangla text and the
  // ampersand unharmed.
  await button(page, 'Report').click();
  await expect(page.getByRole('checkbox', { name: 'It is out of date' })).toBeChecked();
  await expect(field(page, 'Add Any Comments')).toHaveValue('এখন অন্য বিভাগ & we both do it');
  await button(page, 'Go Back').click();
  await button(page, 'Back').click();
  // The priority chosen inside the duty now stands in its line in the list as well.
  await expect(button(page, /Consult Before Do First Answer questions/)).toBeVisible();

  await button(page, 'View Details').click();
  await button(page, 'Enter Achievement: Hours of training').click();
  await type(field(page, 'Achievement'), '18');
  await type(field(page, 'Remarks'), 'Three courses');
  await button(page, 'Save').dblclick();
  await expect(text(page, 'Achievement saved successfully')).toBeVisible();
  expect(sandbox.received('SaveTargetVsAchievement')).toHaveLength(1);
  // 18 being 75 % puts the target at 24. The score checked at the end rests on this share: 15 ×
  // 0.75 = 11.25.
  await expect(text(page, '75%')).toBeVisible();

  // Loads the app afresh, so that the score is not one left over on the screen.
  await page.goto('/');
  await button(page, 'View Details: Performance Management').click();
  await expect(text(page, 'KPI Score').first()).toBeVisible();
  await expect(text(page, '11.25')).toBeVisible(); // of 15 for three quarters of the target
});
