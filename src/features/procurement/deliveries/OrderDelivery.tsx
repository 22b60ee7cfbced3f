/*
 * Asks for a quantity for each open line of an order and sends them together as one delivery. The
 * lines are loaded by the order's id, and line, input and typed text are tied together by position
 * alone. Pressing the button first runs the form's own checks, then hands the typed values to the
 * action, which can refuse them, compares the shown lines with a fresh read, and posts the body
 * built from order, lines and quantities.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { notAbove, notBelowZero } from '@/ui/fields/figures';
import { Spot } from '@/ui/fields/Spot';
import { figure, figureIn, orText, sumOf } from '@/ui/format/fallbacks';
import { TotalBand } from '@/ui/TotalBand';
import { Chips } from '../common/Chips';
import { LineFacts, QuantityInput } from '../common/lineParts';
import { unitOf, unitOfAll } from '../common/units';
import { refusalOf, supplierDelivery, TOO_MUCH } from './body';
import { createSupplierDelivery, getItemsForOrderDelivery } from './operations';
import type { DeliverableOrder, OpenLine } from './records';

const TITLE = 'Order Delivery';

/** Places one delivery of an order. */
export function OrderDelivery({ route }: ScreenProps<{ purchaseOrderData: DeliverableOrder }>) {
  const { purchaseOrderData } = route.params;
  if (!purchaseOrderData) return <NoRecord title={TITLE} />;
  return <DeliveryForm key={purchaseOrderData.purchaseOrderId} order={purchaseOrderData} />;
}

const inUnit = (quantity: unknown, line: OpenLine) => `${figure(quantity)} ${unitOf(line)}`;

/**
 * Two limits are nested, each with its own effect on the field. With a rest of 5, typing 6 shows
 * the message and keeps the text, while typing -3 empties the field. The rule is built anew at
 * each render, so it follows a rest that a reload has changed.
 */
const upToRest = ({ restQuantity }: OpenLine) =>
  notBelowZero(
    { field: 'emptied', say: 'Please Enter Positive Number' },
    notAbove(restQuantity, { field: 'kept', say: TOO_MUCH }),
  );

/** By the line's place: an item may stand in two of them. */
type Typed = { quantities: string[] };

function DeliveryForm({ order }: { order: DeliverableOrder }) {
  const { intErpUserId } = useUser();
  // Starts without entries because the number of lines is unknown until they load. Each input then
  // fills the place of its line.
  const form = useForm<Typed>({ defaultValues: { quantities: [] } });
  const list = useList(() => getItemsForOrderDelivery(order.purchaseOrderId), {
    bad: 'keep',
  });
  const { rows, reload } = list;
  const left = sumOf(rows.map(({ restQuantity }) => restQuantity));

  const send = useAction({
    // A colleague may have sent the same goods, or this very delivery may have arrived without an answer.
    still: {
      // If 7 of 10 were sent and the answer was lost, the next press reads a rest of 3 where the
      // screen still shows 10. Nothing is sent, the new lines are shown, and the typed 7 stays for
      // the user to correct.
      shown: () => rows,
      read: () => getItemsForOrderDelivery(order.purchaseOrderId),
      show: reload,
    },
    // Uses the rows on screen, whose order the quantities follow. Sorting or filtering them here
    // would put quantities on the wrong lines.
    call: ({ quantities }: Typed) =>
      createSupplierDelivery(supplierDelivery(order, rows, quantities, intErpUserId)),
    refuse({ quantities }) {
      // With no lines there is no input to correct, so the refusal also starts another load. Its
      // result is not awaited, and the message appears at once.
      if (rows.length === 0) void reload();
      return refusalOf(rows, quantities);
    },
    says: serverWords,
    back: 1,
  });

  return (
    <Page
      title={TITLE}
      isHeld={send.busy}
      form={form}
      isFloatBottomButton
      btnText="Place Delivery"
      singleFloatBtmBtnPress={() => void form.handleSubmit(send.run)()}
    >
      <View style={styles.page}>
        <View style={styles.order}>
          <CardLine as="title" text={order.purchaseOrderCode} />
          <TotalBand
            texts={['Your total left quantity', `${figureIn(list.data)(left)} ${unitOfAll(rows)}`]}
          />
        </View>
        <LoadFailed of={list} />
        {rows.map((line, at) => (
          <Spot key={at}>
            <Card role="group" aria-label={orText(line.itemName)} style={styles.card}>
              <CardLine as="title" text={line.itemName} />
              <Chips of={[`Total Order Quantity ${inUnit(line.orderQuantity, line)}`]} />
              <LineFacts
                label={`Delivered ${inUnit(line.deliveredQuantity, line)}`}
                text={`Rest Qty ${inUnit(line.restQuantity, line)}`}
              />
              <QuantityInput
                form={form}
                name={`quantities.${at}`}
                label="Delivery Qty"
                all={figure(line.restQuantity)}
                refuse={upToRest(line)}
                isRequired
              />
            </Card>
          </Spot>
        ))}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  order: { gap: 8 },
  card: { gap: 8 },
});
