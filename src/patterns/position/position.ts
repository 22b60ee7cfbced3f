import { openMap } from '@/config';
import { asRecord, trimmed } from '@/network/answers';
import { operation } from '@/network/operation';
import type { Rationale } from '@/platform/permission';
import { positionService } from '@/platform/position';
import type { FixOptions, Point, Position, Receiver } from '@/platform/position/types';
import type { Alert } from '@/ui/useAlert';

export const hasLocationPermission = positionService.permission;

export const MAP_RATIONALE: Rationale = {
  title: 'Location Permission',
  message: 'We need access to your location so you can use the map feature.',
};

const PRECISE_NEEDED =
  "The precise location is needed. Please allow it for this app in the phone's settings.";

/** What a refused permission is told as: somebody who allows the rough position is not asked for it. */
export const whenRefused = async (otherwise: string) =>
  (await positionService.isApproximate()) ? PRECISE_NEEDED : otherwise;

export const permissionAlert = async (): Promise<Alert> => ({
  title: 'Location Permission',
  text: await whenRefused('Make sure your app has approved Location permission.'),
});

/** One fix, after the permission: null when there is none to be had. It shows nothing itself. */
export const getLatitudeLongitude = async (
  rationale?: Rationale,
  options?: FixOptions,
): Promise<Position | null | 'refused'> =>
  (await hasLocationPermission(rationale)) ? positionService.fix(options) : 'refused';

const WATCH_INTERVAL = 5000;

/** After the permission, a watch and one fix beside it. Answers a function that stops both. */
export function getLocation(receive: Receiver, onRefused?: () => void) {
  let isStopped = false;
  let stopWatch: (() => void) | undefined;

  async function start() {
    const isAllowed = await hasLocationPermission();
    if (isStopped) return;
    if (!isAllowed) return onRefused?.();
    stopWatch = positionService.watch(receive, WATCH_INTERVAL);
    const position = await positionService.fix();
    if (!isStopped) receive(position);
  }

  void start();
  return () => {
    isStopped = true;
    stopWatch?.();
  };
}

const reverse = operation<[point: Point, referer: string]>({
  get: '/reverse',
  at: openMap,
  query: ({ latitude, longitude }) => ({ format: 'json', lat: latitude, lon: longitude }),
  referer: (_, referer) => referer,
});

/** The geocoder's words for a point; the empty text when it has none. */
export const addressOf = async (point: Point, referer: string | null) =>
  trimmed(asRecord(await reverse(point, referer ?? ''))?.display_name);

/** A position as request bodies hold it: texts, empty while none is known. */
export const asTexts = (point: Point | null | undefined) => ({
  longitude: String(point?.longitude ?? ''),
  latitude: String(point?.latitude ?? ''),
});
