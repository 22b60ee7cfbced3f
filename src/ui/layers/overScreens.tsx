import { Fragment, useEffect, useState, type ReactElement } from 'react';
import { raiseShields } from './PressShield';

// The app's first screen runs this file: what is to be drawn comes from the caller.

type Draw = (close: () => void) => ReactElement;

let enqueue: ((draw: Draw) => void) | undefined;
let count = 0;

/** Draws a layer over whichever screen is in front. A second one waits until the first is closed. */
export const showOverScreens = (draw: Draw) => enqueue?.(draw);

/** The app has one, after its screens. What it holds ends with them. */
export function OverScreensHost() {
  const [[first], setWaiting] = useState<{ key: number; draw: Draw }[]>([]);
  useEffect(() => {
    enqueue = (draw) => {
      const layer = { key: ++count, draw };
      setWaiting((waiting) => [...waiting, layer]);
    };
    return () => (enqueue = undefined);
  }, []);
  // It comes unasked, perhaps with its button where the one before has just been pressed.
  useEffect(() => first && raiseShields(), [first]);

  if (!first) return null;
  const close = () => setWaiting((waiting) => waiting.filter((layer) => layer !== first));
  return <Fragment key={first.key}>{first.draw(close)}</Fragment>;
}
