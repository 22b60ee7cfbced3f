/*
 * Tests the saving of downloads: which name a file gets in its folder, and what the user is told
 * at the end. `saved` is the mock's record of files written, and its `path` shows the name that
 * was chosen. The last test goes through `useSaveFile` and a button.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { sandbox } from '@testing/sandbox';
import { getImageURL } from '@/network/fileAddresses';
import { rootStore } from '@/store/RootStore';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { OverScreensHost } from '@/ui/layers/overScreens';
import { saveFile, useSaveFile } from './saveFile';

jest.mock('react-native-blob-util');
const { saved } = jest.requireMock<{ saved: jest.Mock }>('react-native-blob-util');

const photo = (name: string) =>
  ({ address: getImageURL(rootStore.user.intProfileImageUrl), folder: 'Pictures', name }) as const;

beforeEach(() => {
  // The tests count calls and read the first one, so none may be left from an earlier test.
  saved.mockClear();
  rootStore.userInfoSave(sandbox.userRecord('rahim'));
});

// Separators and other special characters become `_`, and leading dots go, which leaves nothing of
// `..` and so gives `file`. The long name is cut to 76 letters plus `.png`, 80 characters with its
// ending intact.
test.each([
  ['ছুটির আবেদন.png', 'ছুটির আবেদন.png'],
  ['../../Android/x.png', '_.._Android_x.png'],
  ['..%2F..%2Fx.png', '_2F.._2Fx.png'],
  ['a\\b#c?d\n.png', 'a_b_c_d_.png'],
  ['..', 'file'],
  [`${'a'.repeat(300)}.png`, `${'a'.repeat(76)}.png`],
])('a file named %p stays in its folder', async (name, kept) => {
  expect(await saveFile(photo(name))).toBe(true);
  expect(saved.mock.calls[0][0].path).toBe(`/Pictures/${kept}`);
});

test('a download overwrites no other, be that saved or still on its way', async () => {
  await saveFile(photo('scan.2.jpg'));
  // Four at once, so a name must count as taken before its file is there. The number goes before
  // the last ending only: `scan.2 (2).jpg`.
  await Promise.all(['scan.2.jpg', 'scan.2.jpg', 'file', 'file'].map(photo).map(saveFile));
  const paths = saved.mock.calls.map(([{ path }]) => String(path).replace('/Pictures/', ''));
  expect(paths.sort()).toEqual([
    'file',
    'file (2)',
    'scan.2 (2).jpg',
    'scan.2 (3).jpg',
    'scan.2.jpg',
  ]);
});

function Saver() {
  const { save } = useSaveFile({
    done: { text: 'Saved' },
    failed: { title: 'Error', text: 'Not saved' },
  });
  return (
    <>
      <CustomButtonNew btnText="Download" onBtnPress={() => save(photo('me.png'))} />
      <OverScreensHost />
    </>
  );
}

test('says how it ended, and saves once on a double press', async () => {
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  render(<Saver />);
  sandbox.next({ path: 'DownloadFile', do: 'fail' });
  press('Download');
  await screen.findByText('Not saved');
  press('OK');
  expect(screen.queryByText('Not saved')).toBeNull();

  press('Download');
  press('Download');
  await screen.findByText('Saved');
  // One request failed and one succeeded: the failed file could be asked for again, and the second
  // press of the pair sent nothing.
  expect(sandbox.received('DownloadFile')).toHaveLength(2);
  expect(saved).toHaveBeenCalledTimes(1);
});
