/*
 * Gives the cards a common frame: a heading, then the children, spaced by one gap. `NoRows` is
 * meant as such a child, in place of the rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { NoData } from '@/ui/NoData';
import { COLORS } from '@/ui/theme';

/**
 * `style` is applied after the panel's own, so a card can override its gap, margin or corners.
 */
type Props = { title?: string; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** The card on which a block of a landing screen stands. */
export function Panel({ title, style, children }: Props) {
  return (
    <Card style={[styles.panel, style]}>
      <CustomTextNew text={title} role="heading" txtStyle={styles.title} />
      {children}
    </Card>
  );
}

/** Stands in a panel that has no rows. */
export function NoRows() {
  return (
    <View style={styles.noRows}>
      <NoData text=" No data found " />
    </View>
  );
}

/**
 * The -10 of `noRows` cancels the panel's gap of 10 below the title.
 */
const styles = StyleSheet.create({
  panel: { gap: 10, marginTop: 0, borderRadius: 16 },
  title: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  noRows: { justifyContent: 'center', minHeight: 140, marginTop: -10 },
});
