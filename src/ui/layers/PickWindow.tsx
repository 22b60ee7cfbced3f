import { useState } from 'react';
import { ActivityIndicator, FlatList, Pressable, StyleSheet, View } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { CustomTextNew } from '../CustomTextNew';
import type { DropDownOption } from '../fields/options';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { NoData } from '../NoData';
import { SearchBox } from '../SearchBox';
import { COLORS } from '../theme';
import { dialogLook } from './Dialog';
import { Layer } from './Layer';

type Props<Option> = {
  open: boolean;
  onClose: () => void;
  title?: string;
  /** An empty list says "No Data Found"; a missing one says nothing. */
  options?: readonly Option[];
  isLoading?: boolean;
  isChosen: (option: Option) => boolean;
  /** Also runs for the chosen option. */
  onPick: (option: Option) => void;
  /** A press on the chosen option takes it back: it wears a cross. */
  isRemovable?: boolean;
  searchText?: string;
  /** With it the window has a search box. Finding the matches is the caller's work. */
  onSearch?: (text: string) => void;
  /** For a few fixed choices: the window is only as high as they are. */
  isShort?: boolean;
};

/** The list from which a drop-down and the app bar let one choose. */
export function PickWindow<Option extends DropDownOption>(props: Props<Option>) {
  const { open, onClose, title, options, isLoading, isChosen, onPick, searchText, onSearch } =
    props;

  function pick(option: Option) {
    if (!open) return; // pressed again while it fades
    onClose();
    onPick(option);
  }

  const inPlaceOfRows = isLoading ? (
    <ActivityIndicator size="large" color={COLORS.primary} style={styles.spinner} />
  ) : (
    options && <NoData />
  );

  return (
    <Layer open={open} onClose={onClose} label="Choices" closesOutside style={styles.backdrop}>
      <View style={[styles.box, props.isShort && styles.short]}>
        <View style={styles.head}>
          <CustomTextNew text={title} role="heading" numberOfLines={2} txtStyle={styles.title} />
          <IconButton
            name="close"
            label="Close"
            size={22}
            color={COLORS.graySubText}
            onPress={onClose}
          />
        </View>
        {onSearch && <Search text={searchText} onChange={onSearch} />}
        <FlatList
          data={options}
          style={props.isShort && dialogLook.list}
          keyExtractor={(_, at) => String(at)}
          initialNumToRender={30}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={inPlaceOfRows}
          renderItem={({ item }) => (
            <Choice
              label={item.label}
              hint={item.hint}
              chosen={isChosen(item)}
              isRemovable={props.isRemovable}
              onPress={() => pick(item)}
            />
          )}
        />
      </View>
    </Layer>
  );
}

type SearchProps = { text: string | undefined; onChange: (text: string) => void };

/** What was sought for the last choice may still stand there: typing replaces it. */
function Search({ text, onChange }: SearchProps) {
  const [before] = useState(text);
  return (
    <SearchBox
      placeholder="Search (min 3 letter)"
      value={text}
      onChangeText={onChange}
      selectTextOnFocus={text === before}
      style={styles.search}
    />
  );
}

type ChoiceProps = Pick<Props<never>, 'isRemovable'> & {
  label: string;
  hint: string | undefined;
  chosen: boolean;
  onPress: () => void;
};

function Choice({ label, hint, chosen, isRemovable, onPress }: ChoiceProps) {
  return (
    <Pressable
      role="button"
      aria-selected={chosen}
      {...browserOnly({ 'aria-current': chosen })} // there a button is never read as selected
      onPress={onPress}
      style={({ pressed }) => [styles.choice, chosen && styles.chosen, pressed && styles.pressed]}
    >
      <View style={styles.words}>
        <CustomTextNew text={label} txtSize={17} lineHight={24} txtColor={COLORS.blackish} />
        <CustomTextNew text={hint} subTxt lineHight={20} />
      </View>
      {chosen && isRemovable && <Icon name="close" size={20} color={COLORS.graySubText} />}
    </Pressable>
  );
}

const SEPARATOR = '#E4E9F2';

const styles = StyleSheet.create({
  backdrop: { backgroundColor: COLORS.black40 },
  box: {
    width: '90%',
    height: '80%',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: COLORS.white,
  },
  short: { height: 'auto', maxHeight: '80%' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    padding: 6,
    paddingLeft: 16,
  },
  title: { flex: 1, color: COLORS.primary, fontSize: 16, fontWeight: '600' },
  search: { marginHorizontal: 16, marginBottom: 8 },
  spinner: { marginTop: 32 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 13,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: SEPARATOR,
    outlineOffset: -2,
  },
  words: { flex: 1 },
  chosen: { backgroundColor: COLORS.lightPrimary2 },
  pressed: { backgroundColor: COLORS.newGray },
});
