/*
 * Draws people as cards in a `RecordList` and opens the chosen one on the route named by `opens`.
 * The caller supplies the list, search and waiting rules; only the card is fixed here.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import { useOpen } from '@/patterns/screens';
import { cardLook } from '@/ui/Card';
import { orText } from '@/ui/format/fallbacks';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';

export type MemberRoute = 'EmpMngAllEmp' | 'AllEmployeeDetails';

/**
 * `card` is left out because it is set after the spread, while a caller's `title` or `empty` would
 * override the defaults before it.
 */
type Props = Omit<ComponentProps<typeof RecordList<EmployeeContactRow>>, 'card'> & {
  opens: MemberRoute;
  onOpen?: () => void;
};

/** The screen of the three "Employee Management" lists. */
export function TeamList({ opens, onOpen, ...list }: Props) {
  const open = useOpen();
  return (
    <RecordList
      title="Employee Management"
      empty={{ from: 'never' }}
      {...list}
      card={(member) => (
        <PersonRow
          photo={member.intProfilePicFileUrlId}
          // The brackets stay with the code, where the line is too short.
          name={`${orText(member.EmployeeName)} [\u00a0${orText(member.EmployeeCode)}\u00a0]`}
          lines={[orText(member.DesignationName)]}
          onPress={() => {
            // Runs before the navigation, so the caller can tidy up first, as `UnitTeam` does by
            // closing its search.
            onOpen?.();
            // The whole row travels along, and `MemberProfile` reads the id from it.
            open([opens, { leaveDetails: member }]);
          }}
          style={[cardLook, styles.member]}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  member: { padding: 12, borderWidth: 1, borderColor: COLORS.iconGrayBackground },
});
