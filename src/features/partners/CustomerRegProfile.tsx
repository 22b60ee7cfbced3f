/*
 * Shows a waiting partner three steps, of which the first depends on the draft and the other two
 * are fixed. CustomerRegLogin leads here when the draft's stage is sentForApproval, and
 * CustomerRegForm replaces itself with this page once an accepted request has been read back. From
 * here the avatar opens that form again, and the person icon in the bar signs the partner out and
 * goes to the login page.
 */
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { date_formater } from '@/ui/format/dates';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { readDraft, signOutPartner } from './draft';

const VERIFIED = {
  title: 'Verification completed',
  subtitle: 'Your name, address, and identity is verified',
  icon: 'check-circle-outline',
} as const;

/** Of a partner who went on without having the national ID read. Its paper may have come with the form. */
const SKIPPED = {
  title: 'Verification skipped',
  subtitle: 'Your identity is not verified yet',
  icon: 'remove-circle-outline',
} as const;

/**
 * Shown alike whatever the draft holds, since no stage is checked here: whoever navigates to this
 * page has to know that the request is out.
 */
const LATER_STEPS = [
  {
    title: 'Business detials',
    subtitle: 'Request for business partner',
    icon: 'check-circle-outline',
  },
  {
    title: 'Waiting for approval',
    subtitle: 'You have a pending application.',
    icon: 'radio-button-checked',
  },
] as const;

const STEPPER = '#7F56D9';

/** Where a partner waits for approval. It asks no server. */
export function CustomerRegProfile({ navigation }: ScreenProps) {
  // The draft is read at each render and not watched, so a change to it does not redraw the page
  // by itself. An absent or empty number gives SKIPPED.
  const steps = [readDraft().header.strNidNumber ? VERIFIED : SKIPPED, ...LATER_STEPS];

  // Signing out comes before navigating because CustomerRegLogin refills its fields from the draft
  // when its focus changes, and should find the draft as signing out leaves it.
  function signOut() {
    signOutPartner();
    navigation.navigate('CustomerRegLogin');
  }

  // In the date each blank, with a comma before it if there is one, becomes a dash: "5 Jan, 2024"
  // would turn into "5-Jan-2024". Steps are keyed by title, so no two titles may be equal. Of the
  // three steps, those at 0 and 1 get a bar below their icon, and the last, at 2, gets none.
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

      {steps.map(({ title, subtitle, icon }, at) => (
        <View key={title} style={styles.step}>
          <View style={styles.track}>
            <Icon name={icon} size={28} color={STEPPER} />
            {at < steps.length - 1 && <View style={styles.bar} />}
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

/**
 * The space between steps is padding inside stepWords, not a margin on step: the track stretches
 * to the height of the words, so its bar runs through that space towards the next icon.
 */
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
