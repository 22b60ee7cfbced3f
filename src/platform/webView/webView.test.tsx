import { render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';
import { WebPage } from '.';

const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
beforeEach(() => openURL.mockClear());

const page = () => screen.UNSAFE_getByType(WebView).props;
const load = (url: string) => page().onLoad({ nativeEvent: { url } });
/** Only an iPhone says whether it is the page itself that is to load. */
const follows = (url: string, isTopFrame?: boolean) =>
  page().onShouldStartLoadWithRequest({ url, isTopFrame });

test('a viewer may be sent on before it has loaded; then other hosts open in the browser', () => {
  render(<WebPage address="https://viewer.example/a" staysOnHost />);
  expect(follows('https://eu.viewer.example/a')).toBe(true);
  load('https://eu.viewer.example/a');
  const [own, foreign] = [
    'https://eu.viewer.example/b?c',
    'https://eu.viewer.example@evil.example',
  ];
  expect([own, foreign].map((url) => follows(url))).toEqual([true, false]);
  expect(openURL.mock.calls).toEqual([[foreign]]);

  // A foreign page that slipped in does not count as its own, and a frame opens nothing by itself.
  load(foreign);
  expect([follows(foreign), follows('https://frame.example', false)]).toEqual([false, true]);
  expect(openURL).toHaveBeenCalledTimes(2);
});

test('a service may lead to its other hosts, but no page gets the position or starts another app', () => {
  render(<WebPage address="https://recruit.example" />);
  load('https://recruit.example');
  expect(
    ['https://sign-up.example', 'intent://scan#Intent;end'].map((url) => follows(url)),
  ).toEqual([true, false]);
  expect([openURL.mock.calls, page().geolocationEnabled]).toEqual([[], false]);
});
