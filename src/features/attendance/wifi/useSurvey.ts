import { useEffect, useRef, useState } from 'react';
import {
  getLatitudeLongitude,
  hasLocationPermission,
  MAP_RATIONALE,
} from '@/patterns/position/position';
import { clock } from '@/platform/clock';
import type { Position } from '@/platform/position/types';
import { readWifi } from '@/platform/wifi';
import type { AccessPoint } from '@/platform/wifi/types';

/** One access point at one strength. The position is the one that was read for it, and may follow. */
type Reading = AccessPoint & { position?: Position };

export type WifiSample = { wifiName: string; strenth: string; reading: Reading };

const POLL_EVERY = 3000;
const SAMPLE_EVERY = 1000;

const WIFI_RATIONALE = {
  title: 'Location permission is required for WiFi connections',
  message: 'This app needs location permission as this is required to scan for wifi networks.',
  buttons: ['DENY', 'ALLOW'],
};

/** The first sample of each strength, in their order. */
const getUniqueWifiData = (samples: WifiSample[]) =>
  samples.filter((one, at) => samples.findIndex(({ strenth }) => strenth === one.strenth) === at);

/** Runs `work` again and again, each time `pause` after it has ended. Answers a function that stops it. */
function repeat(pause: number, work: () => unknown, first = pause) {
  let isStopped = false;
  let callOff = clock.later(first, run);
  function run() {
    void Promise.resolve(work()).then(() => isStopped || (callOff = clock.later(pause, run)));
  }
  return () => {
    isStopped = true;
    callOff();
  };
}

/** Whether the phone still hears the same. An address that was kept back at first is no other one. */
const isSame = (last: AccessPoint, now: AccessPoint) =>
  last.strength === now.strength && (!last.bssid || last.bssid === now.bssid);

/** Listens to the access point for as long as the screen lives, and samples it between start and end. */
export function useSurvey() {
  // The last real reading: off Wi-Fi, and after a failed fix, it stays.
  const heard = useRef<Reading>({});
  const [stage, setStage] = useState<'ready' | 'sampling' | 'stopped'>('ready');
  const [samples, setSamples] = useState<WifiSample[]>([]);
  const stopSampling = useRef<() => void>(undefined);

  useEffect(() => {
    let hasLocated = false;

    async function locate(reading: Reading) {
      const isQuiet = hasLocated;
      hasLocated = true;
      const fix = await getLatitudeLongitude(MAP_RATIONALE, { isQuiet });
      if (fix === null || fix === 'refused') return;
      reading.position = fix;
      // What is heard by now may have asked in vain: only the first fix has the service switched on.
      heard.current.position ??= fix;
    }

    async function poll() {
      await hasLocationPermission(WIFI_RATIONALE);
      const point = await readWifi();
      const last = heard.current;
      if (point) {
        const now = { ...point, bssid: point.bssid ?? last.bssid };
        if (isSame(last, now)) Object.assign(last, now);
        else heard.current = { ...now, position: last.position };
      }
      if (heard.current !== last || !hasLocated) void locate(heard.current);
    }

    const stopPolling = repeat(POLL_EVERY, poll, 0);
    return () => {
      stopPolling();
      stopSampling.current?.();
    };
  }, []);

  function sample() {
    const reading = heard.current;
    const { ssid = '', strength = '' } = reading;
    setSamples((taken) =>
      getUniqueWifiData([...taken, { wifiName: ssid, strenth: String(strength), reading }]),
    );
  }

  function enter(next: typeof stage) {
    stopSampling.current?.();
    if (next === 'sampling') stopSampling.current = repeat(SAMPLE_EVERY, sample);
    if (next === 'ready') setSamples([]);
    setStage(next);
  }

  return { stage, enter, samples, heard: () => heard.current };
}
