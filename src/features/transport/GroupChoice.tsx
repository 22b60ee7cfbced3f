/*
 * Offers a single or a round trip as two icon buttons through `IconChoice`, with a caption that
 * follows the value: `Round` reads `রাউন্ড Trip`.
 */
import { IconChoice } from './IconChoice';
import type { TripGroupName } from './trips/records';

const GROUPS = [
  { value: 'Single', icon: 'arrow-forward' },
  { value: 'Round', icon: 'swap-horiz' },
] as const;

const WORDS = { Single: 'সিঙ্গেল', Round: 'রাউন্ড' };

type Props = {
  value: TripGroupName;
  onChange: (value: TripGroupName) => void;
  isPill?: boolean;
};

/** One way, or there and back. */
export const GroupChoice = (props: Props) => (
  <IconChoice {...props} of={GROUPS} caption={`${WORDS[props.value]} Trip`} />
);
