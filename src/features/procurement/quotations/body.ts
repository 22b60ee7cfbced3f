/*
 * Turns the form's values and rows into the body that is posted for an RFQ. `rfqBody` settles the
 * currency and maps the lines in use through `rowOf` first, because the list, its count and its
 * total quantity all come from that one array. Suppliers go through `partnerOf`. Nothing is
 * refused here: a gap becomes 0, an empty text or undefined, so completeness has to be checked
 * before.
 */
import type { Id } from '@/network/answers';
import { _todayDate, _todayDateTime } from '@/ui/format/dates';
import { amountOf, sumOf } from '@/ui/format/fallbacks';
import type { Buyer } from '../common/buyer';
import type { RequestForQuotation } from '../common/rfq';
import { siteBodyOf } from '../common/siteFields';
import { chosenCurrency } from '../common/sourcing';
import { INCLUDED } from './choices';
import { isStored, linesOf, type RfqFormLine, type RfqFormSupplier } from './draft';
import type { RfqRows, RfqValues } from './draft';
import { isForeign, momentOf } from './rules';

/**
 * Both personal ids are needed: `actionBy` takes `erpUserId`, while a chat entry names its person
 * by `employeeId`.
 */
type Sender = Buyer & { employeeId: Id };

/** What is posted for a new RFQ, and for a change of the `stored` one. */
export function rfqBody(
  values: RfqValues,
  rows: RfqRows,
  sender: Sender,
  stored?: RequestForQuotation,
) {
  const { purchaseOrg, transportCostProvider } = values;
  // Without a picked currency this still gives one: the tests expect 141 (BDT) for a local
  // organisation and 155 (USD) for a foreign one.
  const currency = chosenCurrency(values);
  // Just the list in use is mapped. Lines held in the other list stay in the draft and are not
  // sent.
  const rowList = linesOf(rows).map((line) => rowOf(line, rows.isWithReference, sender));
  // A stored RFQ keeps its id, code and date; a new one gets 0, an empty code and today. The
  // inclusion flags compare with the value 1, so an unanswered choice goes out as false. An
  // incoterm picked before a switch to a local organisation is still in `values`, hence the 0 for
  // `incotermsId`. The order of the fields is fixed by a test.
  return {
    requestForQuotationId: stored?.requestForQuotationId ?? 0,
    requestForQuotationCode: stored?.requestForQuotationCode ?? '',
    rfqDate: stored?.rfqDate ?? _todayDate(),
    rfqTitle: values.rfqTitle,
    currencyId: currency.value,
    currencyCode: currency.code,
    quotationEntryStart: momentOf(values.startDate, values.startTime),
    validTillDate: momentOf(values.endDate, values.endTime),
    paymentTerms: values.paymentTerms?.label,
    // Whoever carries the goods.
    isTransportCostInclude: Boolean(transportCostProvider),
    isVatAitInclude: values.vat?.value === INCLUDED.value,
    isTdsInclude: values.tds?.value === INCLUDED.value,
    isVdsInclude: values.vds?.value === INCLUDED.value,
    deliveryAddress: values.deliveryAddress,
    deliveryDate: values.deliveryDate,
    isApproved: true,
    businessUnitId: sender.businessUnitId,
    businessUnitName: sender.businessUnitName,
    sbuId: sender.sbuId,
    sbuName: '',
    termsAndConditions: values.termsCondition,
    totalItems: rowList.length,
    totalQuantity: sumOf(rowList.map(({ rfqquantity }) => rfqquantity)),
    status: '',
    rank: 0,
    amount: 0,
    isRankVisible: values.isRankVisible ?? false,
    ...siteBodyOf(values),
    requestTypeId: values.rfqType?.value,
    requestTypeName: values.rfqType?.label,
    referenceTypeName: '',
    attachmentList: rows.attachments.map(({ rowId, id }) => ({ id: rowId, attachmentId: id })),
    actionBy: sender.erpUserId,
    rowList,
    partnerList: rows.selectedSuppliers.map((supplier) => partnerOf(supplier, sender)),
    incotermsId: isForeign(purchaseOrg) ? values.incoterm?.value : 0,
    transportCostProvider: transportCostProvider?.label ?? '',
    transportCost: amountOf(values.transportAmount),
  };
}

/**
 * The reference comes from `purchaseRequestId` or from the stored `referenceId`, depending on the
 * list in use; a missing one becomes 0. A typed '2.5' is sent as the number 2.5.
 */
function rowOf(line: RfqFormLine, isWithReference: boolean, { employeeId }: Sender) {
  // A missing description is sent as an empty text, which also keeps `chatList` empty.
  const { description = '' } = line;
  // With a reference both codes go out empty, even if the stored row had them. Without one they
  // are returned as they were.
  const ownCode = (code: string | undefined) => (isWithReference ? '' : (code ?? ''));
  return {
    rowId: line.rowId ?? 0,
    partnerRfqid: line.partnerRfqid ?? 0,
    requestForQuotationId: line.requestForQuotationId ?? 0,
    requestForQuotationCode: ownCode(line.requestForQuotationCode),
    referenceId: (isWithReference ? line.purchaseRequestId : line.referenceId) ?? 0,
    prreferenceCode: ownCode(line.prreferenceCode),
    itemId: line.value,
    itemCode: line.itemCode,
    itemName: line.label,
    uoMid: line.baseUomId,
    uoMname: line.baseUomName,
    rfqquantity: amountOf(line.quantity),
    referenceQuantity: line.referenceQuantity ?? 0,
    description,
    chatList: description && !isStored(line) ? [chatEntry(description, employeeId)] : [],
  };
}

/** A line's description opens its chat with the suppliers. Once it is stored, nobody changes it here. */
const chatEntry = (documentValue: string, personId: Id) => ({
  rowId: 0,
  headerId: 0,
  sourceType: 'Request For Quotation',
  documentType: 'Text',
  documentValue,
  actorType: 'Purchaser',
  personId,
  isActive: true,
  createdBy: 0,
  createdAt: _todayDateTime(),
});

/**
 * A supplier that is already stored carries its own ids back, for example `partnerRfqid` 3, while
 * a newly picked one gets 0. `issueDate` is the day of the save in both cases.
 */
const partnerOf = (supplier: RfqFormSupplier, { businessUnitId }: Sender) => ({
  partnerRfqid: supplier.partnerRfqid ?? 0,
  requestForQuotationId: supplier.requestForQuotationId ?? 0,
  requestForQuotationCode: supplier.requestForQuotationCode ?? '',
  accountId: 0,
  businessUnitId,
  businessPartnerId: supplier.value,
  businessPartnerName: supplier.label,
  businessPartnerCode: supplier.code,
  businessPartnerAddress: supplier.supplierAddress,
  supplierRefNo: supplier.supplierRefNo ?? '',
  email: supplier.supplierEmail,
  contactNumber: supplier.supplierContact,
  issueDate: _todayDate(),
  docAttachmentLink: '',
  isQuotationReceived: true,
  isEmailSend: true,
  lastActionBy: 0,
  isActive: true,
});
