import type { Department } from '../organisation';
import type { Person } from '../people';
import type { Time } from '../time';
import { recordsOf, type Id } from '../world';
import type { Point } from './town';

const ON_THE_ROAD: (Department | undefined)[] = ['Sales & Marketing', 'Transport'];

/** Whose phones report where they are during office hours. */
export const isTracked = ({ department }: Person) => ON_THE_ROAD.includes(department);

export const SYNC_SETTINGS = { metres: 50, minutes: 15 };

export const reports = recordsOf<{ employee: Id; at: Time; point: Point; address: string }>();

/** One reading of an access point, in the app's own words: the server only keeps them. */
export const WIFI_FIELDS = [
  'macaddress',
  'floorName',
  'zoneName',
  'wifiName',
  'rssi',
  'longitude',
  'latitude',
] as const;

export const wifiZones = recordsOf<Record<(typeof WIFI_FIELDS)[number], string>>();

/** What the face service has been taught. It has no eyes: only the very same picture matches. */
export const faces = recordsOf<{ employee: Id; picture: string }>();
