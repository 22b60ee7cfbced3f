import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { Shipment } from '../records';

type Props = {
  of: Shipment | undefined;
  /** `pairs` of label and value, which wrap; or for a narrow card a running `text`. */
  as?: 'pairs' | 'text';
  /** The text is not cut after its third line. */
  isWhole?: boolean;
  /** Follows the last value, where the others have their comma. */
  end?: string;
};

/** How a foreign bid is shipped. The last date is "ETA Date" whatever the incoterm. */
export function ShipmentFacts({ of, as = 'pairs', isWhole, end = '' }: Props) {
  const pairs = [
    ['Shipment Mode', `${trimmed(of?.modeOfShipment) || 'N/A'},`],
    ['Incoterm', `${trimmed(of?.incotermsName) || 'N/A'},`],
    ['EDT Date', `${dateOr(of?.edtDate, 'N/A')},`],
    ['ETA Date', `${dateOr(of?.laycanOrEtaDate, 'N/A')}${end}`],
  ];
  if (as === 'text') {
    return (
      <CustomTextNew
        text={pairs.flat().join(' ')}
        numberOfLines={isWhole ? undefined : 3}
        txtStyle={styles.text}
      />
    );
  }
  return (
    <View style={styles.pairs}>
      {pairs.map(([label, value]) => (
        <View key={label} style={styles.pair}>
          <CustomTextNew text={label} txtStyle={styles.label} />
          <CustomTextNew text={value} txtStyle={styles.value} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { color: COLORS.graySubText, fontSize: 11, lineHeight: 16 },
  pairs: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6, rowGap: 2 },
  pair: { maxWidth: '100%', flexDirection: 'row', gap: 4 },
  label: { color: COLORS.graySubText, fontSize: 13, lineHeight: 19, fontStyle: 'italic' },
  value: { flexShrink: 1, fontSize: 13, lineHeight: 19, fontWeight: '700' },
});
