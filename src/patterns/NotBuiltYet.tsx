/*
 * Draws a fixed notice with the name of the current route beneath it. As the name comes from
 * navigation and not from the props, one component can serve several routes.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { Page } from './Page';
import type { ScreenProps } from './screens';

/** Stands where a screen will be. */
export default function NotBuiltYet(_props: ScreenProps<object | undefined>) {
  // useRoute throws outside a navigator's screen, so this can be drawn only as one.
  const { name } = useRoute();
  return (
    <Page title="Quillmoran" isScrollView={false}>
      <View style={styles.page}>
        <View style={styles.badge}>
          <Icon name="construction" size={44} color={COLORS.primary} />
        </View>
        <CustomTextNew text="This screen is not built yet." txtSize={18} txtWeight="600" />
        <CustomTextNew text={name} subTxt txtAlign="center" />
      </View>
    </Page>
  );
}

/**
 * An icon of 44 with 22 of padding on each side makes about 88, so a radius of 100 rounds the
 * badge to a full circle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  badge: {
    padding: 22,
    marginBottom: 12,
    borderRadius: 100,
    backgroundColor: COLORS.lightPrimary2,
  },
});
