import { asGiven, lookUp, type Word } from '@/ui/looks/lookUp';
import { COLORS } from '@/ui/theme';

export const GREY_TAG = { text: COLORS.graySubText, background: COLORS.iconGrayBackground };

const ofLevel = lookUp(asGiven, {
  Beginner: '#FEF7C3',
  Intermediate: '#E0F2FE',
  Expert: '#D1FADF',
});

/** In the list of one's own skills. Unlike the contact book's tags, it minds the letter case. */
export const levelBackground = (level: Word) => ofLevel(level) ?? COLORS.white;
