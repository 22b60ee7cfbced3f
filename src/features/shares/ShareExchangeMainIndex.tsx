/*
 * Loads the user's share figures in one question and spreads that record over the page: two totals
 * on the welcome card and the first holdings in a table. The full list of holdings goes to the
 * next screen through its params, so it isn't loaded twice. While the question runs the page is
 * already drawn, which is why each use of the record copes with its absence. Two cards lead on to
 * buying and selling.
 */
import { ImageBackground, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { asList } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type To } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { HoldingsTable } from './HoldingsTable';
import { getShareDashboard } from './operations';
import type { ShareHolding } from './records';

/**
 * With 3 holdings the table has them all and there is no link; with 4 it has three rows and "View
 * All" appears.
 */
const SHOWN = 3;

export function ShareExchangeMainIndex() {
  const { intEmployeeId, strDisplayName } = useUser();
  const open = useOpen();
  // What is left in `load` tells how the question fares: it drives the loading sign and is handed
  // to `LoadFailed`.
  const { record, ...load } = useRecord(() => getShareDashboard(intEmployeeId));
  // Makes a list even before the record has come, so that `slice` and `length` below need no
  // check.
  const holdings = asList<ShareHolding>(record?.shareDetails);

  return (
    <Page
      title="Share Exchange"
      pinned={<LoadingContainer isLoading={load.busy} />}
      contentContainerStyle={styles.page}
    >
      <ImageBackground source={IMAGES.Card} style={styles.card} imageStyle={styles.whole}>
        <View>
          <CustomTextNew text="Welcome" txtColor={COLORS.white} />
          <CustomTextNew text={strDisplayName} numberOfLines={1} txtStyle={styles.name} />
        </View>
        <View style={styles.figures}>
          <Total value={record?.totalShareCount} label="Total Share" grow={2} />
          <Total value={record?.totalShareValue} label="Total Share Value" grow={3} />
        </View>
      </ImageBackground>

      <LoadFailed of={load} />
      <HoldingsTable rows={holdings.slice(0, SHOWN)} />
      {holdings.length > SHOWN && (
        <View style={styles.all}>
          <TextLink
            text="View All"
            iconBehind="arrow-forward"
            onPress={() => open(['AllShareExchangeData', { data: holdings }])}
          />
        </View>
      )}

      <View style={styles.portals}>
        <Portal title="Buying Portal" icon="add-shopping-cart" to={['BuyShareMainIndex']} />
        <Portal title="Selling Portal" icon="sell" to={['SellShareMainIndex']} />
      </View>
    </Page>
  );
}

/**
 * The two totals share the row by `grow`: 2 and 3 give them two and three fifths of the width left
 * beside the gap.
 */
const Total = ({ value, label, grow }: { value: unknown; label: string; grow: number }) => (
  <View style={[styles.total, { flex: grow }]}>
    <CustomTextNew text={plain(value)} txtStyle={styles.figure} />
    <CustomTextNew text={label} txtColor={COLORS.white} txtSize={13} />
  </View>
);

/**
 * Opens its target by itself, so the page only names where each card leads.
 */
function Portal({ title, icon, to }: { title: string; icon: string; to: To }) {
  const open = useOpen();
  return (
    <Card onPress={() => open(to)} style={styles.portal}>
      <Icon name={icon} size={30} color={COLORS.primary} />
      <CustomTextNew text={title} txtWeight="600" txtAlign="center" />
    </Card>
  );
}

/**
 * `overflow: 'hidden'` clips the background picture to the card's round corners. `minHeight` lets
 * the card grow with larger text.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  card: {
    justifyContent: 'space-between',
    minHeight: 160,
    padding: 20,
    borderRadius: 16,
    overflow: 'hidden',
  },
  whole: { width: 'auto', height: 'auto' }, // on a phone, 100% would end at the card's padding
  name: { color: COLORS.white, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  figures: { flexDirection: 'row', gap: 16 },
  total: { justifyContent: 'flex-end' },
  figure: { color: COLORS.white, fontSize: 20, lineHeight: 28, fontWeight: '700' },
  all: { alignItems: 'flex-end' },
  portals: { flexDirection: 'row', gap: 12 },
  portal: { flex: 1, alignItems: 'center', gap: 8, paddingVertical: 20 },
});
