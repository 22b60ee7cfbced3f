import { serverText } from '@/patterns/acting/words';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { useUser } from '@/session/useUser';
import { orText } from '@/ui/format/fallbacks';
import { createJobDescReaction, type JobDescriptionRow } from './operations';

type Rules = {
  /** Loads the marks. On a screen that stays open, nothing changes before it has. */
  load: () => Promise<unknown>;
  back?: number;
};

/**
 * Saves the marks on a duty. Those that do not change go along as they were last loaded. So a duty
 * takes one change at a time, and none before it has been loaded: then only that is tried again.
 */
export function useMarking({ load, back }: Rules) {
  const { intEmployeeId } = useUser();
  return useAction({
    changes: (duty) => [{ jdId: duty?.jdId }],
    async call(duty: JobDescriptionRow | undefined, change: JobDescriptionRow) {
      if (duty && Boolean(duty.jdId))
        return createJobDescReaction(intEmployeeId, { ...duty, ...change });
      await load();
      throw new NotSent('Try again');
    },
    about: (duty) => orText(duty?.jdId),
    isRepeatable: true,
    says: { done: serverText, otherwise: 'Try again' },
    reload: back === undefined ? load : undefined,
    back,
  });
}

/** The two reactions exclude each other, and a press on the lit one clears it. */
export const pressed = (reaction: 'like' | 'dislike', duty: JobDescriptionRow | undefined) => ({
  reaction: duty?.reaction === reaction ? '' : reaction,
});
