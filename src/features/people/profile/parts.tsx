/*
 * Holds the building blocks that the profile pages share: a titled section, the head with photo
 * and name, a pressable fact and a text link. They keep no state and load nothing; callers pass in
 * values, nested content and press handlers. Values that may be absent go through orText, and
 * rooms with a minimum height keep the layout steady without them.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { Figure } from '@/patterns/details/Figure';
import { Band } from '@/ui/Band';
import { Box, type BoxProps } from '@/ui/Box';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

/**
 * Without a title the whole heading row goes, and with it `line` and `right`, even when they are
 * given. The top block of the profile relies on this to show only its entries.
 */
type SectionProps = { title?: string; line?: string; right?: ReactNode; children?: ReactNode };

/** A block of a profile, under the grey bar that parts it from the one before. */
export const Section = ({ title, line, right, children }: SectionProps) => (
  <>
    <Band />
    <View style={styles.section}>
      {title !== undefined && (
        <View style={styles.head}>
          <View style={styles.texts}>
            <CustomTextNew text={title} role="heading" txtStyle={styles.title} />
            <CustomTextNew text={line} subTxt txtSize={13} lineHight={19} />
          </View>
          {right}
        </View>
      )}
      {children}
    </View>
  </>
);

type IdentityProps = {
  photo: Id;
  /** Lies on the photo's lower right. */
  onPhoto?: ReactNode;
  /**
   * Unknown, like the lines, because values come straight from server records; orText makes them
   * fit to show.
   */
  name: unknown;
  /** An absent one keeps its room. */
  lines: readonly unknown[];
  children?: ReactNode;
};

/**
 * The inner View around the photo is what `onPhoto` is positioned against: an absolutely placed
 * child counts its offsets from its parent, so without that View the camera would move to the
 * corner of the whole row.
 */
export const Identity = ({ photo, onPhoto, name, lines, children }: IdentityProps) => (
  <View style={styles.identity}>
    <View>
      <CustomImageNew imageId={photo} label="Profile photo" imgStyle={styles.photo} />
      {onPhoto}
    </View>
    <View style={styles.texts}>
      <View style={styles.nameRoom}>
        <CustomTextNew text={orText(name)} txtStyle={styles.name} />
      </View>
      {lines.map((line, at) => (
        <View key={at} style={styles.lineRoom}>
          <CustomTextNew text={orText(line)} subTxt lineHight={20} />
        </View>
      ))}
      {children}
    </View>
  </View>
);

/**
 * Takes whatever a Figure takes. Only onPress is split off for the Box, and the rest is passed on
 * untouched.
 */
type EntryProps = ComponentProps<typeof Figure> & { onPress?: () => void };

/** A `Figure` as one of several `Lines`. */
export const Entry = ({ onPress, ...figure }: EntryProps) => (
  <Box onPress={onPress} style={styles.entry}>
    <Figure {...figure} />
  </Box>
);

type LinkProps = Pick<BoxProps, 'onPress' | 'style'> & { text: string; arrow?: boolean };

/**
 * The caller's style comes last in the array and so wins over the link's own, as the skills
 * heading needs for its margins. The arrow shows unless it is switched off.
 */
export const ArrowLink = ({ text, arrow = true, onPress, style }: LinkProps) => (
  <Box aria-label={text} onPress={onPress} style={[styles.link, style]}>
    <CustomTextNew text={text} txtColor={COLORS.primary} txtWeight="600" />
    {arrow && <Icon name="arrow-forward" size={18} color={COLORS.primary} />}
  </Box>
);

/**
 * The radius of 36 is half of the photo's 72, which makes it a circle. The heights of nameRoom and
 * lineRoom equal the line heights of their texts, 26 and 20, so a name that arrives late doesn't
 * push the rest down.
 */
const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingVertical: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
  texts: { flex: 1, gap: 2 },
  title: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  identity: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 18 },
  photo: { width: 72, height: 72, borderRadius: 36, backgroundColor: COLORS.newGray },
  nameRoom: { minHeight: 26 },
  name: { color: COLORS.textNewBold, fontSize: 19, lineHeight: 26, fontWeight: '700' },
  lineRoom: { minHeight: 20 },
  entry: { paddingVertical: 8 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    minHeight: 44,
  },
});
