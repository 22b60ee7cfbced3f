/*
 * Slides a spinner in from above the content while a finger or the mouse drags down, and calls
 * `onRefresh` if the drag is released far enough down. `usePull` turns the events of the
 * surrounding `div` into one distance, `pulled`, which places the spinner and decides at the
 * release. The start point and the memory of a pull are refs, as neither is drawn.
 */
import { useRef, useState, type MouseEvent, type TouchEvent } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import type { RefreshControlProps } from 'react-native';

const BEGINS_AT = 12;
const FAR_ENOUGH = 90;
const RESTS_AT = 16;
const DISC = 40;

/**
 * The browser's scroll view has no pull of its own. This one follows finger and mouse, and offers
 * the keyboard a button that is seen only while it has the focus.
 */
export function PullToRefresh({ refreshing, onRefresh, tintColor, children }: RefreshControlProps) {
  const { pulled, listeners } = usePull(onRefresh);
  const [focused, setFocused] = useState(false);
  // The disc waits just above the edge at -40 and reaches its resting place, 16, when the pull is
  // far enough: 45 gives 0.5 * 56 - 40 = -12. The cap of 1.3 stops it at 32.8, however long the
  // drag.
  const top = refreshing ? RESTS_AT : Math.min(pulled / FAR_ENOUGH, 1.3) * (RESTS_AT + DISC) - DISC;

  return (
    <div {...listeners} style={{ ...area, userSelect: pulled > 0 ? 'none' : undefined }}>
      {onRefresh && (
        <Pressable
          role="button"
          onPress={onRefresh}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[styles.disc, styles.button, !focused && styles.unseen]}
        >
          <Text>Reload</Text>
        </Pressable>
      )}
      {children}
      {(refreshing || pulled > 0) && (
        <View style={[styles.disc, styles.spinner, { top }]}>
          <ActivityIndicator color={tintColor} animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </div>
  );
}

type Point = { clientX: number; clientY: number };

function usePull(onFarEnough?: () => void) {
  const from = useRef<Point>(undefined);
  const wasPull = useRef(false);
  const [pulled, setPulled] = useState(0);

  function begin({ target, currentTarget }: MouseEvent | TouchEvent, at?: Point) {
    wasPull.current = false;
    from.current = canPullAt(target as Element, currentTarget) ? at : undefined;
  }

  function move(at?: Point) {
    if (!from.current || !at) return;
    const down = at.clientY - from.current.clientY;
    // Steeper than it is wide, and beyond 12 pixels: 100 down with 120 across is no pull and sets
    // `pulled` back to 0.
    const isPull = down > Math.max(BEGINS_AT, Math.abs(at.clientX - from.current.clientX));
    // Stays true until the next press begins, because the click comes after the release, when
    // `pulled` is 0 again.
    wasPull.current ||= isPull;
    setPulled(isPull ? down : 0);
  }

  function letGo() {
    from.current = undefined;
    setPulled(0);
  }

  // Only a release can refresh: a cancelled touch, or a mouse that leaves the area, goes straight
  // to `letGo`.
  function end() {
    if (pulled >= FAR_ENOUGH) onFarEnough?.();
    letGo();
  }

  const listeners = {
    onTouchStart: (event: TouchEvent) => begin(event, event.touches[0]),
    onTouchMove: (event: TouchEvent) => move(event.touches[0]),
    onTouchEnd: end,
    onTouchCancel: letGo,
    onMouseDown: (event: MouseEvent) => begin(event, event),
    onMouseMove: move,
    onMouseUp: end,
    onMouseLeave: letGo,
    // A pull that ends on the card where it began is no press on that card.
    onClickCapture(event: MouseEvent) {
      // A click by Enter or Space has a count of 0, and has to work even while `wasPull` is still
      // set from an earlier drag.
      const isByKeyboard = event.detail === 0;
      if (wasPull.current && !isByKeyboard) event.stopPropagation();
    },
  };
  return { pulled, listeners };
}

/** Not in a field, not below the top, and not in a dialog, whose events pass through here too. */
function canPullAt(target: Element, within: Element) {
  if (!within.contains(target) || target.matches('input, textarea')) return false;
  for (let box: Element | null = target; box && box !== within; box = box.parentElement) {
    if (box.scrollTop > 0) return false;
  }
  return true;
}

/**
 * `overflow` hides the disc while it is above the edge, and `position` makes this area the origin
 * of its `top`.
 */
const area = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  overflow: 'hidden',
} as const;

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: DISC,
    height: DISC,
    borderRadius: DISC,
    backgroundColor: 'white',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
  spinner: { pointerEvents: 'none' },
  button: { top: RESTS_AT, paddingHorizontal: 16 },
  unseen: { opacity: 0, pointerEvents: 'none' },
});
