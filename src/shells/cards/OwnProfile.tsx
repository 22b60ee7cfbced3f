/*
 * Shows the signed-in employee's photo, name, post and employment, with a button that opens the
 * full profile. The texts come from the dashboard's answer, while the caller may add something
 * under the photo and a last line of its own. The button hands the same answer on to the profile
 * screen. `profileLooks` is exported so that another profile can share the looks of photo and
 * texts.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { viewOf, type Fed } from '@/features/dashboards/public';
import { trimmed } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

type Props = Fed & {
  /**
   * Stands in the photo's column, centred below it.
   */
  underPhoto?: ReactNode;
  /**
   * Null is allowed, so a caller can pass on a field of an answer as it is.
   */
  lastLine?: string | null;
  /**
   * Comes after the card's own style and wins where both set the same thing.
   */
  style?: StyleProp<ViewStyle>;
};

/** Who is signed in, as the dashboard tells it, and the way to the whole profile. */
export function OwnProfile({ empDashboardData, underPhoto, lastLine, style }: Props) {
  const open = useOpen();
  const view = viewOf(empDashboardData);
  // Empty parts are dropped before the join, so no stray comma appears: 'Permanent' and 512 give
  // 'Permanent, 512', and 512 alone gives '512'.
  const employment = [trimmed(view.employmentType), orText(view.employeeId)].filter(Boolean);
  return (
    <Panel style={[styles.profile, style]}>
      <View style={styles.left}>
        <CustomImageNew imageId={view.employeeProfileUrlId} imgStyle={profileLooks.photo} />
        {underPhoto}
      </View>
      <View style={profileLooks.texts}>
        <CustomTextNew text={view.employeeName} txtStyle={profileLooks.name} />
        <View style={styles.post}>
          <View style={styles.designation}>
            <CustomTextNew text={view.designationName} txtWeight="500" lineHight={22} />
          </View>
          <Box
            onPress={() => open(['EmpolyeeSelfDetails', { empDashboardData }])}
            hitSlop={10}
            style={styles.details}
          >
            <CustomTextNew text="Details" txtColor={COLORS.primary} txtSize={13} txtWeight="600" />
            <Icon name="arrow-forward-ios" size={11} color={COLORS.primary} />
          </Box>
        </View>
        <CustomTextNew text={employment.join(', ')} txtStyle={profileLooks.line} />
        <CustomTextNew text={lastLine} txtStyle={profileLooks.line} />
      </View>
    </Panel>
  );
}

/** A supplier's profile has them too. */
export const profileLooks = StyleSheet.create({
  photo: { width: 56, height: 56, borderRadius: 28, backgroundColor: COLORS.newGray },
  texts: { flex: 1, gap: 1 },
  name: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '700' },
  line: { color: COLORS.graySubText, fontSize: 13, lineHeight: 20 },
});

/**
 * The margins of -2 let the button of height 26 count as 22 in its row, which is the line height
 * of the designation beside it. Without them the button would push the lines apart.
 */
const styles = StyleSheet.create({
  profile: { flexDirection: 'row', alignItems: 'flex-start', gap: 14, minHeight: 102 },
  left: { alignItems: 'center', marginBottom: -8 },
  post: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  designation: { flex: 1 },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 26,
    marginVertical: -2,
    paddingHorizontal: 10,
    borderRadius: 13,
    backgroundColor: COLORS.lightPrimary2,
  },
});
