import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet, Text, View, type ViewProps } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { clock } from '@/platform/clock';
import { Icon } from './Icon';
import { COLORS } from './theme';

type Props = {
  title: string;
  /** What a screen reader calls it, whatever the title says by now. */
  label: string;
  height: number;
  /** In percent of the rail: where the thumb's leading edge has to be when it is let go. */
  threshold?: number;
  thumb: ReactNode;
  railColour: string;
  titleColour: string;
  /** It takes no swipe, and a thumb that has run to the end waits there. */
  busy?: boolean;
  onStart?: () => void;
  /** The thumb was let go too early. */
  onFail?: () => void;
  onSuccess: () => void;
};

const RIM = 3;
/** On a short rail the thumb may rest past the threshold, and a mere tap must not count. */
const SHORTEST_SWIPE = 12;
const RESTS_AT_END = 700;
const ACTIONS = [{ name: 'activate' }];

const run = (thumb: Animated.Value, toValue: number) =>
  Animated.timing(thumb, {
    toValue,
    duration: 200,
    useNativeDriver: Platform.OS !== 'web',
  }).start();

/** For what a slip of the thumb must not set off. Enter, Space and a screen reader's press do it too. */
export function SwipeToConfirm(props: Props) {
  const { title, label, height, threshold = 70, busy, onStart, onFail, onSuccess } = props;
  const [width, setWidth] = useState(0);
  const [isAtEnd, setAtEnd] = useState(false);
  const [moved] = useState(() => new Animated.Value(0));
  const grippedAt = useRef(0);
  const way = Math.max(width - height, 0);
  const needed = Math.max((width * threshold) / 100 - (height - RIM), SHORTEST_SWIPE);
  const isLive = !busy && !isAtEnd;

  useEffect(() => {
    if (!isAtEnd || busy) return;
    return clock.later(RESTS_AT_END, () => {
      setAtEnd(false);
      run(moved, 0);
    });
  }, [isAtEnd, busy, moved]);

  function succeed() {
    setAtEnd(true);
    run(moved, way);
    onSuccess();
  }

  function fail() {
    run(moved, 0);
    onFail?.();
  }

  function confirmWithoutSwipe() {
    if (!isLive) return;
    onStart?.();
    succeed();
  }

  const distance = (pageX: number) => Math.min(Math.max(pageX - grippedAt.current, 0), way);

  const grip: ViewProps = {
    onStartShouldSetResponder: () => isLive,
    // The page must not take the finger for scrolling: the `true` says so to Android.
    onResponderTerminationRequest: () => false,
    onResponderGrant({ nativeEvent: { pageX } }) {
      grippedAt.current = pageX;
      onStart?.();
      return true;
    },
    onResponderMove: ({ nativeEvent: { pageX } }) => moved.setValue(distance(pageX)),
    onResponderRelease({ nativeEvent: { pageX } }) {
      if (distance(pageX) >= needed) succeed();
      else fail();
    },
    onResponderTerminate: fail,
  };

  const keys = browserOnly({
    onKeyDown(event: { key: string; repeat: boolean; preventDefault: () => void }) {
      if (event.key !== 'Enter' && event.key !== ' ') return;
      event.preventDefault();
      if (!event.repeat) confirmWithoutSwipe();
    },
    // A screen reader's press is a click that no pointer made.
    onClick: (event: { detail: number }) => event.detail === 0 && confirmWithoutSwipe(),
  });

  const side = height - 2 * RIM;
  const follows = { transform: [{ translateX: moved }] };
  return (
    <View
      accessible
      role="button"
      tabIndex={0}
      aria-label={label}
      aria-busy={busy}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={confirmWithoutSwipe}
      {...keys}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.rail, { height, backgroundColor: props.railColour }]}
    >
      <Animated.View style={[styles.trail, { left: height - width, width }, follows]} />
      <Text aria-live="polite" style={[styles.title, { color: props.titleColour }]}>
        {title}
      </Text>
      <Icon name="double-arrow" size={20} color={props.titleColour} style={styles.arrows} />
      <Animated.View
        testID="swipe-thumb"
        {...grip}
        style={[styles.thumb, { width: side, height: side }, follows]}
      >
        {props.thumb}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  rail: {
    justifyContent: 'center',
    borderRadius: 100,
    overflow: 'hidden',
    ...browserOnly({ userSelect: 'none', cursor: 'auto' }),
  },
  trail: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    borderRadius: 100,
    backgroundColor: COLORS.primary,
    opacity: 0.3,
  },
  title: { fontSize: 15, fontWeight: '700', letterSpacing: 1, textAlign: 'center' },
  arrows: { position: 'absolute', right: 20, opacity: 0.5 },
  thumb: {
    position: 'absolute',
    left: RIM,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 100,
    backgroundColor: COLORS.white,
    ...browserOnly({ cursor: 'grab', touchAction: 'none' }),
  },
});
