import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { useDashboard, viewOf } from '../../cards/dashboard';
import { Panel } from '../../cards/Panel';
import { OwnIdCard } from './OwnIdCard';

export function Profile() {
  const [isCardShown, showCard] = useState(false);
  return (
    <>
      <Summary onIdCard={() => showCard(true)} />
      <OwnIdCard open={isCardShown} onClose={() => showCard(false)} />
    </>
  );
}

function Summary({ onIdCard }: { onIdCard: () => void }) {
  const open = useOpen();
  const { record: empDashboardData, busy, reload } = useDashboard();
  const view = viewOf(empDashboardData);
  if (!trimmed(view.employeeName)) return <NoProfile busy={busy} retry={() => void reload()} />;

  const employment = [trimmed(view.employmentType), orText(view.employeeId)].filter(Boolean);
  return (
    <Panel style={styles.profile}>
      <View style={styles.left}>
        <CustomImageNew imageId={view.employeeProfileUrlId} imgStyle={styles.photo} />
        <IconButton name="vcard-o" label="ID card" color={COLORS.primary} onPress={onIdCard} />
      </View>
      <View style={styles.texts}>
        <CustomTextNew text={view.employeeName} txtStyle={styles.name} />
        <CustomTextNew text={view.designationName} txtWeight="500" lineHight={22} />
        <CustomTextNew text={employment.join(', ')} txtStyle={styles.line} />
        <CustomTextNew text={view.departmentName} txtStyle={styles.line} />
      </View>
      <Box
        onPress={() => open(['EmpolyeeSelfDetails', { empDashboardData }])}
        hitSlop={8}
        style={styles.details}
      >
        <CustomTextNew text="Details" txtColor={COLORS.statusBar} txtSize={13} txtWeight="600" />
        <Icon name="arrow-forward-ios" size={11} color={COLORS.statusBar} />
      </Box>
    </Panel>
  );
}

function NoProfile({ busy, retry }: { busy: boolean; retry: () => void }) {
  return (
    <Panel style={styles.waiting}>
      {busy ? (
        <ActivityIndicator aria-label="Loading" size="large" color={COLORS.primary} />
      ) : (
        <>
          <CustomTextNew text="Your dashboard could not be loaded." txtAlign="center" />
          <CustomButtonNew btnText="Try again" onBtnPress={retry} btnstyle={styles.retry} />
        </>
      )}
    </Panel>
  );
}

/** The same with and without an answer, so that nothing moves under the thumb when it comes. */
const HEIGHT = 124;

const styles = StyleSheet.create({
  profile: { flexDirection: 'row', alignItems: 'flex-start', gap: 14, minHeight: HEIGHT },
  waiting: { alignItems: 'center', justifyContent: 'center', minHeight: HEIGHT },
  left: { alignItems: 'center', marginBottom: -8 },
  photo: { width: 56, height: 56, borderRadius: 28, backgroundColor: COLORS.newGray },
  texts: { flex: 1, gap: 1 },
  name: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '700' },
  line: { color: COLORS.graySubText, fontSize: 13, lineHeight: 20 },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 30,
    marginLeft: -6,
    paddingHorizontal: 10,
    borderRadius: 15,
    backgroundColor: COLORS.lightPrimary2,
  },
  retry: { width: 160 },
});
