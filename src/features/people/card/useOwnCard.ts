/*
 * Gathers what is printed on the user's own card and offers three ways to pass it on: the bare
 * link, a picture of the card, or that picture kept on the phone. All three run inside `withCard`,
 * which hands over `draw` for the two that need a picture. A failed link or download ends
 * silently, whereas a failed sharing of the card is told to the user.
 */
import { trimmed } from '@/network/answers';
import { askSharingLink } from '@/patterns/colleagues/operations';
import { sayNotShared, shareView } from '@/patterns/colleagues/shareView';
import { useDrawnCard } from '@/patterns/colleagues/useDrawnCard';
import type { ProfileView } from '@/patterns/people/profile';
import { captureAsPng } from '@/platform/capture';
import { keepPicture } from '@/platform/download';
import { shareLink } from '@/platform/share';
import { useUser } from '@/session/useUser';
import { useAlert } from '@/ui/useAlert';
import { personalMailOf } from '../profile/sections';

const ignore = () => {};

/** The ways of passing on the own contact. The screen draws `offScreen` and `dialog`. */
export function useOwnCard(view: ProfileView, heldLink: string | undefined) {
  const user = useUser();
  const { withCard, offScreen } = useDrawnCard();
  const alert = useAlert();

  // `||` and not `??`, so that an empty text falls back too. Office details come before personal
  // ones.
  const printed = {
    name: trimmed(user.strDisplayName),
    designation: trimmed(view.strDesignation) || user.strDesignation,
    phone: trimmed(view.strOfficeMobile) || trimmed(view.strPersonalMobile),
    mail: trimmed(view.strOfficeMail) || personalMailOf(view),
  };
  // A card needs both a phone number and a mail address to be shared as a picture or offered for
  // download.
  const exists = printed.phone !== '' && printed.mail !== '';

  /** Nothing is shared without a link. A press asks for one that has not come. */
  async function linkToShare() {
    // A link already held saves the request. If none comes back either, the user is told here, so
    // callers only have to stop.
    const link = heldLink ?? (await askSharingLink(user.intEmployeeId));
    if (!link) sayNotShared();
    return link;
  }

  const shareVcard = () =>
    withCard(async () => {
      const link = await linkToShare();
      if (link) await shareLink(link);
    }).catch(ignore);

  // The link is fetched before drawing because it goes into the picture.
  const shareMyVisitingCard = () =>
    withCard(async (draw) => {
      const link = exists ? await linkToShare() : undefined;
      if (link) await shareView(await draw({ ...printed, link }), 'Business Card');
    }).catch(sayNotShared);

  // Unlike sharing, this asks for no link and draws with whatever is held. The message appears
  // only after the picture was drawn, captured and kept. The name gets three random decimals, as
  // in app_vcard0.482.png.
  const downloadVcard = () =>
    withCard(async (draw) => {
      const drawn = await draw({ ...printed, link: heldLink });
      const name = `app_vcard${Math.random().toFixed(3)}.png`;
      if (drawn && (await keepPicture({ address: await captureAsPng(drawn), name }))) {
        alert.show({ text: 'Download complete. Please check Gallery' });
      }
    }).catch(ignore);

  return {
    exists,
    shareVcard,
    shareMyVisitingCard,
    downloadVcard,
    offScreen,
    dialog: alert.dialog,
  };
}
