/*
 * Turns a colleague's row into a shared picture: it asks for the sharing link, has the card drawn
 * out of view, and captures that view. `withCard` lends the drawing function and takes the card
 * away when the work ends, so the screen has to render the returned `offScreen`.
 */
import { trimmed } from '@/network/answers';
import type { EmployeeContactRow } from '../people/contacts';
import type { CardShape } from './BusinessCard';
import { askSharingLink } from './operations';
import { sayNotShared, shareView } from './shareView';
import { useDrawnCard } from './useDrawnCard';

export type CardSharing = { message: string; nameInCapitals?: boolean; shape?: CardShape };

/** Shares a picture of a colleague's business card. */
export function useCardSharing() {
  const { withCard, ...card } = useDrawnCard();

  const share = (person: EmployeeContactRow, { message, nameInCapitals, shape }: CardSharing) =>
    withCard(async (draw) => {
      const link = await askSharingLink(person.EmployeeId);
      const name = trimmed(person.EmployeeName);
      if (!link || !name) return;
      const view = await draw({
        name: nameInCapitals ? name.toUpperCase() : name,
        designation: person.DesignationName,
        phone: person.Phone,
        mail: person.Email,
        link,
        shape,
      });
      // Awaited because the card is removed as soon as this work settles, and the capture needs it
      // mounted.
      await shareView(view, message);
    }).catch(sayNotShared);

  return { share, ...card };
}
