import { asList, type Id } from '@/network/answers';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import { mistyped } from '@/ui/fields/figures';
import { storedChoice, type DropDownOption } from '@/ui/fields/options';
import { _todayDateTime } from '@/ui/format/dates';
import { amountOf, orText, plain } from '@/ui/format/fallbacks';
import type { CurrencyOption } from '../lookUps';
import type { AskedLine, PortRate, QuotationLine } from './records';

// The two bodies of one path. They differ in their fields, and even in a spelling, on purpose.
// What is typed for a line stands at that line's position, and is missing while nothing was typed.

export type LocalLineValues = { rate?: string; vat?: string; description?: string };

export type LocalBidValues = {
  termsAndCondition?: string;
  transportCost?: string;
  grossDiscount?: string;
  lines?: (LocalLineValues | undefined)[];
};

type PortValues = {
  port?: DropDownOption | null;
  rate?: string;
  /** What was typed or bid in other currencies, by their codes. */
  rates?: Record<string, string | undefined>;
  remarks?: string;
};

export type ForeignBidValues = {
  modeOfShipment?: DropDownOption;
  incoterm?: DropDownOption;
  edtDate?: Date;
  /** The ETA or the laycan date, as the incoterm has it. */
  etaDate?: Date;
  currency?: CurrencyOption;
  lines?: ({ description?: string; ports?: (PortValues | undefined)[] } | undefined)[];
};

type Bid<Typed> = {
  lines: readonly AskedLine[];
  typed: Typed;
  attachments: readonly ProcurementFileRecord[];
  /** The ERP user who sends it: the supplier, or a purchaser on its behalf. */
  actionBy: Id;
};

/** `null` for a field that was never typed in, or holds no number. An emptied one is 0. */
export function typedNumber(text: string | undefined) {
  const number = Number(text);
  return Number.isFinite(number) ? number : null;
}

// The form checks the fields that are drawn. What was typed in others is checked here.

export const mistypedLocal = ({ transportCost, grossDiscount, lines = [] }: LocalBidValues) =>
  mistyped([transportCost, grossDiscount, ...lines.flatMap((line) => [line?.rate, line?.vat])]);

/** The one incoterm whose second date is the day of arrival. A laycan may begin before the departure. */
export const isWithEta = ({ incoterm }: ForeignBidValues) => incoterm?.value === 1;

/** A port needs its rate, and a rate its port: alone, either would stand in the bid for nothing. */
function mistypedPorts(line: ForeignLines[number]) {
  const rows = line?.ports ?? [];
  const hasRate = (row: PortValues | undefined) => typedNumber(row?.rate ?? '') !== 0;
  const half = rows.find((row) => Boolean(row?.port) !== hasRate(row));
  return (
    mistyped(rows.map((row) => row?.rate)) ??
    (half &&
      (half.port
        ? `Please add Rate for ${orText(half.port.label)}`
        : `Please add Port for Rate ${orText(half.rate)}`))
  );
}

/** Why a bid cannot go out, and the line that is to blame, if it is none of the terms. */
export function foreignFault(typed: ForeignBidValues) {
  const { edtDate, etaDate, lines = [] } = typed;
  if (isWithEta(typed) && edtDate && etaDate && etaDate < edtDate)
    return { say: 'ETA Date can not be before EDT Date' };
  const faults = Array.from(lines, mistypedPorts);
  const row = faults.findIndex(Boolean);
  return row < 0 ? undefined : { say: faults[row], row };
}

export const mistypedForeign = (typed: ForeignBidValues) => foreignFault(typed)?.say;

export const attachmentRows = (files: readonly ProcurementFileRecord[]) =>
  files.map(({ id }) => ({ id: 0, attachmentId: id }));

const itemOf = (line: AskedLine) => ({
  rowId: line.rowId,
  partnerRfqid: line.partnerRfqid,
  prreferenceCode: line.prreferenceCode,
  itemId: line.itemId,
  itemCode: line.itemCode,
  itemName: line.itemName,
  itemDescription: line.description,
});

function stampOf(actionBy: Id) {
  const now = _todayDateTime();
  return {
    selectionComments: '',
    remarks: '',
    actionBy,
    lastActionDateTime: now,
    serverDateTime: now,
    isActive: true,
  };
}

