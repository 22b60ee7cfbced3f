/*
 * Shows the user's own card as a QR code of the sharing link, beside four buttons. Sending and
 * downloading are done by `useOwnCard`, while capturing somebody else's card is left to the caller
 * through `onCapture`. The section also has to draw the hook's `offScreen` and `dialog`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { ProfileView } from '@/patterns/people/profile';
import { QrCode } from '@/platform/qrCode';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS, SIZES } from '@/ui/theme';
import { Section } from '../profile/parts';
import { useOwnCard } from './useOwnCard';

type Props = { view: ProfileView; link: string | undefined; onCapture: () => void };

/**
 * Sets the size of the code and the width of its column, so the buttons do not move when the link
 * arrives.
 */
const QR_SIDE = SIZES.width / 2.8;

export function VirtualCard({ view, link, onCapture }: Props) {
  const card = useOwnCard(view, link);
  // A plain function, called while rendering. As a component defined in here it would be a new
  // type on every render, and its buttons would be mounted anew each time. `void` drops the
  // promise, since the actions of `useOwnCard` catch their own failures.
  const button = (text: string, icon: string, onPress: () => unknown, disabled = false) => (
    <Pressable
      role="button"
      aria-label={text}
      disabled={disabled}
      onPress={() => void onPress()}
      style={({ pressed }) => [styles.button, (pressed || disabled) && styles.dim]}
    >
      <Icon name={icon} size={20} color={COLORS.primary} />
      <CustomTextNew text={text} txtStyle={styles.text} />
    </Pressable>
  );

  // The code waits for a link, but the buttons do not: the hook can ask for one at the press. Only
  // the download is disabled, when the card lacks a phone number or a mail address.
  return (
    <Section title="Virtual Card" line="Instant access to you virtual official card">
      <View style={styles.halves}>
        <View style={styles.code}>{link ? <QrCode text={link} size={QR_SIDE} /> : null}</View>
        <View style={styles.buttons}>
          {button('Send my Contact', 'share', card.shareVcard)}
          {button('Send my Business Card', 'send', card.shareMyVisitingCard)}
          {button('Capture Business Card', 'photo-camera', onCapture)}
          {button('Download Business Card', 'file-download', card.downloadVcard, !card.exists)}
        </View>
      </View>
      {card.offScreen}
      {card.dialog}
    </Section>
  );
}

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  code: { width: QR_SIDE },
  buttons: { flex: 1 },
  button: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: { flex: 1, color: COLORS.primary, fontSize: 13, lineHeight: 18, fontWeight: '600' },
  dim: { opacity: 0.4 },
});
