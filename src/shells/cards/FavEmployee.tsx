/*
 * Picks the bookmarked people out of the contact list of the user's own unit and shows them as
 * colleague rows. A mark that succeeds reloads the list, so somebody no longer bookmarked drops
 * out. Both this load and the host's links are reported as awaited.
 */
import { StyleSheet } from 'react-native';
import { Panel } from '@/patterns/cards/Panel';
import { useOnPull } from '@/patterns/cards/pull';
import { ColleagueRow } from '@/patterns/colleagues/ColleagueRow';
import { Colleagues } from '@/patterns/colleagues/Colleagues';
import { useHost } from '@/patterns/colleagues/host';
import { getContactLanding } from '@/patterns/colleagues/operations';
import type { CardSharing } from '@/patterns/colleagues/useCardSharing';
import { useList } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { Lines } from '@/ui/Lines';
import { useAwaited } from './wait';

type Props = {
  /** With it a favourite's business card can be shared. */
  card?: CardSharing;
};

/** The colleagues of the own unit whom the user has bookmarked; nothing while there are none. */
export function FavEmployee({ card }: Props) {
  const user = useUser();
  const { rows, busy, reload } = useList(() => getContactLanding(user, user.intBusinessUnitId));
  useOnPull(reload);
  useAwaited(busy);
  // Filtered here, not by the request; a missing or null mark counts as not bookmarked.
  const favourites = rows.filter((person) => person.isBookmarked === true);

  return (
    <Colleagues card={card} afterMark={(isDone) => void (isDone && reload())}>
      {favourites.length > 0 && (
        <Panel title="Favourite Employee">
          <Lines style={styles.rows}>
            {favourites.map((person, at) => (
              <ColleagueRow key={at} person={person} />
            ))}
          </Lines>
        </Panel>
      )}
      <AwaitedLinks />
    </Colleagues>
  );
}

/**
 * A component of its own because `useHost` has to run below `Colleagues`, which `FavEmployee`
 * itself renders. It stands outside the panel's condition, so it reports even without favourites.
 */
function AwaitedLinks() {
  useAwaited(useHost().awaitsLinks);
  return null;
}

const styles = StyleSheet.create({ rows: { margin: -8, marginTop: -4 } });
