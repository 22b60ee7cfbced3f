import type { VehicleTrip } from './records';

/** Start and end of the first round, then of the second, in the order in which they are reached. */
const MILESTONES = [
  'FirstRoundStart',
  'FirstRoundEnd',
  'SecondRoundStart',
  'SecondRoundEnd',
] as const;

type Milestone = Record<'time' | 'latitude' | 'longitude' | 'address', string | null | undefined>;

export const NOT_REACHED: Milestone = { time: null, latitude: '', longitude: '', address: '' };

export const milestonesOf = (trip: VehicleTrip): Milestone[] =>
  MILESTONES.map((name) => ({
    time: trip[`dte${name}DateTime` as const],
    latitude: trip[`str${name}Lat` as const],
    longitude: trip[`str${name}Long` as const],
    address: trip[`str${name}Address` as const],
  }));

/** The same, as the fields of a trip that is sent. */
export const milestoneFields = (milestoneAt: (at: number) => Milestone) =>
  Object.fromEntries(
    MILESTONES.flatMap((name, at) => {
      const { time, latitude, longitude, address } = milestoneAt(at);
      return [
        [`dte${name}DateTime`, time],
        [`str${name}Lat`, latitude],
        [`str${name}Long`, longitude],
        [`str${name}Address`, address],
      ];
    }),
  );
