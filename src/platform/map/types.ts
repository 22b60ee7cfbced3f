import type { Point } from '../position/types';

export type Pin = Point & { title?: string; colour?: 'red' | 'blue' };

/** How many degrees the first view covers. */
export type Span = { latitudeDelta: number; longitudeDelta: number };

export type MapProps = {
  /** The first view only: after it the map stays where the user puts it. */
  region: Point & Span;
  pins: readonly Pin[];
  /** The radius is in metres. */
  circle?: { centre: Point; radius: number; outline: number; colour: string; fill: string };
  track?: { points: readonly Point[]; dashes?: number[] };
  maxZoom?: number;
  /** The dot at the phone's own position, and the traffic. A browser's map has neither. */
  showsUser?: boolean;
  showsTraffic?: boolean;
};

export const TRACK = { colour: 'gray', width: 3 };
