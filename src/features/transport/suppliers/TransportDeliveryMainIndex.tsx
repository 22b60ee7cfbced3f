/*
 * Lists the deliveries that a search finds and lets the supplier tick some and give them to one
 * vehicle. Ticks are kept as ids; the selected rows, the "all" mark and the strip that replaces
 * the app bar are derived from them and the loaded rows at each render. The strip opens the
 * dialog, the dialog runs `assign`, and a success clears the ticks. A new search clears them too.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { useOptions } from '@/patterns/forms/useOptions';
import { RecordList } from '@/patterns/lists/RecordList';
import { isOutOfReach } from '@/patterns/loading/outOfReach';
import { useBackCloses } from '@/platform/backKey';
import { useUser } from '@/session/useUser';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import type { DropDownOption } from '@/ui/fields/options';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { raiseShields } from '@/ui/layers/PressShield';
import { COLORS } from '@/ui/theme';
import { DeliveryFilters } from './DeliveryFilters';
import type { DeliveryFilter } from './filter';
import {
  assignVehicle,
  getBusinessAreas,
  getOwnTerritories,
  getOwnVehicles,
  getShipPoints,
  type SupplierDeliveryRow,
} from './operations';
import { SelectionStrip } from './SelectionStrip';
import { useDeliveries } from './useDeliveries';
import { VehicleDialog, type VehicleChoice } from './VehicleDialog';

/**
 * The card picks its chip by `isReceived`: true gives the first, while false and a missing value
 * both give the second.
 */
const CHIPS = {
  received: {
    text: 'Receive',
    colours: { text: COLORS.textNewBold, background: COLORS.lightGray },
  },
  pending: { text: 'Pending', colours: { text: COLORS.textNewBold, background: COLORS.warning } },
};

/** The supplier finds the deliveries put to it, and gives some of them to one of its vehicles. */
export function TransportDeliveryMainIndex() {
  const user = useUser();
  const areas = useOptions(() => getBusinessAreas(user));
  const shipPoints = useOptions(() => getShipPoints(user));
  const territories = useOptions(() => getOwnTerritories(user));
  const vehicles = useOptions(() => getOwnVehicles(user));

  const { list, ask, readAgain } = useDeliveries();

  // By their ids, so that they outlast the look at the list after a failure.
  const [ticked, setTicked] = useState<ReadonlySet<unknown>>(new Set());
  const isTicked = ({ deliveryId }: SupplierDeliveryRow) => ticked.has(deliveryId);
  // An id whose row has left the list counts for nothing here, though it stays in `ticked`; should
  // the row come back before the next choice, it is ticked again.
  const selected = list.rows.filter(isTicked);
  const free = list.rows.filter((row) => !isOutOfReach(row));
  // Goes by number: with 8 rows of which 5 are free, 5 ticked ones count as all. An empty list
  // gives true as well, but the strip that shows this is not drawn while nothing is selected.
  const isAll = selected.length === free.length;

  const [isChoosing, setIsChoosing] = useState(false);
  // Those that it was opened for may have left the list: the next tick must not bring it back.
  if (isChoosing && selected.length === 0) setIsChoosing(false);
  const form = useForm<VehicleChoice>();

  // Replaces the whole selection, and an empty list ends it. Callers build on `selected` or
  // `free`, so ids without a row in the list drop out here.
  function choose(rows: readonly SupplierDeliveryRow[]) {
    // The app bar comes back, and its arrow may be right under the finger.
    if (rows.length === 0) raiseShields();
    setTicked(new Set(rows.map(({ deliveryId }) => deliveryId)));
    form.reset(); // that vehicle was chosen for others
  }

  const flip = (row: SupplierDeliveryRow) =>
    choose(isTicked(row) ? selected.filter((one) => one !== row) : [...selected, row]);

  // Deliveries that turn up in both the old and the new result would otherwise come back ticked.
  function search(filter: DeliveryFilter) {
    setTicked(new Set());
    ask(filter);
  }

  // Everything here works on the `selected` rows: they are what is compared, read again and sent.
  // When there is something new to show, the dialog closes first, so that the reloaded list can be
  // seen.
  const assign = useAction({
    changes: () => selected,
    still: {
      shown: () => selected,
      read: () => readAgain(selected),
      show() {
        setIsChoosing(false); // the dialog lies over the list
        return list.reload();
      },
    },
    call: (vehicle: DropDownOption) => assignVehicle(user, vehicle, selected),
    says: {
      done: 'Created successfully!',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    // Emptying the selection also closes the dialog, because the check during render takes
    // `isChoosing` back once nothing is selected.
    after: () => choose([]),
    rereadAfterFailure: list.reload,
  });

  // The back key drops the ticks while there are some. During an assignment no handler is given,
  // so the key does not clear the rows being sent.
  useBackCloses(selected.length > 0 && !assign.busy ? () => choose([]) : undefined);

  return (
    <RecordList
      title="Transport Delivery"
      header={selected.length > 0 ? false : undefined}
      list={list}
      head={
        <>
          {selected.length > 0 && (
            <SelectionStrip
              isAll={isAll}
              disabled={assign.busy}
              onAll={() => choose(isAll ? [] : free)}
              onAssign={() => setIsChoosing(true)}
            />
          )}
          <DeliveryFilters
            areas={areas}
            shipPoints={shipPoints}
            territories={territories}
            onAsk={search}
          />
        </>
      }
      card={(row) => (
        <DocumentCard
          head={<CardLine as="small" text={dateOr(row.deliveryDate)} />}
          status={row.isReceived === true ? CHIPS.received : CHIPS.pending}
          isSelected={isTicked(row)}
          onPress={assign.busy ? undefined : () => flip(row)}
        >
          <CardLine as="title" text={row.shipPointName} />
          <CardLine text={row.soldToPartnerName} />
          <CardLine text={row.shipToPartnerName} />
          <CardLine text={row.vehicleMode} />
          <CardLine text={row.deliveryTime} />
          <CardLine text={`CODE: ${orText(row.deliveryCode)}`} />
          <CardLine as="title" text={`Total Delivery Qty: ${orText(row.totalDeliveryQuantity)}`} />
        </DocumentCard>
      )}
      empty={{ from: 'never' }}
      add={['VehicleCreateIndex']}
    >
      <VehicleDialog
        open={isChoosing}
        count={selected.length}
        onClose={() => setIsChoosing(false)}
        form={form}
        vehicles={vehicles}
        assign={assign}
      />
    </RecordList>
  );
}
