/*
 * Shows one requisition to its approver and sends the approval or the refusal. The driver, the
 * vehicle and the reason live in the form of a draft, which the driver screen reaches through the
 * draft's key. A bottom button only sets the verdict and opens the dialog; its Confirm runs the
 * action, which checks for a vehicle, makes sure of the mileage and sends the decision. The loaded
 * requisition feeds the display, the buttons and the request alike.
 */
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useLoad, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { BlockHead, buttonPair } from '@/ui/blocks';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { amountOf, nameAndId, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Dialog } from '@/ui/layers/Dialog';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { getLastVehicleMileageId, getVehicleListByDriverId } from '../trips/operations';
import { actsAsAdmin, canDecide, decisionBody, UNDECIDED, vehicleIdOf } from './decision';
import type { Role } from './decision';
import { useDecisionDraft } from './draft';
import { Journey, Progress, StateBadge } from './Journey';
import { getStuffBusBookingById, tripRequisitionApprove } from './operations';
import { DECLINED } from './records';

/**
 * The role comes from the list that opened the screen and may be missing. It decides whether a
 * driver can be assigned and, with the requisition, whether the buttons appear.
 */
type Params = { intBookingId: Id; supperviserOrAdminStatus?: Role };

/** What the two decisions ask and say. */
const QUESTIONS = {
  approve: {
    title: 'Approve Confirmation',
    text: 'Are you sure, you want to approve this requisiiton?',
    done: 'Approved Successfully',
  },
  decline: {
    title: 'Declined Confirmation',
    text: 'Are you sure, you want to decline this requisiiton? Plase write a reason for decline.',
    done: 'Rejected Successfully',
  },
};

/**
 * Taken from the keys above, so a verdict cannot exist without its texts. The code below treats
 * whatever is not 'approve' as a refusal.
 */
type Verdict = keyof typeof QUESTIONS;

