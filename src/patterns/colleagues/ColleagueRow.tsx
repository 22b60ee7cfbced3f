import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import type { EmployeeContactRow } from '../people/contacts';
import { ActionStrip } from './ActionStrip';
import { useHost } from './host';
import { dialCall } from './reach';

/** A colleague and the button that calls them. A press on the row shows what else can be done. */
export function ColleagueRow({ person }: { person: EmployeeContactRow }) {
  const { opened, toggle } = useHost();
  const isOpen = opened === person;
  const name = trimmed(person.EmployeeName);

  return (
    <View style={[styles.row, isOpen && styles.open]}>
      <View style={styles.head}>
        <PersonRow
          photo={person.intProfilePicFileUrlId}
          name={name}
          badge={person.isBookmarked === true && <Icon name="star" size={16} color={COLORS.late} />}
          lines={[trimmed(person.DesignationName), orText(person.Phone).trim() || '---']}
          aria-expanded={isOpen}
          onPress={() => toggle(person)}
          style={styles.person}
        />
        <IconButton
          name="call"
          label={`Call ${name}`}
          size={22}
          color={COLORS.primary}
          onPress={() => dialCall(person.Phone)}
          style={styles.call}
        />
      </View>
      {isOpen && <ActionStrip person={person} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { borderRadius: 12 },
  open: { backgroundColor: COLORS.newGray },
  head: { flexDirection: 'row', alignItems: 'center', paddingRight: 8 },
  person: { flex: 1, paddingVertical: 10, paddingHorizontal: 8 },
  call: { backgroundColor: COLORS.lightPrimary2 },
});
