import type { Point } from '@/platform/position/types';
import { figure } from '../format/fallbacks';

type Degrees = string | number | null | undefined;

/** A point as the servers keep it. */
export type StoredPoint = { strLatitude?: Degrees; strLongitude?: Degrees };

/** 0 for what is no number. */
const degreesOf = (degrees: Degrees) => Number(figure(degrees));

/** Nothing unless both coordinates are there: the servers write "none" as 0, too. */
export function pointAt(north: Degrees, east: Degrees): Point | undefined {
  const [latitude, longitude] = [degreesOf(north), degreesOf(east)];
  const isOnEarth = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  return latitude !== 0 && longitude !== 0 && isOnEarth ? { latitude, longitude } : undefined;
}

export const pointOf = (stored: StoredPoint | undefined) =>
  pointAt(stored?.strLatitude, stored?.strLongitude);

/** The latitude's compass letter; for a latitude of 0, the longitude's. */
function directionFromLatLong(latitude: Degrees, longitude: Degrees) {
  const [north, east] = [degreesOf(latitude), degreesOf(longitude)];
  if (north !== 0) return north > 0 ? 'N' : 'S';
  if (east !== 0) return east > 0 ? 'E' : 'W';
  return undefined;
}

/** "23.81030°N" and "90.41250°E". The approvals set the letters off by blanks, two and one. */
export function coordinatesOf(stored: StoredPoint | undefined, isSpaced = false) {
  const { strLatitude: north, strLongitude: east } = stored ?? {};
  const written = (degrees: Degrees, gap: string, letter?: string) =>
    `${figure(degrees, 5)}°${letter ? (isSpaced ? gap : '') + letter : ''}`;
  return [
    written(north, '  ', directionFromLatLong(north, 0)),
    written(east, ' ', directionFromLatLong(0, east)),
  ];
}

const EARTH_RADIUS = 6_371_000;

/** In whole metres; 0 when there is no point to start from. */
export function haversineDistance(from: Partial<Point> | undefined, to: Point) {
  const start = pointAt(from?.latitude, from?.longitude);
  if (!start) return 0;
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const a =
    Math.sin(radians(to.latitude - start.latitude) / 2) ** 2 +
    Math.cos(radians(start.latitude)) *
      Math.cos(radians(to.latitude)) *
      Math.sin(radians(to.longitude - start.longitude) / 2) ** 2;
  const metres = Math.round(EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a)));
  return Number.isNaN(metres) ? 0 : metres;
}
