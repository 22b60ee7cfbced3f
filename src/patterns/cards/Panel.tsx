import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { NoData } from '@/ui/NoData';
import { COLORS } from '@/ui/theme';
import { LoadFailed } from '../loading/LoadFailed';
import type { Load } from '../loading/useLoad';

type Props = {
  title?: string;
  /** In grey, under the title. */
  caption?: string;
  /** At the right end of the title's line. */
  beside?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The card on which a block of a landing screen stands. */
export function Panel({ title, caption, beside, style, children }: Props) {
  const heading = <PanelTitle text={title} />;
  return (
    <Card style={[styles.panel, style]}>
      {beside === undefined ? (
        heading
      ) : (
        <View style={styles.titleLine}>
          {heading}
          {beside}
        </View>
      )}
      <CustomTextNew text={caption} txtStyle={styles.caption} />
      {children}
    </Card>
  );
}

export const PanelTitle = ({ text }: { text: string | undefined }) => (
  <CustomTextNew text={text} role="heading" txtStyle={styles.title} />
);

/** The last line of a panel, which leads to more of it. */
export function PanelLink(link: {
  text: string;
  icon: string;
  colour?: string;
  onPress: () => void;
}) {
  const { text, icon, colour = COLORS.primary, onPress } = link;
  return (
    <Box onPress={onPress} style={styles.link}>
      <CustomTextNew text={text} txtColor={colour} txtWeight="600" />
      <Icon name={icon} size={20} color={colour} />
    </Box>
  );
}

/** Stands in a panel that has no rows: there are none, or they could not be loaded. */
export function NoRows({ of }: { of?: Pick<Load, 'failed' | 'busy' | 'retry'> }) {
  return (
    <View style={styles.noRows}>
      {of?.failed ? <LoadFailed of={of} /> : <NoData text=" No data found " />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 10, marginTop: 0, borderRadius: 16 },
  titleLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: {
    flexShrink: 1,
    color: COLORS.textNewBold,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '600',
  },
  caption: { marginTop: -8, color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: 44,
    marginTop: -4,
    marginBottom: -12,
  },
  noRows: { justifyContent: 'center', minHeight: 140, marginTop: -10 },
});
