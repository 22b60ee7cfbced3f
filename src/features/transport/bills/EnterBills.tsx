/*
 * Draws the form for a trip's bills, fuel first and then toll, food, repair and other costs, and
 * posts them as one new expense log. The values live in `form`, and a watched copy of them redraws
 * the page. Pressing Add first looks for something lacking and only warns of it; otherwise `save`
 * waits for the upload, checks the bill and the trip, builds the body and sends it. The rules and
 * the shape of the body come from `entry`.
 */
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { FileCards } from '@/patterns/files/FileCards';
import { useOneUpload } from '@/patterns/files/useUploads';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { pickPicture } from '@/platform/pickPicture';
import { useUser } from '@/session/useUser';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { notBelowZero } from '@/ui/fields/figures';
import { _todayDateTime } from '@/ui/format/dates';
import { amountOf } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { Tabs } from '@/ui/Tabs';
import { showToast } from '@/ui/toast';
import { COLORS } from '@/ui/theme';
import type { VehicleTrip } from '../trips/records';
import {
  billBody,
  BOTH,
  FUEL_TYPES,
  isOther,
  lackOf,
  minOnlyFiledInputed,
  NEW_BILL,
  OTHER_STATION,
  owedOf,
  paidBy,
  PURCHASE_TYPES,
  REPAIR_TYPES,
  takesOtherStation,
  type BillValues,
  type PurchaseType,
} from './entry';
import { createVehicleExpenseLog, getSupplierFuelStationDDL } from './operations';
import { useLitres } from './useLitres';

/** It is reached by "Add/Edit". */
const ONLY_ADDS =
  'এখানে নতুন বিল যোগ হয়, আগের বিল বদলায় না (This adds a new bill. Only its approver can change an earlier one.)';

/**
 * Spread into each field in which the user enters money, so they share one rule against amounts
 * below zero. Quantity stays apart, being locked and counted in litres.
 */
const MONEY = {
  as: 'number',
  placeholder: '৳',
  refuse: notBelowZero({ field: 'kept' }),
} as const;

