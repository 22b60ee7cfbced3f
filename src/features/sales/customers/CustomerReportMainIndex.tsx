/*
 * Lists delivery challans for one business unit, split by tab into those awaiting receipt and
 * those received. The chosen tab is a boolean that goes into the query itself, so each tab asks
 * the server for its own rows and nothing is filtered on the device. The status chip reads the
 * flag on the row, not the tab. Pressing a card hands the whole row to the detail screen.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { useChosenUnit } from '@/session/workingUnit';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { DocumentCard } from '@/ui/DocumentCard';
import { orNA } from '@/ui/format/fallbacks';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';
import { getChallanStatus, type ChallanStatusRow } from './operations';

/** By whether the deliveries have been received. */
const TABS = [
  { label: 'Pending', value: false },
  { label: 'Delivery', value: true },
];

/** By the delivery itself, whichever tab it came under. */
const getStatusColour = ({ IsReceived }: ChallanStatusRow) =>
  IsReceived
    ? { text: 'Delivery', colours: { background: COLORS.primary } }
    : { text: 'Pending', colours: { background: COLORS.yellow } };

export function CustomerReportMainIndex() {
  const user = useUser();
  // The unit chosen for the session wins over the user's own. `??` falls back on null or undefined
  // alone, so a chosen value of 0 would stand.
  const unit = useChosenUnit()?.value ?? user.intBusinessUnitId;
  const open = useOpen();
  const [isReceived, setIsReceived] = useState(false);
  // The request closes over the unit and the tab, so both are named in `refresh`. One left out
  // could leave rows of the former choice on show.
  const list = useList(() => getChallanStatus(user, unit, isReceived), {
    refresh: [unit, isReceived],
  });
  return (
    <RecordList
      title="Delivery Report"
      list={list}
      wait="over"
      tabs={
        <Tabs
          look="pill"
          of={TABS}
          value={isReceived}
          onChange={setIsReceived}
          onAgain={list.reload}
        />
      }
      card={(row) => (
        <DocumentCard
          head={<Labelled facts={[['Delivery Code', row.strDeliveryCode]]} />}
          status={{ ...getStatusColour(row), size: 11 }}
          onPress={() => open(['CustomerReportDetials', { deliveryDetails: row }])}
        >
          <CustomTextNew
            text={orNA(row.strBusinessPartnerName)}
            txtColor={COLORS.black}
            lineHight={20}
          />
          <Labelled
            isSmall
            facts={[
              ['Region', row.strRegion],
              ['Area', row.strArea],
              ['Territory', row.strTerritory],
            ]}
          />
        </DocumentCard>
      )}
      empty={{ text: 'No Data Found' }}
    />
  );
}

/**
 * A label doubles as the React key, so the labels within one `facts` list must differ.
 */
type LabelledProps = { facts: [label: string, value: unknown][]; isSmall?: boolean };

/** Values in black behind their labels. */
const Labelled = ({ facts, isSmall }: LabelledProps) => (
  <View style={styles.facts}>
    {facts.map(([label, value]) => (
      <Text key={label} style={[styles.fact, isSmall && styles.small]}>
        {label}: <Text style={styles.value}>{orNA(value)}</Text>
      </Text>
    ))}
  </View>
);

/**
 * `small` comes after `fact` in the style array and overrides size and line height, 14 on 20
 * becoming 12 on 18, while the colour stays.
 */
const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  fact: { color: COLORS.textNewColor, fontSize: 14, lineHeight: 20 },
  small: { fontSize: 12, lineHeight: 18 },
  value: { color: COLORS.black },
});
