/*
 * Draws the marks of a duty: chips for responsibility and priority, and a thumb for a reaction.
 * Everything is read from the duty passed in, which may still be undefined, and nothing is kept
 * here. A press on a thumb goes to the caller, and the thumb changes once the caller passes a duty
 * with another reaction.
 */
import { trimmed } from '@/network/answers';
import { IconButton } from '@/ui/IconButton';
import { asGiven, lookUp } from '@/ui/looks/lookUp';
import { BARE_WORD, StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import type { JobDescriptionRow } from './operations';

/**
 * The apostrophe in the last key is the typographic one, a different character from the straight
 * one.
 */
const eisenhowerColours = lookUp(asGiven, {
  'Do First': { background: COLORS.primary },
  Schedule: { background: '#0BA5EC' },
  Delegate: { background: '#EAAA08' },
  'Don’t Do': { background: '#D92D20' },
});

type Duty = { jd: JobDescriptionRow | undefined };

/** The employee's priority for a duty; without a colour where the word is not one of the four. */
export const PriorityTag = ({ jd }: Duty) => (
  <StatusChip
    text={trimmed(jd?.eisenhowerMatrix)}
    colours={eisenhowerColours(jd?.eisenhowerMatrix) ?? BARE_WORD}
  />
);

/** Responsibility and priority, as far as they are set. */
export const MarkTags = ({ jd }: Duty) => (
  <>
    <StatusChip text={trimmed(jd?.responsibilityMatrix)} colours={{ background: '#667780' }} />
    <PriorityTag jd={jd} />
  </>
);

const THUMBS = {
  like: { label: 'Like', lit: 'thumb-up', out: 'thumb-up-off-alt' },
  dislike: { label: 'Dislike', lit: 'thumb-down', out: 'thumb-down-off-alt' },
};

type ThumbProps = {
  of: keyof typeof THUMBS;
  jd: JobDescriptionRow | undefined;
  /** Of the lit thumb. */
  colour?: string;
  onPress: () => void;
};

export function Thumb({ of, jd, colour = COLORS.darkGray, onPress }: ThumbProps) {
  const { label, lit, out } = THUMBS[of];
  // The keys of THUMBS double as the reaction values. With the reaction 'like', the like thumb is
  // lit and labelled "Take back like", while the dislike thumb keeps its outline and the plain
  // label "Dislike".
  const isLit = jd?.reaction === of;
  return (
    <IconButton
      name={isLit ? lit : out}
      label={isLit ? `Take back ${label.toLowerCase()}` : label}
      size={20}
      color={isLit ? colour : COLORS.darkGray}
      onPress={onPress}
    />
  );
}
