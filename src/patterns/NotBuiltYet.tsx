import { useRoute } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContainerNew } from '@/ui/ContainerNew';
import { CustomHeader } from '@/ui/CustomHeader';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import type { ScreenProps } from './screens';

type Props = { name: string; bar: ComponentProps<typeof CustomHeader> };

/** Stands where a screen will be. `bar` gives it the way out that the real one will have. */
export function NotBuiltPage({ name, bar }: Props) {
  return (
    <ContainerNew
      edges={['left', 'right']}
      isScrollView={false}
      header={<CustomHeader title={name} {...bar} />}
    >
      <View style={styles.page}>
        <View style={styles.badge}>
          <Icon name="construction" size={44} color={COLORS.primary} />
        </View>
        <CustomTextNew text="This screen is not built yet." txtSize={18} txtWeight="600" />
        <CustomTextNew text={name} subTxt txtAlign="center" />
      </View>
    </ContainerNew>
  );
}

export default function NotBuiltYet({ navigation }: ScreenProps<object | undefined>) {
  const bar = { title: 'Quillmoran', onBackPress: () => navigation.goBack() };
  return <NotBuiltPage name={useRoute().name} bar={bar} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  badge: { padding: 24, marginBottom: 12, borderRadius: 48, backgroundColor: COLORS.lightPrimary2 },
});
