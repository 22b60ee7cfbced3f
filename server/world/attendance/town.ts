// A made-up town that covers the earth, so that map and geocoder need no internet and agree.

export type Point = { latitude: number; longitude: number };

export const HEADQUARTERS: Point = { latitude: 23.7639, longitude: 90.4003 };

/** So many hundred metres to the north and to the east of the headquarters, roughly. */
export const near = (north: number, east: number): Point => ({
  latitude: Number((HEADQUARTERS.latitude + north * 0.0009).toFixed(6)),
  longitude: Number((HEADQUARTERS.longitude + east * 0.001).toFixed(6)),
});

/** Good enough across a town. */
export function metresBetween(one: Point, other: Point) {
  const east = (one.longitude - other.longitude) * Math.cos((one.latitude * Math.PI) / 180);
  return Math.hypot(one.latitude - other.latitude, east) * 111_195;
}

const QUARTERS = ['Tejgaon', 'Mohakhali', 'Banani', 'কারওয়ান বাজার', 'Dhanmondi', 'Gulshan', 'Badda'];

/** One block of houses is one tile of this zoom, about 140 metres. */
const BLOCK_ZOOM = 18;
const TILE = 256;

const within = (number: number, count: number) => ((Math.floor(number) % count) + count) % count;

/** Counted in blocks from the map's upper left corner. */
function blockOf({ latitude, longitude }: Point) {
  const stretched = Math.asinh(Math.tan((latitude * Math.PI) / 180));
  return {
    x: ((longitude + 180) / 360) * 2 ** BLOCK_ZOOM,
    y: ((1 - stretched / Math.PI) / 2) * 2 ** BLOCK_ZOOM,
  };
}

const roadOf = (y: number) => `Road ${within(y, 27) + 1}`;

export function addressAt(point: Point) {
  const { x, y } = blockOf(point);
  const quarter = QUARTERS[within(Math.floor(x / 8) + 3 * Math.floor(y / 8), QUARTERS.length)];
  return `House ${within(x * 4, 60) + 1}, ${roadOf(y)}, ${quarter}, Dhaka, Bangladesh`;
}

function groundOf(x: number, y: number) {
  const lot = within(x * x * 7 + y * 13 + x * y, 23);
  return lot < 2 ? '#CDE8C5' : lot === 2 ? '#BFDDF0' : '#ECEAE4';
}

/** One tile as SVG. From far away, blocks of blocks stand for the single ones. */
export function drawTile(zoom: number, x: number, y: number) {
  const perTile = Math.min(2 ** (BLOCK_ZOOM - zoom), 8);
  const side = TILE / perTile;
  const streetBefore = (block: number) => side * (within(block, 4) === 0 ? 0.2 : 0.09);
  const blocksFrom = (tile: number) =>
    Array.from({ length: Math.ceil(perTile) }, (_, n) => Math.floor(tile * perTile) + n);

  const shapes = blocksFrom(x).flatMap((column) =>
    blocksFrom(y).map((row) => {
      const [left, top] = [column * side - x * TILE, row * side - y * TILE];
      const [west, north] = [streetBefore(column), streetBefore(row)];
      const block = `<rect x="${left + west}" y="${top + north}" width="${side - west}" height="${side - north}" rx="3" fill="${groundOf(column, row)}"/>`;
      const isNamed = side >= 64 && within(row, 4) === 0 && within(column, 4) === 1;
      const name = `<text x="${left + west}" y="${top + north / 2 + 3}">${roadOf(row)}</text>`;
      return isNamed ? block + name : block;
    }),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}" font-family="sans-serif" font-size="10" fill="#7B8190"><rect width="100%" height="100%" fill="#FFF"/>${shapes.join('')}</svg>`;
}
