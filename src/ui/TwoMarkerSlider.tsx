import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { COLORS } from './theme';

export type Span = [lower: number, upper: number];

type Props = {
  /** What a screen reader calls the two markers. */
  labels: [string, string];
  /** Of the track, in points. */
  length: number;
  /** Without them the markers stand at the ends and cannot be moved. */
  bounds: Span | undefined;
  /** Whole numbers. One outside the bounds stands at their end. */
  values: Span;
  /** Runs at each move by finger, mouse, key or screen reader, and never for new `values`. */
  onChange: (values: Span) => void;
};

const MARKER = 20;
const REACH = 44;
const CLOSEST = 10;

/** In hundredths of the track: steps of 1 would take all day. */
const KEYS: Record<string, number> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  PageDown: -10,
  PageUp: 10,
  Home: -100,
  End: 100,
};

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

const within = (value: number, [min, max]: Span) => Math.min(Math.max(value, min), max);

/** Chooses a range. Its markers keep ten points apart. */
export function TwoMarkerSlider({ labels, length, bounds, values, onChange }: Props) {
  const [min, max] = bounds ?? [0, 0];
  const isLive = max > min;
  const perPoint = (max - min) / length;
  const [lower, upper] = [within(values[0], [min, max]), within(values[1], [min, max])];
  const span: Span = [lower, upper];
  const places: Span = isLive ? [(lower - min) / perPoint, (upper - min) / perPoint] : [0, length];
  const grip = useRef({ pageX: 0, value: 0 });

  function move(marker: 0 | 1, to: number) {
    const gap = Math.ceil(CLOSEST * perPoint);
    const room: Span =
      marker === 0 ? [min, Math.max(upper - gap, min)] : [Math.min(lower + gap, max), max];
    const value = within(Math.round(to), room);
    if (isLive && value !== span[marker]) onChange(marker === 0 ? [value, upper] : [lower, value]);
  }

  function handlers(marker: 0 | 1): ViewProps {
    const step = (hundredths: number) =>
      move(marker, span[marker] + hundredths * Math.ceil((max - min) / 100));
    return {
      onStartShouldSetResponder: () => isLive,
      // The page must not take the finger for scrolling: the `true` says so to Android.
      onResponderTerminationRequest: () => false,
      onResponderGrant({ nativeEvent: { pageX } }) {
        grip.current = { pageX, value: span[marker] };
        return true;
      },
      onResponderMove: ({ nativeEvent: { pageX } }) =>
        move(marker, grip.current.value + (pageX - grip.current.pageX) * perPoint),
      accessibilityActions: ACTIONS,
      onAccessibilityAction: ({ nativeEvent }) =>
        step(nativeEvent.actionName === 'increment' ? 5 : -5),
      ...browserOnly({
        onKeyDown(event: { key: string; preventDefault: () => void }) {
          const hundredths = KEYS[event.key];
          if (hundredths === undefined) return;
          event.preventDefault();
          step(hundredths);
        },
      }),
    };
  }

  // Each marker's reach ends half way to the other, so that both can be taken when they are close.
  const inward = Math.min(REACH / 2, (places[1] - places[0]) / 2);

  return (
    <View style={[styles.slider, { width: length + REACH }]}>
      <View style={styles.track}>
        <View
          style={[
            styles.chosen,
            { marginLeft: places[0], width: Math.max(places[1] - places[0], 0) },
          ]}
        />
      </View>
      {([0, 1] as const).map((marker) => {
        const before = marker === 0 ? REACH / 2 : inward;
        return (
          <View
            key={marker}
            accessible
            role="slider"
            tabIndex={isLive ? 0 : -1}
            aria-label={labels[marker]}
            aria-disabled={!isLive}
            aria-valuemin={min}
            aria-valuemax={max}
            aria-valuenow={span[marker]}
            aria-valuetext={String(span[marker])}
            {...handlers(marker)}
            style={[
              styles.reach,
              { left: REACH / 2 + places[marker] - before, width: REACH / 2 + inward },
            ]}
          >
            <View style={[styles.marker, { marginLeft: before - MARKER / 2 }]} />
          </View>
        );
      })}
    </View>
  );
}

const BLUE = '#0BA5EC';

const styles = StyleSheet.create({
  slider: {
    alignSelf: 'center',
    justifyContent: 'center',
    height: REACH,
    paddingHorizontal: REACH / 2,
  },
  track: { height: 4, borderRadius: 2, backgroundColor: '#DFE1E6' },
  chosen: { height: 4, backgroundColor: BLUE },
  reach: {
    position: 'absolute',
    top: 0,
    height: REACH,
    justifyContent: 'center',
    borderRadius: REACH / 2,
    ...browserOnly({ cursor: 'grab', touchAction: 'none', userSelect: 'none' }),
  },
  marker: {
    width: MARKER,
    height: MARKER,
    borderWidth: 2,
    borderColor: BLUE,
    borderRadius: MARKER / 2,
    backgroundColor: COLORS.white,
    pointerEvents: 'none',
  },
});
