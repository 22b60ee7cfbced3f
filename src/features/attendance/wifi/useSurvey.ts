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

export type WifiSample = { wifiName: string; strenth: string };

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

/** The last real readings: off Wi-Fi, and after a failed fix, they stay. */
type Heard = { point?: AccessPoint; bssid?: string; position?: Position };

/** Listens to the access point for as long as the screen lives, and samples it between start and end. */
export function useSurvey() {
  const heard = useRef<Heard>({});
  const [stage, setStage] = useState<'ready' | 'sampling' | 'stopped'>('ready');
  const [samples, setSamples] = useState<WifiSample[]>([]);
  const stopSampling = useRef<() => void>(undefined);

  useEffect(() => {
    const last = heard.current;
    let strength: number | undefined | 'not polled yet' = 'not polled yet';

    async function locate() {
      const fix = await getLatitudeLongitude(MAP_RATIONALE, {
        isQuiet: strength !== 'not polled yet',
      });
      if (fix !== null && fix !== 'refused') last.position = fix;
    }

    async function poll() {
      await hasLocationPermission(WIFI_RATIONALE);
      const point = await readWifi();
      if (point) Object.assign(last, { point, bssid: point.bssid ?? last.bssid });
      if (point?.strength !== strength) void locate();
      strength = point?.strength;
    }

    const stopPolling = repeat(POLL_EVERY, poll, 0);
    return () => {
      stopPolling();
      stopSampling.current?.();
    };
  }, []);

  function sample() {
    const { ssid = '', strength = '' } = heard.current.point ?? {};
    setSamples((taken) =>
      getUniqueWifiData([...taken, { wifiName: ssid, strenth: String(strength) }]),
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
