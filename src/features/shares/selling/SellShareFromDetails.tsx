/*
 * Lists the bids for the advert in the route and sells to the bidder whose button is pressed. The
 * press hands the bid to one shared action, which asks for confirmation, sends the sale and goes
 * back one screen when it succeeds. The head and the question use the same texts of the advert.
 */
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { RecordList } from '@/patterns/lists/RecordList';
import { about, useList } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { figure, nameAndId, orText } from '@/ui/format/fallbacks';
import { PairsCard } from '@/ui/PairsCard';
import { PersonTexts } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { getSharesBidList, soldThisShare } from '../operations';
import type { ShareAdvert, ShareBid } from '../records';
import { saysOfSale } from './saysOfSale';

/** Sells an advert to one of the colleagues who asked for it. */
export function SellShareFromDetails({ route }: ScreenProps<{ item: ShareAdvert }>) {
  // Without an item the screen still draws, with the fallback texts in its head.
  const { item: advert = {} } = route.params;
  const { intEmployeeId } = useUser();
  const bids = useList(() => getSharesBidList(advert), about(advert.advertiseId));
  // The rate has to come from the advert, as a bid carries none.
  const [company, quantity, rate] = [
    orText(advert.businessUnitName),
    figure(advert.shareQty),
    figure(advert.shareRate),
  ];

  // One sale for the whole screen, whoever it is to.
  const sell = useAction({
    decides: () => [advert],
    call: (bid: ShareBid) => soldThisShare(intEmployeeId, bid),
    // The quantity is the bid's, not the advert's: of an advert over 12 a colleague may get 10,
    // and the question then ends in "(Qty:10 Rate:0)" if the advert has no rate.
    ask(bid) {
      const buyer = nameAndId(bid.buyerEmployeeName, bid.buyerEmployeeId);
      const price = `(Qty:${figure(bid.shareQty)} Rate:${rate})`;
      return { text: `Sell the share to ${buyer} . ${company}${price}`, word: 'Sell' };
    },
    says: saysOfSale('Share Sold Successfully'),
    back: 1,
  });

  // A running sale makes the list busy just as loading does. The dialog is drawn once beside the
  // cards, since the action is shared by them, and without it the question would not appear.
  return (
    <RecordList
      title="Share Bidder List"
      list={{ ...bids, busy: bids.busy || sell.busy }}
      wait="over"
      empty={{ from: 'never' }}
      head={<PairsCard lines={[[company], [`Qty: ${quantity} | Rate: ${rate}`]]} />}
      card={(bid) => (
        <View style={styles.bidder}>
          <PersonTexts
            name={orText(bid.buyerEmployeeName)}
            employeeId={bid.buyerEmployeeId}
            lines={[bid.buyerDesignation]}
          />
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
});
