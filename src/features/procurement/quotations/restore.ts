/*
 * Rebuilds the form from a stored RFQ, as the counterpart of `rfqBody`. `valuesOf` restores the
 * single fields and `rowsOf` the lines, suppliers and files; numbers become the text that the
 * inputs hold. `writtenOf` runs both and keeps the parts that an edit is concerned with. A field
 * added to the body needs its place here as well, or an untouched save would lose it.
 */
import { asList, trimmed } from '@/network/answers';
import type { Restored } from '@/patterns/forms/restored';
import { chosen, storedChoice } from '@/ui/fields/options';
import { storedDay, storedTime, timeFormaterToPmAm } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import type { RequestForQuotation, RfqAttachment, RfqPartner, RfqRow } from '../common/rfq';
import { siteValuesOf } from '../common/siteFields';
import { COMPANY, inclusionOf, PROVIDERS } from './choices';
import { linesOf, type RfqFormLine, type RfqRows, type RfqValues } from './draft';
import { isLive } from './rules';

// A stored RFQ as the form holds it. Saved untouched, it goes back as it came.

const timeOf = (moment: unknown) => timeFormaterToPmAm(storedTime(moment));

/**
 * Start and end keep the whole stored moment as their day, and the clock time is held beside it as
 * text; the body joins the day of one with the time of the other. Payment terms are stored by
 * label alone, so their value is a mere 0 and the label is what is sent back.
 */
export function valuesOf(rfq: RequestForQuotation): Restored<RfqValues> {
  const site = siteValuesOf(rfq);
  // Stays empty if nothing usable is stored, which the `&&` further down passes on.
  const currency = chosen(rfq.currencyId, rfq.currencyCode);
  return {
    ...site,
    // The other information takes its address from here.
    warehouse: site.warehouse && { ...site.warehouse, address: rfq.deliveryAddress },
    rfqTitle: rfq.rfqTitle,
    rfqType: chosen(rfq.requestTypeId, rfq.requestTypeName),
    deliveryDate: storedDay(rfq.deliveryDate),
    // Its name comes with the pick list.
    incoterm: storedChoice(rfq.incotermsId, ''),
    startDate: rfq.quotationEntryStart,
    startTime: timeOf(rfq.quotationEntryStart),
    endDate: rfq.validTillDate,
    endTime: timeOf(rfq.validTillDate),
    isRankVisible: rfq.isRankVisible === true,
    currency: currency && { ...currency, code: rfq.currencyCode },
    paymentTerms: rfq.paymentTerms ? { value: 0, label: rfq.paymentTerms } : null,
    deliveryAddress: rfq.deliveryAddress,
    transportCostProvider: providerOf(rfq),
    transportAmount: orText(rfq.transportCost),
    vat: inclusionOf(rfq.isVatAitInclude),
    tds: inclusionOf(rfq.isTdsInclude),
    vds: inclusionOf(rfq.isVdsInclude),
    termsCondition: rfq.termsAndConditions,
  };
}

/** The flag says only that there is a provider; the company stands in where none is named. */
const providerOf = ({ transportCostProvider, isTransportCostInclude }: RequestForQuotation) =>
  PROVIDERS.find(({ label }) => label === trimmed(transportCostProvider)) ??
  (isTransportCostInclude === true ? COMPANY : null);

/**
 * The row is spread first, so its ids travel with the line and the form's own fields win. A
 * missing quantity becomes '0', which `isQuantity` does not accept.
 */
const lineOf = (row: RfqRow): RfqFormLine => ({
  ...row,
  value: row.itemId ?? 0,
  label: orText(row.itemName),
  baseUomId: row.uoMid,
  baseUomName: row.uoMname,
  purchaseRequestId: row.referenceId,
  quantity: orText(row.rfqquantity, '0'),
  description: orText(row.description),
});

export function rowsOf(rfq: RequestForQuotation): RfqRows {
  // A value that is no list gives no lines, so the code below can rely on an array.
  const lines = asList<RfqRow>(rfq.rowList).map(lineOf);
  // The first line decides for the whole RFQ: `referenceId` 345 means with reference, 0 means
  // without. An empty list gives NaN, which is not above 0, and so counts as without.
  const isWithReference = Number(lines[0]?.referenceId) > 0;
  return {
    isWithReference,
    withRefSelectedItem: isWithReference ? lines : [],
    withoutRefSelectedItem: isWithReference ? [] : lines,
    selectedSuppliers: asList<RfqPartner>(rfq.partnerList).map((partner) => ({
      ...partner,
      value: partner.businessPartnerId ?? 0,
      label: orText(partner.businessPartnerName),
      code: partner.businessPartnerCode,
      supplierAddress: partner.businessPartnerAddress,
      supplierContact: partner.contactNumber,
      supplierEmail: partner.email,
    })),
    attachments: asList<RfqAttachment>(rfq.attachmentList).map(({ id, attachmentId }) => ({
      rowId: id ?? 0,
      id: orText(attachmentId),
      fileName: orText(attachmentId),
    })),
  };
}

/** What an edit writes back. The bids that come in change other fields. */
export function writtenOf(rfq: RequestForQuotation) {
  // Read through `rowsOf`, so quantities and descriptions have the same text form as in the draft.
  const rows = rowsOf(rfq);
  // Lines and suppliers are cut down to what identifies them and what can be edited. The row of
  // the tests would give 7, '2.5' and 'Sealed'.
  return [
    isLive(rfq),
    valuesOf(rfq),
    linesOf(rows).map(({ rowId, quantity, description }) => [rowId, quantity, description]),
    rows.selectedSuppliers.map(({ value }) => value),
    rows.attachments,
  ];
}
