/*
 * Holds three separate screens of the transport approval: a menu with one entry, the approvers of
 * a supervisor, and a page with a fixed text. Only the approver list loads anything, by the id it
 * gets from its route. The screens neither call each other nor share state.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useList } from '@/patterns/loading/useLoad';
import { BoxedMenu } from '@/patterns/menu/BoxedMenu';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { getApproveListBySuppervisorId } from './operations';

// No screen of the app leads to these three. Their routes are there for whoever links to them.

export const TransportApprovalMain = () => (
  <Page title="Transport">
    <BoxedMenu
      entries={[{ label: 'Standby Requisition Assign', to: ['StandbyReqApprovalMain'] }]}
    />
  </Page>
);

/**
 * The route has to bring the SupervisorId, as there is no fallback such as the user's own id.
 */
export function TransportApprover({ route }: ScreenProps<{ SupervisorId: Id }>) {
  const { SupervisorId } = route.params;
  // The id is listed for loading again, because the route's params can change while the screen
  // stays mounted; the rows would otherwise remain those of the earlier supervisor.
  const list = useList(() => getApproveListBySuppervisorId(SupervisorId), {
    again: [SupervisorId],
  });
  // Rows are keyed by position, so an approver who appears twice causes no clash. Only a real true
  // shows as Approved; null or a missing value reads as Pending. The state line is an element
  // within an array and therefore needs a key of its own.
  return (
    <Page title="Approver List" pinned={<LoadingContainer isLoading={list.busy} />}>
      <View style={styles.page}>
        <BlockHead title="Approver List" />
        <LoadFailed of={list} />
        <Lines>
          {list.rows.map((approver, at) => (
            <PersonRow
              key={at}
              photo={approver.imageId}
              name={approver.userNameDesignationName}
              lines={[
                approver.designation,
                `Group ${orText(approver.groupName)}`,
                <Text key="state" style={styles.state}>
                  Sequence {orText(approver.sequenceId)}
                  <Text style={styles.dot}> . </Text>Status{' '}
                  {approver.isApprove === true ? (
                    <Text style={styles.approved}>Approved</Text>
                  ) : (
                    <Text style={styles.pending}>Pending</Text>
                  )}
                </Text>,
              ]}
              style={styles.row}
            />
          ))}
        </Lines>
      </View>
    </Page>
  );
}

/**
 * Takes no params and loads nothing, so it looks the same for whoever opens it.
 */
export const AllEmpForTransport = () => (
  <Page title="Hello Header">
    <View style={styles.page}>
      <CustomTextNew text="Hello component" />
    </View>
  </Page>
);

/**
 * A Text inside another inherits its style in React Native. So approved and pending set just the
 * colour and dot just the weight, while size and line height come from state.
 */
const styles = StyleSheet.create({
  page: { gap: 8, padding: 16 },
  row: { paddingVertical: 10 },
  state: { color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  dot: { fontWeight: '700' },
  approved: { color: COLORS.primary },
  pending: { color: COLORS.warning },
});
