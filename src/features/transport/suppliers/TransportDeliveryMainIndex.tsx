import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { useOptions } from '@/patterns/forms/useOptions';
import { RecordList } from '@/patterns/lists/RecordList';
import { useInTurn } from '@/patterns/loading/useInTurn';
import { useBackCloses } from '@/platform/backKey';
import { useUser } from '@/session/useUser';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import type { DropDownOption } from '@/ui/fields/options';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { raiseShields } from '@/ui/layers/PressShield';
import { COLORS } from '@/ui/theme';
import { DeliveryFilters } from './DeliveryFilters';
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
  const inTurn = useInTurn();
  const areas = useOptions(() => inTurn(() => getBusinessAreas(user)));
  const shipPoints = useOptions(() => inTurn(() => getShipPoints(user)));
  const territories = useOptions(() => inTurn(() => getOwnTerritories(user)));
  const vehicles = useOptions(() => inTurn(() => getOwnVehicles(user)));

  const { list, ask, onAssigned } = useDeliveries();

  // Rows of an earlier search may still be among them.
  const [ticked, setTicked] = useState<ReadonlySet<SupplierDeliveryRow>>(new Set());
  const selected = list.rows.filter((row) => ticked.has(row));
  const isAll = selected.length === list.rows.length;

  function choose(rows: readonly SupplierDeliveryRow[]) {
    // The app bar comes back, and its arrow may be right under the finger.
    if (rows.length === 0) raiseShields();
    setTicked(new Set(rows));
  }

  const flip = (row: SupplierDeliveryRow) =>
    choose(ticked.has(row) ? selected.filter((one) => one !== row) : [...selected, row]);

  const [isChoosing, setIsChoosing] = useState(false);
  const form = useForm<VehicleChoice>();
  const assign = useAction({
    call: (vehicle: DropDownOption) => assignVehicle(user, vehicle, selected),
    says: {
      done: 'Created successfully!',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    after() {
      setIsChoosing(false);
      onAssigned();
      choose([]);
      form.reset();
    },
  });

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
              onAll={() => choose(isAll ? [] : list.rows)}
              onAssign={() => setIsChoosing(true)}
            />
          )}
          <DeliveryFilters
            areas={areas}
            shipPoints={shipPoints}
            territories={territories}
            onAsk={ask}
          />
        </>
      }
      card={(row) => (
        <DocumentCard
          head={<CardLine as="small" text={dateOr(row.deliveryDate)} />}
          status={row.isReceived === true ? CHIPS.received : CHIPS.pending}
          isSelected={ticked.has(row)}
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
        open={isChoosing && selected.length > 0}
        onClose={() => setIsChoosing(false)}
        form={form}
        vehicles={vehicles}
        assign={assign}
      />
    </RecordList>
  );
}
