/*
 * Walks the face screen through a cancelled photo, a failed training, a scan before and after
 * teaching, and a reset.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, openApp, press, see } from '@testing/app';
import { camera, cancelNextPhoto } from '@testing/phone';
import { sandbox } from '@testing/sandbox';

test('a face matches once it has been taught, and the service never sees a token', async () => {
  await openApp({ as: 'rahim', at: ['FaceCaptureAuth'] });
  cancelNextPhoto();
  const train = screen.getByRole('button', { name: 'Face Train' });
  fireEvent.press(train);
  // The second press comes while the camera is still out for the first, so the camera must be
  // called only once.
  fireEvent.press(train);
  await allAnswered();
  expect(camera).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText('Captured face')).toBeNull();

  // The first training is lost, so the scan after it has no taught face to match.
  sandbox.next({ path: '/train', do: 'dead' });
  for (const [button, said] of [
    ['Face Train', 'Try again'],
    ['Face Scan', "Face doesn't mathced"],
    ['Face Train', 'Face train succesfull'],
    ['Face Scan', 'Face mathced'],
  ] as const) {
    await press(button);
    await see(said);
  }
  expect(camera).toHaveBeenLastCalledWith(expect.objectContaining({ cameraType: 'front' }));
  expect(sandbox.received('/face/').filter(({ headers }) => headers.authorization)).toEqual([]);
  await press('Reset');
  expect(screen.queryByLabelText('Captured face')).toBeNull();
});
