import { formCircles } from './chapters/circles';
import { fillNoticeBoard } from './chapters/noticeBoard';
import { tellOldNews } from './chapters/oldNews';
import { fileApplications, fillInboxes, lengthenApplications } from './hr/chapters';
import type { World } from './world';

type Chapter = (world: World) => void;

const ordinaryDay: Chapter[] = [formCircles, fillNoticeBoard, tellOldNews, fileApplications];

/** A story is a list of moves made by the handlers' own rules, on days counted from today. */
export const stories = {
  'an ordinary day': ordinaryDay,
  'nothing yet': [],
  'a full inbox': [...ordinaryDay, fillInboxes],
  'long lists': [...ordinaryDay, lengthenApplications],
} satisfies Record<string, Chapter[]>;

export type Story = keyof typeof stories;
