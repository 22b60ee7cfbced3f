import { useEffect, useId, useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { clock } from '@/platform/clock';
import { AboveKeyboard } from '@/platform/keyboard';
import { useIsInFront } from './frame/useIsInFront';
import { Icon } from './Icon';
import { COLORS, SHADOWS } from './theme';

const looks = {
  normal: { colour: COLORS.textNewBold, icon: undefined },
  info: { colour: '#175CD3', icon: 'info' },
  success: { colour: '#1F7A39', icon: 'check-circle' },
  warning: { colour: '#B54708', icon: 'warning' },
  error: { colour: '#B42318', icon: 'error' },
};

type ToastType = keyof typeof looks;

type Toast = { text: string; type: ToastType; id: number };

/** In milliseconds. Tests let them last, since a busy machine may look too late. */
export const toasts = { last: 2000 };

/** `taken`: the points at the bottom of the window that the screen in front has buttons in. */
let state: { toast?: Toast; layers: string[]; taken: number } = { layers: [], taken: 0 };
let count = 0;
let callOffHiding = () => {};
const listeners = new Set<() => void>();

function change(changes: Partial<typeof state>) {
  state = { ...state, ...changes };
  listeners.forEach((tell) => tell());
}

function listen(tell: () => void) {
  listeners.add(tell);
  return () => void listeners.delete(tell);
}

function hide() {
  callOffHiding();
  change({ toast: undefined });
}

/** Says something at the bottom of the window for two seconds, in place of what was said before. */
export function showToast(text: string | null | undefined, type: ToastType = 'normal') {
  if (!text) return;
  callOffHiding();
  callOffHiding = clock.later(toasts.last, hide);
  change({ toast: { text, type, id: ++count } });
}

/** Lifts the toasts by this much while the screen is in front. A tab bar and its page add up. */
export function useToastsAbove(height: number) {
  const points = useIsInFront() ? Math.ceil(height) : 0;
  useEffect(() => {
    if (points === 0) return undefined;
    change({ taken: state.taken + points });
    return () => change({ taken: state.taken - points });
  }, [points]);
}

/** Draws the toasts. The app has one, after its screens. */
export function ToastHost() {
  useEffect(() => hide, []);
  return <Toasts />;
}

/** Takes the toasts over while a dialog or sheet is open, since nothing can be drawn above one. */
export function LayerToastHost({ above = 0 }: { above?: number }) {
  const layer = useId();
  useEffect(() => {
    change({ layers: [...state.layers, layer] });
    return () => change({ layers: state.layers.filter((other) => other !== layer) });
  }, [layer]);
  return <Toasts layer={layer} above={above} />;
}

function Toasts({ layer, above }: { layer?: string; above?: number }) {
  const { toast, layers, taken } = useSyncExternalStore(listen, () => state);
  if (!toast || layers.at(-1) !== layer) return null;

  const { colour, icon } = looks[toast.type];
  return (
    <AboveKeyboard style={styles.window}>
      <SafeAreaView edges={['top', 'bottom']} style={styles.room}>
        <View
          key={toast.id}
          accessible
          role="alert"
          aria-live="assertive"
          testID={`toast-${toast.type}`}
          style={[styles.toast, { backgroundColor: colour }]}
        >
          {icon ? <Icon name={icon} size={20} color={COLORS.white} /> : null}
          <Text style={styles.text}>{toast.text}</Text>
        </View>
        <View style={[styles.below, { height: above ?? taken }]} />
      </SafeAreaView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  room: { flex: 1, justifyContent: 'flex-end' },
  below: { flexShrink: 1 }, // gives way before the toast would leave the window
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 10,
    maxWidth: '92%',
    marginBottom: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    ...SHADOWS.floating,
  },
  text: { flexShrink: 1, color: COLORS.white, fontSize: 14, lineHeight: 20, fontWeight: '500' },
});
