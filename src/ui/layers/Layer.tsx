import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AboveKeyboard } from '@/platform/keyboard';
import { LayerToastHost } from '../toast';

type Props = {
  open: boolean;
  /** Run by the back key and by Escape. */
  onClose: () => void;
  closesOutside?: boolean;
  /** Its name for a screen reader. */
  label?: string;
  /** False for content that moves in and out by itself. */
  fades?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What dialogs, pick lists and sheets lie on. It takes the focus, and gives it back on closing. */
export function Layer({
  open,
  onClose,
  closesOutside,
  label,
  fades = true,
  style,
  children,
}: Props) {
  return (
    <Modal
      visible={open}
      onRequestClose={() => open && onClose()}
      aria-label={label}
      animationType={fades ? 'fade' : 'none'}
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
            onPress={onClose}
            style={styles.outside}
          />
        )}
      </AboveKeyboard>
      {open && <LayerToastHost />}
    </Modal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  outside: { ...StyleSheet.absoluteFill, zIndex: -1, cursor: 'auto' },
});
