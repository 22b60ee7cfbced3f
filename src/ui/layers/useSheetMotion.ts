/*
 * Keeps a sheet's fade in `presence`, from 0 to 1, and its drag in `dragged`, in points. Opening
 * sets `drawn` while rendering, then the effect fades the sheet in; closing fades it out and
 * clears `drawn` once the fade's time is over. The handlers in `grip` write `dragged` and choose
 * on release between `onDraggedAway` and a spring back.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, type GestureResponderHandlers } from 'react-native';
import { clock } from '@/platform/clock';

const CLOSES_AT = 80;
/**
 * A drag of 40 points closes the sheet if it took 150 ms, but springs back if it took 300.
 */
const FLICK = { within: 200, closesAt: 30 };
const useNativeDriver = Platform.OS !== 'web';

/** How a sheet comes and goes, and how it follows a drag. `drawn` outlasts `open` by the fade. */
export function useSheetMotion(open: boolean, fade: number, onDraggedAway: () => void) {
  const [presence] = useState(() => new Animated.Value(0));
  const [dragged] = useState(() => new Animated.Value(0));
  const [drawn, setDrawn] = useState(open);
  if (open && !drawn) setDrawn(true);

  useEffect(() => {
    if (!drawn) return;
    // The distance of a closing drag is kept during the fade and cleared at the next opening.
    if (open) dragged.setValue(0);
    const motion = Animated.timing(presence, {
      toValue: open ? 1 : 0,
      duration: fade,
      useNativeDriver,
    });
    motion.start();
    const callOff = open ? undefined : clock.later(fade, () => setDrawn(false));
    // Reopening during the fade runs this first, or the pending `setDrawn(false)` would still fire
    // on the open sheet.
    return () => {
      motion.stop();
      callOff?.();
    };
  }, [open, drawn, fade, presence, dragged]);

  const start = useRef({ pageY: 0, timestamp: 0 });
  const settle = () => Animated.spring(dragged, { toValue: 0, useNativeDriver }).start();
  const grip: GestureResponderHandlers = {
    onStartShouldSetResponder: () => true,
    // Without this the browser ends a mouse drag as soon as it would select a text.
    onResponderTerminationRequest: () => false,
    onResponderGrant({ nativeEvent: { pageY, timestamp } }) {
      start.current = { pageY, timestamp };
    },
    onResponderMove: ({ nativeEvent: { pageY } }) =>
      dragged.setValue(Math.max(0, pageY - start.current.pageY)),
    onResponderRelease({ nativeEvent: { pageY, timestamp } }) {
      const isFlick = timestamp - start.current.timestamp < FLICK.within;
      if (pageY - start.current.pageY > (isFlick ? FLICK.closesAt : CLOSES_AT)) onDraggedAway();
      else settle();
    },
    onResponderTerminate: settle,
  };

  return { drawn, presence, dragged, grip };
}
