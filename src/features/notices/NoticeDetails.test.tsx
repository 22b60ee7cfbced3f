/*
 * Opens the notice screen with made-up HTML, and checks what is drawn and which links reach
 * `Linking`.
 */
import { openApp, see, tapOnly } from '@testing/app';
import { screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

/**
 * Stands in for the real call, so no link is opened and the calls can be compared.
 */
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

const open = (strTitle: string, strDetails: string) =>
  openApp({ as: 'salma', at: ['NoticeDetails', { item: { strTitle, strDetails } }] });

test('a script is not drawn, and only a harmless link leaves the app', async () => {
  const links = { Site: 'https://example.com/a', Trap: 'javascript:steal()', App: 'intent://pay' };
  const anchors = Object.entries(links).map(([text, to]) => `<p><a href="${to}">${text}</a></p>`);
  await open('Picnic', `<script>steal()</script>${anchors.join('')}`);
  for (const text of Object.keys(links)) await tapOnly(text);
  // All three links were tapped, but only the https one may arrive here.
  expect(openURL.mock.calls).toEqual([[links.Site]]);
  expect(screen.queryByText(/steal/)).toBeNull();
});

test('a notice without a title shows no body', async () => {
  await open('', '<p>Unseen</p>');
  // Waiting for the heading shows that the screen is up; on an empty screen the next check would
  // pass for nothing.
  await see('Notice Details');
  expect(screen.queryByText('Unseen')).toBeNull();
});
