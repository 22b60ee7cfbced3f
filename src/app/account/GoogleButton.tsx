/*
 * Draws the button for signing in with Google and swaps its logo for a spinner while `isLoading`
 * is set. It holds no state: the caller starts the sign-in and says when it runs. The button still
 * takes presses during the wait, so `onPress` must cope with them.
 */
import { ActivityIndicator, Image, Pressable, StyleSheet } from 'react-native';
import { googleLogo } from '@/assets/images';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';

export function GoogleButton({ isLoading, onPress }: { isLoading: boolean; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      aria-busy={isLoading}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {isLoading ? (
        <ActivityIndicator color={COLORS.primary} style={styles.logo} />
      ) : (
        <Image source={googleLogo} style={styles.logo} />
      )}
      <CustomTextNew text="Sign in with Google" txtWeight="500" />
    </Pressable>
  );
}

/**
 * The spinner and the logo share the 20 by 20 `logo` style, so the label does not shift when they
 * change places.
 */
const styles = StyleSheet.create({
  button: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: COLORS.offDay,
  },
  pressed: { backgroundColor: COLORS.newGray },
  logo: { width: 20, height: 20 },
});
