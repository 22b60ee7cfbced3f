/*
 * Shows the appreciations that went from the user to one colleague, or from that colleague to the
 * user. The route's row names the colleague and `isAppreciate` the direction, and the two together
 * fix the pair of ids with which the summary is asked for. That one answer feeds the sentence of
 * totals, the tally of each purpose and the list of cards.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { NoRecord } from '@/patterns/details/NoRecord';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { amountOf, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { getAppreciationSummary } from '../operations';
import { AppreciationCard } from '../parts/AppreciationCard';
import { Star } from '../parts/PointBadge';
import { cardLook, commonLook } from '../purposes';
import type { AppreciationHistoryRow, OpenedRow, PurposeTally } from '../records';
import { PeerHead } from './rows';

const TITLE = 'Peer Appreciation';

/** All that went one way between the user and a colleague. Its words are the same for both ways. */
export function EmpAppreciationDetails({ route }: ScreenProps<OpenedRow>) {
  const { item, isAppreciate } = route.params;
  const { intEmployeeId: own, strDisplayName } = useUser();
  // The row may be missing, and the hooks below still have to run before the screen can give up on
  // it.
  const other = item?.employeeId;
  // The giver comes first. When user 1101 looks at what went to 1106, the pair is 1101 to 1106;
  // when 1101 looks at what came from 1102, it is 1102 to 1101.
  const [from, to] = isAppreciate ? [own, other] : [other, own];
  const { record, ...load } = useRecord(() => getAppreciationSummary(from, to), {
    again: [from, to],
    enabled: Boolean(other),
  });
  if (!item) return <NoRecord title={TITLE} />;

  // There is no record until an answer is there, yet the head is built at each render, so both
  // figures have to cope with undefined.
  const [points, times] = [plain(record?.totalSentPoints), plain(record?.totalNumberOfTimes)];
  // Handed to the list as its header, so that the totals and the cards belong to one list; the
  // page is told not to be a scroll view itself.
  const head = (
    <>
      <PeerHead row={item} isRuled />
      <CustomTextNew
        text={`You have received total ${points} points with ${times} time.`}
        txtStyle={styles.sentence}
      />
      {asList<PurposeTally>(record?.allAcknowledgement).map((tally, at) => (
        <Tally key={at} {...tally} />
      ))}
      <Band />
      <View style={styles.block}>
        <BlockHead title="All Appreciations" />
      </View>
    </>
  );

  // A card is signed by its giver. For what was sent that is the user, whose name comes from the
  // session; for what was received it is the colleague named in the row.
  return (
    <Page
      title={TITLE}
      bar={{ subtitle: 'My recognition points', elevation: false }}
      isScrollView={false}
    >
      <LoadedList
        headerComponent={head}
        list={{ ...load, rows: asList<AppreciationHistoryRow>(record?.allAppreciations) }}
        contentContainerStyle={styles.page}
        RenderItems={({ item: one }) => (
          <View style={styles.block}>
            <AppreciationCard
              of={one}
              signature={isAppreciate ? strDisplayName : one.employeeName}
            />
          </View>
        )}
      />
    </Page>
  );
}

/**
 * One purpose with its count and its points. The glyph and its colour come from two different
 * looks of the same purpose id, and the star turns grey when the points amount to 0.
 */
function Tally(tally: PurposeTally) {
  const { acknowledgmentTypeId: id, totalSharedPoints: points } = tally;
  return (
    <View style={styles.tally}>
      <View style={styles.disc}>
        <Icon name={commonLook(id).glyph} size={22} color={cardLook(id).colour} />
      </View>
      <View style={styles.words}>
        <CustomTextNew text={tally.acknowledgmentType} txtSize={15} txtWeight="600" />
        <CustomTextNew text={`${plain(tally.totalSharedTimes)} time`} subTxt txtSize={13} />
      </View>
      <CustomTextNew text={plain(points)} txtSize={18} txtWeight="600" />
      <Star size={20} colour={amountOf(points) === 0 ? COLORS.graySubText : COLORS.yellow} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 32 },
  sentence: { padding: 16, color: COLORS.textNewBold, fontSize: 15, fontWeight: '500' },
  block: { paddingHorizontal: 16, paddingTop: 16 },
  tally: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginHorizontal: 16,
    paddingVertical: 9,
    borderTopWidth: 1,
    borderColor: COLORS.iconGrayBackground,
  },
  disc: { padding: 9, borderRadius: 100, backgroundColor: COLORS.newGray },
  words: { flex: 1, gap: 2, paddingLeft: 6 },
});
