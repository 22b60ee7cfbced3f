import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { clock } from '@/platform/clock';
import type { Rationale } from '@/platform/permission';
import type { Position } from '@/platform/position/types';
import { useUser } from '@/session/useUser';
import { whileIn } from '@/store/whoIsIn';
import { haversineDistance, pointAt } from '@/ui/places/points';
import { useAlert } from '@/ui/useAlert';
import { useLatest } from '../useLatest';
import { addressOf, getLatitudeLongitude, permissionAlert } from './position';
import { useWatch } from './useWatch';

type Rules = {
  /**
   * `fix`: one on gaining focus, and a failure leaves the last. `watch`: all the while the screen is
   * in front, and a failure clears it.
   */
  by: 'fix' | 'watch';
  /** The geocoder is told the user's tenant, unless this is given. */
  referer?: string;
  rationale?: Rationale;
  /** Waited for before each fix: Android shows one permission's dialog at a time. */
  before?: () => Promise<unknown>;
};

export type Whereabouts = {
  position?: Position;
  /** Empty while none is known. */
  address: string;
};

type Held = {
  position?: Position;
  /** In milliseconds. */
  readAt: number;
  /** The geocoder's newest answer, with the number and the place of its question. */
  found?: { number: number; point: Position; address: string };
};

/** Metres from the point that it was asked for, beyond which an address is another place's. */
const ADDRESS_REACH = 200;
const STAYS_FRESH = 60_000;
const ADDRESS_PATIENCE = 5000;

function whereaboutsOf({ position, found }: Held): Whereabouts {
  const holds = position && found && haversineDistance(found.point, position) <= ADDRESS_REACH;
  return { position, address: holds ? found.address : '' };
}

/** Where the phone is, and its address. A refused permission is an alert: draw `dialog`. */
export function useWhereabouts({ by, referer, rationale, before }: Rules) {
  const { strUrl } = useUser();
  const alert = useAlert();
  const [shown, setShown] = useState<Held>({ readAt: 0 });
  const held = useRef(shown);
  const questions = useRef(0);

  const hold = (changes: Partial<Held>) =>
    setShown((held.current = { ...held.current, ...changes }));
  const refused = () => void permissionAlert().then(alert.show);

  async function lookUp(point: Position) {
    const { found } = held.current;
    const isKnown = Boolean(found?.address) && haversineDistance(found?.point, point) === 0;
    if (isKnown || !pointAt(point.latitude, point.longitude)) return;
    const number = ++questions.current;
    const address = await addressOf(point, referer ?? strUrl);
    // Not "only the last question": a geocoder slower than the watch would never be heard.
    if (number > (held.current.found?.number ?? 0)) hold({ found: { number, point, address } });
  }

  async function take(position: Position | null) {
    if (!position) return by === 'watch' ? hold({ position: undefined }) : undefined;
    hold({ position, readAt: clock.moment().getTime() });
    await lookUp(position);
  }

  async function read() {
    await before?.();
    const reading = await getLatitudeLongitude(rationale);
    if (reading !== 'refused') return reading;
    refused();
    return null;
  }

  const locate = () => void read().then(take);

  async function renew() {
    if (clock.moment().getTime() - held.current.readAt <= STAYS_FRESH) return locate();
    const position = await read();
    if (!position) return hold({ position: undefined });
    await new Promise<void>((goOn) => {
      const stopWaiting = clock.later(ADDRESS_PATIENCE, goOn);
      void take(position).then(stopWaiting).then(goOn);
    });
  }

  useWatch((position) => void take(position), { enabled: by === 'watch', onRefused: refused });
  const latest = useLatest(locate);
  useFocusEffect(useCallback(() => (by === 'fix' ? latest.current() : undefined), [by, latest]));

  return {
    ...whereaboutsOf(shown),
    /** As they are at this moment, for work that outlives a drawing. */
    now: () => whereaboutsOf(held.current),
    /** Takes one fix. */
    locate,
    /** As `locate`, but a reading too old to be sent is dropped, and fix and address are awaited. */
    renew: () => whileIn(renew()),
    /** Shows the alert. */
    refused,
    dialog: alert.dialog,
  };
}

export type Here = ReturnType<typeof useWhereabouts>;
