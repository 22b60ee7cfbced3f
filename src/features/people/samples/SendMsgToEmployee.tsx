/*
 * Draws a chat page from fixed texts: a few bubbles, a day mark between them and a message bar as
 * the page's footer. It keeps no state and loads nothing. `Bubble` draws both sides of the talk,
 * and its `isSent` flag alone decides which side a message is on.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { Page } from '@/patterns/Page';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';

/** A layout with sample content. Nothing opens it, and it sends nothing. */
export function SendMsgToEmployee() {
  // The input has no value or change handler, so typed text stays in the native field and React
  // does not know it. The badge is given no press handler.
  const footer = (
    <View style={styles.footer}>
      <TextInput
        placeholder="Message"
        placeholderTextColor={COLORS.graySubText}
        style={styles.input}
      />
      <RoundBadge icon="send" colour={COLORS.primary} size={44} iconSize={20} />
    </View>
  );
  return (
    <Page title="Live Chat" isScrollView={false} footer={footer}>
      <View style={styles.talk}>
        <Bubble text="Could you look at the month-end figures before you leave?" />
        <Bubble text="Yes, I will send you my notes tonight." isSent />
        <View style={styles.day}>
          <View style={styles.rule} />
          <StatusChip text="Today" />
          <View style={styles.rule} />
        </View>
        <Bubble text="Thank you for the notes. Shall we go through them together?" />
        <Bubble text="Gladly. I will come to your desk in the morning." isSent />
      </View>
    </Page>
  );
}

/**
 * Without `isSent` the flag is undefined, which gives black text, the photo on the left and the
 * grey bubble. With it, `mirrored` reverses the row, so the same child order puts the photo on the
 * right, and `sent` comes later in the style array and so overrides the grey background.
 */
function Bubble({ text, isSent }: { text: string; isSent?: boolean }) {
  const colour = isSent ? COLORS.white : COLORS.black;
  return (
    <View style={[styles.message, isSent && styles.mirrored]}>
      <CustomImageNew imgStyle={styles.photo} />
      <View style={[styles.bubble, isSent && styles.sent]}>
        <CustomTextNew text={text} txtColor={colour} lineHight={20} />
        <CustomTextNew text="10:35 PM" txtColor={colour} txtSize={11} txtAlign="right" />
      </View>
    </View>
  );
}

/**
 * The two `rule` lines share the free width equally and so keep the day chip in the middle. `talk`
 * cuts off what does not fit.
 */
const styles = StyleSheet.create({
  talk: { flex: 1, gap: 14, padding: 16, overflow: 'hidden' },
  message: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  mirrored: { flexDirection: 'row-reverse' },
  photo: { width: 28, height: 28, borderRadius: 14 },
  bubble: { gap: 4, maxWidth: '72%', padding: 10, borderRadius: 12, backgroundColor: '#EAECF0' },
  sent: { backgroundColor: '#34A853' },
  day: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  rule: { flex: 1, height: 1, backgroundColor: COLORS.iconGrayBackground },
  footer: { flexDirection: 'row', gap: 10, padding: 12 },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: COLORS.newGray,
    color: COLORS.textNewColor,
    fontSize: 15,
  },
});
