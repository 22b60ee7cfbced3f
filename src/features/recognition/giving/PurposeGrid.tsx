/*
 * Offers the purposes as a radio group, in lines that scroll sideways or down. The choice lives in
 * the gift form: a tap calls its `setPurpose`, and the new `purpose` comes back to move the mark.
 * Glyphs and colours come from the caller's `look`, so the same grid can be dressed differently on
 * different screens.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BlockHead } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { PALE, type PurposeLook } from '../purposes';
import type { AcknowledgementType } from '../records';
import type { GiftForm } from './useGiftForm';

type Props = {
  form: GiftForm;
  look: (id: AcknowledgementType['value']) => PurposeLook;
  /**
   * Has to be a whole number above zero, as the count of purposes is divided by it. Scrolling
   * down, it also sets the cell width: 3 give a third of the line.
   */
  perLine: number;
  /** `down`: the cells share the width, and the grid makes do with the height that is left. */
  scrolls: 'sideways' | 'down';
};

export function PurposeGrid({ form, look, perLine, scrolls }: Props) {
  const { purposes, purpose, setPurpose } = form;
  const isSideways = scrolls === 'sideways';
  // Cuts the flat list into lines: 20 purposes at 8 per line make Math.ceil(2.5) = 3 lines, of 8,
  // 8 and 4. Without purposes there are no lines, and `low` then reserves no height either.
  const lines = Array.from({ length: Math.ceil(purposes.length / perLine) }, (_, line) =>
    purposes.slice(line * perLine, (line + 1) * perLine),
  );

  // With `handled` a tap on a purpose counts even while the keyboard is up, where it would
  // otherwise only close the keyboard. The choice is compared by `value`, not by object, so it
  // survives a list that was loaded anew. Cells of a short last line keep their width and stay
  // under those above.
  return (
    <>
      <View style={styles.head}>
        <BlockHead title="Purpose" hint="Select your meaningful objective" />
      </View>
      <ScrollView
        horizontal={isSideways}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={[styles.window, !isSideways && lines.length > 0 && styles.low]}
      >
        <View role="radiogroup" aria-label="Purpose" style={styles.grid}>
          {lines.map((cells, line) => (
            <View key={line} style={styles.line}>
              {cells.map((one, at) => (
                <View
                  key={at}
                  style={[styles.place, { width: isSideways ? 102 : `${100 / perLine}%` }]}
                >
                  <Cell
                    {...look(one.value)}
                    label={one.label}
                    isChosen={one.value === purpose.value}
                    onPress={() => setPurpose(one)}
                  />
                </View>
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
    </>
  );
}

type CellProps = PurposeLook & {
  label: AcknowledgementType['label'];
  isChosen: boolean;
  onPress: () => void;
};

/**
 * The tint is made by appending an alpha to the colour, so `look` must give it as #RRGGBB: 1F is
 * 31 of 255, about 12% opaque. A short hex or a named colour would make no valid colour here.
 */
function Cell({ glyph, colour, label, isChosen, onPress }: CellProps) {
  // A tint of the glyph's own colour, on which the pale one could not be seen.
  const backgroundColor = colour === PALE ? COLORS.lightGray : `${colour}1F`;
  // Choosing moves nothing: the border is 1 wide in both states and only changes colour, and the
  // tick lies over the cell.
  return (
    <Box
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.cell, isChosen && styles.chosen]}
    >
      <View style={[styles.disc, { backgroundColor }]}>
        <Icon name={glyph} size={22} color={colour} />
      </View>
      <CustomTextNew text={label} numberOfLines={2} txtStyle={styles.label} />
      {isChosen && (
        <Icon name="check-circle" size={18} color={COLORS.primary} style={styles.tick} />
      )}
    </Box>
  );
}

/**
 * `flexGrow: 0` holds the scroll view to its content, as it would otherwise spread over the free
 * height.
 */
const styles = StyleSheet.create({
  head: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 4 },
  window: { flexGrow: 0 },
  // One line, and so much of the next that it can be seen to scroll.
  low: { minHeight: 96 },
  grid: { paddingHorizontal: 12 },
  line: { flexDirection: 'row' },
  place: { padding: 4 },
  cell: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 12,
  },
  chosen: { borderColor: COLORS.activeText, backgroundColor: COLORS.activeBackground },
  disc: { padding: 7, borderRadius: 100 },
  label: { fontSize: 12, lineHeight: 16, fontWeight: '500', textAlign: 'center' },
  tick: { position: 'absolute', top: 4, right: 4 },
});
