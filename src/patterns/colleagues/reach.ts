/*
 * Makes press handlers that pass a phone number, mail address, place or link to the platform's
 * opener. One factory builds them: it trims the value, and either shows a toast or opens the
 * address made from it.
 */
import { openAddress } from '@/platform/openAddress';
import {
  callAddress,
  mailAddress,
  mapAddress,
  smsAddress,
  typedAddress,
  type Address,
} from '@/platform/openAddress/openable';
import { orText } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';

const opener = (addressOf: (text: string) => Address, missing?: string) => (given: unknown) => {
  const text = orText(given).trim();
  // Trimming comes first, so a value of mere spaces counts as missing too.
  if (!text) return showToast(missing, 'error');
  // Not awaited: the handler returns at once, and a refusal is told later.
  void openAddress(addressOf(text)).then((isOpen) => {
    if (!isOpen) showToast('This cannot be opened.', 'error');
  });
};

export const dialCall = opener(callAddress, 'Phone no is empty.');

export const writeSms = opener(smsAddress, 'Phone no is empty.');

/** A missing address is told in the phone's words. */
export const writeMail = opener(mailAddress, 'Phone no is empty.');

export const showOnMap = opener(mapAddress, 'No address to show.');

export const followLink = opener(typedAddress);
