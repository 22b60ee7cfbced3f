/*
 * Keeps the notices and policies of each world. A notice is stored as given, while a policy is
 * first turned into a PDF and then listed with that file.
 */
import type { Paragraph } from './drawing/pdf';
import type { StoredFile } from './files';
import { storePdf } from './papers';
import { now, type Time } from './time';
import { nextId, recordsOf, type Id, type World } from './world';

/** Without a unit it is for everybody. */
type Notice = { id: Id; title: string; html: string; unit?: Id; at: Time };
type Policy = { id: Id; title: string; file: StoredFile };

export const notices = recordsOf<Notice>();
export const policies = recordsOf<Policy>();

export function postNotice(world: World, notice: Omit<Notice, 'id' | 'at'>) {
  // The time is the world's own, so a notice posted inside `ago` is dated back.
  notices(world).push({ ...notice, id: nextId(world), at: now(world) });
}

/** `sections` holds each heading with its text. */
export function publishPolicy(
  world: World,
  { title, sections, fileId }: { title: string; sections: Record<string, string>; fileId?: Id },
) {
  // One title, then a heading and a text per section: three sections make seven paragraphs.
  const paragraphs: Paragraph[] = [
    { style: 'title', text: title },
    ...Object.entries(sections).flatMap(([heading, text]): Paragraph[] => [
      { style: 'heading', text: heading },
      { style: 'text', text },
    ]),
  ];
  // `fileId` is for the file alone. The policy gets its own id below.
  const file = storePdf(world, `${title}.pdf`, paragraphs, fileId);
  policies(world).push({ id: nextId(world), title, file });
}
