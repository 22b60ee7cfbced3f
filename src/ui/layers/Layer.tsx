import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useLayoutEffect, type ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSecondPress } from '@/platform/backKey';
import { browserOnly } from '@/platform/browserOnly';
import { AboveKeyboard } from '@/platform/keyboard';
import { useIsInFront } from '../frame/useIsInFront';
import { LayerToastHost } from '../toast';
import { DOUBLE_PRESS, PressShield, raiseShields } from './PressShield';

type Props = {
  open: boolean;
  /** Run by the back key, by Escape, and when another screen covers this one. */
  onClose: () => void;
  closesOutside?: boolean;
  /** Its name for a screen reader. */
  label?: string;
  /** False for content that moves in and out by itself. */
  fades?: boolean;
  /** Comes in from below, in place of fading. */
  slides?: boolean;
  /** The height of content that stands at the bottom, which a toast must not cover. */
  toastsAbove?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

// When Tab wraps round, the browser's dialog focuses any button, and anything with a `tabindex`.
const NEVER_IN_FOCUS = { role: undefined, tabIndex: null, 'aria-hidden': true };

/** What dialogs, pick lists and sheets lie on. It takes the focus, and gives it back on closing. */
export function Layer({
  open,
  onClose,
  closesOutside,
  label,
  fades = true,
  slides,
  toastsAbove,
  style,
  children,
}: Props) {
  // A layer lies above every screen: it must not cover the one that a notification opens.
  const navigation = use(NavigationContext);
  useEffect(() => (open ? navigation?.addListener('blur', () => onClose()) : undefined));
  const isShown = useIsInFront() && open;
  useLayoutEffect(() => (isShown ? raiseShields : undefined), [isShown]);

  const isSecondPress = useSecondPress(isShown, DOUBLE_PRESS);

  return (
    <Modal
      visible={isShown}
      onRequestClose={() => open && !isSecondPress() && onClose()}
      aria-label={label}
      animationType={slides ? 'slide' : fades ? 'fade' : 'none'}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
    >
      <AboveKeyboard style={[styles.layer, style]}>
        {children}
        {/* After the content, which is to get the focus first. */}
        {closesOutside && (
          <Pressable
            role="button"
            aria-label="Dismiss"
            tabIndex={-1}
            {...browserOnly(NEVER_IN_FOCUS)}
            onPress={onClose}
            style={styles.outside}
          />
        )}
      </AboveKeyboard>
      {isShown && <PressShield opensRaised />}
      {isShown && <LayerToastHost above={toastsAbove} />}
    </Modal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  outside: { ...StyleSheet.absoluteFill, zIndex: -1, cursor: 'auto' },
});
