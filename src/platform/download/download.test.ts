/*
 * Checks what `keepPicture` answers, copies and has scanned, for both sides of API level 29 and
 * for a copy that fails.
 */
import { PermissionsAndroid, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { keepPicture } from '.';

jest.mock('react-native-blob-util');
const copy = jest.spyOn(BlobUtil.MediaCollection, 'copyToMediaStore');
const scan = jest.spyOn(BlobUtil.fs, 'scanFile');
const level = jest.spyOn(Platform, 'Version', 'get');

/**
 * The slash becomes "_" and the leading dots go, so "../card.png" is kept as "_card.png".
 */
const card = { address: 'file:///cache/1.png', name: '../card.png' };

afterEach(() => jest.clearAllMocks());

test.each([
  [29, 'denied', true, []],
  [28, 'granted', true, [{ path: '/Pictures/_card.png' }]],
  [28, 'denied', false, []],
] as const)(
  'on API level %i, storage %s, a picture is kept: %p',
  async (api, leave, kept, scanned) => {
    level.mockReturnValue(api);
    jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(leave);
    expect(await keepPicture(card)).toBe(kept);
    expect(copy.mock.calls.map(([{ name }]) => name)).toEqual(kept ? ['_card.png'] : []);
    // Each call holds a list of files, so two levels are flattened to reach the bare paths.
    expect(scan.mock.calls.flat(2)).toEqual(scanned);
  },
);

test('a full phone is not told as a success', async () => {
  level.mockReturnValue(34);
  copy.mockRejectedValueOnce(new Error('ENOSPC'));
  expect(await keepPicture(card)).toBe(false);
});
