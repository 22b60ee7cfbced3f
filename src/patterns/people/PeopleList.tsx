import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { Icon } from '@/ui/Icon';
import { PersonRow } from '@/ui/PersonRow';
import { SearchBox } from '@/ui/SearchBox';
import { COLORS } from '@/ui/theme';
import type { Draft } from '../drafts/useDraft';
import { hasId, type Person } from './chosen';
import type { Contacts } from './useContacts';

export type Choosing = {
  /** Every press is written there at once. */
  into: Omit<Draft<Person>, 'end'>;
  /** With `one`, the mark moves to the row that is pressed. */
  choose: 'one' | 'many';
  /** The choice is being saved, and cannot be changed. */
  busy?: boolean;
};

type Props = Choosing & {
  rows: readonly Person[];
  empty?: ReactElement | null;
  hasTicks?: boolean;
  /** A button floats over the list's end. */
  isUnderButton?: boolean;
};

/** The rows of a picker: one press chooses a colleague, the next one drops them. */
export function PeopleList(props: Props) {
  const { rows, into, choose, busy, empty, hasTicks = true, isUnderButton } = props;
  const chosen = new Set(into.lines.map((person) => String(person.EmployeeId)));
  const isChosen = (person: Person) => chosen.has(String(person.EmployeeId));

  function toggle(person: Person) {
    if (busy || !hasId(person)) return;
    if (isChosen(person)) return into.remove(person);
    if (choose === 'one') into.lines.forEach(into.remove);
    into.put(person);
  }

  return (
    <CustomFlatList<Person>
      data={rows}
      emptyComponent={empty}
      contentContainerStyle={isUnderButton && styles.clearOfButton}
      RenderItems={({ item }) => (
        <PersonRow
          role={choose === 'one' ? 'radio' : 'checkbox'}
          aria-checked={isChosen(item)}
          onPress={() => toggle(item)}
          photo={item.intProfilePicFileUrlId}
          name={item.EmployeeName}
          employeeId={item.EmployeeId}
          lines={[item.DesignationName, item.strBusinessUnit]}
          right={hasTicks && <Tick isSet={isChosen(item)} />}
          style={styles.row}
        />
      )}
    />
  );
}

export function PeopleSearch({ text, setText }: Pick<Contacts, 'text' | 'setText'>) {
  return (
    <View style={styles.search}>
      <SearchBox placeholder="Search" value={text} onChangeText={setText} style={styles.box} />
      <Icon name="search" size={22} color={COLORS.graySubText} style={styles.lens} />
    </View>
  );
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
  search: { justifyContent: 'center', marginTop: 12 },
  box: { paddingLeft: 42 },
  lens: { position: 'absolute', left: 12, pointerEvents: 'none' },
  clearOfButton: { paddingBottom: BUTTONS_REACH },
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
