/*
 * Draws the strip of chips in the contact book and the sheet in which a filter's options are
 * chosen. A kind chip reports to the book; once the book's kind has filters, their chips take the
 * strip over. A filter chip opens the sheet, options are marked in the book's own lists, and "Show
 * Result" loads the hits again. Only which sheet is on show, and whether it is open, is kept here.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Box, type BoxProps } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';
import { chosenIn, filtersOf, type FilterName } from './filters';
import { CHIPS, type Chip, type ContactBook } from './useContactBook';

/** The kinds of search; once one with filters is chosen, its filters. */
export function Chips({ book }: { book: ContactBook }) {
  // Empty for a kind without filters, and then the kinds stay on the strip.
  const filters = filtersOf(book.filterType);
  // The name outlives the sheet, which keeps its content while it slides out.
  const [sheet, show] = useState<{ name: FilterName; open: boolean }>();

  const kindChip = (chip: Chip) => (
    <Pill key={chip} label={chip} onPress={() => book.pressChip(chip)} />
  );
  // The dot shows that something is chosen; the longer `aria-label` tells a screen reader the
  // same.
  function filterChip(name: FilterName) {
    const isSet = chosenIn(book.lists, name).length > 0;
    return (
      <Pill
        key={name}
        label={name}
        aria-label={isSet ? `${name}, chosen` : name}
        before={isSet && <View style={styles.dot} />}
        after={<Icon name="caretdown" size={20} style={styles.caret} />}
        onPress={() => show({ name, open: true })}
      />
    );
  }

  // With `handled`, a chip takes the first tap even while the keyboard is up; by default that tap
  // would only put the keyboard away.
  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        {filters.length > 0
          ? filters.map(filterChip)
          : (Object.keys(CHIPS) as Chip[]).map(kindChip)}
      </ScrollView>
      {sheet && (
        <FilterSheet {...sheet} book={book} onClose={() => show({ ...sheet, open: false })} />
      )}
    </>
  );
}

type SheetProps = { book: ContactBook; name: FilterName; open: boolean; onClose: () => void };

/**
 * Options are known by their position, which is both the key and what `pressOption` receives.
 * Sorting or filtering the list here would mark the wrong option. An option never marked has no
 * `isActive`, hence the default.
 */
function FilterSheet({ book, name, ...sheet }: SheetProps) {
  // The sheet closes at once and does not wait for the hits.
  function showResult() {
    sheet.onClose();
    void book.hits.reload();
  }

  return (
    <Sheet {...sheet} title={name} share={1 / 1.4}>
      <ScrollView contentContainerStyle={styles.options}>
        {book.lists[name]?.map(({ label, isActive = false }, at) => (
          <Pill
            key={at}
            role="checkbox"
            aria-checked={isActive}
            label={orText(label)}
            colour={isActive ? COLORS.white : COLORS.black}
            before={<Icon name="plus" size={18} color={isActive ? COLORS.white : COLORS.black} />}
            onPress={() => book.pressOption(name, at)}
            style={isActive && styles.chosen}
          />
        ))}
      </ScrollView>
      <CustomButtonNew btnText="Show Result" onBtnPress={showResult} btnstyle={styles.button} />
    </Sheet>
  );
}

type PillProps = BoxProps & {
  label: string;
  colour?: string;
  before?: ReactNode;
  after?: ReactNode;
};

/**
 * `box` is spread after the defaults, so a caller's `aria-label` replaces the plain label. `style`
 * is taken out and added last, so it extends the pill's look and does not replace it. The
 * `hitSlop` of 4 on each side brings the height of 36 up to 44 for touch.
 */
const Pill = ({ label, colour, before, after, style, ...box }: PillProps) => (
  <Box aria-label={label} hitSlop={4} {...box} style={[styles.pill, style]}>
    {before}
    <CustomTextNew text={label} txtColor={colour} txtWeight="500" numberOfLines={1} />
    {after}
  </Box>
);

/**
 * Without `flexGrow: 0` the horizontal scroll view would stretch down the column. The caret's
 * negative margins draw it closer to the label and the edge.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    height: 36,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 18,
    backgroundColor: COLORS.white,
  },
  chosen: { borderColor: COLORS.primary, backgroundColor: COLORS.primary },
  dot: { width: 8, height: 8, marginRight: 2, borderRadius: 4, backgroundColor: COLORS.primary },
  caret: { marginLeft: -2, marginRight: -8 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingVertical: 8 },
  button: { marginVertical: 16 },
});
