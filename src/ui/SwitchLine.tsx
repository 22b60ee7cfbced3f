/*
 * Draws a labelled switch that keeps no state: the caller passes `isOn`, hears the wanted value
 * through `onChange`, and must pass it back for the switch to stay there.
 */
import { StyleSheet, Switch, View } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { CustomTextNew } from './CustomTextNew';
import { COLORS } from './theme';

type Props = { label: string; isOn: boolean; onChange: (isOn: boolean) => void };

/** An on/off switch at the right of its words. */
export function SwitchLine({ label, isOn, onChange }: Props) {
  // The label is given twice, as visible words and as the switch's own accessible name.
  return (
    <View style={styles.line}>
      <View style={styles.words}>
        <CustomTextNew text={label} txtSize={15} lineHight={22} />
      </View>
      <Switch
        aria-label={label}
        value={isOn}
        onValueChange={onChange}
        trackColor={{ false: COLORS.iconGrayBackground, true: COLORS.primary }}
        thumbColor={isOn ? COLORS.white : COLORS.darkgray}
        {...browserOnly({ activeThumbColor: COLORS.white })}
      />
    </View>
  );
}

/**
 * The words take all the spare width, which pushes the switch to the right edge.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  words: { flex: 1 },
});
