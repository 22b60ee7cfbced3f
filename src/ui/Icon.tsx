import { useEffect, useReducer } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { glyphsOf, loadIconSet } from '@/platform/icons';
import type { IconSet } from '@/platform/icons/types';
import { COLORS } from './theme';

export type IconProps = {
  name: string;
  size?: number;
  color?: string;
  /** Needed only where both sets know the name, and the community's drawing is wanted. */
  set?: IconSet;
  style?: StyleProp<TextStyle>;
};

// Names from other sets for drawings that the Material set has too. They spare the everyday screens
// the community font, which weighs 1.3 MB, and the app two more fonts.
const inMaterial = new Map([
  ['plus', 'add'],
  ['eye', 'visibility'],
  ['eye-off', 'visibility-off'],
  ['information', 'info'],
  ['chevron-down', 'expand-more'],
  ['calendar-outline', 'calendar-today'],
  ['clock-outline', 'schedule'],
  ['questioncircleo', 'help-outline'],
  ['caretdown', 'arrow-drop-down'],
  ['right', 'chevron-right'],
  ['vcard-o', 'contact-mail'],
]);

const NEUTRAL_MARK = '•';

/** A glyph by its name. It is decoration: whatever holds it has to carry the words. */
export function Icon({ name, size = 24, color = COLORS.iconColor, set, style }: IconProps) {
  const { text, fontFamily, waitsFor } = findGlyph(name, set);
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    // A set that does not arrive leaves its place empty; the next icon asks for it again.
    if (waitsFor) loadIconSet(waitsFor).then(redraw, () => {});
  }, [waitsFor]);

  const box = { width: size, height: size, fontSize: size, lineHeight: size };
  return (
    <Text aria-hidden style={[styles.glyph, box, { color, fontFamily }, style]}>
      {text}
    </Text>
  );
}

type Glyph = { text?: string; fontFamily?: IconSet; waitsFor?: IconSet };

function findGlyph(given: string, preferred: IconSet = 'material'): Glyph {
  if (given === 'taka') return { text: '৳' }; // a letter of every phone's own fonts
  const alias = inMaterial.get(given);
  const name = alias ?? given;
  const order: IconSet[] =
    alias || preferred === 'material' ? ['material', 'community'] : ['community', 'material'];

  for (const set of order) {
    const glyphs = glyphsOf(set);
    if (!glyphs) return { waitsFor: set };
    const code = glyphs[name];
    if (typeof code === 'number') return { text: String.fromCodePoint(code), fontFamily: set };
  }
  return { text: NEUTRAL_MARK };
}

const styles = StyleSheet.create({
  glyph: { flexShrink: 0, textAlign: 'center', userSelect: 'none', includeFontPadding: false },
});