export function EnterBills({ route }: ScreenProps<{ tripInfo: VehicleTrip }>) {
  // Without a trip the page still opens, on an empty object.
  const { tripInfo: trip = {} } = route.params;
  // An id that is missing or 0 counts as no trip. That does not close the form; it stops the
  // saving further down.
  const hasTrip = Boolean(trip.intTripId);
  const user = useUser();
  const form = useForm({ defaultValues: NEW_BILL });
  const { control, getValues, setValue } = form;
  // Serves the drawing only. The handlers below call `getValues()` instead, which gives the values
  // at the moment they run and not those of the last render.
  const values = useWatch({ control }) as BillValues;
  const { fuelType, purchaseType, photo } = values;

  // The picture is kept in the form's `photo` field, so it is read together with the rest of the
  // bill. There is room for one: while it is set, the cards below offer no adding, only removing.
  const uploads = useOneUpload((file) => setValue('photo', file), photo);
  const litres = useLitres(form);
  // Starts as true, so the unlisted station is offered before a transaction type has been pressed.
  const [hasOtherStation, setHasOtherStation] = useState(true);
  const stations = useOptions((text) => getSupplierFuelStationDDL(user, text), {
    when: 'open',
    bad: 'keep',
    search: { from: 3, short: 'keep' },
  });
  // One that is not listed can be entered while the list is still on its way.
  const choices = hasOtherStation ? [OTHER_STATION, ...(stations.data ?? [])] : stations.data;

  // Takes a press on a transaction type. Pressing the type already chosen passes `isAgain`, which
  // hands `undefined` to `paidBy` in place of the type and so takes the choice back. The other
  // values are read from the form and written back through `paidBy`, since a change of type can
  // touch more than its own field. The defaults remain those of `NEW_BILL`.
  function pay(type: PurchaseType, isAgain = false) {
    setHasOtherStation(takesOtherStation(type));
    // What stands in the other fields is still to be asked about when the form is left.
    form.reset(paidBy(getValues(), isAgain ? undefined : type), { keepDefaultValues: true });
  }

  // The checks inside throw `NotSent` before anything is posted, each with its own message. After
  // a bill is added, `back: 1` leaves the page.
  const save = useAction({
    async call() {
      // Must come before the values are read: an upload still on its way sets `photo` when it
      // finishes, and a bill read earlier would go out without its picture.
      await uploads.settled();
      const bill = getValues();
      if (!minOnlyFiledInputed(bill)) throw new NotSent('Please enter an expense first.');
      if (!hasTrip) throw new NotSent('Something went wrong.');
      // The time of saving, not of opening the page, written as ISO text in UTC.
      const now = _todayDateTime().toISOString();
      // The litres are asked for and awaited here, and go into the body beside the form's values,
      // so it is not built until they have arrived.
      const body = billBody(bill, { user, trip, litres: await litres(), now });
      return createVehicleExpenseLog(body);
    },
    says: { done: 'Bill added successfully.', otherwise: 'Something went wrong.' },
    back: 1,
  });

  // A lack is shown as a warning, and the action is not started, so the page stays open for
  // correction. Only a bill that lacks nothing reaches `save`, which makes its own checks after
  // the upload has settled.
  function add() {
    const lack = lackOf(getValues());
    if (lack) showToast(lack, 'warning');
    else save.run();
  }

  // While the bill is being sent the page is held, the loader shows and the floating button is
  // switched off, so that a second press does not post the bill twice. The debt shown for a
  // purchase of type `BOTH` stops at zero: 500 owed reads 500, and a cash payment that is 50 too
  // high reads 0 instead of -50.
  return (
    <Page
      title="Enter Bills"
      form={form}
      isHeld={save.busy}
      pinned={<LoadingContainer isLoading={save.busy} />}
      isFloatBottomButton={!save.busy}
      btnText="Add"
      singleFloatBtmBtnPress={add}
    >
      <View style={styles.page}>
        <CustomTextNew text={ONLY_ADDS} txtStyle={styles.hint} />
        <View style={styles.head}>
          <Icon name="directions-car" size={28} color={COLORS.primary} />
          <View style={styles.wide}>
            <BlockHead title="জ্বালানির খরচ" hint="Add your fuel cost" />
          </View>
        </View>
        <View>
          <CustomTextNew text="Fuel Type (জ্বালানির ধরন)" txtStyle={styles.label} />
          <Tabs
            look="chip"
            of={FUEL_TYPES}
            value={fuelType}
            onChange={(type) => setValue('fuelType', type)}
            onAgain={() => setValue('fuelType', undefined)}
          />
          <CustomTextNew text="Transaction Type (লেনদেনের ধরণ)" txtStyle={styles.label} />
          <Tabs
            look="chip"
            of={PURCHASE_TYPES}
            value={purchaseType}
            onChange={(type) => pay(type)}
            onAgain={(type) => pay(type, true)}
          />
        </View>
        <View style={styles.fields}>
          <Fields
            form={form}
            fields={[
              {
                as: 'choice',
                name: 'fuelStation',
                label: 'Fuel Station (জ্বালানির স্টেশন)',
                placeholder: 'Choose',
                from: { ...stations, data: choices },
                // Choosing a station empties the name typed for an unlisted one. Otherwise that
                // text would stay in the form after its field has disappeared, and remain among
                // the values read for the bill.
                sets: () => ({ otherFuelStation: '' }),
              },
              isOther(values.fuelStation) && {
                as: 'lines',
                name: 'otherFuelStation',
                label: 'Other Fuel Station (অন্যান্য জ্বালানির স্টেশন)',
              },
              [
                {
                  as: 'number',
                  name: 'quantity',
                  label: 'Quantity (পরিমাণ)',
                  placeholder: 'Liter',
                  locked: true,
                },
                {
                  ...MONEY,
                  name: 'amount',
                  label: 'Amount (মোট জ্বালানির খরচ)',
                  // Without an amount there are no litres to show, so 0 empties the locked
                  // quantity. An amount of 500 returns `{}` and leaves the quantity alone.
                  sets: ({ amount }) => (amountOf(amount) > 0 ? {} : { quantity: '' }),
                },
              ],
              purchaseType === BOTH && (
                <View style={styles.pair}>
                  <View style={styles.wide}>
                    <CustomTextNew
                      text={`বাকি আছে ${Math.max(owedOf(values), 0)} টাকা`}
                      txtSize={15}
                      lineHight={24}
                      txtWeight="600"
                    />
                  </View>
                  <View style={styles.wide}>
                    <Fields
                      form={form}
                      fields={[{ ...MONEY, name: 'cashPay', label: 'Cash Pay (নগদ প্রদান)' }]}
                    />
                  </View>
                </View>
              ),
              { ...MONEY, name: 'tollBill', label: 'Toll bill (টোল খরচ)' },
              { ...MONEY, name: 'foodBill', label: 'Food bill (খাবারের খরচ)' },
              {
                as: 'choice',
                name: 'repairType',
                label: 'Repairing Type (মেরামতের ধরন)',
                options: REPAIR_TYPES,
              },
              {
                ...MONEY,
                name: 'carRepairingExpense',
                label: 'Car Repairing Expense (গাড়ি মেরামত খরচ)',
              },
              { ...MONEY, name: 'othersBill', label: 'Others bill (অন্যান্য খরচ)' },
              {
                as: 'lines',
                name: 'description',
                label: 'Description (খরচের বর্ণনা যদি থাকে)',
              },
            ]}
          />
          <FileCards
            title="সংযুক্তি আপলোড করুন"
            hint="Upload attachment (যদি থাকে)"
            files={photo ? [photo] : []}
            count={photo && '1/1'}
            onAdd={
              photo ? undefined : () => void uploads.add({ from: () => pickPicture('photos') })
            }
            onRemove={() => setValue('photo', undefined)}
          />
        </View>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 16, paddingBottom: 32 },
  hint: { paddingHorizontal: 16, color: COLORS.graySubText, fontSize: 13, lineHeight: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  pair: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  wide: { flex: 1 },
  label: { paddingHorizontal: 16, color: COLORS.primary, fontSize: 14, lineHeight: 20 },
  fields: { gap: 24, paddingHorizontal: 16 },
});
