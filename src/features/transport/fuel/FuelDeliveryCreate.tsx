/*
 * Lets an attendant scan a driver's fuel code, fill in what was delivered, and print a receipt
 * once the server has accepted it. A scan leads to a look-up, and the requisition it finds
 * replaces the scanner with the form, or with a notice if it was already supplied. Leaving the
 * screen drops the requisition and any look-up under way. The position and the station are fetched
 * from the outset and handed down, since saving needs them.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { asRecord, isRecord } from '@/network/answers';
import { judge, type Outcome } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import { MAP_RATIONALE } from '@/patterns/position/position';
import { useWhereabouts, type Here } from '@/patterns/position/useWhereabouts';
import { useUser } from '@/session/useUser';
import { useChosenUnit } from '@/session/workingUnit';
import { Card } from '@/ui/Card';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { notBelowZero } from '@/ui/fields/figures';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { ScanPane } from '@/ui/ScanPane';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { deliveryBody, presetOf, priced, typeAskedFor, type DeliveryValues } from './delivery';
import { FuelReceipt, usePaper } from './FuelReceipt';
import {
  getFuelRequsitionById,
  getVehicleFuelTypeDDL,
  uploadFuelRequsitionQRScan,
} from './operations';
import { firstPrint } from './receipt';
import type { FuelRequisition } from './records';
import { useStation } from './useStation';

/**
 * Used when the answer is no record at all, so that scanning again may help. `NOT_FOUND` is for a
 * record that came back without a requisition's id.
 */
const NOT_LOADED = 'This requisition could not be loaded. Scan the code again.';
const NOT_FOUND = 'The server has no requisition for this code.';

/** Reads the driver's code, and then takes down what was filled in. Each visit begins with a scan. */
export function FuelDeliveryCreate() {
  const here = useWhereabouts({ by: 'fix', rationale: MAP_RATIONALE });
  // The list behind chooses it, but may not have come to it yet.
  const station = useStation({ enabled: useChosenUnit() === undefined });
  const [requisition, setRequisition] = useState<FuelRequisition>();
  const [isLooking, setLooking] = useState(false);
  /** The code that is being looked up. One whose look-up was left behind counts for nothing. */
  const held = useRef<string>(undefined);

  // The effect does nothing on arrival and only returns its clean-up, which runs when the screen
  // loses focus. The empty dependencies keep it from running on ordinary renders, which would drop
  // the requisition just found.
  useFocusEffect(
    useCallback(
      () => () => {
        // An answer that arrives later no longer matches its own id in `read`, so it cannot open a
        // form after the screen was left.
        held.current = undefined;
        setLooking(false);
        setRequisition(undefined);
      },
      [],
    ),
  );

  async function read(code: string) {
    // A scanner can report the same code many times in a row. The ref changes at once, whereas
    // state would still have its old value until the next render, and several look-ups would
    // start.
    if (held.current !== undefined) return;
    // Blanks around the number are accepted, so " 412 " is looked up as "412". Anything else, such
    // as "FR-412", is turned away before `held` is set, which leaves the scanner ready for the
    // next code.
    const id = code.trim();
    // Anybody can print a code.
    if (!/^\d+$/.test(id))
      return showToast('This is not the code of a fuel requisition.', 'warning');
    held.current = id;
    setLooking(true);
    const answer = await getFuelRequsitionById(id);
    const found = asRecord<FuelRequisition>(answer);
    // This has to come before the lines below, as a look-up that was left behind must not release
    // the lock or change the state of a newer one.
    if (held.current !== id) return;
    held.current = undefined;
    setLooking(false);
    // A missing record and an id of 0 both count as not found. The lock is already released, so
    // the code can be scanned again.
    if (amountOf(found?.fuelRequsitionId) !== 0) setRequisition(found);
    else showToast(isRecord(answer) ? NOT_FOUND : NOT_LOADED, 'warning');
  }

  if (requisition) return <Delivery {...{ requisition, here, station }} />;
  return (
    <Page
      title="Scaning"
      bar={{ subtitle: station.unit?.label }}
      isScrollView={false}
      pinned={<LoadingContainer isLoading={isLooking} />}
    >
      <ScanPane reads="on" onRead={(code) => void read(code)} />
    </Page>
  );
}

/**
 * A supplier other than 0 means the delivery was already taken down. The form is a component of
 * its own, so its price list and form state are set up only when there is something to fill in.
 */
const Delivery = (props: DeliveryProps) =>
  amountOf(props.requisition.supplierId) !== 0 ? (
    <Page title="Create" bar={{ subtitle: props.station.unit?.label }}>
      <CustomTextNew text="Already Submited" txtStyle={styles.submitted} />
    </Page>
  ) : (
    <DeliveryForm {...props} />
  );

type DeliveryProps = {
  requisition: FuelRequisition;
  here: Here;
  station: ReturnType<typeof useStation>;
};

