import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { raiseShields } from '@/ui/layers/PressShield';
import { COLORS } from '@/ui/theme';
import type { Load } from './useLoad';

type Props = {
  of: Pick<Load, 'failed' | 'busy' | 'retry' | 'holds'> & { rows?: readonly unknown[] };
  /** What is still on show from before, where the load itself can't tell. */
  over?: unknown;
  /** What could not be loaded, in a sentence. */
  text?: string;
  /** Where a block in place of rows would be too much. */
  asLine?: boolean;
};

/**
 * Says that a load has failed, and asks again. Without it a list looks empty, or complete, and people
 * enter once more what is already there.
 */
export function LoadFailed(props: Props) {
  const {
    of,
    over = of.rows?.length ?? of.holds,
    text = 'This list could not be loaded.',
    asLine,
  } = props;
  if (!of.failed) return null;
  if (over) return <Line of={of} text="This may not be the latest." />;
  return asLine ? <Line of={of} text={text} /> : <Block of={of} text={text} />;
}

const Block = ({ of, text }: Props) => (
  <View aria-live="polite" style={styles.block}>
    <Icon name="cloud-off" size={40} color={COLORS.lightGray} />
    <CustomTextNew text={text} txtAlign="center" />
    {of.retry && (
      <CustomButtonNew
        btnText="Try again"
        onBtnPress={of.retry}
        disabled={of.busy}
        btnstyle={styles.button}
      />
    )}
  </View>
);

function Line({ of, text }: Props) {
  // What stands under it moves, as it comes and as it goes.
  useEffect(() => {
    raiseShields();
    return raiseShields;
  }, []);
  return (
    <View aria-live="polite" style={styles.line}>
      <Icon name="sync-problem" size={20} color={COLORS.warning} />
      <CustomTextNew text={text} txtStyle={styles.words} />
      {of.retry && (
        <Box onPress={of.retry} disabled={of.busy} style={styles.link}>
          <CustomTextNew
            text="Try again"
            txtColor={of.busy ? COLORS.graySubText : COLORS.primary}
            txtWeight="600"
          />
        </Box>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8, paddingVertical: 20, paddingHorizontal: 16 },
  button: { width: 160, marginTop: 4 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingLeft: 16,
    backgroundColor: COLORS.newGray,
  },
  words: { flex: 1, paddingVertical: 6, color: COLORS.textNewColor, fontSize: 13, lineHeight: 19 },
  link: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
});
