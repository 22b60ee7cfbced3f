import { StyleSheet, View } from 'react-native';
import { ButtonBar } from '@/ui/ButtonBar';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { NoData } from '@/ui/NoData';
import { PersonRow } from '@/ui/PersonRow';
import { SearchBox } from '@/ui/SearchBox';
import { COLORS } from '@/ui/theme';
import type { Draft } from '../drafts/useDraft';
import { Page, type PageProps } from '../Page';
import { hasId, type Person } from './chosen';
import { SEARCH_FROM, type Contacts } from './useContacts';

export type PickerTexts = { title: string; heading: string; hint: string; button: string };

type Props = Pick<PageProps, 'onLeave'> & {
  texts: PickerTexts;
  /** The server's contacts, which can be searched, or a few given people. */
  from: Contacts | { rows: readonly Person[]; busy: boolean };
  /** Every press is written there at once. */
  into: Omit<Draft<Person>, 'end'>;
  /** With `one`, the mark moves to the row that is pressed. */
  choose: 'one' | 'many';
  /** The button at the foot, which is grey while nobody is chosen. */
  onDone: () => void;
  /** The choice is being saved, and cannot be changed. */
  busy?: boolean;
};

/** A whole screen on which colleagues are chosen. It shows no spinner, neither to load nor to save. */
export function PeoplePicker({ texts, from, into, choose, onDone, busy, onLeave }: Props) {
  const chosen = new Set(into.lines.map((person) => String(person.EmployeeId)));
  const isChosen = (person: Person) => chosen.has(String(person.EmployeeId));

  function toggle(person: Person) {
    if (busy || !hasId(person)) return;
    if (isChosen(person)) return into.remove(person);
    if (choose === 'one') into.lines.forEach(into.remove);
    into.put(person);
  }

  const footer = (
    <ButtonBar
      of={[{ text: texts.button, onPress: onDone }]}
      disabled={busy || chosen.size === 0}
    />
  );

  return (
    <Page title={texts.title} onLeave={onLeave} isScrollView={false} footer={footer}>
      <View style={styles.head}>
        <CustomTextNew text={texts.heading} role="heading" txtStyle={styles.heading} />
        <CustomTextNew text={texts.hint} subTxt />
        {'text' in from && (
          <View style={styles.search}>
            <SearchBox
              placeholder="Search"
              value={from.text}
              onChangeText={from.setText}
              style={styles.searchBox}
            />
            <Icon name="search" size={22} color={COLORS.graySubText} style={styles.lens} />
          </View>
        )}
      </View>
      <CustomFlatList<Person>
        data={from.rows}
        emptyComponent={
          from.busy ? null : <NoRows isTooShort={'text' in from && from.isTooShort} />
        }
        RenderItems={({ item }) => (
          <PersonRow
            role={choose === 'one' ? 'radio' : 'checkbox'}
            aria-checked={isChosen(item)}
            onPress={() => toggle(item)}
            photo={item.intProfilePicFileUrlId}
            name={item.EmployeeName}
            lines={[item.DesignationName, item.strBusinessUnit]}
            right={<Tick isSet={isChosen(item)} />}
            style={styles.row}
          />
        )}
      />
    </Page>
  );
}

function NoRows({ isTooShort }: { isTooShort: boolean }) {
  if (!isTooShort) return <NoData text="No data found" />;
  const hint = `Type at least ${SEARCH_FROM} characters to search.`;
  return <CustomTextNew text={hint} subTxt txtAlign="center" padTop={24} />;
}

/** Takes its room also while it is not set, so that a long name does not jump. */
function Tick({ isSet }: { isSet: boolean }) {
  return (
    <View style={[styles.tick, isSet && styles.set]}>
      {isSet && <Icon name="check" size={16} color={COLORS.white} />}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 2, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  heading: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  search: { justifyContent: 'center', marginTop: 12 },
  searchBox: { paddingLeft: 42 },
  lens: { position: 'absolute', left: 12, pointerEvents: 'none' },
  row: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: COLORS.newGray,
  },
  tick: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: COLORS.offDay,
    borderRadius: 12,
  },
  set: { borderColor: COLORS.primary, backgroundColor: COLORS.primary },
});
