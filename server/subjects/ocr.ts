import { failing } from '../core/answers';
import { nextCard, nextIdCard } from '../world/paperCards';
import type { World } from '../world/world';
import { open, type Subject } from './subject';

const reading = (next: (world: World) => object | undefined) =>
  open(({ world, upload }) => {
    if (upload?.part !== 'file' || upload.bytes.length === 0) return failing(422);
    return next(world) ?? failing(500);
  });

/** An outside service that reads a photo, which comes as the form's part "file". */
export const ocr: Subject = {
  'POST /visiting_card_ocr': reading(nextCard),
  'POST /nid_ocr': reading(nextIdCard),
};
