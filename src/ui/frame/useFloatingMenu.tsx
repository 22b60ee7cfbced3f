/*
 * Builds a menu from one open flag, and hands back the function that sets it and the element that
 * shows it. The element must be rendered by the caller, or opening has no visible effect. Choosing
 * an action, the cross, a press outside and the back key all lead to the same `close`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Icon } from '../Icon';
import { Layer } from '../layers/Layer';
import { COLORS, SHADOWS } from '../theme';
import { BUTTONS_REACH, FloatingButton } from './BottomButtons';

/**
 * `name` serves as the React key, so it must be unique within one menu; `text` is what is shown.
 */
type FloatingAction = { name: string; text: string; icon: string; onPress: () => void };

/**
 * Gives the frame's round button a menu, whose actions stand over it from top to bottom. The button
 * runs `open`, and the screen draws `menu`. The page behind it is made dark, grey or pale.
 */
export function useFloatingMenu(
  actions: readonly FloatingAction[],
  behind: 'dark' | 'grey' | 'pale' = 'dark',
) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  // Closes before running the action, so the menu goes away even if the action throws.
  function choose({ onPress }: FloatingAction) {
    if (!isOpen) return; // pressed again while it fades
    close();
    onPress();
  }

  const menu = (
    <Layer
      open={isOpen}
      onClose={close}
      closesOutside
      label="Actions"
      style={[styles.backdrop, styles[behind]]}
    >
      <SafeAreaView edges={['bottom']} style={styles.corner}>
        <View style={styles.actions}>
          {actions.map((action) => (
            <Pressable
              key={action.name}
              role="button"
              onPress={() => choose(action)}
              style={styles.action}
            >
              <Text style={styles.text}>{action.text}</Text>
              <View style={styles.disc}>
                <Icon name={action.icon} size={22} color={COLORS.white} />
              </View>
            </Pressable>
          ))}
        </View>
        <FloatingButton
          singleFloatBtmBtnIcon="close"
          singleFloatBtmBtnLabel="Close"
          singleFloatBtmBtnPress={close}
        />
      </SafeAreaView>
    </Layer>
  );
  return { open: () => setOpen(true), menu };
}

/**
 * The button is absolute and takes no room, so the actions keep clear of it by a margin of 122 +
 * 18 = 140. The right margin of 23 lines up the centres: a disc is 22 + 2 × 13 = 48 wide, so its
 * centre lies at 23 + 24 = 47, and that of the round button at 16 + 31 = 47. `box-none` lets
 * presses beside the actions through to the area that closes the layer.
 */
const styles = StyleSheet.create({
  backdrop: {
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
  },
  dark: { backgroundColor: COLORS.modalUnderBgColor },
  grey: { backgroundColor: 'rgba(68, 68, 68, 0.7)' },
  pale: { backgroundColor: 'rgba(250, 250, 250, 0.92)' },
  corner: { pointerEvents: 'box-none' },
  actions: { alignItems: 'flex-end', gap: 14, marginRight: 23, marginBottom: BUTTONS_REACH + 18 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: COLORS.white,
    color: COLORS.textNewBold,
    fontSize: 14,
    fontWeight: '500',
    ...SHADOWS.card,
  },
  disc: { padding: 13, borderRadius: 24, backgroundColor: COLORS.primary, ...SHADOWS.floating },
});
