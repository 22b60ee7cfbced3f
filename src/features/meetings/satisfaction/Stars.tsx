/*
 * Draws a level as a row of five stars, either as a picture or as a choice. Both fill the stars
 * from the left up to the level. The choice keeps no state: it reports the pressed star, and
 * changes only when the caller passes the new level back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

const LEVELS = [1, 2, 3, 4, 5];

const Star = ({ isFilled, size }: { isFilled: boolean; size: number }) => (
  <Icon
    name={isFilled ? 'star' : 'star-border'}
    size={size}
    color={isFilled ? COLORS.yellow : COLORS.lightGray}
  />
);

export function Stars({ level, size }: { level: number; size: number }) {
  // Only a star fully reached is filled: 3.9 gives three, 0 gives none, and more than 5 still
  // gives five. A caller that wants rounding does it beforehand.
  const filled = LEVELS.filter((star) => level >= star).length;
  return (
    <View accessible role="img" aria-label={`${filled} of 5 stars`} style={styles.row}>
      {LEVELS.map((star) => (
        <Star key={star} isFilled={star <= filled} size={size} />
      ))}
    </View>
  );
}

/**
 * All stars up to `level` are filled, but just the one equal to it is checked, as in any radio
 * group. At 0 none is checked.
 */
export const StarChoice = ({
  level,
  onChoose,
}: {
  level: number;
  onChoose: (level: number) => void;
}) => (
  <View role="radiogroup" aria-label="Rating" style={styles.row}>
    {LEVELS.map((star) => (
      <Pressable
        key={star}
        role="radio"
        aria-label={star === 1 ? '1 star' : `${star} stars`}
        aria-checked={star === level}
        onPress={() => onChoose(star)}
        style={styles.choice}
      >
        <Star isFilled={star <= level} size={40} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, choice: { padding: 4 } });
