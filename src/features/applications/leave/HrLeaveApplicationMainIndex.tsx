/*
 * Draws a fixed list of leaves under a heading: three identical cards whose type, length, dates
 * and address are literals in the markup. The page takes no props and keeps no state, so a render
 * depends on nothing but this code. Pressing a card only raises a toast.
 */
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';

/** A page of samples: it asks no server, and no screen opens it. */
export function HrLeaveApplicationMainIndex() {
  return (
    <Page title="Leave Application" contentContainerStyle={styles.page}>
      <CustomTextNew text="LEAVES" role="heading" subTxt txtWeight="600" />
      <Sample />
      <Sample />
      <Sample />
    </Page>
  );
}

/**
 * Takes no props, so the three cards cannot differ. To show real leaves, a row has to be passed in
 * and each literal replaced.
 */
const Sample = () => (
  <Card onPress={() => showToast('Coming soon..', 'success')} style={styles.card}>
    <View style={styles.badge}>
      <CustomTextNew text="2" txtColor={COLORS.white} txtSize={16} txtWeight="700" />
      <CustomTextNew text="Days" txtColor={COLORS.white} txtSize={11} />
    </View>
    <View style={styles.texts}>
      <View style={styles.head}>
        <CustomTextNew
          text="Sick Leave"
          txtColor={COLORS.textNewBold}
          txtSize={15}
          txtWeight="600"
        />
        <StatusChip text="Approved" colours={{ background: '#039855' }} />
      </View>
      <CustomTextNew text="23 Dec, 2022 - 25 Dec, 2022" subTxt txtSize={13} />
      <CustomTextNew text="House 12, Road 5, Dhaka" subTxt txtSize={13} />
    </View>
  </Card>
);

/**
 * The badge is round because its radius, 26, is half of its 52 by 52 box, so the three numbers
 * change together. `flex: 1` gives the texts the width that the badge leaves.
 */
const styles = StyleSheet.create({
  page: { padding: 16 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    backgroundColor: '#98A2B3',
  },
  texts: { flex: 1, gap: 3 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
