/*
 * Lists the recorded Wi-Fi zones, each as a card of labelled values, with a way on to
 * `WifiZoneCreate`. `getWifiZones` feeds `useList`, and `RecordList` draws the result with `card`.
 * `card` walks `LABELS`, so the order of that table is the order on the card.
 */
import { StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { getWifiZones, type WifiRouterZone } from './operations';

/** The first has a line to itself; the others stand in pairs. */
const LABELS: [keyof WifiRouterZone, string][] = [
  ['wifiName', 'WiFi Name:'],
  ['macaddress', 'MAC Address:'],
  ['floorName', 'Floor Name:'],
  ['zoneName', 'Zone Name:'],
  ['longitude', 'Longitude:'],
  ['latitude', 'Latitude:'],
  ['rssi', 'RSSI:'],
];

export function WifiZoneMainIndex() {
  return (
    <RecordList
      title="Wifi Zone"
      list={useList(getWifiZones)}
      card={card}
      wait="over"
      empty={{ from: 'never' }}
      add={['WifiZoneCreate']}
    />
  );
}

/**
 * The pair at index 0 takes the full width and the larger `name` style; the other six fill three
 * rows of two. Whichever field is put first in `LABELS` gets that place.
 */
const card = (zone: WifiRouterZone) => (
  <Card style={styles.card}>
    {LABELS.map(([field, label], at) => (
      <View key={field} style={at === 0 ? styles.whole : styles.half}>
        <CustomTextNew text={label} subTxt txtSize={12} lineHight={18} />
        <CustomTextNew
          text={orText(zone[field])}
          txtStyle={[styles.value, at === 0 && styles.name]}
        />
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  whole: { width: '100%' },
  half: { width: '50%', paddingRight: 8 },
  value: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 20 },
  name: { fontSize: 16, fontWeight: '600' },
});
