/*
 * Lists an RFQ's bidders as cards on which a press gives or frees the first or second place. The
 * holders live in the draft behind usePlaces, not in this screen: effectOfPress judges a press
 * from them, the handler writes the change back, and the ticks are worked out from the same
 * holders. The local and the foreign screen are one component that differs only in its Picker
 * settings.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { useGoBack, useOpen, type ScreenProps, type To } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { currencyOf } from '../../../common/currency';
import { getSupplierStatementLandingData } from '../../operations';
import { BidderRow, type BidderWords } from '../../parts/BidderRow';
import { ordinalOf } from '../../parts/PlaceCard';
import { foreignTerms, localTerms } from '../../parts/terms';
import { TermsChip } from '../../parts/TermsChip';
import type { SupplierStatement } from '../../records';
import { MakingPage } from '../MakingPage';
import { effectOfPress, type PlaceNo } from './places';
import { usePlaces } from './usePlaces';

/** `isSelected` is the server's own mark, which no choice changes. */
type Bidder = SupplierStatement & { isSelected?: boolean };

type Picker = {
  button: string;
  words?: BidderWords;
  amount?: (bidder: Bidder) => string;
  /** A holder has its place's number beside the tick. */
  showsPlace?: boolean;
  terms: (bidder: Bidder) => To;
};

type Props = ScreenProps<{ place: PlaceNo; rfqId: number | undefined }>;

/** Gives one place to one of the RFQ's bidders. A choice holds at once, however the screen is left. */
function PlacePicker({ route, picker }: Props & { picker: Picker }) {
  const { rfqId } = route.params;
  // Whatever is not exactly 1 counts as the second place, so the code below deals with two cases
  // only.
  const place = route.params.place === 1 ? 1 : 2;
  const open = useOpen();
  const close = useGoBack();
  const places = usePlaces(rfqId);
  const { record, ...load } = useRecord(() => getSupplierStatementLandingData(rfqId), {
    when: 'open',
    ...about(rfqId),
  });

  function card(bidder: Bidder) {
    const partner = bidder.businessPartnerId;
    const effect = effectOfPress(places.holders, place, partner);
    // Counted from 1, with 0 for a bidder that holds no place: with A and B held, B gives 1 + 1 =
    // 2. The check on `one` keeps a free place from matching a bidder without an id.
    const holds = places.holders.findIndex((one) => one && one.businessPartnerId === partner) + 1;
    // Of the four effects only two change the draft. On 'nothing' the row can still be pressed,
    // without result, until the holder is freed. The place number must go along with the bidder,
    // as holdersOf finds each holder by it.
    function addSupplierHandler() {
      if (effect === 'takes the place') places.put({ ...bidder, placeNoForCs: place, rfqId });
      if (effect === 'frees the place') places.remove(bidder);
    }
    return (
      <Card
        role="group"
        aria-label={orText(bidder.businessPartnerName)}
        style={[styles.card, bidder.isSelected === true && styles.marked]}
      >
        <BidderRow
          bidder={bidder}
          words={picker.words}
          amount={picker.amount?.(bidder)}
          onPress={effect === 'cannot be pressed' ? undefined : addSupplierHandler}
          aside={<PlaceHeld place={holds} showsPlace={picker.showsPlace} />}
          style={styles.row}
        >
          <TermsChip onPress={() => open(picker.terms(bidder))} />
        </BidderRow>
      </Card>
    );
  }

  return (
    <MakingPage
      list={{ ...load, rows: asList<Bidder>(record?.data) }}
      head={<BlockHead title={`Select ${ordinalOf(place === 1)} Place Supplier`} />}
      card={card}
      button={[picker.button, close]}
    />
  );
}

/** It keeps its room in a row that holds no place, so that a choice moves no text. */
const PlaceHeld = ({ place, showsPlace }: { place: number; showsPlace?: boolean }) => (
  <View style={styles.held}>
    {place > 0 && (
      <View role="img" aria-label={`Holds the ${ordinalOf(place === 1)} place`}>
        <Icon name="check-circle" color={COLORS.primary} />
      </View>
    )}
    {showsPlace && <CustomTextNew text={place} txtStyle={styles.number} />}
  </View>
);

const LOCAL: Picker = {
  button: 'Next',
  // The currency is put in front only if there is a text for the total, so it never stands alone.
  amount: (bidder) => orText(bidder.totalAmount) && `${currencyOf(bidder)} ${bidder.totalAmount}`,
  showsPlace: true,
  terms: localTerms,
};

/**
 * Without `amount` and `showsPlace`, a row is given no total and a holder shows the tick without a
 * number.
 */
const FOREIGN: Picker = {
  button: 'Add',
  words: { noRank: '0', noMail: 'N/A' },
  terms: foreignTerms,
};

export const FirstAndSecondPlaceSupplier = (props: Props) => (
  <PlacePicker {...props} picker={LOCAL} />
);

export const FirstAndSecondPlaceSupplierForeign = (props: Props) => (
  <PlacePicker {...props} picker={FOREIGN} />
);

/**
 * The number is a circle: its radius of 11 is half its width and line height of 22. It fits the 24
 * of `held`, which must stay fixed for the texts to keep their place.
 */
const styles = StyleSheet.create({
  card: { padding: 0 },
  marked: { backgroundColor: COLORS.lightPrimary2 },
  row: { padding: 16 },
  held: { width: 24, alignItems: 'center', gap: 6 },
  number: {
    width: 22,
    overflow: 'hidden',
    borderRadius: 11,
    backgroundColor: COLORS.textNewColor,
    color: COLORS.white,
    fontSize: 12,
    lineHeight: 22,
    fontWeight: '600',
    textAlign: 'center',
  },
});
