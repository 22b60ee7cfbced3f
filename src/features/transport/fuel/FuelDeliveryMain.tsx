/*
 * Lists the requisitions of the signed-in supplier at the chosen station, page by page, and lets
 * the receipt of a row be printed again. Pressing Print asks for the printer permission first,
 * then puts the row into state, and that row fills the receipt in a layer over the list. Printing
 * captures the receipt as it is mounted there, so it has to be on view before it can go out. A
 * refused permission is told by the alert of the list, a failed print by the action inside the
 * layer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { usePickerOf } from '@/patterns/workingUnit/useUnitPicker';
import { requestNearbyDevicePermission } from '@/platform/printer';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { dialogLook } from '@/ui/layers/Dialog';
import { Layer } from '@/ui/layers/Layer';
import { COLORS } from '@/ui/theme';
import { useAlert } from '@/ui/useAlert';
import { FuelCard } from './FuelCard';
import { FuelReceipt, usePaper } from './FuelReceipt';
import { fuelRequsitionLanding } from './operations';
import { reprint } from './receipt';
import type { FuelRequisition } from './records';
import { useStation } from './useStation';

/** What was delivered this month at the chosen station. */
export function FuelDeliveryMain() {
  const user = useUser();
  const { unit: station, isSettled, busy, picks, bar } = usePickerOf(useStation());
  // No page is asked for before the station choice has settled, as such a request would go out
  // without the station. The station's value and `picks` are keys of the list, so a change in
  // either loads it anew.
  const list = usePagedList(
    (page) => {
      const at = { supplier: user.intRefferenceId, station: station?.value };
      return fuelRequsitionLanding(user, user.intBusinessUnitId, at, page);
    },
    { again: [station?.value, picks], enabled: isSettled },
  );
  const alert = useAlert();
  // Closing the layer leaves this row in place and only turns `isOpen` off. `Reprint` thus stays
  // mounted, and a print still under way can end in it.
  const [delivered, setDelivered] = useState<FuelRequisition>();
  const [isOpen, setOpen] = useState(false);

  async function offerPrint(row: FuelRequisition) {
    // Leaving here keeps both states as they were, so a refusal opens no receipt and the next
    // press asks again.
    if (!(await requestNearbyDevicePermission())) return alert.show(REFUSED);
    setDelivered(row);
    setOpen(true);
  }

  // The key gives each requisition a `Reprint` of its own: pressing Print on another row mounts a
  // fresh one, with its own paper and its own print action.
  return (
    <RecordList
      title="Fuel Delivery"
      bar={bar}
      list={{ ...list, busy: list.busy || busy }}
      card={(row) => (
        <FuelCard
          requisition={row}
          lines={[
            ['Car No', row.vehicleNo],
            ['Driver', row.driverName],
            ['Request By', row.vehicleUserName],
          ]}
          button={
            <CustomButtonNew
              btnText="Print"
              icon="printer-outline"
              onBtnPress={() => void offerPrint(row)}
              btnstyle={styles.print}
            />
          }
        />
      )}
      empty={{ from: 'never' }}
      add={['FuelDeliveryCreate']}
    >
      {delivered && (
        <Reprint
          key={delivered.fuelRequsitionId}
          delivered={delivered}
          open={isOpen}
          onClose={() => setOpen(false)}
        />
      )}
      {alert.dialog}
    </RecordList>
  );
}

const REFUSED = {
  title: 'Permission issue!',
  text: 'You have to give Nearby devices permission.',
};

type ReprintProps = { delivered: FuelRequisition; open: boolean; onClose: () => void };

/** A press anywhere closes it, but for the one on its button. */
function Reprint({ delivered, open, onClose }: ReprintProps) {
  const { strDisplayName } = useUser();
  // `paper` has to be handed to the receipt below, because `print` captures whatever view that ref
  // points to.
  const { paper, print } = usePaper();
  const printNow = useAction({
    call: print,
    // `print` answers with a reason where others would throw. Undefined is thus the success, and a
    // text such as 'Bluetooth is switched off' becomes a refusal that leaves the receipt open for
    // another try.
    as: (whyNot) => ({ is: whyNot === undefined ? 'done' : 'refused', text: whyNot }),
    says: {},
    isRepeatable: true,
    // Closed meanwhile, it would close the receipt that was opened after it.
    after: () => open && onClose(),
  });

  return (
    <Layer open={open} onClose={onClose} label="Receipt" closesOutside style={styles.backdrop}>
      <Box onPress={onClose} holdsButtons style={[dialogLook.box, styles.panel]}>
        <FuelReceipt ref={paper} receipt={reprint(delivered, strDisplayName)} />
        <View style={styles.now}>
          <CustomButtonNew
            btnText="Print Now"
            isLoading={printNow.busy}
            disabled={printNow.busy}
            onBtnPress={printNow.run}
          />
        </View>
      </Box>
    </Layer>
  );
}

const styles = StyleSheet.create({
  print: { paddingVertical: 5 },
  // Nearly as wide as the form, so that the paper comes out alike.
  backdrop: { paddingHorizontal: 8, backgroundColor: COLORS.modalUnderBgColor },
  panel: { overflow: 'hidden' },
  now: { padding: 15, paddingTop: 0 },
});
