import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { date_formater } from '@/ui/format/dates';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { signOutPartner } from './draft';

const STEPS = [
  { title: 'Verification completed', subtitle: 'Your name, address, and identity is verified' },
  { title: 'Business detials', subtitle: 'Request for business partner' },
  { title: 'Waiting for approval', subtitle: 'You have a pending application.', isCurrent: true },
];

const STEPPER = '#7F56D9';

/** Where a partner waits for approval. It asks no server: the steps are always the same. */
export function CustomerRegProfile({ navigation }: ScreenProps) {
  function signOut() {
    signOutPartner();
    navigation.navigate('CustomerRegLogin');
  }

  return (
    <Page title="Home" leaves="none" bar={{ personIconPress: signOut }}>
      <View style={styles.greeting}>
        <View style={styles.words}>
          <CustomTextNew text="Welcome Back!" role="heading" txtSize={24} txtWeight="bold" />
          <CustomTextNew text={`Today ${date_formater().replace(/,? /g, '-')}`} subTxt />
        </View>
        <Box aria-label="Your registration" onPress={() => navigation.navigate('CustomerRegForm')}>
          <CustomImageNew imgStyle={styles.avatar} />
        </Box>
      </View>

      <View style={styles.banner}>
        <Icon name="warning" color="#FFD801" />
        <View style={styles.words}>
          <CustomTextNew text="Your business partner request is reviewing." txtWeight="500" />
        </View>
      </View>

      {STEPS.map(({ title, subtitle, isCurrent }) => (
        <View key={title} style={styles.step}>
          <View style={styles.track}>
            <Icon
              name={isCurrent ? 'radio-button-checked' : 'check-circle-outline'}
              size={28}
              color={STEPPER}
            />
            {!isCurrent && <View style={styles.bar} />}
          </View>
          <View style={[styles.words, styles.stepWords]}>
            <CustomTextNew text={title} txtSize={16} txtWeight="600" lineHight={28} />
            <CustomTextNew text={subtitle} subTxt />
          </View>
        </View>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  greeting: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, paddingTop: 24 },
  words: { flex: 1, gap: 2 },
  avatar: { width: 52, height: 52, borderRadius: 26, backgroundColor: COLORS.lightGray3 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 28,
    padding: 14,
    borderRadius: 8,
    backgroundColor: '#FFF2C8',
  },
  step: { flexDirection: 'row', gap: 14, paddingHorizontal: 20 },
  track: { alignItems: 'center' },
  bar: { flex: 1, width: 2, marginVertical: 4, borderRadius: 1, backgroundColor: STEPPER },
  stepWords: { paddingBottom: 24 },
});
