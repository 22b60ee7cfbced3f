/*
 * Shows the deliveries placed against one order, lets the user tick those that can be billed, and
 * sends the ticked ones as one bill after a confirming dialog. The order comes whole in the route
 * parameters, and its id loads the rows. Ticks are references to the loaded row objects, so a new
 * set of rows makes the component work the ticks out again while it renders. A failed submit notes
 * what was ticked before it reloads, and those ticks pass to the new objects by delivery id. From
 * here the user also reaches the form for a new delivery.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { Reachable } from '@/patterns/loading/outOfReach';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { useBackCloses } from '@/platform/backKey';
import { ButtonBar } from '@/ui/ButtonBar';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { CardLine, DottedLine } from '@/ui/DocumentCard';
import { Entries } from '@/ui/Entries';
import { dateOr, orText, plain, sumOf } from '@/ui/format/fallbacks';
import { Dialog } from '@/ui/layers/Dialog';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { Boxes } from '../common/Boxes';
import { billOfDeliveries } from '../common/billRows';
import { NoneYet } from '../common/NoneYet';
import { createBillSubmit, getDeliveryDetailsLanding } from './operations';
import type { DeliverableOrder, PlacedDelivery } from './records';

const TITLE = 'Deliver Details';

/** The deliveries of one order. Those that have been received can be billed. */
export function DeliverDetails({ route }: ScreenProps<{ purchaseOrderData: DeliverableOrder }>) {
  const { purchaseOrderData } = route.params;
  // The parameter can be absent although its type says otherwise, so this check has to come before
  // the id is read.
  if (!purchaseOrderData) return <NoRecord title={TITLE} />;
  // Keyed by the order, so that another order mounts afresh, with no ticks, no open dialog and no
  // remembered failure.
  return <Deliveries key={purchaseOrderData.purchaseOrderId} order={purchaseOrderData} />;
}

/**
 * Both flags are compared strictly, so a row that lacks either of them cannot be billed: received,
 * but with isBillSubmitted undefined, gives false. The same test decides whether a card has a
 * checkbox and whether a tick outlives a failed submit.
 */
const canBeBilled = ({ isGRNCreated, isBillSubmitted }: PlacedDelivery) =>
  isGRNCreated === true && isBillSubmitted === false;

