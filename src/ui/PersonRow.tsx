import { isValidElement, type ComponentProps, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box, type BoxProps } from './Box';
import { CustomImageNew } from './CustomImageNew';
import { CustomTextNew } from './CustomTextNew';
import { COLORS } from './theme';

type Props = Omit<BoxProps, 'children'> & {
  /** The file id of the portrait. */
  photo?: number | string | null;
  /** Replaces the portrait's look, its size too. */
  photoStyle?: ComponentProps<typeof CustomImageNew>['imgStyle'];
  name: string | null | undefined;
  /** A small mark behind the name. */
  badge?: ReactNode;
  /** Under the name: texts in grey, elements as they are. Empty ones take no room. */
  lines?: readonly (string | ReactElement | null | undefined)[];
  right?: ReactNode;
};

/** Portrait, name and lines. It brings no padding: put it into a `Card`, or give it a `style`. */
export function PersonRow(props: Props) {
  const { photo, photoStyle, name, badge, lines = [], right, style, ...box } = props;
  return (
    <Box {...box} style={[styles.row, style]}>
      <CustomImageNew imageId={photo} imgStyle={photoStyle} />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <CustomTextNew text={name} numberOfLines={3} txtStyle={styles.name} />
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
      {right}
    </Box>
  );
}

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
});
