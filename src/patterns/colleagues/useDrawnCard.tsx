import { useState, type ReactNode } from 'react';
import type { View } from 'react-native';
import { useOneAtATime } from '../acting/useOneAtATime';
import { BusinessCard, type CardFacts } from './BusinessCard';

/** Answers the view to capture. Fails when the card's pictures do not come. */
type Draw = (facts: CardFacts) => Promise<View | null>;

/** A business card that stands out of view while it is worked on: the screen draws `offScreen`. */
export function useDrawnCard() {
  const oneAtATime = useOneAtATime();
  const [busy, setBusy] = useState(false);
  const [offScreen, show] = useState<ReactNode>();

  const draw: Draw = (facts) =>
    new Promise((drawn, failed) =>
      show(<BusinessCard {...facts} onDrawn={drawn} onError={failed} />),
    );

  /** Does nothing while other work is under way. */
  const withCard = (work: (draw: Draw) => Promise<void>) =>
    oneAtATime(async () => {
      setBusy(true);
      try {
        await work(draw);
      } finally {
        show(undefined);
        setBusy(false);
      }
    });

  return { withCard, busy, offScreen };
}
