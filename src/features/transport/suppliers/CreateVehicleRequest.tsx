/*
 * Lets the supplier confirm a vehicle for one delivery request, which arrives in the route's
 * params. The request is held in state and fills locked fields at each focus; the vehicle is the
 * one entry left to choose. Saving goes through `useAction`, which is also given the means to read
 * the request again and to put a changed one into both form and state.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useForm } from 'react-hook-form';
import { asText, isRecord } from '@/network/answers';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { CardForm } from '@/patterns/forms/CardForm';
import { showNews } from '@/patterns/forms/showNews';
import { useOptions } from '@/patterns/forms/useOptions';
import { rowsOf } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { useLatest } from '@/patterns/useLatest';
import { useUser } from '@/session/useUser';
import type { DropDownOption } from '@/ui/fields/options';
import { storedDay } from '@/ui/format/dates';
import { orText, plain } from '@/ui/format/fallbacks';
import {
  confirmVehicle,
  getRentalVehicles,
  getVehicleRequests,
  type VehicleRequest,
} from './operations';

/**
 * Turns a request into form values, with the vehicle empty each time. Called without a request, it
 * gives the blank defaults of the form.
 */
const entriesFor = (item: VehicleRequest = {}) => ({
  vehicle: null as DropDownOption | null,
  deliveryCode: orText(item.deliveryCode),
  quantity: plain(item.quantity),
  address: orText(item.address),
  date: storedDay(item.deliveryDate),
  territoryName: orText(item.territoryName),
  salesOrderCode: orText(item.salesOrderCode),
  shiptoPartner: orText(item.shiptoPartner),
  shipingPointName: orText(item.shipingPointName),
});

/** The supplier names the vehicle for one delivery, whose facts are only shown. */
export function CreateVehicleRequest({ route }: ScreenProps<{ item: VehicleRequest }>) {
  // Held in state because `show` below may replace it with a newer copy; from then on the form,
  // the comparison and the save go by that copy.
  const [item, setItem] = useState(route.params.item);
  const user = useUser();
  const form = useForm({ defaultValues: entriesFor() });
  const vehicles = useOptions(() => getRentalVehicles(user));

  // The vehicles on offer are asked for anew at each visit, so the choice is made anew as well.
  const { reset } = form;
  // The focus callback reads the request through `current`. With `item` itself among the
  // dependencies, replacing it would run the focus effect again and wipe the vehicle just chosen.
  const asked = useLatest(item);
  useFocusEffect(
    useCallback(() => {
      // Without an id, or with 0, the form is left as it stands.
      if ((asked.current?.id ?? 0) > 0) reset(entriesFor(asked.current));
    }, [asked, reset]),
  );

  const save = useAction({
    decides: () => [item],
    still: {
      shown: () => item,
      async read() {
        // Asks for the unconfirmed requests and keeps the one with this id. The result is
        // undefined where the answer has no rows, and an empty list where this request is no
        // longer among them.
        const requests = rowsOf(await getVehicleRequests(user, false));
        return requests?.filter(({ id }) => id === item?.id);
      },
      // An empty list leaves nothing to show, hence the false. Otherwise `showNews` gets the
      // values of the old and the new request side by side, and the new one becomes the state.
      show([now]: VehicleRequest[]) {
        if (!now) return false;
        showNews(form, entriesFor(item), entriesFor(now));
        setItem(now);
      },
    },
    call: (vehicle: DropDownOption) => confirmVehicle(item?.id, vehicle),
    // This server's own words stand in `message` alone.
    as: (answer) => ({
      is: judge(answer).is,
      text: isRecord(answer) ? asText(answer.message) : undefined,
    }),
    says: {
      done: serverTextOr('Created Successfully!'),
      otherwise: serverTextOr('Something Went Wrong!'),
      tone: 'warning',
    },
    back: 1,
  });

  // Spread first in a field, so that a later `as` can replace 'text' while `locked` stays: the
  // quantity becomes a locked number.
  const shown = { as: 'text', locked: true } as const;
  return (
    <CardForm
      title="Create Vehicle Request"
      form={form}
      button="Save"
      onSend={({ vehicle }) => vehicle && save.run(vehicle)}
      busy={save.busy}
      cards={[
        {
          fields: [
            { name: 'vehicle', as: 'choice', label: 'Vehicle', required: true, from: vehicles },
            { ...shown, name: 'deliveryCode', label: 'Delivery Code' },
            { ...shown, name: 'quantity', as: 'number', label: 'Quantity' },
            { ...shown, name: 'address', as: 'lines', label: 'Address' },
            { ...shown, name: 'date', as: 'date', label: 'Delivery Date', required: true },
            { ...shown, name: 'territoryName', label: 'Territory Name' },
            { ...shown, name: 'salesOrderCode', label: 'Sales Order Code' },
            { ...shown, name: 'shiptoPartner', label: 'Ship To Partner' },
            { ...shown, name: 'shipingPointName', label: 'Shipping Point Name' },
          ],
        },
      ]}
    />
  );
}
