/*
 * Checks how stored coordinates are written, which ones count as a place, and the distance between
 * two points.
 */
import { coordinatesOf, haversineDistance, pointAt } from './points';

test.each([
  ['23.8103', '90.4125', false, ['23.81030°N', '90.41250°E']],
  ['23.7801234', '90.4123456', true, ['23.78012°  N', '90.41235° E']],
  [-33.9, '-70.6', false, ['-33.90000°S', '-70.60000°W']],
  ['', undefined, true, ['0.00000°', '0.00000°']],
  ['north', '90', false, ['0.00000°', '90.00000°E']],
])('%p, %p is written as a line', (strLatitude, strLongitude, isSpaced, written) => {
  expect(coordinatesOf({ strLatitude, strLongitude }, isSpaced)).toEqual(written);
});

// Each row breaks a condition of `pointAt`: a zero, an empty or wordy coordinate, a latitude
// beyond 90, nothing at all.
test.each([
  ['0', '90.4'],
  ['23.8', ''],
  ['23.8', 'east'],
  ['123.8', '90.4'],
  [null, undefined],
])('%p, %p is no place for a map', (north, east) => expect(pointAt(north, east)).toBeUndefined());

// A thousandth of a degree of latitude is about 111 m; of longitude it is that times cos 23.8°,
// about 0.915, so 102 m.
test.each([
  [{ latitude: 23.8, longitude: 90.4 }, 0],
  [{ latitude: 23.801, longitude: 90.4 }, 111],
  [{ latitude: 23.8, longitude: 90.401 }, 102],
  [{ latitude: 0, longitude: 0 }, 0],
  [undefined, 0],
])('from %j it is %i m', (from, metres) => {
  expect(haversineDistance(from, { latitude: 23.8, longitude: 90.4 })).toBe(metres);
});
