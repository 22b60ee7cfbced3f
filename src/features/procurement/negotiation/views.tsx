/*
 * Shows single parts of an RFQ, its item, terms and supplier, on shared leaf pages. Everything
 * comes from the route's parameters, so a page shows the state its opener had. Missing values are
 * turned into empty text or "N/A" here, before the page gets them.
 */
import type { ScreenProps } from '@/patterns/screens';
import { orText } from '@/ui/format/fallbacks';
import { LinePage, SupplierPage, TermsPage } from '../common/leafPages';
import type { RequestForQuotation, RfqPartner, RfqRow } from '../common/rfq';
import { rfqFacts } from '../common/RfqView';

// Parts of an RFQ that the opener already holds. They ask the server nothing.

export function RFQItemDetails({
  route,
}: ScreenProps<{ item: RfqRow; quoDetLan: RequestForQuotation | undefined }>) {
  // The RFQ may be missing; it is then passed on as `undefined`, and its purpose reads as empty.
  const { item, quoDetLan: rfq } = route.params;
  const facts = rfqFacts(rfq);
  // Joins count and unit, so 10 with "PCS" reads "10 PCS"; a missing part is left empty instead of
  // reading "undefined".
  const quantity = (label: string, count: unknown) => ({
    icon: 'label-outline',
    label,
    value: `${orText(count)} ${orText(item?.uoMname)}`,
  });
  // An empty `prreferenceCode` counts as missing too, and the RFQ's own code takes its place.
  const reference = orText(item?.prreferenceCode) || orText(item?.requestForQuotationCode);
  return (
    <LinePage
      title="RFQ Item Details"
      name={item?.itemName}
      item={item}
      typeLabel="Item Type:"
      facts={[
        quantity('RFQ Quantity', item?.rfqquantity),
        { icon: 'terrain', label: 'Reference Id', value: reference },
        quantity('Request Quantity', item?.referenceQuantity),
        { icon: 'text', label: 'Item Purpose', value: orText(item?.description) },
        { ...facts.created, label: 'Request Date' },
        facts.organisation,
        facts.plant,
        facts.warehouse,
        { ...facts.type, label: 'Request Type' },
        { icon: 'text', label: 'Request Purpose', value: orText(rfq?.requestPurpose) },
      ]}
    />
  );
}

function inclusion(flag: unknown) {
  // Tested by type, because a plain truth test would show a missing flag as "Excluded", which is a
  // statement about the terms.
  if (typeof flag !== 'boolean') return 'N/A';
  return flag ? 'Included' : 'Excluded';
}

export function RFQOthersInfoDetails({ route }: ScreenProps<RequestForQuotation>) {
  return <TermsPage rfq={route.params} inclusion={inclusion} values="in a column" />;
}

export function RFQSupplierDetails({ route }: ScreenProps<RfqPartner>) {
  // Only the address gets a fallback here; the name is handed on as it came.
  const { businessPartnerName: name, businessPartnerAddress: address } = route.params;
  return <SupplierPage title="RFQ Supplier Details" name={name} address={orText(address)} />;
}
