/*
 * Draws a back arrow, a focused search field and, once there is text, a button that empties it.
 * Text and search state belong to the caller: typing goes out through `setInputText` and returns
 * as `inputText`. The arrow and the back key share one way out, which also empties the text, while
 * the clear button leaves the search open.
 */
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { useBackCloses } from '@/platform/backKey';
import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { SearchBox } from './SearchBox';
import { COLORS, SIZES } from './theme';

type Props = {
  isSearch: boolean;
  setIsSearch: (isSearch: boolean) => void;
  inputText: string;
  setInputText: (text: string) => void;
  /** False lets it take a line of its own, in place of floating 60 points below the top. */
  floats?: boolean;
};

/** The search bar of a list. The screen keeps the text, and draws the bar while it searches. */
export function SearchHeader({
  isSearch,
  setIsSearch,
  inputText,
  setInputText,
  floats = true,
}: Props) {
  // `isSearch` is flipped, not set to false, so this closes the bar only while it is true. The
  // spring applies to the next layout change, the one these two updates bring about.
  function leave() {
    setIsSearch(!isSearch);
    setInputText('');
    LayoutAnimation.configureNext(LayoutAnimation.Presets.spring);
  }
  // Without a search there is no handler to pass, so back is not taken for `leave`.
  useBackCloses(isSearch ? leave : undefined);

  return (
    <View style={[styles.bar, floats && styles.floating]}>
      <IconButton
        name="arrow-back"
        label="Leave search"
        size={27}
        onPress={leave}
        style={styles.back}
      />
      <SearchBox value={inputText} onChangeText={setInputText} autoFocus style={styles.field} />
      {Boolean(inputText) && (
        <Pressable
          role="button"
          aria-label="Clear"
          onPress={() => setInputText('')}
          style={styles.clear}
        >
          <View style={styles.disc}>
            <Icon name="close" size={20} color={COLORS.white} />
          </View>
        </Pressable>
      )}
    </View>
  );
}

/**
 * `clear` lies over the field's right end and is 44 wide: icon 20, disc padding 2 + 2, own padding
 * 10 + 10. The field's `paddingRight` of 44 keeps typed text out from under it, so change them
 * together.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: COLORS.white,
  },
  floating: { position: 'absolute', top: 60, zIndex: 5, width: SIZES.width / 1.022 },
  back: { marginLeft: -12 },
  field: {
    flex: 1,
    minWidth: 0,
    paddingRight: 44,
    borderRadius: 4,
    backgroundColor: COLORS.lightGray7,
  },
  clear: { position: 'absolute', right: 16, padding: 10 },
  disc: { padding: 2, borderRadius: 12, backgroundColor: COLORS.iconColor },
});
