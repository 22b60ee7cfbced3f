import { failing } from '../core/answers';
import { nextCard } from '../world/paperCards';
import { open, type Subject } from './subject';

/** An outside service that reads a photo, which comes as the form's part "file". */
export const ocr: Subject = {
  'POST /visiting_card_ocr': open(({ world, upload }) => {
    if (upload?.part !== 'file' || upload.bytes.length === 0) return failing(422);
    return nextCard(world) ?? failing(500);
  }),
};
