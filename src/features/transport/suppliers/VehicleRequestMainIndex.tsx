/*
 * Lists the vehicle requests put to the supplier under two tabs, open and accepted. One boolean is
 * the value of the tab, the argument of the request and the switch for the button. An open request
 * can be taken on to the `CreateVehicleRequest` screen; an accepted one is just shown.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { dateFormater } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import { Tabs } from '@/ui/Tabs';
import { LabelledLines } from '../LabelledLines';
import { getVehicleRequests } from './operations';

/** By whether the supplier has named a vehicle. */
const TABS = [
  { label: 'Open Request', value: false },
  { label: 'Accepted Request', value: true },
];

export function VehicleRequestMainIndex() {
  const user = useUser();
  // Takes a screen's name with its params. The whole item travels along, so the form can show the
  // delivery without loading it first.
  const open = useOpen();
  // Starts at the open requests. The button on a card goes by this tab and not by the item, as
  // `VehicleRequest` has no field that tells whether it is confirmed.
  const [isConfirmed, setIsConfirmed] = useState(false);
  // The loader closes over the tab's value, and `again` names that value as the reason to load
  // anew. Without it, a switch of tabs could leave the other tab's rows in place.
  const list = useList(() => getVehicleRequests(user, isConfirmed), { again: [isConfirmed] });
  return (
    <RecordList
      title="Vehicle Request"
      list={list}
      wait="over"
      tabs={<Tabs look="band" isEven of={TABS} value={isConfirmed} onChange={setIsConfirmed} />}
      card={(item) => (
        <Card style={styles.card}>
          <LabelledLines
            lines={[
              ['Delivery Code:', orText(item.deliveryCode)],
              ['Quantity:', orText(item.quantity)],
              ['Address:', orText(item.address)],
              ['Date:', dateFormater(item.deliveryDate)],
              ['Territory Name:', orText(item.territoryName)],
              ['S.O Code:', orText(item.salesOrderCode)],
              ['Ship To Partner:', orText(item.shiptoPartner)],
              ['Shipping Point Name', orText(item.shipingPointName)],
            ]}
          />
          {!isConfirmed && (
            <CustomButtonNew
              btnText="Create"
              bgColor="#039855"
              onBtnPress={() => open(['CreateVehicleRequest', { item }])}
              btnstyle={styles.create}
              btnTextStyle={styles.word}
            />
          )}
        </Card>
      )}
      empty={{ from: 'never' }}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  create: { alignSelf: 'flex-end', paddingVertical: 5 },
  word: { fontSize: 11 },
});
