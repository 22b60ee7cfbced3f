import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { currencyOf } from '../../common/currency';
import type { SupplierStatement } from '../records';
import { TermsChip } from './TermsChip';

export type Place = {
  /** Whatever is not the first place is the second. How that is told differs from screen to screen. */
  isFirst: boolean;
  /** In place of the usual blue or grey. */
  colour?: string;
};

export const ordinalOf = (isFirst: boolean) => (isFirst ? '1st' : '2nd');

export const FIRST_PLACE_BLUE = '#0086C9';

const colourOf = ({ isFirst, colour }: Place) =>
  colour ?? (isFirst ? FIRST_PLACE_BLUE : COLORS.graySubText);

export const PlaceChip = (place: Place) => (
  <StatusChip
    text={`${ordinalOf(place.isFirst)} Place Choice`}
    colours={{ background: colourOf(place) }}
    style={styles.chip}
  />
);

type Props = Place & {
  holder: SupplierStatement | undefined;
  /** Stands for a missing name. */
  noName?: string;
  /** Beside the chip. It leads nowhere. */
  hasArrow?: boolean;
  /** `PlaceTotals` or `ShipmentFacts`: over the phone and mail, or under them. */
  above?: ReactNode;
  below?: ReactNode;
  onTerms: () => void;
  /** Puts a cross into the band. */
  onRemove?: () => void;
};

/** The supplier that holds a place. The card itself takes no press. */
export function PlaceCard(props: Props) {
  const { holder, noName, hasArrow, above, below, onTerms, onRemove, ...place } = props;
  const name = orText(holder?.businessPartnerName, noName);
  return (
    <Card role="group" aria-label={`${ordinalOf(place.isFirst)} place`} style={styles.card}>
      <View style={[styles.band, { backgroundColor: colourOf(place) }]}>
        <CustomTextNew text={`Rank - ${orText(holder?.rank, '0')}`} txtStyle={styles.rank} />
        {onRemove && (
          <IconButton
            removes
            name="close"
            size={20}
            color={COLORS.white}
            label={`Remove ${name}`}
            onPress={onRemove}
            style={styles.remove}
          />
        )}
      </View>
      <View style={styles.body}>
        <CustomTextNew text={name} numberOfLines={2} txtStyle={styles.name} />
        {/* From here down, two cards line up whatever the length of their names. */}
        <View style={styles.facts}>
          <View style={styles.place}>
            <PlaceChip {...place} />
            {hasArrow && <Icon name="chevron-right" size={18} color={COLORS.graySubText} />}
          </View>
          {above}
          <Contact icon="phone" text={holder?.contactNumber} />
          <Contact icon="mail-outline" text={holder?.email} />
          {below}
          <TermsChip onPress={onTerms} isWide />
        </View>
      </View>
    </Card>
  );
}

const Contact = ({ icon, text }: { icon: string; text: unknown }) => (
  <View style={styles.contact}>
    <Icon name={icon} size={14} color={COLORS.graySubText} />
    <CustomTextNew text={trimmed(text) || 'N/A'} txtStyle={styles.contactText} />
  </View>
);

type TotalsProps = { holder: SupplierStatement; noTotal?: string };

/** A local bid's discount and total. */
export function PlaceTotals({ holder, noTotal = '0' }: TotalsProps) {
  const currency = currencyOf(holder);
  const lines = [
    `Discount: ${currency} ${orText(holder.grossDiscount, '0')}`,
    `Total: ${currency} ${orText(holder.totalAmount, noTotal)}`,
  ];
  return (
    <View>
      {lines.map((line) => (
        <CustomTextNew key={line} text={line} txtSize={12} lineHight={18} txtWeight="600" />
      ))}
    </View>
  );
}

/** Cards side by side, two in a row and equally high. One alone keeps its half. */
export const PlaceCards = ({ children }: { children: ReactNode }) => (
  <View style={styles.cards}>
    {Children.toArray(children).map((card, at) => (
      <View key={at} style={styles.half}>
        {card}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5 },
  half: { width: '50%', paddingHorizontal: 5 },
  card: { flexGrow: 1, padding: 0, borderWidth: 1, borderColor: COLORS.iconGrayBackground },
  band: {
    justifyContent: 'center',
    minHeight: 32,
    margin: -1,
    paddingHorizontal: 9,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  rank: { color: COLORS.white, fontSize: 13, fontWeight: '600' },
  remove: { position: 'absolute', top: -6, right: -4 },
  body: { flexGrow: 1, gap: 6, paddingVertical: 10, paddingHorizontal: 7 },
  name: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 20, fontWeight: '600' },
  facts: { marginTop: 'auto', gap: 6 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  chip: { flexShrink: 1, alignSelf: 'flex-start' },
  contact: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  contactText: { flex: 1, minWidth: 0, fontSize: 11, lineHeight: 16 },
});
