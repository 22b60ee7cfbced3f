/*
 * Draws one line of bold text with the role of a heading, with more room above it than below, so
 * that it reads as part of the group it introduces.
 */
import { StyleSheet } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';

/** Stands above a group of tiles or rows. */
export const MenuHeading = ({ text }: { text: string }) => (
  <CustomTextNew text={text} role="heading" txtStyle={styles.heading} />
);

const styles = StyleSheet.create({
  heading: {
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: 4,
    color: COLORS.textNewBold,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '600',
  },
});
