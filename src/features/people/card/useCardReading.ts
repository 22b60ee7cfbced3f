import { useRef, useState } from 'react';
import { asRecord, isEmptyReply } from '@/network/answers';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useOneAtATime } from '@/patterns/acting/useOneAtATime';
import { CAMERA_RATIONALE } from '@/platform/cameraPermission/types';
import { pickPicture } from '@/platform/pickPicture';
import { useUser } from '@/session/useUser';
import { showToast } from '@/ui/toast';
import {
  asRead,
  convertToList,
  readVisitingCard,
  saveVisitingCard,
  type ContactKind,
  type VisitingCardOcrResult,
} from './operations';

/** Photographs a paper card, has it read, and saves it as the kind of contact that the user says. */
export function useCardReading() {
  const { intEmployeeId } = useUser();
  // The card outlives the dialog, which keeps its words while it fades.
  const [card, setCard] = useState<VisitingCardOcrResult>({});
  const [isShown, setIsShown] = useState(false);
  const [kind, setKind] = useState<ContactKind>('employee');
  const [underWay, setUnderWay] = useState(0);
  const picking = useOneAtATime();
  const latest = useRef<object>(undefined);

  async function handleImage() {
    const photo = await picking(() =>
      pickPicture('camera', { rationale: CAMERA_RATIONALE, keep: true }),
    );
    if (!photo) return;

    setUnderWay((count) => count + 1);
    latest.current = photo;
    const answer = await readVisitingCard(photo);
    setUnderWay((count) => count - 1);
    if (latest.current !== photo) return;
    const read = isEmptyReply(answer) ? {} : asRecord<VisitingCardOcrResult>(answer);
    if (!read) return showToast(judge(answer).text ?? 'Try again.', 'warning');
    setCard(read);
    if (asRead(read.name)) setIsShown(true);
  }

  const save = useAction({
    call: () => saveVisitingCard(convertToList(intEmployeeId, card, kind)),
    says: {
      done: 'Saved Successfully',
      otherwise: serverTextOr('Something Went Wrong!'),
      none: 'No answer from the server. Please check the Contact Book before you try again.',
      tone: 'warning',
    },
    after: () => setIsShown(false),
  });

  /** A card without a number is not sent; nor is a saved one, whose dialog still fades. */
  function handleSubmitVcardTag() {
    if (isShown && asRead(card.contact)) save.run();
  }

  return {
    card,
    kind,
    setKind,
    isShown,
    busy: underWay > 0 || save.busy,
    read: () => void handleImage(),
    close: () => setIsShown(false),
    save: handleSubmitVcardTag,
  };
}

export type CardReading = ReturnType<typeof useCardReading>;
