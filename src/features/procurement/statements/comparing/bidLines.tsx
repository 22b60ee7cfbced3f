/*
 * Draws one line of a supplier's bid for the local and the foreign screen, as a card for the list
 * and as a sheet with the item's facts. Both cards take their quantity and description facts from
 * quantityFacts, while the foreign card and sheet also share foreignQuantity and Ports, so their
 * figures agree. Nothing here keeps state: whether the description is unfolded, which item the
 * sheet shows and what a press does come in as props.
 */
import { StyleSheet, View } from 'react-native';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { Facts, type Fact } from '@/ui/Facts';
import { cut } from '@/ui/format/cut';
import { orNA, orText, sumOf } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { Rule } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import type { PortRate, QuotationLine } from '../../common/bids/records';
import { ItemFactsSheet, quantityFact } from '../../common/ItemFacts';
import { portsOf } from '../lists';
import { ItemTitle } from '../parts/ItemSummary';

// A line of a supplier's last bid, as a card and as a sheet.

type CardProps = {
  line: QuotationLine;
  isDescriptionShow: boolean;
  /**
   * Flips isDescriptionShow in the parent; the card changes once the prop comes back changed.
   */
  onDescription: () => void;
  /** Opens the sheet. */
  onShow: () => void;
};

type SheetProps = { item: QuotationLine | undefined; open: boolean; onClose: () => void };

/**
 * Limits the name on the local card to 28 characters: 29 letters come out as 28 and "...". The
 * foreign card passes the full name and sets lines={1} instead.
 */
const nameCutter = (name: unknown) => cut(orText(name), 28);

export function LocalLine(card: CardProps) {
  const { line } = card;
  const currency = orText(line.currencyCode);
  // An amount that orText turns into an empty string stays empty, so the currency code doesn't
  // stand there alone. An amount of 0 counts as empty too.
  const money = (amount: unknown) => orText(amount) && `${currency} ${orText(amount)}`;
  // A missing VAT adds nothing: 0.1 and 0.2 give 0.3, and 1000 alone stays 1000. The sum is shown
  // only when the line has an amount of its own, so an amount of 0 with a VAT of 150 leaves the
  // fact blank.
  const total = sumOf([line.totalAmount, line.totalVatAmount]);
  return (
    <Card style={styles.card}>
      <ItemTitle
        text={`[${orText(line.itemCode)}] ${nameCutter(line.itemName)}`}
        onPress={card.onShow}
      />
      <CardLine as="small" text={line.itemDescription} />
      <Facts
        values="in a column"
        facts={[
          ...quantityFacts(card, orText(line.rfqquantity), orText(line.description)),
          { label: 'Supplier Rate', value: money(line.supplierRate) },
          { label: 'Amount', value: money(line.totalAmount) },
          { label: 'Vat %', value: orText(line.vatPercentage) },
          { label: 'Vat Amount', value: money(line.totalVatAmount) },
          { label: 'Total Amount', value: orText(line.totalAmount) && `${currency}${total}` },
        ]}
      />
    </Card>
  );
}

/**
 * The item may be undefined while the sheet is closed, hence the optional reads.
 */
export const LocalLineSheet = ({ item, ...sheet }: SheetProps) => (
  <ItemFactsSheet
    {...sheet}
    item={item}
    hasDescription
    above={[quantityFact('RFQ Quantity', item?.rfqquantity, item?.uoMname)]}
  />
);

/**
 * Without a quantity or a unit it reads "0 N/A", also when there is no line at all.
 */
const foreignQuantity = (line: QuotationLine | undefined) =>
  `${orText(line?.rfqquantity, '0')} ${orNA(line?.uoMname)}`;

/**
 * The title and the link at the foot call the same onShow, so both lead to the sheet, where the
 * ports are listed again.
 */
export function ForeignLine(card: CardProps) {
  const { line, onShow } = card;
  return (
    <Card style={styles.card}>
      <ItemTitle
        text={`[${orText(line.itemCode)}] ${orText(line.itemName)}`}
        lines={1}
        onPress={onShow}
      />
      <CardLine as="small" text={orNA(line.itemDescription)} />
      <Facts
        values="in a column"
        facts={quantityFacts(card, foreignQuantity(line), orNA(line.description))}
      />
      <Ports line={line} gap=" " />
      <View style={styles.link}>
        <TextLink text="Port, rate & charge" iconBehind="chevron-right" onPress={onShow} />
      </View>
    </Card>
  );
}

/**
 * The bidding description stands here whether or not the card has it unfolded, with "N/A" for a
 * missing one.
 */
export const ForeignLineSheet = ({ item, ...sheet }: SheetProps) => (
  <ItemFactsSheet
    {...sheet}
    share={1 / 1.4}
    item={item}
    alt="N/A"
    hasDescription
    values="in a column"
    below={[
      { label: 'RFQ Qty', value: foreignQuantity(item) },
      { label: 'Bidding Description', value: orNA(item?.description) },
    ]}
  >
    <Ports line={item} gap="" />
  </ItemFactsSheet>
);

/** The quantity, with the button that unfolds the supplier's words under it. */
const quantityFacts = (card: CardProps, quantity: string, description: string): Fact[] => [
  {
    label: 'RFQ Qty',
    value: (
      <View style={styles.quantity}>
        <IconButton
          name={card.isDescriptionShow ? 'chat' : 'chat-bubble-outline'}
          label={`${card.isDescriptionShow ? 'Hide' : 'Show'} bidding description`}
          size={18}
          color={COLORS.primary}
          onPress={card.onDescription}
          style={styles.bubble}
        />
        <CustomTextNew text={quantity} txtStyle={styles.figure} />
      </View>
    ),
  },
  { label: 'Bidding Description', value: description, when: card.isDescriptionShow },
];

/** `gap` stands before each of the two amounts. */
function Ports({ line, gap }: { line: QuotationLine | undefined; gap: string }) {
  // The heading is drawn whatever the count, so a line without ports still has its "Port & Rate"
  // row.
  const ports = portsOf(line);
  // A port has no currency of its own and takes the line's; the converted amount is labelled BDT.
  // With 21.5 USD and 2580, a gap of one blank gives "Salalah — USD 21.5 | BDT: 2580", and an
  // empty gap "Salalah —USD 21.5 | BDT:2580".
  const priced = ({ portName, rate, convertedAmount }: PortRate) =>
    `${orNA(portName)} —${gap}${orNA(line?.currencyCode)} ${orText(rate, '0')} | BDT:${gap}${orText(convertedAmount, '0')}`;
  return (
    <View style={styles.ports}>
      <Rule />
      <CustomTextNew text={`Port & Rate(${ports.length})`} subTxt lineHight={20} padTop={4} />
      {ports.map((port, at) => (
        <View key={at} style={styles.port}>
          <CardLine as="label" text={priced(port)} />
          <CardLine as="small" text={`Remarks — ${orText(port.portRemarks)}`} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 6 },
  quantity: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  figure: {
    flexShrink: 1,
    color: COLORS.textNewBold,
    fontSize: 14,
    fontWeight: '500',
    lineHeight: 20,
  },
  // It takes the room of its icon, and a thumb's press all the same.
  bubble: { margin: -13 },
  ports: { gap: 6 },
  port: {
    gap: 2,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: COLORS.newGray,
  },
  link: { alignItems: 'flex-start', paddingVertical: 10 },
});
