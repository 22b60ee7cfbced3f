/*
 * Shows how many employees earn within a salary range, which can be set by dragging two markers or
 * by typing two figures. All state lives in `useSalaryRange`: the slider and the fields only
 * report to it and draw what it returns. Typed text passes through `latinDigits` before it gets
 * there.
 */
import { Image, StyleSheet, TextInput, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { Panel } from '@/patterns/cards/Panel';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { latinDigits } from '@/ui/fields/figures';
import { plain } from '@/ui/format/fallbacks';
import { COLORS, SIZES } from '@/ui/theme';
import { TwoMarkerSlider } from '@/ui/TwoMarkerSlider';
import { yearCaption } from './parts';
import { useSalaryRange } from './useSalaryRange';

export function RangeSlider() {
  // The same range comes in two forms: `markers` for the slider and `texts` for the fields. Keep
  // them apart, as a field must be able to hold what is half typed.
  const { count, bounds, markers, texts, drag, lower, typeUpper } = useSalaryRange();
  // Shared by both fields and spread last, so anything set here wins over the same prop written on
  // a field. `as const` keeps 'number-pad' a literal, as the prop's type requires.
  const field = {
    keyboardType: 'number-pad',
    selectTextOnFocus: true,
    maxLength: 12,
    style: styles.field,
  } as const;
  // The two fields are not wired alike: the lower one also reports when it gains and loses focus,
  // the upper one only its text. The slider's length follows the screen: a width of 360 gives
  // about 302.
  return (
    <Panel title="Employee Count by Salary Range" caption={yearCaption('calender')}>
      <View style={styles.line}>
        <Image
          source={IMAGES.SliderImage}
          resizeMode="contain"
          aria-hidden
          style={styles.picture}
        />
        <CustomTextNew text={plain(count)} aria-live="polite" txtStyle={styles.count} />
      </View>
      <TwoMarkerSlider
        labels={['Lower salary marker', 'Upper salary marker']}
        length={SIZES.width / 1.19}
        bounds={bounds}
        values={markers}
        onChange={drag}
      />
      <View style={styles.line}>
        <TextInput
          aria-label="Lowest salary"
          value={texts.lower}
          onChangeText={(text) => lower.type(latinDigits(text))}
          onFocus={lower.begin}
          onBlur={lower.end}
          {...field}
        />
        <CustomTextNew text="To" subTxt />
        <TextInput
          aria-label="Highest salary"
          value={texts.upper}
          onChangeText={(text) => typeUpper(latinDigits(text))}
          {...field}
        />
      </View>
    </Panel>
  );
}

/**
 * `minWidth` on `count` keeps the picture beside it from shifting while the figure is short. On
 * `field`, the 0 lets a browser shrink the inputs below their natural width, so that both fit on
 * the line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  picture: { width: 72, height: 72 },
  count: {
    minWidth: 48,
    color: COLORS.textNewBold,
    fontSize: 40,
    lineHeight: 48,
    fontWeight: '700',
  },
  field: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 8,
    color: COLORS.textNewBold,
    fontSize: 15,
    textAlign: 'center',
  },
});
