import { StyleSheet } from 'react-native';
import { trimmed } from '@/network/answers';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { viewOf, type Fed } from './dashboard';
import { Panel } from './Panel';

function named(name: unknown, enroll?: unknown) {
  if (!trimmed(name)) return '---';
  return orText(enroll) ? `${trimmed(name)}[${orText(enroll)}]` : trimmed(name);
}

export function MyManagerList({ empDashboardData }: Fed) {
  const view = viewOf(empDashboardData);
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

const styles = StyleSheet.create({ rows: { marginVertical: -8 }, row: { paddingVertical: 10 } });
