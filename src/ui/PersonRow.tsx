import { isValidElement, type ComponentProps, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import type { Id } from '@/network/answers';
import { Box, type BoxProps } from './Box';
import { CustomImageNew } from './CustomImageNew';
import { CustomTextNew } from './CustomTextNew';
import { orText } from './format/fallbacks';
import { COLORS } from './theme';

type TextsProps = {
  name: string | null | undefined;
  /** Behind the name, wherever somebody is chosen or decided about: a name can stand twice. */
  employeeId?: Id;
  /** A small mark behind the name. */
  badge?: ReactNode;
  /** Under the name: texts in grey, elements as they are. Empty ones take no room. */
  lines?: readonly (string | ReactElement | null | undefined)[];
};

type Props = Omit<BoxProps, 'children'> &
  TextsProps & {
    /** The file id of the portrait. */
    photo?: number | string | null;
    /** Replaces the portrait's look, its size too. */
    photoStyle?: ComponentProps<typeof CustomImageNew>['imgStyle'];
    right?: ReactNode;
  };

/** "[1101]" as a text of its own, which stays whole where the name is cut. `nameAndId` is both in one. */
export const IdMark = ({ id, style }: { id: Id; style?: StyleProp<TextStyle> }) => (
  <CustomTextNew text={orText(id) && `[${orText(id)}]`} txtStyle={[styles.id, style]} />
);

/** Portrait, name and lines. It brings no padding: put it into a `Card`, or give it a `style`. */
export function PersonRow(props: Props) {
  const { photo, photoStyle, name, employeeId, badge, lines, right, style, ...box } = props;
  return (
    <Box {...box} style={[styles.row, style]}>
      <CustomImageNew imageId={photo} imgStyle={photoStyle} />
      <PersonTexts name={name} employeeId={employeeId} badge={badge} lines={lines} />
      {right}
    </Box>
  );
}

/** The same without a portrait. */
export const PersonTexts = ({ name, employeeId, badge, lines = [] }: TextsProps) => (
  <View style={styles.texts}>
    <View style={styles.nameLine}>
      <CustomTextNew text={name} numberOfLines={5} txtStyle={styles.name} />
      <IdMark id={employeeId} style={styles.beside} />
      {badge}
    </View>
    {lines.map((line, at) =>
      isValidElement(line) ? (
        <View key={at}>{line}</View>
      ) : (
        <CustomTextNew key={at} text={line} subTxt txtSize={13} lineHight={19} />
      ),
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: {
    flexShrink: 1,
    color: COLORS.textNewBold,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: '600',
  },
  id: { flexShrink: 0, color: COLORS.graySubText, fontSize: 13, lineHeight: 22 },
  beside: { alignSelf: 'flex-end' }, // the last line of a long name
});
