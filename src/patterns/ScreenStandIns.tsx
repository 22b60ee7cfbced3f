/*
 * Draws two full-page views, one with a spinner and one with an error and its buttons. They share
 * one centred page style and keep no state: trying again is left to the callback that the caller
 * hands in.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import { useRootNavigation } from './screens';

// These two run before the first screen, so they are made of the kit's smallest pieces.

export function ScreenOnItsWay() {
  return (
    <View style={styles.page}>
      <ActivityIndicator color={COLORS.primary} />
    </View>
  );
}

/**
 * canGoBack is asked at each drawing. Where nothing lies beneath, as on the first screen, Back is
 * left out, since goBack would have nowhere to go.
 */
export function ScreenFailed({ retry }: { retry: () => void }) {
  const navigation = useRootNavigation();
  return (
    <View style={styles.page} role="alert">
      <CustomTextNew text="This screen could not be opened." txtSize={16} txtWeight="500" />
      <CustomButtonNew btnText="Try again" onBtnPress={retry} btnstyle={styles.button} />
      {navigation.canGoBack() && (
        <CustomButtonNew
          btnText="Back"
          onBtnPress={() => navigation.goBack()}
          bgColor={COLORS.secondary}
          btnstyle={styles.button}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    backgroundColor: COLORS.white,
  },
  button: { width: 200 },
});
