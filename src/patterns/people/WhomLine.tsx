import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import type { Subject } from '@/session/subject';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { nameAndId } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';

/** Names the colleague for whom a screen acts. On one's own, which looks the same, it is empty. */
export function forWhom({ employeeId, name }: Subject, user: UserInfo) {
  if (employeeId === user.intEmployeeId) return '';
  return `For ${name ? nameAndId(name, employeeId) : `employee ${employeeId}`}`;
}

export const WhomLine = ({ who, style }: { who: Subject; style?: StyleProp<TextStyle> }) => (
  <CustomTextNew text={forWhom(who, useUser())} txtStyle={[styles.line, style]} />
);

const styles = StyleSheet.create({
  line: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
});
