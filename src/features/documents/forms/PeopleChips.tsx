/*
 * Lets a user gather colleagues by typing part of a name and tapping a match. The hook keeps the
 * typed text and its matches, while the list of picked people belongs to the calling form, which
 * learns of picks and removals through callbacks. That form calls the hook itself and hands the
 * result down, so it can also read `isSearching` for its own button and layout. The page part
 * supplies the frame around them.
 */
import { useRef, useState, type ReactNode } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { getContactLanding } from '@/patterns/colleagues/operations';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import { browserOnly } from '@/platform/browserOnly';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { FieldLabel, fieldStyles } from '@/ui/fields/fieldParts';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { raiseShields } from '@/ui/layers/PressShield';
import { IdMark, PersonTexts } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';

/** Finds colleagues of the user's unit by a part of their name, each time the text changes. */
export function useColleagueSearch() {
  const user = useUser();
  // The unit's contacts come as one list and typing filters it here, so a keystroke costs no
  // request.
  const contacts = useList(() => getContactLanding(user, user.intBusinessUnitId), {
    when: 'open',
    again: [user.intEmployeeId, user.intBusinessUnitId],
  });
  const [found, setFound] = useState({ text: '', matches: [] as EmployeeContactRow[] });

  function type(text: string) {
    const sought = text.toLowerCase();
    // The part may stand anywhere in the name and in either case: 'AN' finds both 'Anna' and
    // 'Joan'.
    const fits = (one: EmployeeContactRow) =>
      orText(one.EmployeeName).toLowerCase().includes(sought);
    // Every name includes the empty string, so without this check a cleared field would list the
    // whole unit.
    setFound({ text, matches: text ? contacts.rows.filter(fits) : [] });
  }
  // `isSearching` goes by the text and not by the matches: it stays true for a text that fits
  // nobody.
  return { ...found, type, isSearching: found.text !== '' };
}

type Props = {
  caption: string;
  search: ReturnType<typeof useColleagueSearch>;
  /** The same colleague may stand here twice. */
  people: readonly EmployeeContactRow[];
  onPick: (person: EmployeeContactRow) => void;
  /**
   * Gets the position in `people`, since an id could not tell two chips of the same colleague
   * apart.
   */
  onRemove: (at: number) => void;
};

/** The picked colleagues as chips, the search behind them, its matches below. For a `ChipsPage`. */
export function PeopleChips({ caption, search, people, onPick, onRemove }: Props) {
  const box = useRef<ScrollView>(null);
  const input = useRef<TextInput>(null);
  // The input stands after the last chip, so a new chip can push it out of the box. Without focus
  // nothing scrolls, and removing a chip leaves the box where it is.
  const keepInputInView = () => input.current?.isFocused() && box.current?.scrollToEnd();

  // Clearing the text also empties the matches and ends the search, which brings back what the
  // form hides or blocks meanwhile.
  function pick(person: EmployeeContactRow) {
    raiseShields(); // the form's button may come to lie under the finger
    onPick(person);
    search.type('');
  }

  // Chips are keyed by position because an id may occur twice; they hold no state that could pass
  // to a neighbour when one is removed. `handled` lets a tap on a cross work at once while the
  // keyboard is up.
  return (
    <>
      <View style={styles.field}>
        <Unpressed>
          <FieldLabel label={caption} />
        </Unpressed>
        <ScrollView
          ref={box}
          onLayout={keepInputInView}
          onContentSizeChange={keepInputInView}
          keyboardShouldPersistTaps="handled"
          style={styles.box}
          contentContainerStyle={styles.chips}
        >
          {people.map((person, at) => (
            <Chip key={at} of={person} onRemove={() => onRemove(at)} />
          ))}
          <TextInput
            ref={input}
            aria-label={caption}
            value={search.text}
            onChangeText={search.type}
            autoCorrect={false}
            cursorColor={COLORS.black}
            style={[fieldStyles.text, styles.input]}
          />
        </ScrollView>
      </View>
      {search.matches.length > 0 && (
        <View style={styles.matches}>
          <CustomFlatList
            data={search.matches}
            question={search.text}
            RenderItems={({ item }) => (
              <Box onPress={() => pick(item)} style={styles.match}>
                <PersonTexts
                  name={trimmed(item.EmployeeName)}
                  employeeId={item.EmployeeId}
                  lines={[item.DesignationName]}
                />
              </Box>
            )}
          />
        </View>
      )}
    </>
  );
}

const Chip = ({ of, onRemove }: { of: EmployeeContactRow; onRemove: () => void }) => (
  <View style={styles.chip}>
    <Icon name="person" size={18} color={COLORS.primary} />
    <CustomTextNew text={trimmed(of.EmployeeName)} numberOfLines={1} txtStyle={styles.name} />
    <IdMark id={of.EmployeeId} />
    <IconButton
      removes
      name="close"
      label={`Remove ${trimmed(of.EmployeeName)}`}
      size={18}
      onPress={onRemove}
      style={styles.cross}
    />
  </View>
);

/**
 * The `Pressable` comes before `children`, so that they lie over it and it gets just the taps they
 * leave.
 */
type PageProps = { title: string; isHeld: boolean; children: ReactNode };

/** A form that does not scroll, so that its chips and matches can. A tap beside hides the keyboard. */
export const ChipsPage = ({ title, isHeld, children }: PageProps) => (
  <Page title={title} leaves="cross" isScrollView={false} isHeld={isHeld} style={styles.page}>
    <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.behind} />
    {children}
  </Page>
);

/** Mere words on a `ChipsPage`: a tap goes through them. */
export const Unpressed = ({ children }: { children: ReactNode }) => (
  <View style={styles.unpressed}>{children}</View>
);

/**
 * An empty box is one row high: 36 for the input, 7 of padding above and below and 1 of border on
 * each side make 52. The cross is 36 high too, so a radius of 18 rounds a chip's ends fully.
 */
const styles = StyleSheet.create({
  page: { gap: 16, paddingVertical: 16, paddingHorizontal: '5%' },
  behind: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  unpressed: { pointerEvents: 'none' },
  field: { flexShrink: 1, gap: 12, minHeight: 80 },
  box: {
    flexGrow: 0,
    minHeight: 52,
    maxHeight: 150,
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 8,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, padding: 7 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    paddingLeft: 10,
    borderRadius: 18,
    backgroundColor: COLORS.lightPrimary2,
  },
  name: { flexShrink: 1, color: COLORS.textNewBold, fontSize: 14 },
  cross: { width: 36, height: 36 },
  input: {
    flexGrow: 1,
    width: 56,
    height: 36,
    paddingVertical: 0,
    paddingHorizontal: 5,
    ...browserOnly({ outlineStyle: 'none' }),
  },
  // Where room is short, the matches give way before the chips do.
  matches: {
    flexShrink: 1000,
    minHeight: 46,
    marginTop: -8,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: COLORS.newGray,
  },
  match: { flexDirection: 'row', minHeight: 46, paddingVertical: 6, paddingHorizontal: 14 },
});
