export type Figure = {
  name: string;
  unit: string;
  /** One value for each run; the median is the figure. */
  runs: number[];
  /** The most that it may be. */
  budget?: number;
};

/** One file of this folder: a measurement, and the figures that it gives. */
export type Measure = () => Promise<Figure[]>;

export const KB = 1000;

export function median(runs: number[]) {
  const middle = runs.toSorted((a, b) => a - b)[Math.floor(runs.length / 2)];
  if (middle === undefined || !Number.isFinite(middle)) throw new Error('Nothing was measured.');
  return middle;
}

/** One run after the other: side by side they would slow each other down. */
export async function repeat<T>(times: number, run: () => T | Promise<T>) {
  const results: T[] = [];
  while (results.length < times) results.push(await run());
  return results;
}
