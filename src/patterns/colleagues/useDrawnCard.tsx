import { useRef, useState, type ReactNode } from 'react';
import type { View } from 'react-native';
import { BusinessCard, type CardFacts } from './BusinessCard';

/** Answers the view to capture. Fails when the card's pictures do not come. */
type Draw = (facts: CardFacts) => Promise<View | null>;

/** A business card that stands out of view while it is worked on: the screen draws `offScreen`. */
export function useDrawnCard() {
  const latch = useRef(false);
  const [busy, setBusy] = useState(false);
  const [offScreen, show] = useState<ReactNode>();

  const draw: Draw = (facts) =>
    new Promise((drawn, failed) =>
      show(<BusinessCard {...facts} onDrawn={drawn} onError={failed} />),
    );

  /** Does nothing while other work is under way. */
  async function withCard(work: (draw: Draw) => Promise<void>) {
    if (latch.current) return;
    latch.current = true;
    setBusy(true);
    try {
      await work(draw);
    } finally {
      show(undefined);
      setBusy(false);
      latch.current = false;
    }
  }

  return { withCard, busy, offScreen };
}
