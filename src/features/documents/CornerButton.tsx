import { StyleSheet } from 'react-native';
import { BUTTONS_REACH, FloatingButton } from '@/ui/frame/BottomButtons';
import { useToastsAbove } from '@/ui/toast';

type Props = { text: string; icon: string; onPress: () => void };

/** The floating button of a tab, which has no frame of its own to ask for one. */
export function CornerButton({ text, icon, onPress }: Props) {
  useToastsAbove(BUTTONS_REACH);
  return (
    <FloatingButton
      btnText={text.toUpperCase()}
      btnTextIcon={icon}
      btnTextAndStyle={styles.shape}
      singleFloatBtmBtnPress={onPress}
    />
  );
}

/** Under a list's last row, so that it can be scrolled clear of the button. */
export const ROOM_FOR_BUTTON = BUTTONS_REACH + 16;

const styles = StyleSheet.create({ shape: { paddingRight: 22 } });
