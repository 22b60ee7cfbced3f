/*
 * Shows an employee's supervisor, dotted supervisor and line manager as rows of one panel.
 * `Managers` reads them from the dashboard's answer and leaves the wording of a name to its
 * `named` function, which is the one difference between the two exported cards.
 */
import { StyleSheet } from 'react-native';
import { viewOf, type Fed } from '@/features/dashboards/public';
import { trimmed } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';

type Naming = (name: unknown, enroll?: unknown) => string;

/**
 * The name 'Karim' with the number 1042 becomes 'Karim[1042]', and without a number it stays
 * 'Karim'. A missing name gives '---' even if there is a number.
 */
function withNumber(name: unknown, enroll?: unknown) {
  if (!trimmed(name)) return '---';
  return orText(enroll) ? `${trimmed(name)}[${orText(enroll)}]` : trimmed(name);
}

/** Home's card, with each manager's number behind the name. */
export const MyManagerList = (fed: Fed) => <Managers {...fed} named={withNumber} />;

/**
 * Here a missing name gets no '---', as that comes from `withNumber`.
 */
export const MyManagersByName = (fed: Fed) => <Managers {...fed} named={trimmed} />;

function Managers({ empDashboardData, named }: Fed & { named: Naming }) {
  const view = viewOf(empDashboardData);
  // The client edition has no dotted row.
  const hasDotted = editionOf(useUser()) !== 'client';
  return (
    <Panel title=" My Manager ">
      <Lines style={styles.rows}>
        <PersonRow
          photo={view.intSupervisorImageUrlId}
          name={named(view.supervisor, view.supervisorEnroll)}
          lines={[' Supervisor ']}
          style={styles.row}
        />
        {hasDotted && (
          <PersonRow
            photo={view.intDottedSupervisorImageUrlId}
            name={named(view.dottedSupervisor)}
            lines={[' Dotted Supervisor ']}
            style={styles.row}
          />
        )}
        <PersonRow
          photo={view.intLineManagerImageUrlId}
          name={named(view.lineManager, view.lineManagerEnroll)}
          lines={[' Line Manager ']}
          style={styles.row}
        />
      </Lines>
    </Panel>
  );
}

/**
 * The margin of -8 takes back most of the outer rows' padding of 10, which leaves 2 at the top and
 * bottom edges.
 */
const styles = StyleSheet.create({ rows: { marginVertical: -8 }, row: { paddingVertical: 10 } });
