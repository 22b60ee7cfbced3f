/*
 * Lists the colleagues of the user's unit and narrows them on the device as the user types. On the
 * client edition a text of three characters or more also asks the server about all units, and its
 * answer replaces the own unit's rows once it is there. Both sources pass through the same
 * narrowing before they reach the list.
 */
import { useFocusEffect } from '@react-navigation/native';
import { getContactLanding } from '@/patterns/colleagues/operations';
import { useSearch } from '@/patterns/lists/useSearch';
import { useList } from '@/patterns/loading/useLoad';
import { ALL_UNITS, type EmployeeContactRow } from '@/patterns/people/contacts';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { useNarrowed } from '../useNarrowed';
import { ColleagueList } from './ColleagueList';
import { ContactRow, nameAndCode } from './ContactRow';

/**
 * 'FA' is still matched on the device; 'FAR' goes to the server.
 */
const ALL_UNITS_FROM = 3;

export const EmployeeDirectory = () => <Directory sharesCards />;

export const EmployeeDirectoryFromHome = () => <Directory sharesCards={false} />;

/** The own unit, narrowed on the device. On the client edition a longer text looks in all units. */
function Directory({ sharesCards }: { sharesCards: boolean }) {
  const user = useUser();
  const isClient = editionOf(user) === 'client';
  const search = useSearch();
  // Runs whenever the screen gains focus, so coming back to it ends an old search.
  useFocusEffect(search.close);
  const isWide = isClient && search.inputText.length >= ALL_UNITS_FROM;
  const text = search.inputText.trim();

  // Asked for without the text, so typing never reloads it. The second list has `false` as its
  // refresh key until the text is long enough, and only then follows each change.
  const ownUnit = useList(() => getContactLanding(user, user.intBusinessUnitId));
  const allUnits = useList<EmployeeContactRow>(
    async () => (isWide ? getContactLanding(user, ALL_UNITS, text) : []),
    {
      when: 'open',
      again: [isWide],
      refresh: [isWide && search.inputText],
    },
  );
  // Until all units have answered, the own one's matches stand in: they are among the others.
  const { rows } = isWide && allUnits.answered ? allUnits : ownUnit;
  const matches = useNarrowed(rows, text, nameAndCode);

  return (
    <ColleagueList
      title="Employee Directory"
      search={{ ...search, inBar: true }}
      list={{ ...ownUnit, rows: matches, question: text }}
      card={(person) => <ContactRow person={person} showsUnit={isClient && search.isSearch} />}
      firstRows={20}
      screensAlive={3}
      wait={ownUnit.busy && ownUnit.rows.length === 0 ? 'over' : 'nowhere'}
      sharesCards={sharesCards}
      stripEnd={100}
      afterMark={() => {
        // Runs whether or not the mark succeeded, so the search also ends after a refusal.
        search.close();
        void ownUnit.reload();
      }}
    />
  );
}
