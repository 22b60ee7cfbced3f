import { formCircles } from './chapters/circles';
import { fillNoticeBoard } from './chapters/noticeBoard';
import { tellOldNews } from './chapters/oldNews';
import type { World } from './world';

type Chapter = (world: World) => void;

const ordinaryDay: Chapter[] = [formCircles, fillNoticeBoard, tellOldNews];

/** A story is a list of moves made by the handlers' own rules, on days counted from today. */
export const stories = {
  'an ordinary day': ordinaryDay,
  'nothing yet': [],
} satisfies Record<string, Chapter[]>;

export type Story = keyof typeof stories;
