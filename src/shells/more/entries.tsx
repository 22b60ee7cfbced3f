/*
 * Supplies the parts a settings-like page is made of: a captioned group, a pressable row and a
 * line of social network buttons. A group draws its children inside one panel, and rows are meant
 * to be passed as those children. Links of rows and buttons alike go through one helper that turns
 * an address into a press handler.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pages } from '@/config';
import { Panel } from '@/patterns/cards/Panel';
import { openAddress } from '@/platform/openAddress';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';

/**
 * Called while rendering, this opens nothing yet; it returns the function that a press will call.
 * The void drops the promise, so the handler itself returns nothing.
 */
export const opening = (address: string) => () => void openAddress(address);

export const Group = ({ caption, children }: { caption: string; children: ReactNode }) => (
  <>
    <CustomTextNew text={caption} role="heading" txtStyle={styles.caption} />
    <Panel style={styles.group}>
      <Lines>{children}</Lines>
    </Panel>
  </>
);

type Props = {
  text: string;
  icon: string;
  press: () => void;
  /**
   * Tints the icon and the words together. The chevron does not follow it and has arrowColour
   * instead.
   */
  colour?: string;
  arrowColour?: string;
  chevron?: boolean;
  /** Only the words take the press, not the icon before them. */
  byWords?: boolean;
};

export function Entry(props: Props) {
  const {
    text,
    icon,
    press,
    colour,
    arrowColour = COLORS.lightGray,
    chevron = true,
    byWords,
  } = props;
  // Both boxes carry the same press, and byWords decides which one is live: without it the outer
  // box, with it the inner one. The inner box stretches over the row's height and the free width,
  // so the space beside the words counts as words too.
  return (
    <Box onPress={press} disabled={byWords} style={styles.entry}>
      <Icon name={icon} size={22} color={colour ?? COLORS.graySubText} />
      <Box onPress={press} disabled={!byWords} style={styles.text}>
        <CustomTextNew text={text} txtColor={colour} txtSize={15} txtWeight="500" />
      </Box>
      {chevron && <Icon name="chevron-right" size={22} color={arrowColour} />}
    </Box>
  );
}

/**
 * Each name serves as React key, icon name and key into the configured pages, so a new network
 * needs a page under the same name.
 */
const networks = [
  { name: 'facebook', label: 'Facebook', color: '#1877F2' },
  { name: 'linkedin', label: 'LinkedIn', color: '#0A66C2' },
  { name: 'youtube', label: 'YouTube', color: '#FF0000' },
] as const;

export const SocialLinks = () => (
  <View style={styles.networks}>
    {networks.map((network) => (
      <IconButton
        key={network.name}
        {...network}
        size={30}
        onPress={opening(pages[network.name])}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  caption: {
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: 6,
    color: COLORS.graySubText,
    fontSize: 13,
    fontWeight: '600',
  },
  group: { paddingVertical: 0 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 48 },
  text: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  networks: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 6 },
});
