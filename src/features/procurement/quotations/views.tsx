/*
 * Shows one line or one supplier to be read, taken whole from the route's parameters. For a line,
 * the purchase request behind it is fetched as well, and its facts join the page when it arrives.
 * Stored records and the form's own use different field names, so the line screens are separate
 * and the supplier screen is told by a flag which names to read.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/patterns/screens';
import type { Fact } from '@/ui/Facts';
import { figure, orNA, orText, plain } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';
import { LinePage, SupplierPage } from '../common/leafPages';
import { usePurchaseRequest, type PurchaseRequest } from '../common/purchaseRequest';
import { requestFacts } from '../common/ReferenceSheet';
import type { RfqPartner, RfqRow } from '../common/rfq';
import { unitOf } from '../common/units';
import type { RfqFormLine, RfqFormSupplier } from './draft';

// One line or one supplier of an RFQ, read: as it is stored, or as the form holds it.

const LINE_PAGE = { title: 'Add Item Details', typeLabel: 'Item-Type:' } as const;

const quantity = (label: string, value: string) => ({ icon: 'sell', label, value });

/**
 * Hides a fact whose value is empty text. "0 Kg" is not empty, so quantities need a test of their
 * own.
 */
const ifPresent = (fact: Fact): Fact => ({ ...fact, when: Boolean(fact.value) });

const referenceOf = (line: RfqRow | undefined) =>
  ifPresent({ icon: 'tag', label: 'Reference ID', value: orText(line?.purchaseRequestCode) });

/**
 * The line's own description wins, then the request's remarks; with neither it reads N/A.
 */
const purposeOf = (line: RfqRow | undefined, request: PurchaseRequest | undefined): Fact => ({
  icon: 'assignment',
  label: 'Item Purpose',
  value: orText(line?.description) || orNA(request?.remarks),
});

export function ItemDetailsFromRFQDetails({
  route,
}: ScreenProps<{ item: RfqRow; isFromRFQDetails?: true }>) {
  const { item } = route.params;
  // A line without a request has the id 0 here, which sets off no read, so request stays undefined
  // and its facts stay hidden.
  const { request } = usePurchaseRequest(item?.referenceId);
  const [isChatOpen, setIsChatOpen] = useState(false);
  const chat = (
    <IconButton
      name="chat"
      label="Chat"
      color={COLORS.primary}
      onPress={() => setIsChatOpen(true)}
    />
  );
  // A count of 3 in Kg reads "3 Kg". Since a missing count still yields text, the request quantity
  // below is shown on the count itself, not on this result.
  const inUnits = (count: unknown) => `${figure(count)} ${unitOf(item ?? {})}`;
  return (
    <LinePage
      {...LINE_PAGE}
      name={item?.itemName}
      item={item}
      facts={[
        { ...quantity('Quotation Quantity', item ? inUnits(item.rfqquantity) : ''), badge: chat },
        referenceOf(item),
        {
          ...quantity('Request Quantity', inUnits(item?.referenceQuantity)),
          when: Boolean(item?.referenceQuantity),
        },
        { ...purposeOf(item, request), when: Boolean(request?.purchaseRequestTypeName) },
        ...requestFacts(request).map(ifPresent),
      ]}
    >
      <Sheet open={isChatOpen} onClose={() => setIsChatOpen(false)} share={1 / 2} label="Chat" />
    </LinePage>
  );
}

export function RFQAddedItemDetails({
  route,
}: ScreenProps<{ item: RfqFormLine; isWithReference: boolean }>) {
  const { item, isWithReference } = route.params;
  const { request } = usePurchaseRequest(item?.purchaseRequestId);
  // The line's own unit name comes first, then the base unit, then nothing.
  const unit = orText(item?.uoMname) || orText(item?.baseUomName);
  const description = { icon: 'assignment', label: 'Description', value: item?.description };
  return (
    <LinePage
      {...LINE_PAGE}
      name={item?.label}
      item={item}
      facts={[
        quantity('Quotation Quantity', `${item?.quantity ?? ''} ${unit}`),
        ...(isWithReference
          ? [
              referenceOf(item),
              quantity('Request Quantity', `${plain(item?.referenceQuantity)} ${unit}`),
              purposeOf(item, request),
              ...requestFacts(request),
            ]
          : [ifPresent(description), referenceOf(item)]),
      ]}
    />
  );
}

export function SupplierDetails({
  route,
}: ScreenProps<{ supplier: RfqPartner & Partial<RfqFormSupplier>; isFromRFQDetails?: true }>) {
  const { supplier, isFromRFQDetails } = route.params;
  // The type allows both sets of names, so nothing but the flag tells them apart: a stored
  // supplier opened without it would be read by the form's names.
  const [name, address] = isFromRFQDetails
    ? [supplier?.businessPartnerName, supplier?.businessPartnerAddress]
    : [supplier?.label, supplier?.supplierAddress];
  return (
    <SupplierPage title="Supplier Details" name={name} address={`Address: ${orText(address)}`} />
  );
}