function Deliveries({ order }: { order: DeliverableOrder }) {
  const open = useOpen();
  const { purchaseOrderId } = order;
  // The order may have had none when it was listed, and have some by now.
  const list = useList(() => getDeliveryDetailsLanding(purchaseOrderId), {
    bad: 'keep',
  });
  const { rows, reload } = list;
  // A reload clears the ticks, but for the one after a failure: what still waits is sent again.
  const [failed, setFailed] = useState<readonly PlacedDelivery[]>([]);
  // Ids are compared because a reload can bring new objects, which includes would not find. The
  // fresh row is asked again whether it can be billed: if the bill did arrive and only its answer
  // was lost, the row now reads as submitted and loses its tick.
  const isLeft = (row: PlacedDelivery) =>
    canBeBilled(row) && failed.some(({ supplierDeliveryId: id }) => id === row.supplierDeliveryId);
  const [ticked, setTicked] = useState<readonly PlacedDelivery[]>([]);
  const [shown, setShown] = useState(rows);
  // State is set during the render itself, so ticks of the old rows are not painted beside the new
  // ones. Once shown equals rows the condition is false, which ends the repetition. This relies on
  // rows staying the same array until new data comes.
  if (shown !== rows) {
    setShown(rows);
    // A row that nobody asked for again comes back as it was, and stays ticked.
    setTicked(rows.filter((row) => ticked.includes(row) || isLeft(row)));
    // A remembered failure serves one change of rows. The next one finds the list empty and drops
    // the ticks of rows that come back as new objects.
    setFailed([]);
  }
  const [isAsking, setIsAsking] = useState(false);
  const total = sumOf(ticked.map(({ billAmount }) => billAmount));
  // A choice made by hand replaces the remembered failure, so a later reload cannot bring back a
  // tick that the user has just taken away.
  function tick(deliveries: readonly PlacedDelivery[]) {
    setFailed([]);
    setTicked(deliveries);
  }
  // They are billed in the order of the list.
  const flip = (delivery: PlacedDelivery) =>
    tick(rows.filter((row) => ticked.includes(row) !== (row === delivery)));

  function reread() {
    // Noted before the reload starts, because the arrival of new rows recomputes the ticks from
    // this list.
    setFailed(ticked);
    return reload();
  }
  const submit = useAction({
    decides: () => ticked,
    call: () => createBillSubmit(billOfDeliveries(ticked)),
    says: serverWords,
    rereadAfterFailure: reread,
    back: 1,
  });

  // The back key gets a handler only while something is ticked and no submit is running. It then
  // empties the selection and stays on the page. During a submit the ticks must stand, since
  // reread needs them if it fails.
  useBackCloses(ticked.length > 0 && !submit.busy ? () => tick([]) : undefined);

  function handleSubmitBill() {
    // An empty selection is caught here, after the dialog, because the footer button opens the
    // dialog without looking at the ticks.
    if (ticked.length === 0) showToast('Please select some delivery item first', 'warning');
    else submit.run();
  }

  const summary = {
    title: 'Order Quantity & Deliver Summary',
    lines: [],
    onPress: () => open(['OrderQuantityAndDeliverSummary', { purchaseOrderId }]),
  };

  return (
    <Page
      title={TITLE}
      bar={{ infoIconPress: () => open(['PODetails', { purchaseOrderId }]) }}
      isScrollView={false}
      isHeld={submit.busy}
      isFloatBottomButton
      singleFloatBtmBtnPress={() => open(['OrderDelivery', { purchaseOrderData: order }])}
      footer={
        rows.length > 0 && (
          <ButtonBar of={[{ text: 'Submit Selected Bill', onPress: () => setIsAsking(true) }]} />
        )
      }
    >
      <LoadedList
        list={list}
        headerComponent={<Entries of={[summary]} />}
        RenderItems={({ item }) => (
          <Reachable row={item}>
            <DeliveryCard
              delivery={item}
              isTicked={ticked.includes(item)}
              onTick={() => flip(item)}
            />
          </Reachable>
        )}
        emptyComponent={
          list.answered ? (
            <NoneYet
              icon="local-shipping"
              text="No delivery has been created yet. Click the Create button to create one now."
              caption="Add Delivery"
            />
          ) : null
        }
        contentContainerStyle={styles.list}
      />
      <Dialog
        open={isAsking}
        onClose={() => setIsAsking(false)}
        text={`Are you sure, you want to submit the bill, Total Bill Amount is BDT ${total}?`}
        buttons={[{ text: 'No, thanks' }, { text: 'Submit', onPress: handleSubmitBill }]}
      />
    </Page>
  );
}

type CardProps = { delivery: PlacedDelivery; isTicked: boolean; onTick: () => void };

function DeliveryCard({ delivery, isTicked, onTick }: CardProps) {
  const code = orText(delivery.supplierDeliveryCode);
  // This chip depends on receipt alone, and the submitted chip below on billing alone. A delivery
  // thus goes from Processing without a checkbox, to Completed with one, to Completed and
  // Submitted without one.
  const grn = delivery.isGRNCreated
    ? { text: 'Completed', colours: { background: COLORS.primary } }
    : { text: 'Processing', colours: { background: '#EAAA08' } };
  return (
    <Card role="group" aria-label={code} style={styles.card}>
      <View style={styles.line}>
        {canBeBilled(delivery) && (
          <Choice
            role="checkbox"
            mark="box"
            label={`Bill ${code}`}
            isChosen={isTicked}
            onPress={onTick}
            style={styles.box}
          >
            {null}
          </Choice>
        )}
        <View style={styles.texts}>
          <View style={styles.line}>
            <View style={styles.texts}>
              <DottedLine
                facts={[`Delivered ${dateOr(delivery.supplierDeliveryDate)}`, 'GRN Status']}
              />
            </View>
            <StatusChip {...grn} />
          </View>
          <View style={styles.line}>
            <View style={styles.texts}>
              <CardLine text={`Code: ${code}`} />
            </View>
            {delivery.isBillSubmitted && <StatusChip text="Submitted" colours={SUBMITTED} />}
          </View>
        </View>
      </View>
      <Boxes
        of={[
          { label: 'Deliver Qty', value: plain(delivery.totalDeliveredQuantity) },
          { label: 'Receive Qty', value: plain(delivery.totalReceiveQuantity) },
        ]}
      />
    </Card>
  );
}

/**
 * Stands below its use, which works because it is read only when a card renders, after the whole
 * module has run.
 */
const SUBMITTED = { background: '#0BA5EC' };

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 100 },
  card: { gap: 10 },
  // Leaves the first line room for a date and its chip.
  box: { gap: 0, marginLeft: -4, marginRight: -6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, gap: 4 },
});
