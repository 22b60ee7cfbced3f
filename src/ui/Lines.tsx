import { Children, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLORS } from './theme';

/** Rows with a line between each two. */
export function Lines({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  return (
    <View style={style}>
      {Children.toArray(children).map((row, at) => (
        <View key={at} style={at > 0 && styles.lined}>
          {row}
        </View>
      ))}
    </View>
  );
}

/** The same line on its own. */
export const Rule = () => <View style={styles.lined} />;

const styles = StyleSheet.create({
  lined: { borderTopWidth: 1, borderTopColor: COLORS.iconGrayBackground },
});