export function StandbyReqApprovalDetails({ route }: ScreenProps<Params>) {
  const { intBookingId, supperviserOrAdminStatus: role } = route.params;
  const user = useUser();
  // A draft instead of a plain form, because the driver is chosen on another screen that has to
  // write into the same values.
  const draft = useDecisionDraft(UNDECIDED);
  const { control } = draft.form;
  // Watched, not just read: choosing a vehicle must draw the screen again, so that the id and the
  // mileage below follow it.
  const vehicle = useWatch({ control, name: 'selectedVehicle' });
  // Shared by the first load and by the action, so both ask about the same booking.
  const read = () => getStuffBusBookingById(intBookingId);
  const { record: requisition, ...load } = useRecord(read, {
    when: 'open',
    ...about(intBookingId),
  });
  const { busy, reload } = load;
  // An id of 0 means that no vehicle is chosen; the check before sending relies on it.
  const vehicleId = vehicleIdOf(vehicle);
  // The reading belongs to one vehicle and is tied to its id, so another car brings another
  // reading. The hook is called without a vehicle too, since hooks may not depend on a condition.
  const mileage = useLoad(() => getLastVehicleMileageId(vehicleId), {
    when: 'open',
    ...about(vehicleId),
  });

  // The starting value is never shown as a question by itself, because the dialog stays closed
  // until a button has set the verdict.
  const [verdict, setVerdict] = useState<Verdict>('approve');
  const [isAsking, setAsking] = useState(false);
  const isApproved = verdict === 'approve';
  const decide = useAction({
    changes: () => [{ intBookingId }, requisition],
    still: { shown: () => requisition, read },
    // The driver and the reason stay, and the buttons go if it was decided after all.
    rereadAfterFailure: reload,
    // Only an approval in the admin's role needs a vehicle. With vehicle id 0, such an approval is
    // refused with the text, whereas a decline, or an approval in another role, goes on.
    refuse: () =>
      isApproved && actsAsAdmin(role) && vehicleId === 0 ? 'Add Vehicle first' : undefined,
    // The form is read at the moment of confirming, so the reason just typed is included. Its
    // values are spread first, so the keys written out below win over any of the same name. While
    // the mileage is still loading it is asked for again and awaited.
    call: async () =>
      requisition &&
      tripRequisitionApprove(
        decisionBody({
          ...draft.form.getValues(),
          isApproved,
          role,
          requisition,
          // Confirmed before the reading has come, the trip would begin at 0.
          mileage: mileage.busy ? await getLastVehicleMileageId(vehicleId) : mileage.data,
          user,
        }),
      ),
    says: {
      done: QUESTIONS[verdict].done,
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    back: 1,
  });

  // Returns the handler for one verdict, so that ask('decline') can be given to a button without
  // opening the dialog while drawing.
  const ask = (which: Verdict) => () => {
    // No question is opened over a record that is still loading or a decision that is still being
    // sent.
    if (busy || decide.busy) return;
    // Without the requisition, a trip without date and purpose would be made.
    if (!requisition) return showToast('Something Went Wrong!', 'warning');
    // React applies both changes in one render, so the dialog opens with the texts of the pressed
    // button and not those of the previous verdict.
    setVerdict(which);
    setAsking(true);
  };

  // A declined requisition shows neither assignment nor progress, only its journey. amountOf makes
  // a number of the status first, as the comparison is strict and the requisition may be missing.
  const isDeclined = amountOf(requisition?.isTripCreated) === DECLINED;
  // isBottomDoubleButton stands after the spread pair so that canDecide has the last word on it. A
  // blank tour date is passed on as undefined, which lets the driver screen fall back to today.
  // The field for the reason exists only while declining.
  return (
    <Page
      title="Standby Requisition Assign"
      isHeld={decide.busy}
      pinned={<LoadingContainer isLoading={busy || mileage.busy} />}
      {...buttonPair(['Declined', ask('decline')], ['Approved', ask('approve')])}
      isBottomDoubleButton={canDecide(role, requisition)}
    >
      <LoadFailed of={load} text="This could not be loaded." />
      {!isDeclined && (
        <>
          {/* Who is free depends on the day of the journey. */}
          {requisition && actsAsAdmin(role) && (
            <Assignment draft={draft} day={orText(requisition.dteTourDate) || undefined} />
          )}
          <View style={styles.block}>
            <Progress requisition={requisition} badge={<StateBadge requisition={requisition} />} />
          </View>
          <Band />
        </>
      )}
      <Journey requisition={requisition} />
      <Dialog
        open={isAsking}
        onClose={() => setAsking(false)}
        insists
        title={QUESTIONS[verdict].title}
        text={QUESTIONS[verdict].text}
        buttons={[{ text: 'Cancel' }, { text: 'Confirm', onPress: decide.run }]}
      >
        {verdict === 'decline' && (
          <CustomInputNew
            name="reasons"
            control={control}
            label="Reasons"
            multiline
            inputMainStyle={styles.reasons}
          />
        )}
      </Dialog>
    </Page>
  );
}

/**
 * The day must be passed even when unknown, so that its absence is a decision of the caller.
 */
type AssignmentProps = { draft: ReturnType<typeof useDecisionDraft>; day: string | undefined };

/** Only what is chosen here: a driver who was assigned before is not shown. */
function Assignment({ draft, day }: AssignmentProps) {
  const open = useOpen();
  // The driver screen writes into this same form while this one lies beneath it, and the watch
  // makes the new driver appear on return.
  const driver = useWatch({ control: draft.form.control, name: 'driver' });
  // Without a driver this becomes 0, and the vehicle field below is left out.
  const driverId = amountOf(driver?.intDriverId);
  // The cars offered depend on the driver, so the options are tied to the driver's id; otherwise
  // the cars of the one before could still be on offer.
  const vehicles = useOptions(() => getVehicleListByDriverId(driverId), {
    when: 'open',
    under: { driver: driver?.intDriverId },
  });

  // The route carries the draft's key instead of the form, and the day on which the driver has to
  // be free.
  return (
    <>
      <View style={styles.block}>
        <BlockHead title="Please Assign Driver & Car" />
        <PersonRow
          onPress={() => open(['StandbyDriverAdding', { TripDate: day, draft: draft.key }])}
          photo={driver?.intDriverImgId}
          name={
            driver ? nameAndId(driver.strDriverName, driver.intDriverId) : 'Please Select Driver'
          }
          lines={[orText(driver?.strDriverContact)]}
          right={<Icon name="chevron-right" color={COLORS.graySubText} />}
          style={styles.driver}
        />
        {driverId !== 0 && (
          <Fields
            form={draft.form}
            fields={[
              {
                name: 'selectedVehicle',
                as: 'choice',
                label: 'গাড়ি নির্বাচন করুন',
                from: vehicles,
                staysChosen: true,
              },
            ]}
          />
        )}
      </View>
      <Band />
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: 14, paddingHorizontal: 16, paddingVertical: 16 },
  driver: { padding: 12, borderWidth: 1, borderColor: COLORS.offDay, borderRadius: 10 },
  reasons: { marginTop: 16 },
});
