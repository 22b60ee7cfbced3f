import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from './CustomTextNew';
import { COLORS } from './theme';

type Props = {
  texts: readonly string[];
  /** They share the width equally. By default the last one takes what the others leave. */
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
          <CustomTextNew text={text} txtColor={COLORS.statusBar} txtWeight="600" lineHight={20} />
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
  part: { maxWidth: '100%', justifyContent: 'center', paddingHorizontal: 12 },
  wide: { flex: 1 },
  divided: { borderLeftWidth: 1, borderLeftColor: COLORS.primary },
});