/** A bid in taka: a rate and a VAT for each line. Lines without a rate go along. */
export function localBid({ lines, typed, attachments, actionBy }: Bid<LocalBidValues>) {
  const stamp = stampOf(actionBy);
  return {
    termsAndConditions: typed.termsAndCondition ?? '',
    modeOfShipment: '',
    attachmentList: attachmentRows(attachments),
    quotationList: lines.map((line, at) => {
      const own = typed.lines?.[at];
      const rate = typedNumber(own?.rate);
      return {
        ...itemOf(line),
        itemTypeName: '',
        uoMid: line.uoMid ?? 0,
        uoMname: line.uoMname ?? '',
        requestQuantity: line.rfqquantity,
        rate,
        value: rate === null ? null : rate * amountOf(line.rfqquantity),
        isSelected: false,
        ...stamp,
        negotiationRate: rate,
        rank: 0,
        description: own?.description ?? '',
        currencyCode: 'BDT',
        vatPercentage: typedNumber(own?.vat),
        portList: [],
      };
    }),
    transportCost: amountOf(typed.transportCost),
    // Also where the company carries the transport.
    transportCostProvider: 'Supplier',
    intCurrencyId: 0,
    strCurrencyCode: '',
    grossDiscount: amountOf(typed.grossDiscount),
  };
}

type ForeignLines = NonNullable<ForeignBidValues['lines']>;

export const portsIn = (lines: ForeignLines) => lines.flatMap((line) => line?.ports ?? []);

/** Fields that were drawn and left empty make no difference. */
export const textsIn = (lines: ForeignLines) =>
  [
    ...lines.map((line) => line?.description),
    ...portsIn(lines).flatMap((row) => [row?.port?.label, row?.rate, row?.remarks]),
  ]
    .filter(Boolean)
    .join();

/** A line's port rows. It has one from the start, whether or not it was ever drawn. */
export function typedPortsOf(typed: ForeignBidValues, at: number): PortValues[] {
  const rows = Array.from(typed.lines?.[at]?.ports ?? [], (row) => row ?? {});
  return rows.length > 0 ? rows : [{}];
}

/** A foreign line as it was bid, in the fields of a form. Rows that were sent empty are left out. */
export const standingPorts = ({ description, portList }: QuotationLine) => ({
  description: orText(description),
  ports: asList<PortRate>(portList).flatMap(({ portId, portName, rate, portRemarks }) => {
    const port = storedChoice(portId, portName);
    return port ? { port, rate: plain(rate), remarks: orText(portRemarks) } : [];
  }),
});

/** A bid from abroad: the prices stand in each line's ports. Rows without a port go along. */
export function foreignBid(bid: Bid<ForeignBidValues> & { terms: string }) {
  const { lines, typed, attachments, terms, actionBy } = bid;
  const stamp = stampOf(actionBy);
  const currencyCode = typed.currency?.code ?? '';
  return {
    termsAndConditions: terms,
    modeOfShipment: typed.modeOfShipment?.label ?? '',
    incotermsId: typed.incoterm?.value ?? 0,
    incotermsName: typed.incoterm?.label ?? '',
    edtDate: typed.edtDate,
    laycanOrEtaDate: typed.etaDate,
    attachmentList: attachmentRows(attachments),
    quotationList: lines.map((line, at) => ({
      ...itemOf(line),
      itemTypeName: line.itemName,
      uoMid: line.uoMid,
      uoMname: line.uoMname,
      requestQuantity: amountOf(line.rfqquantity),
      rate: 0,
      value: 0,
      isSelected: true,
      ...stamp,
      negotiationRate: 0,
      rank: 0,
      description: typed.lines?.[at]?.description ?? '',
      currencyCode,
      portList: typedPortsOf(typed, at).map(({ port, rate, remarks }) => ({
        portName: port?.label ?? '',
        rate: typedNumber(rate ?? ''),
        portId: port?.value ?? 0,
        portRemarks: remarks ?? '',
      })),
    })),
    intCurrencyId: typed.currency?.value ?? 0,
    strCurrnecyCode: currencyCode,
  };
}
