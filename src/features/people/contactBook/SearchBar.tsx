/*
 * Draws the header of the contact book's search: a way back, the chosen chip as a badge, the text
 * field and a cross. It holds no state; typed text and presses on the cross go to the functions of
 * `book`, and the changed state returns through the same prop.
 */
import { StyleSheet, View } from 'react-native';
import { useGoBack } from '@/patterns/screens';
import { BarFrame } from '@/ui/appBar/BarFrame';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { SearchBox } from '@/ui/SearchBox';
import { COLORS } from '@/ui/theme';
import { filtersOf } from './filters';
import type { ContactBook } from './useContactBook';

/** Stands in place of the app bar. Its arrow leaves the screen, its cross the search. */
export function SearchBar({ book }: { book: ContactBook }) {
  // `badge` and `filterType` can part: after a second press on Location the type is still
  // 'Location' but the badge is undefined, so an empty text then leaves no cross either.
  const { badge, text, filterType } = book;
  // `useGoBack()` is a hook called inside the JSX, so it must stay outside the conditional parts,
  // or the order of hooks would change between renders.
  return (
    <BarFrame style={styles.bar}>
      <IconButton name="arrow-back" label="Back" size={26} onPress={useGoBack()} />
      <View style={styles.field}>
        {badge && (
          <View style={styles.badge}>
            <CustomTextNew text={badge} txtColor={COLORS.white} txtSize={13} txtWeight="500" />
            {filtersOf(filterType).length > 0 && (
              <Icon name="caretdown" size={18} color={COLORS.white} style={styles.caret} />
            )}
          </View>
        )}
        <SearchBox
          placeholder="Search"
          value={text}
          onChangeText={book.setText}
          editable={filterType !== 'Contact'}
          autoFocus
          style={styles.input}
        />
        {(text !== '' || badge) && (
          <IconButton name="close" label="Clear" size={20} onPress={book.handleCloseBtn} />
        )}
      </View>
      <Icon name="qr-code-scanner" color={COLORS.graySubText} style={styles.scanner} />
    </BarFrame>
  );
}

/**
 * In `input`, `minWidth: 0` lets the text box shrink beside the badge.
 */
const styles = StyleSheet.create({
  bar: { gap: 4, paddingLeft: 6, paddingRight: 16, backgroundColor: COLORS.white },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 22,
    backgroundColor: COLORS.newGray,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 30,
    marginLeft: 7,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: COLORS.primary,
  },
  caret: { marginRight: -6 },
  input: { flex: 1, minWidth: 0, borderWidth: 0, outlineWidth: 0, outlineStyle: 'solid' },
  scanner: { marginLeft: 8 },
});
