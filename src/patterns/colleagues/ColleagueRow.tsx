/*
 * Draws one colleague as a row with a call button and, while the row is open, the action strip
 * beneath. The row does not keep its own open state: a press goes to the host's `toggle`, and each
 * row compares itself with the one the host holds. What the row shows can be replaced through
 * `children`, for which the smaller pieces are exported too.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { Box } from '@/ui/Box';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS, SHADOWS } from '@/ui/theme';
import type { EmployeeContactRow } from '../people/contacts';
import { ActionStrip } from './ActionStrip';
import { useHost } from './host';
import { dialCall } from './reach';

type Props = {
  person: EmployeeContactRow;
  /** Only the call button takes a press. */
  inert?: boolean;
  /** How the colleague is shown; by default as `Colleague` does it. */
  children?: ReactNode;
};

/** A colleague and the button that calls them. A press on the row shows what else can be done. */
export function ColleagueRow({ person, inert, children }: Props) {
  const { opened, toggle } = useHost();
  // Compared by identity, not by id: once a reload brings new row objects, the one held matches
  // none of them and no strip shows.
  const isOpen = opened === person;

  // The call button stands beside the pressable box, not in it, so a call does not toggle the row,
  // and `inert` leaves it working.
  return (
    <View style={[styles.row, isOpen && styles.open]}>
      <View style={styles.head}>
        <Box
          aria-expanded={inert ? undefined : isOpen}
          onPress={inert ? undefined : () => toggle(person)}
          style={styles.person}
        >
          {children ?? <Colleague person={person} />}
        </Box>
        <CallButton name={person.EmployeeName} phone={person.Phone} />
      </View>
      {isOpen && <View style={styles.divider} />}
      {isOpen && <ActionStrip person={person} />}
    </View>
  );
}

type Look = Partial<Pick<ComponentProps<typeof PersonRow>, 'name' | 'lines' | 'photoStyle'>>;

/** Portrait, name and the bookmark's star; by default over designation and phone. */
export function Colleague({ person, ...look }: Look & { person: EmployeeContactRow }) {
  // `look` is spread last, so `lines` from the caller replace designation and phone altogether.
  return (
    <PersonRow
      photo={person.intProfilePicFileUrlId}
      name={trimmed(person.EmployeeName)}
      badge={<BookmarkStar person={person} />}
      lines={[trimmed(person.DesignationName), phoneOf(person)]}
      {...look}
    />
  );
}

/**
 * Text that is empty after trimming becomes '---', so the line never stays blank.
 */
export const phoneOf = (person: EmployeeContactRow) => orText(person.Phone).trim() || '---';

/**
 * Strictly true: a missing or null mark gives false, which React draws as nothing.
 */
export const BookmarkStar = ({ person }: { person: EmployeeContactRow }) =>
  person.isBookmarked === true && <Icon name="star" size={16} color={COLORS.late} />;

/**
 * Hands on the phone as it came, not the '---' that `phoneOf` may show.
 */
export const CallButton = ({ name, phone }: { name: unknown; phone: unknown }) => (
  <IconButton
    name="call"
    label={`Call ${trimmed(name)}`}
    size={22}
    color={COLORS.primary}
    onPress={() => dialCall(phone)}
    style={styles.call}
  />
);

const styles = StyleSheet.create({
  row: { borderRadius: 12 },
  open: { backgroundColor: COLORS.newGray, ...SHADOWS.card },
  head: { flexDirection: 'row', alignItems: 'center', paddingRight: 8 },
  person: { flex: 1, paddingVertical: 10, paddingHorizontal: 8 },
  divider: {
    height: 1,
    marginHorizontal: 8,
    marginBottom: 10,
    backgroundColor: COLORS.borderBottom,
  },
  call: { backgroundColor: COLORS.lightPrimary2 },
});
