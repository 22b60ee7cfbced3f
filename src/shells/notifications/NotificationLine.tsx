/*
 * Draws one notification as a pressable line with badge, title, age and text, and an optional
 * heading above it. Whether the record is seen drives the colours of badge and background, the
 * tone of the text and the spoken label. The heading stands outside the pressable part, so a press
 * on it does nothing.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { isSeen, type NotificationRecord } from '@/features/notifications/public';
import { trimmed } from '@/network/answers';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import { iconOf } from './rules';

type Props = { record: NotificationRecord; heading?: string; onPress: () => void };

export function NotificationLine({ record, heading, onPress }: Props) {
  const seen = isSeen(record);
  // The real-time text wins unless it trims to nothing; then the plain details are shown.
  const body = trimmed(record.strRealTimeNotifyDetails) || trimmed(record.notifyDetails);
  const age = trimmed(record.timeDifference);
  // The label is composed by hand from title, text and age, so whatever is added to the line must
  // be added there too. Its final trim removes the blank left by an empty age. The title is put in
  // capitals without a check and must be a string by now.
  return (
    <View>
      <CustomTextNew text={heading} role="heading" txtStyle={styles.heading} />
      <Pressable
        role="button"
        aria-label={`${seen ? '' : 'Unread: '}${record.notifyTitle}. ${body} ${age}`.trim()}
        onPress={onPress}
        style={[styles.line, !seen && styles.unseen]}
      >
        <RoundBadge
          icon={iconOf(record)}
          colour={seen ? COLORS.bar : COLORS.lightPrimary2}
          tint={seen ? COLORS.graySubText : COLORS.primary}
          size={40}
          iconSize={22}
        />
        <View style={styles.texts}>
          <View style={styles.top}>
            <CustomTextNew text={record.notifyTitle.toUpperCase()} txtStyle={styles.title} />
            <CustomTextNew text={age} subTxt txtSize={12} />
          </View>
          <CustomTextNew text={body} subTxt={seen} lineHight={20} />
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { fontSize: 16, fontWeight: '600', paddingHorizontal: 16, paddingVertical: 12 },
  line: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLORS.borderBottom,
    backgroundColor: COLORS.white,
  },
  unseen: { backgroundColor: COLORS.lightPrimary2 },
  texts: { flex: 1, gap: 4 },
  top: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  title: { flex: 1, fontSize: 13, fontWeight: '600' },
});