function DeliveryForm({ requisition, here, station: { unit: station, ...own } }: DeliveryProps) {
  const user = useUser();
  // The defaults are read once, when the form mounts. That is enough, because another requisition
  // can only come after the screen has gone back to scanning.
  const form = useForm<DeliveryValues>({ defaultValues: presetOf(requisition) });
  const values = useWatch({ control: form.control }) as DeliveryValues;
  const fuelTypes = useOptions(getVehicleFuelTypeDDL, { when: 'open' });
  const { data: types = [] } = fuelTypes;
  const asked = typeAskedFor(requisition, types);
  // The price list may arrive after the form is on the screen, so the requisition's fuel type is
  // filled in late. A type that the attendant has already chosen is left alone.
  useEffect(() => {
    const entered = form.getValues();
    if (!asked || entered.fuelType) return;
    // The type goes in before `priced` is called, so that rate and amount are worked out with it.
    // The entered quantity is carried over, as `reset` replaces the whole set of values.
    const filled = { ...entered, fuelType: asked };
    form.reset({ ...filled, ...priced(filled) });
  }, [form, asked]);
  const { paper, print } = usePaper();

  const save = useAction({
    async call(entered: DeliveryValues): Promise<Outcome> {
      // The position is read at the moment of saving, not when the form was rendered.
      const delivery = { requisition, values: entered, user, station, here: here.now() };
      const { is } = judge(await uploadFuelRequsitionQRScan(deliveryBody(delivery)));
      // Printing waits until the server has accepted the delivery. A text from `print` is the
      // reason why it failed; the outcome stays "done", because the delivery itself is saved.
      return { is, text: is === 'done' ? await print() : undefined };
    },
    as: (outcome) => outcome,
    says: {
      // A failed print gives "Created Successfully! The receipt was not printed:" and the reason.
      // `warns` finds that middle part in the message and so tells it from a plain success.
      done: (whyNot) => (whyNot ? `${CREATED} ${NOT_PRINTED} ${whyNot}.` : CREATED),
      warns: RegExp(NOT_PRINTED),
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    // Either way the list tells what was delivered, and the next try begins with a scan.
    back: () => 1,
  });

  /** A price list that failed is asked for again here: where the type is locked, it cannot be opened. */
  function submit() {
    // The station is checked before the prices and the fields, as the delivery is not to be sent
    // without knowing it. The press also starts another attempt to fetch it, where one is offered.
    if (!own.isKnown) {
      own.retry?.();
      return showToast('Your station is not known yet. Please try again.', 'warning');
    }
    // Validation runs first, and `save.run` is called only with values that pass it. Without a
    // price list nothing is validated or sent.
    if (types.length > 0) return void form.handleSubmit(save.run)();
    fuelTypes.retry?.();
    showToast('The fuel prices have not come yet. Please try again.', 'warning');
  }

  // Only exactly true locks the quantity and the type; null or a missing value leaves them open.
  // Even then the quantity stays open when the requisition grants none.
  const isLocked = requisition.isEditable === true;
  // Taken from the requisition and not from the form, so it remains the granted quantity whatever
  // the attendant types.
  const { quantity: granted } = presetOf(requisition);
  // What the requisition does not bring along, or the price list no longer has, is the attendant's to enter.
  const hasType = types.length === 0 || asked !== undefined;
  return (
    <Page
      title="Create"
      bar={{ subtitle: station?.label }}
      isKeyboardAware
      isHeld={save.busy}
      pinned={<LoadingContainer isLoading={save.busy} />}
      isFloatBottomButton
      btnText="Save"
      singleFloatBtmBtnPress={submit}
    >
      <CustomImageNew
        imageId={requisition.documentId}
        resizeMode="contain"
        imgStyle={styles.proof}
        label="Proof of purchase"
      />
      <View style={styles.page}>
        <CustomImageNew localImage={IMAGES.KyvLogo} imgStyle={styles.logo} />
        <CustomTextNew text={`Vehicle No:- ${orText(requisition.vehicleNo)}`} txtWeight="600" />
        {/* In full: the bar cuts it, and a partner's stations may begin alike. */}
        <CustomTextNew
          text={`Fuel Station:- ${orText(station?.label)}`}
          txtWeight="600"
          lineHight={20}
        />
        <Card>
          <Fields
            form={form}
            fields={[
              {
                name: 'quantity',
                as: 'number',
                label: 'Fuel Quantity',
                required: true,
                locked: isLocked && granted !== '',
                refuse: notNegative,
                proposed: granted,
                sets: priced,
              },
              {
                name: 'fuelType',
                as: 'choice',
                label: 'Fuel Type',
                required: true,
                locked: isLocked && hasType,
                from: fuelTypes,
                sets: priced,
              },
              { name: 'rate', as: 'number', label: 'Fuel rate', locked: true },
              { name: 'amount', as: 'number', label: 'Amount', locked: true },
            ]}
          />
        </Card>
      </View>
      <FuelReceipt
        ref={paper}
        receipt={firstPrint(requisition, values, {
          station: station?.label,
          supplier: user.strDisplayName,
        })}
      />
    </Page>
  );
}

const CREATED = 'Created Successfully!';
/**
 * Also serves as a pattern in `warns`, so characters with a meaning in regular expressions would
 * change what it matches.
 */
const NOT_PRINTED = 'The receipt was not printed:';

const notNegative = notBelowZero({
  field: 'kept',
  say: 'Minus Value not allowed!',
  tone: 'warning',
});

const styles = StyleSheet.create({
  submitted: {
    paddingTop: 40,
    color: COLORS.warning,
    fontSize: 25,
    lineHeight: 36,
    textAlign: 'center',
  },
  proof: { width: '100%', height: 300 },
  page: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  logo: { width: 50, height: 50 },
});
