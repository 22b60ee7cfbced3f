import { StyleSheet } from 'react-native';
import { ColleagueRow } from '@/patterns/colleagues/ColleagueRow';
import { Colleagues } from '@/patterns/colleagues/Colleagues';
import { getContactLanding } from '@/patterns/colleagues/operations';
import { useList } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { Lines } from '@/ui/Lines';
import { Panel } from './Panel';
import { useOnPull } from './pull';

const card = { message: 'Business Card', nameInCapitals: true, shape: 'upright' } as const;

/** The colleagues of the own unit whom the user has bookmarked; nothing while there are none. */
export function FavEmployee() {
  const user = useUser();
  const { rows, reload } = useList(() => getContactLanding(user, user.intBusinessUnitId));
  useOnPull(reload);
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
    </Colleagues>
  );
}

const styles = StyleSheet.create({ rows: { margin: -8, marginTop: -4 } });
