/*
 * Holds the two requests behind a scanned card: the photo goes to the reader at its own address,
 * the finished record to the app's API. In between, `convertToList` puts the reader's answer under
 * the server's field names. `asRead` makes display text of the same values and changes nothing
 * that is saved.
 */
import { ocrURL } from '@/config';
import type { Id, ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { MediaFile } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import { orText } from '@/ui/format/fallbacks';

type Read = 'name' | 'email' | 'company' | 'designation' | 'contact' | 'other_contact' | 'address';

/** The reader promises no types: several numbers may come as a list. They are saved as they came. */
export type VisitingCardOcrResult = Partial<Record<Read, unknown>>;

/**
 * Takes a single value and a list alike: ['017', '', '018'] gives "017, 018", and a missing value
 * gives "". `useCardReading` relies on that empty text to tell that no name or number was read.
 */
export const asRead = (value: unknown) =>
  [value]
    .flat()
    .map((one) => orText(one))
    .filter(Boolean)
    .join(', ');

export const readVisitingCard = operation<[photo: MediaFile], VisitingCardOcrResult>({
  at: ocrURL,
  post: '/visiting_card_ocr',
  file: (photo) => photo,
  filePart: 'file',
});

/**
 * `as const` keeps the values as literals, from which `ContactKind` is derived. An entry added
 * here appears in the dialog and in the type at once.
 */
export const CONTACT_KINDS = [
  { label: 'Employee', value: 'employee' },
  { label: 'Career', value: 'career' },
  { label: 'Supplier', value: 'supplier' },
  { label: 'Investor', value: 'investor' },
  { label: 'Ecommerce', value: 'ecommerce' },
  { label: 'Customer', value: 'customer' },
] as const;

export type ContactKind = (typeof CONTACT_KINDS)[number]['value'];

/** One record, in spite of the name. */
export const convertToList = (employeeId: Id, card: VisitingCardOcrResult, kind: ContactKind) => ({
  intEmployeeId: employeeId,
  intCreatedBy: employeeId,
  strUserType: kind,
  strAddress: card.address ?? '',
  strCompany: card.company ?? '',
  strContact: card.contact ?? '',
  strDesignation: card.designation ?? '',
  strEmail: card.email ?? '',
  strName: card.name ?? '',
  strOtherContact: card.other_contact ?? '',
});

type VisitingCardData = ReturnType<typeof convertToList>;

/**
 * The body goes out as it is, so `convertToList` alone decides which fields the server gets.
 */
export const saveVisitingCard = operation<[card: VisitingCardData], ServerReply>({
  post: apiEndpoints.CreateEmployeeVisitingCardData,
  body: (card) => card,
});
