import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CustomTextNew } from './CustomTextNew';
import { Layer } from './layers/Layer';
import { COLORS, SHADOWS } from './theme';

type Props = {
  isModalShow: boolean;
  setIsModalShow: (shown: boolean) => void;
  modalText?: string;
  /** The dialog closes at once, without waiting for this to end. */
  onPressCallApi?: () => unknown;
  /** The word on the confirming button. */
  deleteText?: string;
  isDisabled?: boolean;
};

/** Asks before something final is done. */
export function CustomModalNew({
  isModalShow,
  setIsModalShow,
  modalText,
  onPressCallApi,
  deleteText = 'Confirm',
  isDisabled,
}: Props) {
  const close = () => setIsModalShow(false);

  function confirm() {
    if (!isModalShow) return; // pressed again while it fades
    onPressCallApi?.();
    close();
  }

  return (
    <Layer open={isModalShow} onClose={close} label="Confirmation" style={styles.backdrop}>
      <View style={styles.box}>
        <CustomTextNew text="Confirmation" role="heading" txtStyle={styles.title} />
        <CustomTextNew text={modalText} txtStyle={styles.question} />
        <View style={styles.buttons}>
          <TextButton text="CANCEL" onPress={close} />
          <TextButton
            text={deleteText.toLocaleUpperCase()}
            onPress={confirm}
            disabled={isDisabled}
          />
        </View>
      </View>
    </Layer>
  );
}

function TextButton({
  text,
  ...button
}: {
  text: string;
  onPress: () => void;
  disabled?: boolean;
}) {
  return (
    <Pressable
      role="button"
      {...button}
      style={({ pressed }) => [styles.button, (pressed || button.disabled) && styles.dim]}
    >
      <Text style={styles.word}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  backdrop: { paddingHorizontal: 20, backgroundColor: COLORS.modalUnderBgColor },
  box: {
    width: '100%',
    maxWidth: 440,
    paddingTop: 35,
    paddingHorizontal: 35,
    paddingBottom: 14,
    borderRadius: 10,
    backgroundColor: COLORS.white,
    ...SHADOWS.floating,
  },
  title: { marginBottom: 8, color: '#1C1B1F', fontSize: 18, lineHeight: 28, fontWeight: '500' },
  question: { color: COLORS.transparentBlack, fontSize: 14, lineHeight: 20 },
  // The buttons' padding makes up the rest: the words stand 30 below the question and 20 apart.
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 18, marginRight: -10 },
  button: { paddingVertical: 12, paddingHorizontal: 10, borderRadius: 8 },
  dim: { opacity: 0.4 },
  word: { color: COLORS.primary, fontSize: 14, lineHeight: 20, fontWeight: '600' },
});
