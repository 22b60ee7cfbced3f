import { reaction } from 'mobx';
import { whoIsIn } from '@/store/whoIsIn';

// What is not finished yet, and may go wrong if somebody leaves the screen or logs out.

/** What is being sent, and from which route's screen. Where leaving that takes a question meanwhile, it `asks`. */
export const beingSent = new Set<{ screen?: string; asks?: boolean }>();

/** The screens whose last entry got no answer: it may have been saved. */
export const inDoubt = new Set<string>();

// What somebody leaves behind never ends: see `whileIn`.
reaction(whoIsIn, () => {
  beingSent.clear();
  inDoubt.clear();
});

/** Sends what is no `useAction`, so that "Log Out" asks meanwhile. Leaving the screen does not. */
export async function sending<Result>(work: () => Promise<Result>) {
  const mine = {};
  beingSent.add(mine);
  try {
    return await work();
  } finally {
    beingSent.delete(mine);
  }
}

/** What outlives its screen and was never sent, such as a recording: each tells whether there is any. */
export const unsentWork = new Set<() => boolean>();

export const holdsUnsentWork = () => [...unsentWork].some((holds) => holds());
