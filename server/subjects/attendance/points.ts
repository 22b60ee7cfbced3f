/*
 * Reads a point from two number fields of a request, and spells a point out as the two texts that
 * attendance rows carry.
 */
import type { Fields } from '../../core/fields';
import type { Point } from '../../world/attendance/town';

/** Nothing unless both coordinates came. */
export function pointIn(fields: Fields, north = 'latitude', east = 'longitude'): Point | undefined {
  // A zero in either coordinate gives undefined, so a point is never half filled.
  const [latitude, longitude] = [fields.number(north), fields.number(east)];
  return latitude !== 0 && longitude !== 0 ? { latitude, longitude } : undefined;
}

/**
 * Without a point both texts are empty, not '0'.
 */
export const stored = (point: Point | undefined) => ({
  strLatitude: String(point?.latitude ?? ''),
  strLongitude: String(point?.longitude ?? ''),
});
