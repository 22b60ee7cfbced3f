/*
 * Lets a user take a quantity of one foreign bid, pick one of its ports and enter a freight charge
 * for each port. The typed figures belong to the caller's form, reached through `control` and
 * field paths, while the chosen port is a plain position that the caller holds. A press on another
 * port goes out through `onChoose`, and the mark moves only once the caller passes a new `chosen`.
 * Positions follow the order of `portsOf(bid)`, which links choice, freight field and row.
 */
import type { Control, FieldValues, Path } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useOpen } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import type { InputProps } from '@/ui/fields/CustomInputNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { notBelowZero } from '@/ui/fields/figures';
import { orNA, orText, plain } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import type { PortRate } from '../../common/bids/records';
import { portsOf } from '../lists';
import type { ItemBid } from '../records';
import { ShopHead } from './BidderRow';
import { Aside } from './ItemSummary';
import { foreignTerms } from './terms';
import { TermsChip } from './TermsChip';

type Props<Form extends FieldValues> = {
  bid: ItemBid;
  /**
   * Shown at the right of the quantity field only; the freight fields carry the bid's currency
   * there instead.
   */
  unit: string | undefined;
  /**
   * Must come from the same form as the two kinds of path below, as every entry of the card
   * registers with it. The shared `Form` type lets the compiler check the paths against it.
   */
  control: Control<Form>;
  /** The form's fields. Who is to get nothing has a taken quantity of 0. */
  quantityField: Path<Form>;
  /** The quantity that the screen begins with. */
  proposed?: string;
  /**
   * Called for each port while the card renders, so it should only work out a path. Two ports must
   * not get the same one, or their inputs would share a single value: three ports ask for
   * positions 0, 1 and 2.
   */
  freightField: (at: number, port: PortRate) => Path<Form>;
  /** The position of the chosen port. */
  chosen: number;
  /** Another one than that. */
  onChoose: (at: number, port: PortRate) => void;
  /** Stands for missing remarks. */
  noRemarks?: string;
};

/** A foreign bid for one item: how much of it is taken, through which port, at what freight. */
export function PortChoiceCard<Form extends FieldValues>(props: Props<Form>) {
  // `chosen` is compared with each row's position, so a number outside the list, such as -1,
  // leaves every port unmarked. With 1 chosen, a press on row 1 does nothing, and a press on row 0
  // calls `onChoose(0, port)`.
  const { bid, unit, control, quantityField, freightField, chosen, onChoose, noRemarks } = props;
  const open = useOpen();
  // Read once for the bid, so that a port's spoken label, its visible rate and the unit of its
  // freight field agree.
  const currency = orNA(bid.currencyCode);
  return (
    <Card role="group" aria-label={orNA(bid.businessPartnerName)} style={styles.card}>
      <ShopHead bidder={bid} words={{ noName: 'N/A', noMail: 'N/A' }} />
      <CardLine text={`Description ${orNA(bid.description)}`} />
      <View style={styles.row}>
        <View style={styles.wide}>
          <TermsChip onPress={() => open(foreignTerms(bid))} />
        </View>
        <Entry
          label="Taken Quantity"
          unit={orNA(unit)}
          name={quantityField}
          control={control}
          proposed={props.proposed}
          refuse={notBelowZero({ field: 'emptied' })}
        />
      </View>
      <Rule />
      <View style={styles.head}>
        <View style={styles.wide}>
          <CardLine as="label" text="PORT & RATES" />
          <Aside text="*Please select port (Required)" />
        </View>
        <View style={styles.entry}>
          <CardLine as="label" text="Freight Charge" />
        </View>
      </View>
      {portsOf(bid).map((port, at) => (
        <View key={at} style={styles.row}>
          <Choice
            label={`${orNA(port.portName)}, ${currency} ${orNA(port.rate)}`}
            isChosen={at === chosen}
            onPress={() => at !== chosen && onChoose(at, port)}
            style={styles.wide}
          >
            <CardLine as="title" text={`${currency} ${orNA(port.rate)}`} />
            <Aside text={orNA(port.portName)} />
            <CardLine as="small" text={orText(port.portRemarks, noRemarks)} />
          </Choice>
          <Entry
            spoken={`Freight Charge, ${orNA(port.portName)}`}
            unit={currency}
            name={freightField(at, port)}
            control={control}
            proposed={plain(port.freightCharge)}
          />
        </View>
      ))}
    </Card>
  );
}

type EntryProps<Form extends FieldValues> = InputProps<Form> & { spoken?: string; unit: string };

/**
 * `unit` and `spoken` are taken out here, and the remaining props go on to the input as they are.
 */
function Entry<Form extends FieldValues>({ unit, spoken, ...field }: EntryProps<Form>) {
  // The spread comes first, so the label, style and icon set here win over any in `field`. The
  // quantity is spoken by its visible label; a freight entry has none, as its title stands once
  // above the column, and so it brings `spoken` with the port's name.
  return (
    <FigureInput
      {...field}
      aria-label={spoken ?? field.label}
      inputMainStyle={styles.entry}
      rightIcon={() => <CustomTextNew text={unit} subTxt txtSize={13} />}
    />
  );
}

/**
 * `entry` sizes both the inputs and the box around the freight title, and `row` and `head` share a
 * gap of 12, so the title stands over its column. In a width of 324 the `wide` part gets 324 - 12
 * - 124 = 188. A change to one of these needs the same in the other.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  head: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
  entry: { width: 124 },
});
