/*
 * Draws one line of a bid with the quantity asked for, the previous rate and the field for a new
 * one. The card holds no state of its own: its fields write into the page's form, and the page
 * joins those values with the bid's lines when it saves. A press on the name hands the line back
 * to the page, while a press on the rank opens the chat screen.
 */
import type { UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { orNA, orText, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { RankChip } from '../common/bids/RankChip';
import type { QuotationLine } from '../common/bids/records';
import { unitOf } from '../common/units';
import type { RateValues } from './rules';

type Props = {
  line: QuotationLine;
  /** The line's position in the bid. */
  at: number;
  /**
   * The page's one form, shared by all cards. As the values live there, a rate is not lost when
   * the list drops a card that has been scrolled away.
   */
  form: UseFormReturn<RateValues>;
  /** In which the typed rate will be taken, like the one before it. */
  currency: string;
  /** Once the supplier has bid, the description is its own and is only read. */
  isApplied: boolean;
  /**
   * Gets this card's line when the name row is pressed. The sheet that shows it belongs to the
   * page, so there need not be one in every card.
   */
  onShow: (line: QuotationLine) => void;
};

/** One line of a local supplier's bid, with the field for its new rate. */
export function RateCard({ line, at, form, currency, isApplied, onShow }: Props) {
  const open = useOpen();
  // Also the accessible name of the card's group. The fields have the same labels on every card,
  // so this name is what tells them apart.
  const name = orNA(line.itemName);
  const unit = unitOf(line, 'N/A');
  // The field names are made from `at`: the third card has position 2 and writes to `lines.2.rate`
  // and `lines.2.description`. The position must therefore be that of the line in the loaded bid,
  // or a rate would be stored with another item. Once the supplier has bid, no description field
  // is drawn, and the card takes a rate alone.
  return (
    <Card role="group" aria-label={name} style={styles.card}>
      <Box onPress={() => onShow(line)} hitSlop={8} style={styles.row}>
        <CustomTextNew text={name} numberOfLines={1} txtStyle={styles.name} />
        <Icon name="chevron-right" color={COLORS.graySubText} />
      </Box>
      <View style={styles.row}>
        <Captioned caption="RFQ Quantity" text={`${orText(line.rfqquantity, '0')} ${unit}`} />
        <Box onPress={() => open(['SupplierChat'])} hitSlop={10}>
          <RankChip text={`Rank: ${orNA(line.rank)}`} />
        </Box>
      </View>
      <Captioned caption="Previous Rate" text={`${currency} ${plain(line.supplierRate)}`} />
      <FigureInput
        name={`lines.${at}.rate`}
        control={form.control}
        label={isApplied ? 'Negotiate Rate' : 'Supplier Rate'}
        placeholder="Enter Rate"
        keyboardType="number-pad"
        rightIcon={() => <CustomTextNew text={currency} subTxt txtSize={13} />}
      />
      {isApplied ? (
        <Captioned caption="Description" text={orNA(line.description)} maxLines={3} />
      ) : (
        <CustomInputNew
          name={`lines.${at}.description`}
          control={form.control}
          label="Description"
          placeholder="Enter Description"
        />
      )}
    </Card>
  );
}

/**
 * The description is the one text that passes `maxLines`, as it is free text and could make a card
 * very tall.
 */
const Captioned = (props: { caption: string; text: string; maxLines?: number }) => (
  <View style={styles.captioned}>
    <CardLine as="small" text={props.caption} />
    <CustomTextNew text={props.text} numberOfLines={props.maxLines} txtStyle={styles.value} />
  </View>
);

/**
 * `flex: 1` gives the name the width left beside the chevron, so a long name is cut short and does
 * not push the icon out. `flexShrink` likewise lets the quantity give way to the rank chip.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 16, marginTop: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  name: { flex: 1, color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  captioned: { flexShrink: 1 },
  value: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22 },
});
