/*
 * Lists a supplier's RFQs under four tabs and opens one of them on a tap. The number of the chosen
 * tab is the only state held here: it goes into the request, and a change of it loads the list
 * again. A card turns its row's status into a colour and into the screen that a tap opens, and
 * hands the whole row on to that screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine, DocumentCard, DottedLine } from '@/ui/DocumentCard';
import { dateFormater } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import { getBiddingStatusBgColor } from '@/ui/looks/status';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';
import { RankChip } from '../common/bids/RankChip';
import { sourcingByName } from '../common/sourcing';
import { useTimeLeft } from './facts';
import { getBiddingLanding } from './operations';
import type { BiddingItem } from './records';

/**
 * Both the first tab's value and the test for whether the list loads again on return.
 */
const CURRENT = 1;

const TABS = [
  { label: 'BIDDINGS', value: CURRENT },
  { label: 'WIN', value: 2 },
  { label: 'LOST', value: 3 },
  { label: 'MISS', value: 4 },
];

/**
 * A status outside this list, "Miss" and an empty one included, leads to FaqDetails.
 */
const WITH_A_BID = ['Applied', 'Win', 'Lost'];

export function RfqBiddingIndex() {
  const user = useUser();
  const [statusTypeId, handleTopBar] = useState(CURRENT);
  const list = useList(() => getBiddingLanding(user, statusTypeId), {
    again: [statusTypeId],
    // What is over does not change while one of its cards is looked at.
    when: statusTypeId === CURRENT ? 'focus' : 'open',
  });
  return (
    <RecordList
      title="My Bidding"
      bar={{ elevation: false }}
      tabs={
        <Tabs
          of={TABS}
          look="band"
          isEven
          value={statusTypeId}
          onChange={handleTopBar}
          onAgain={list.reload}
        />
      }
      list={list}
      card={(row) => <BiddingCard biddingItem={row} />}
      wait="nowhere"
      empty={{ from: 'never' }}
    />
  );
}

/**
 * useTimeLeft is a hook called inside the markup, so it must stay out of any condition there. The
 * rank row goes by the text of the rank: 0 or a missing rank gives no row, while a 2 that
 * isRankShow does not release gives a row that reads N/A.
 */
function BiddingCard({ biddingItem }: { biddingItem: BiddingItem }) {
  const open = useOpen();
  const { status, rank, isRankShow } = biddingItem;
  const { icon, word } = sourcingByName(biddingItem.purchaseOrganizationName);
  const colours = { background: getBiddingStatusBgColor(status) };
  // Trimmed first, so " Lost " still opens BiddingDetails. Capitals count: "applied" would open
  // FaqDetails.
  const details = WITH_A_BID.includes(trimmed(status)) ? 'BiddingDetails' : 'FaqDetails';
  return (
    <DocumentCard
      head={
        <>
          <CardLine as="small" text={`Posted ${dateFormater(biddingItem.rfqDate)}`} />
          <CustomTextNew text={useTimeLeft(biddingItem)} txtStyle={styles.left} />
        </>
      }
      status={{ text: orText(status), colours }}
      onPress={() => open([details, { biddingItem }])}
    >
      <DottedLine icon={icon} facts={[`${word} RFQ`, biddingItem.requestForQuotationCode]} />
      <CardLine as="title" text={biddingItem.rfqTitle} />
      {orText(rank) !== '' && (
        <View style={styles.rank}>
          <CardLine as="small" text="Rank" />
          <RankChip text={isRankShow === true ? orText(rank) : 'N/A'} />
        </View>
      )}
    </DocumentCard>
  );
}

const styles = StyleSheet.create({
  left: { color: COLORS.primary, fontSize: 13, lineHeight: 18, fontWeight: '500' },
  rank: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 6 },
});
