/*
 * Checks how the culture page behaves when it is returned to: it asks again, drops the expiry line
 * if that fails but keeps the faces, and follows the clock into a new month.
 */
import { screen } from '@testing-library/react-native';
import { allAnswered, openApp, see, setDay } from '@testing/app';
import { go, isShown, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { clock } from '@/platform/clock';
import { Faces } from '@/ui/Faces';

const faces = (): unknown => screen.UNSAFE_getByType(Faces).props.photos;

test('each return asks for the month of that day; a failure shows no date and keeps the faces', async () => {
  setDay('2026-06-28T10:00:00', 'nothing yet');
  const answer = [1102, 1101, 1103].map((id) => ({ EmployeeId: id, intProfilePicFileUrlId: id }));
  sandbox.next({ path: 'QuillmoranAllLanding', do: 'answer', answer });
  await openApp({ as: 'rahim', at: ['CultureMainIndex'] });
  await see('Expire in 2 days ( 30 Jun, 2026 )');
  await allAnswered();

  await tap('Sharable points');
  // Both of the page's requests are to fail on return, hence two times.
  sandbox.next({ path: '/client', do: 'fail', times: 2 });
  await tap('Back');
  // 1101 was in the answer but is left out of the faces.
  expect([isShown(/2026/), faces()]).toEqual([false, [1102, 1103]]);

  jest.mocked(clock.now).mockReturnValue(new Date('2026-07-01T00:05:00'));
  await go('Appreciation', 'Back');
  await see(/31 Jul, 2026/);
});
