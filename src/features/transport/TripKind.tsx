/*
 * Lets the user switch a trip between single and round with two icon buttons on a pill, and
 * captions the current choice. The parent holds `isRound`; a press only reports the flag of the
 * button pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

/**
 * One entry for each value of `isRound`, so the lookup of the caption finds one either way.
 * `label` is the key and the accessible name, `caption` is the text on screen, and `grey` colours
 * the icon while it is not chosen.
 */
const KINDS = [
  {
    isRound: false,
    icon: 'arrow-right',
    grey: COLORS.graySubText,
    label: 'Single',
    caption: 'সিঙ্গেল Trip',
  },
  {
    isRound: true,
    icon: 'swap-horizontal',
    grey: COLORS.secondary,
    label: 'Round',
    caption: 'রাউন্ড Trip',
  },
];

type Props = {
  isRound: boolean;
  onChange: (isRound: boolean) => void;
  /** Where the caption stands. */
  caption: 'beside' | 'beneath';
};

/** A trip there, or there and back. */
export const TripKind = ({ isRound, onChange, caption }: Props) => (
  <View style={caption === 'beside' ? styles.line : styles.column}>
    <View role="radiogroup" aria-label="Trip" style={styles.pill}>
      {KINDS.map((kind) => {
        // Exactly one button is marked, as the two flags are opposites. Pressing the marked one
        // reports the same flag again and does not switch to the other.
        const isChosen = kind.isRound === isRound;
        return (
          <Box
            key={kind.label}
            role="radio"
            aria-label={kind.label}
            aria-checked={isChosen}
            onPress={() => onChange(kind.isRound)}
            style={[styles.kind, isChosen && styles.chosen]}
          >
            <Icon name={kind.icon} set="community" color={isChosen ? COLORS.white : kind.grey} />
          </Box>
        );
      })}
    </View>
    <CustomTextNew text={KINDS.find((kind) => kind.isRound === isRound)?.caption} txtWeight="600" />
  </View>
);

/**
 * The radii fit together: 22 makes a circle of a 44 button, and 22 plus the padding of 4 gives the
 * pill its 26.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  column: { alignItems: 'center', gap: 4 },
  pill: { flexDirection: 'row', padding: 4, borderRadius: 26, backgroundColor: COLORS.newGray },
  kind: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  chosen: { backgroundColor: COLORS.primary },
});
