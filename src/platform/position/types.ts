import type { Rationale } from '../permission';

/** In decimal degrees. */
export type Point = { latitude: number; longitude: number };

/** One reading; altitude and accuracy are metres. */
export type Position = Point & { altitude: number | null; accuracy: number | null };

/** Hears each reading, and null for each failure. */
export type Receiver = (position: Position | null) => void;

export type FixOptions = {
  /** While the service is off, Android asks to switch it on. A reading that recurs must not. */
  isQuiet?: boolean;
};

export type PositionService = {
  /** Asks for the precise position unless it is allowed already. A refusal shows nothing. */
  permission: (rationale?: Rationale) => Promise<boolean>;
  /** Whether the rough position is allowed, and only that. */
  isApproximate: () => Promise<boolean>;
  /** One reading; null when the service is off or has none in time. */
  fix: (options?: FixOptions) => Promise<Position | null>;
  /** A reading every `interval` milliseconds. Answers a function that stops it. */
  watch: (receive: Receiver, interval: number) => () => void;
};

export const FIX_TIMEOUT = 20_000;
export const FIX_MAX_AGE = 1000;

export const positionOf = ({ coords }: { coords: Position }): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
  altitude: coords.altitude,
  accuracy: coords.accuracy,
});
