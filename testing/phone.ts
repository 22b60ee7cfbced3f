import { act, screen, waitFor } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { AppState, type AppStateStatus } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { clock } from '@/platform/clock';
import type { Point, Position } from '@/platform/position/types';
import { HEADQUARTERS } from '../server/world/attendance/town';

/** Where the phone is at first. */
export const DHAKA = HEADQUARTERS;

const readingAt = (point: Point): Position => ({ altitude: 9, accuracy: 12.345, ...point });

const fresh = () => ({
  /** `approximate` is the permission for the rough position only. */
  allows: 'everything' as 'everything' | 'approximate' | 'nothing',
  /** Null: there is no fix to be had. */
  position: readingAt(DHAKA) as Position | null,
  /** How often a fix that found none has had the system ask to switch the service on. */
  askedToSwitchOn: 0,
  countsSteps: true,
  /** Those that are running. */
  watches: new Set<() => void>(),
  stepWatches: new Set<(report: { steps: number }) => void>(),
});

/** The position service and the step counter under Jest; as new for each test. */
export const phone = fresh();

export const resetPhone = () => void Object.assign(phone, fresh());

/** The next fix is there, and every watch hears of it. */
export async function moveTo(point: Point | null) {
  phone.position = point && readingAt(point);
  await act(async () => phone.watches.forEach((tell) => tell()));
}

export const walk = (steps: number) =>
  act(async () => phone.stepWatches.forEach((tell) => tell({ steps })));

export { GoogleSignin } from '@react-native-google-signin/google-signin';

export const camera = jest.mocked(launchCameraAsync);

export const cancelNextPhoto = () => camera.mockResolvedValueOnce({ canceled: true, assets: null });

export const refuseCameraOnce = () =>
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValueOnce({ granted: false } as never);

/** Waits for the scanner, and holds a QR code before it. Its `data` is for display, and cut. */
export async function scan(raw: string) {
  const { props } = await waitFor(() => screen.UNSAFE_getByType(CameraView));
  await act(async () => props.onBarcodeScanned({ raw, data: raw.split('\n')[0] }));
}

/** The first view and the pins of the one map on view. Throws until it is drawn. */
export const mapOnView = () => ({
  region: screen.UNSAFE_getByType(MapView).props.initialRegion as Point,
  pins: screen.UNSAFE_queryAllByType(Marker).map(({ props }) => props.coordinate as Point),
});

/** The phone was put away for so long, and is taken out again. */
export async function outOfPocket(minutes: number) {
  const { calls } = jest.mocked(AppState).addEventListener.mock;
  const turn = (state: AppStateStatus) => act(async () => calls.forEach(([, hear]) => hear(state)));
  await turn('background');
  const later = new Date(Date.now() + minutes * 60_000);
  const stopped = jest.spyOn(clock, 'moment').mockReturnValue(later);
  await turn('active');
  stopped.mockRestore();
}
