import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { CustomTextNew } from '../CustomTextNew';
import { COLORS, SHADOWS } from '../theme';
import { Layer } from './Layer';

export type DialogButton = {
  text: string;
  onPress?: () => unknown;
  disabled?: boolean;
  /** Leaves the closing to the screen. */
  stays?: boolean;
};

type Props = {
  open: boolean;
  onClose: () => void;
  title?: string;
  text?: string;
  slides?: boolean;
  /** Only its buttons close it, and not the back key. */
  insists?: boolean;
  /** A spinner stands above the title. */
  busy?: boolean;
  /** Under the words: a field. */
  children?: ReactNode;
  /** Each closes the dialog at once, without waiting for its `onPress` to end. */
  buttons: readonly DialogButton[];
};

/** A few words in a box, over the words that answer them. */
export function Dialog(props: Props) {
  const { open, onClose, title, text, slides, insists, busy, buttons, children } = props;

  function answer({ onPress, stays }: DialogButton) {
    if (!open) return; // pressed again while it fades
    onPress?.();
    if (!stays) onClose();
  }

  return (
    <Layer
      open={open}
      onClose={() => !insists && onClose()}
      slides={slides}
      label={title || text}
      style={dialogLook.backdrop}
    >
      <View style={[dialogLook.box, styles.box]}>
        {busy && (
          <ActivityIndicator aria-label="Loading" color={COLORS.primary} style={styles.spinner} />
        )}
        <CustomTextNew text={title} role="heading" txtStyle={styles.title} />
        <CustomTextNew text={text} txtStyle={title ? styles.text : styles.textAlone} />
        {children}
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <Pressable
              key={button.text}
              role="button"
              disabled={button.disabled}
              onPress={() => answer(button)}
              style={({ pressed }) => [styles.button, (pressed || button.disabled) && styles.dim]}
            >
              <Text style={styles.word}>{button.text}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </Layer>
  );
}

/** For a dialog with content of its own. */
export const dialogLook = StyleSheet.create({
  backdrop: { paddingHorizontal: 20, backgroundColor: COLORS.modalUnderBgColor },
  box: {
    width: '100%',
    maxWidth: 440,
    borderRadius: 10,
    backgroundColor: COLORS.white,
    ...SHADOWS.floating,
  },
  // On the phone, a list that may grow can stretch its box to the greatest height allowed.
  list: { flexGrow: 0 },
});

const styles = StyleSheet.create({
  box: { paddingTop: 35, paddingHorizontal: 35, paddingBottom: 14 },
  spinner: { position: 'absolute', top: 12, alignSelf: 'center' },
  title: { marginBottom: 8, color: '#1C1B1F', fontSize: 18, lineHeight: 28, fontWeight: '500' },
  text: { color: COLORS.transparentBlack, fontSize: 14, lineHeight: 20 },
  textAlone: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24 },
  // The buttons' padding makes up the rest: the words stand 30 below the question and 20 apart.
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 18, marginRight: -10 },
  button: { paddingVertical: 12, paddingHorizontal: 10, borderRadius: 8 },
  dim: { opacity: 0.4 },
  word: { color: COLORS.primary, fontSize: 14, lineHeight: 20, fontWeight: '600' },
});
