import { Children, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLORS } from './theme';

type Mark = ViewStyle & { width: number };

type Props = {
  /** What stands between the pieces: by default a thin bar. */
  mark?: Mark;
  /** Between a mark and its pieces. */
  gap: number;
  style?: StyleProp<ViewStyle>;
  /**
   * A text should be able to shrink, or one that is wider than the line is cut off. So is the `hitSlop`
   * of what can be pressed: that stands elsewhere.
   */
  children: ReactNode;
};

export const BAR: Mark = { width: 1, height: 12, backgroundColor: COLORS.offDay };
export const TALL_BAR: Mark = { ...BAR, height: 14 };
export const DOT: Mark = {
  width: 3,
  height: 3,
  borderRadius: 2,
  backgroundColor: COLORS.graySubText,
};

/** Pieces in a line that wraps, with a mark between each two: no line begins or ends with one. */
export const Joined = ({ mark = BAR, gap, style, children }: Props) => (
  <View style={[styles.frame, style]}>
    <View style={[styles.line, { columnGap: gap, marginLeft: -(mark.width + gap) }]}>
      {Children.toArray(children).map((piece, at) => (
        <View key={at} style={[styles.piece, { gap }]}>
          <View style={mark} />
          {piece}
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  // Each piece has its mark before it; where a line begins, that lies outside of the frame.
  frame: { overflow: 'hidden' },
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  piece: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
});
