/*
 * Draws the inputs for one item of a local bid and shows the VAT amount and total that follow from
 * them. The typed values live in the parent's form under the item's index; this component only
 * watches its own rate and VAT and passes them to typedFigures. The rate is held to the earlier
 * one where there is one, and VAT may not be negative.
 */
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { notAbove, notBelowZero } from '@/ui/fields/figures';
import { cut } from '@/ui/format/cut';
import { amountOf, orNA, orText, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import type { LocalBidValues } from '../common/bids/bodies';
import { RankChip } from '../common/bids/RankChip';
import { typedFigures } from './figures';
import type { BiddingItemLine } from './records';

/**
 * "as const" keeps the field and tone as literal types instead of widening them to string.
 */
const emptied = (say: string) => ({ field: 'emptied', tone: 'warning', say }) as const;

/**
 * An earlier rate of 120 makes 120 the limit. At 0 there is no check at all, because a limit of 0
 * would refuse every real rate.
 */
const upToEarlier = (rate: number) =>
  rate > 0 ? notAbove(rate, emptied('You can not add more than previous rate')) : undefined;

/**
 * Depends on no line, so one check serves them all; the rate's check has to be made for each line.
 */
const noNegativeVat = notBelowZero(emptied('You can not enter negative value for VAT'));

type Props = {
  form: UseFormReturn<LocalBidValues>;
  /**
   * Position in the form's lines. It has to be the index of this same item in the RFQ lines.
   */
  at: number;
  line: BiddingItemLine;
  /** In taka. The new one may not be above it. */
  earlierRate: number | undefined;
};

/** One item of a local bid. Its figures follow what is typed; its arrow leads nowhere. */
export function LocalLine({ form, at, line, earlierRate }: Props) {
  const { control, formState } = form;
  // Watches two paths only, so typing in another item's fields does not trigger this subscription.
  const [rate, vat] = useWatch({ control, name: [`lines.${at}.rate`, `lines.${at}.vat`] });
  const { quantity, vatAmount, total } = typedFigures(line, { rate, vat });
  // Kept whole for the accessibility label, while the visible title is cut at 32.
  const name = orText(line.itemName);
  const number = { control, placeholder: '0.00', keyboardType: 'number-pad' } as const;
  // The proposed rate is the earlier bid's, and the proposed VAT is the form's default for this
  // index, not what is being typed.
  return (
    <View role="group" aria-label={name} style={styles.block}>
      <View style={styles.head}>
        <View style={styles.row}>
          <View style={styles.name}>
            <CardLine as="title" text={cut(name, 32)} />
          </View>
          <Icon name="chevron-right" color={COLORS.graySubText} />
        </View>
        <View style={styles.row}>
          <View style={styles.wide}>
            <CardLine as="small" text="Request Qty" />
            <CustomTextNew text={quantity} txtStyle={styles.figure} />
          </View>
          <RankChip text={`Rank: ${orNA(line.rank)}`} />
        </View>
      </View>
      <FigureInput
        {...number}
        name={`lines.${at}.rate`}
        label="Unit Rate(BDT)"
        refuse={upToEarlier(amountOf(earlierRate))}
        proposed={plain(earlierRate)}
      />
      <View style={styles.vat}>
        <FigureInput
          {...number}
          name={`lines.${at}.vat`}
          label="Vat % (BDT)"
          refuse={noNegativeVat}
          proposed={formState.defaultValues?.lines?.[at]?.vat}
          inputMainStyle={styles.wide}
        />
        <CustomTextNew
          text={`Vat Amount = ${vatAmount ?? ''}`}
          txtStyle={[styles.figure, styles.vatAmount]}
        />
      </View>
      <View style={[styles.row, styles.total]}>
        <CardLine as="small" text="Item Total Amount (BDT)" />
        <CustomTextNew text={total} txtStyle={[styles.figure, styles.wide, styles.sum]} />
      </View>
      <CustomInputNew
        control={control}
        name={`lines.${at}.description`}
        label="Description"
        placeholder="Write Something"
        multiline
      />
    </View>
  );
}

/**
 * The VAT row splits its width 1 to 1.4. In a block 360 wide, padding and gap leave 312, so the
 * input gets 130 and the amount 182.
 */
const styles = StyleSheet.create({
  block: { gap: 16, padding: 16, paddingBottom: 20 },
  head: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  wide: { flex: 1 },
  figure: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 20, fontWeight: '500' },
  vat: { flexDirection: 'row', alignItems: 'flex-end', gap: 16 },
  vatAmount: { flex: 1.4, paddingBottom: 10, textAlign: 'right' },
  total: { minHeight: 40, paddingHorizontal: 12, borderRadius: 8, backgroundColor: COLORS.newGray },
  sum: { fontWeight: '700', textAlign: 'right' },
});
