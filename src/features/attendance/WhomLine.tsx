/*
 * Shows one line of text that forWhom works out from the colleague, who may be undefined, and the
 * current user; the caller's style comes last and so wins over the line's own.
 */
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import type { EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import { forWhom } from './params';

type Props = { employeeData: EmployeeActingData | undefined; style?: StyleProp<TextStyle> };

/** Where one presses for a colleague, his name. */
export const WhomLine = ({ employeeData, style }: Props) => (
  <CustomTextNew text={forWhom(employeeData, useUser())} txtStyle={[styles.line, style]} />
);

const styles = StyleSheet.create({
  line: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
});
