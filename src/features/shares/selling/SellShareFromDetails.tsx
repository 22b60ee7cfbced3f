import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { RecordList } from '@/patterns/lists/RecordList';
import { about, useList } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { figure, orText } from '@/ui/format/fallbacks';
import { PairsCard } from '@/ui/PairsCard';
import { COLORS } from '@/ui/theme';
import { getSharesBidList, soldThisShare } from '../operations';
import type { ShareAdvert, ShareBid } from '../records';
import { saysOfSale } from './saysOfSale';

/** Sells an advert to one of the colleagues who asked for it. */
export function SellShareFromDetails({ route }: ScreenProps<{ item: ShareAdvert }>) {
  const { item: advert = {} } = route.params;
  const { intEmployeeId } = useUser();
  const bids = useList(() => getSharesBidList(advert), about(advert.advertiseId));
  const [company, quantity, rate] = [
    orText(advert.businessUnitName),
    figure(advert.shareQty),
    figure(advert.shareRate),
  ];

  // One sale for the whole screen, whoever it is to.
  const sell = useAction({
    decides: () => [advert],
    call: (bid: ShareBid) => soldThisShare(intEmployeeId, bid),
    ask: (bid) => ({
      text: `Sell the share to ${orText(bid.buyerEmployeeName)} . ${company}(Qty:${figure(bid.shareQty)} Rate:${rate})`,
      word: 'Sell',
    }),
    says: saysOfSale('Share Sold Successfully'),
    back: 1,
  });

  return (
    <RecordList
      title="Share Bidder List"
      list={{ ...bids, busy: bids.busy || sell.busy }}
      wait="over"
      empty={{ from: 'never' }}
      head={<PairsCard lines={[[company], [`Qty: ${quantity} | Rate: ${rate}`]]} />}
      card={(bid) => (
        <View style={styles.bidder}>
          <CustomTextNew text={orText(bid.buyerEmployeeName)} txtStyle={styles.name} />
          <CustomButtonNew btnText="Sell" onBtnPress={() => sell.run(bid)} />
        </View>
      )}
    >
      {sell.dialog}
    </RecordList>
  );
}

const styles = StyleSheet.create({
  bidder: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.iconGrayBackground,
  },
  name: { flex: 1, fontSize: 15, lineHeight: 22 },
});
