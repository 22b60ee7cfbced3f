import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from './CustomTextNew';
import { COLORS } from './theme';

type Props = {
  texts: readonly string[];
  /** They share what their texts leave of the width. By default the last one takes it. */
  isEven?: boolean;
};

/** A green band with the totals of the lines below it, and a divider between them. */
export function TotalBand({ texts, isEven }: Props) {
  return (
    <View style={styles.band}>
      {texts.map((text, at) => (
        <View
          key={at}
          style={[styles.part, isEven && styles.wide, at > 0 && [styles.wide, styles.divided]]}
        >
          <CustomTextNew text={text} txtStyle={styles.text} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: '#DAFCDE',
  },
  part: { flexShrink: 1, justifyContent: 'center', paddingHorizontal: 10 },
  wide: { flexGrow: 1 },
  divided: { borderLeftWidth: 1, borderLeftColor: COLORS.primary },
  text: { color: COLORS.statusBar, fontSize: 13, lineHeight: 20, fontWeight: '600' },
});
