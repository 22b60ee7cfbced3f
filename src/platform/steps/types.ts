import type { Rationale } from '../permission';

export type StepCounter = {
  permission: (rationale?: Rationale) => Promise<boolean>;
  /** Nothing when the question itself fails. */
  isAvailable: () => Promise<boolean | undefined>;
  /** Tells the steps taken since it began. Answers a function that stops it. */
  watch: (receive: (steps: number) => void) => () => void;
};
