/*
 * Fetches a colleague's sharing link, mounts a business card in `offScreen`, waits until it is
 * drawn, and shares its picture. The screen has to render `offScreen`, or the card never mounts
 * and the wait does not end.
 */
import { useRef, useState, type ReactNode } from 'react';
import type { View } from 'react-native';
import { asRecord, trimmed } from '@/network/answers';
import type { EmployeeContactRow } from '../people/contacts';
import { BusinessCard, type CardShape } from './BusinessCard';
import { getContactSharingLink, type ContactSharingLink } from './operations';
import { sayNotShared, shareView } from './shareView';

export type CardSharing = { message: string; nameInCapitals?: boolean; shape?: CardShape };

/** Draws a colleague's business card out of view, shares a picture of it, and takes it away. */
export function useCardSharing() {
  // A ref changes at once, while `busy` changes only with the next render; two quick presses would
  // both get past a check of `busy`.
  const latch = useRef(false);
  const [busy, setBusy] = useState(false);
  const [offScreen, draw] = useState<ReactNode>();

  async function drawAndShare(
    person: EmployeeContactRow,
    { message, nameInCapitals, shape }: CardSharing,
  ) {
    const answer = await getContactSharingLink(person.EmployeeId);
    const link = trimmed(asRecord<ContactSharingLink>(answer)?.sharingLink);
    const name = trimmed(person.EmployeeName);
    if (!link || !name) return;

    // The card itself settles this promise: `onDrawn` hands over the view, and `onError` rejects,
    // which ends in the `catch` of `share`.
    const view = await new Promise<View | null>((drawn, failed) =>
      draw(
        <BusinessCard
          name={nameInCapitals ? name.toUpperCase() : name}
          designation={person.DesignationName}
          phone={person.Phone}
          mail={person.Email}
          link={link}
          shape={shape}
          onDrawn={drawn}
          onError={failed}
        />,
      ),
    );
    await shareView(view, message);
  }

  async function share(person: EmployeeContactRow, how: CardSharing) {
    if (latch.current) return;
    latch.current = true;
    setBusy(true);
    // The failure is caught here so that the lines below still run; otherwise the latch would stay
    // set and block further shares.
    await drawAndShare(person, how).catch(sayNotShared);
    draw(undefined);
    setBusy(false);
    latch.current = false;
  }

  return { share, busy, offScreen };
}
