import { useOptions } from '@/patterns/forms/useOptions';
import { rowsOf, useList, useLoad } from '@/patterns/loading/useLoad';
import type { DropDownOption } from '@/ui/fields/options';
import { useBuyer } from '../../common/buyer';
import { getGRNInvoiceDDL, getSupplierDeliveryDDL } from '../../common/shipments';
import { FOREIGN_PROCUREMENT } from '../../common/sourcing';
import { getOpenLines } from '../operations';
import type { GRNReferenceModel } from '../records';
import { currencyIn, offerOf } from './lines';

export type Choices = {
  reference?: GRNReferenceModel | null;
  /** Of a foreign order: the import invoice that the goods came with. */
  invoice?: DropDownOption | null;
  /** Of any other: the supplier's delivery. */
  deliveryNo?: DropDownOption | null;
};

/** What can be received of an order: all its lines, or those that came with an invoice or a delivery. */
export function useReceivable(
  { reference, invoice, deliveryNo }: Choices,
  plant: DropDownOption | undefined,
) {
  const { businessUnitId } = useBuyer();
  const order = reference?.value;
  const isForeign = reference?.purchaseOrganizationId === FOREIGN_PROCUREMENT.value;
  const shipment = (deliveryNo ?? invoice)?.value;

  const invoices = useOptions(() => getGRNInvoiceDDL(order, plant?.value), {
    when: 'open',
    again: [order],
    enabled: isForeign,
  });
  const deliveries = useLoad(async () => rowsOf(await getSupplierDeliveryDDL(order)), {
    when: 'open',
    again: [order],
    enabled: Boolean(reference) && !isForeign,
  });
  const lines = useList(() => getOpenLines(businessUnitId, reference, shipment), {
    when: 'open',
    again: [order, shipment],
    enabled: Boolean(reference),
  });

  // Where the list did not come, the order itself tells.
  const hasDeliveries = deliveries.data ? deliveries.data.length > 0 : reference?.isDeliveryCreated;
  const hasInvoices = isForeign && (invoices.data ?? []).length > 0;

  return {
    /** With what the goods may have come, in words; nothing if there is none. */
    shipments: hasInvoices ? 'invoices' : !isForeign && hasDeliveries ? 'deliveries' : undefined,
    lines: lines.rows.map((line) => ({
      ...offerOf(line, shipment),
      currency: currencyIn(reference),
    })),
    /** Asks for the order's lines anew, and for deliveries that failed to come. */
    reload() {
      deliveries.retry?.();
      void lines.reload();
    },
    /** Of a foreign order. */
    invoices: isForeign ? invoices : undefined,
    /** Of any other; missing also where they could not be asked for. */
    deliveries: deliveries.data,
    /** The supplier's deliveries alone have a spinner. */
    busy: deliveries.busy || (Boolean(deliveryNo) && lines.busy),
  };
}
