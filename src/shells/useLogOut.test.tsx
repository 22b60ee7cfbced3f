/*
 * Checks that logging out asks first while something is being sent or unsent work is held,
 * starting from three different log-out buttons. Each case cancels once and must stay signed in,
 * then confirms and must land on the login.
 */
import { act, configure } from '@testing-library/react-native';
import { allAnswered, onView, openApp } from '@testing/app';
import { isShown, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { sending, unsentWork } from '@/patterns/leaving/unfinished';

// The animation that reveals the side panel does not run here.
configure({ defaultIncludeHiddenElements: true });

/**
 * One shared function, because the cleanup has to delete the same reference that a case added;
 * otherwise the unsent work would carry over into the next case.
 */
const holds = () => true;
afterEach(() => void unsentWork.delete(holds));

/**
 * The promise never settles, so the sending is still under way when the button is tapped.
 */
const WORK = {
  'Something is still being sent. Log out all the same?': () =>
    void sending(() => new Promise(() => {})),
  'What has not been sent yet will be lost. Log out all the same?': () =>
    void unsentWork.add(holds),
};

test.each([
  ['ambertide', 'Profile', 'Log Out', 'Something is still being sent. Log out all the same?'],
  ['omar', 'Menu', 'Logout', 'What has not been sent yet will be lost. Log out all the same?'],
  ['mitu', undefined, 'Log out', 'Something is still being sent. Log out all the same?'],
] as const)('%s, at "%s", is asked by "%s": %s', async (as, place, logOut, question) => {
  const path = 'GetMenuListPermissionWiseApps';
  if (!place) sandbox.next({ path, do: 'answer', answer: [], times: 9 });
  await openApp({ as });
  await allAnswered();
  if (place) await tap(place);
  act(WORK[question]);

  await tap(logOut);
  expect(isShown(question)).toBe(true);
  await tap('CANCEL');
  expect(onView()).not.toBe('Login');

  await tap(logOut);
  await tap('LOG OUT');
  expect(onView()).toBe('Login');
});
