/*
 * Lists the company's policies and opens the file of the one pressed in the PDF viewer. The loader
 * first turns the server's reply into rows or a refusal, and `useList` then decides by that
 * whether the rows on screen stay. The card joins the page's pull to refresh.
 */
import { StyleSheet, View } from 'react-native';
import { getAllPolicyList, type CompanyPolicy } from '@/features/dashboards/public';
import { isEmptyReply, type Id } from '@/network/answers';
import { NoRows, Panel } from '@/patterns/cards/Panel';
import { useOnPull } from '@/patterns/cards/pull';
import { rowsOf, unlessRefused, useList } from '@/patterns/loading/useLoad';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';

/** A refusal takes the policies away; a lost line leaves them. */
async function askPolicies(employeeId: Id) {
  const answer = await getAllPolicyList(employeeId);
  // An empty reply becomes a list of no rows, so it counts as an answer and clears the card
  // instead of passing for a failure that keeps the old rows. The rows are worked out before
  // `unlessRefused` looks at the answer, so `rowsOf` has to cope with a refusal too.
  return unlessRefused(answer, isEmptyReply(answer) ? [] : rowsOf<CompanyPolicy>(answer));
}

/**
 * `chevronOpens` decides whether the chevron sits inside the pressable box or beside it. Left out,
 * it counts as false: the chevron looks the same, but a press on it opens nothing.
 */
export function AllPolicyList({ chevronOpens }: { chevronOpens?: boolean }) {
  const { intEmployeeId } = useUser();
  const open = useOpen();
  const policies = useList(() => askPolicies(intEmployeeId), { bad: 'keep' });
  useOnPull(policies.reload);
  const chevron = <Icon name="chevron-right" color={COLORS.lightGray} />;

  return (
    <Panel title=" Company Policy ">
      {policies.rows.length === 0 ? (
        <NoRows of={policies} />
      ) : (
        <Lines style={styles.rows}>
          {policies.rows.map(
            ({ policyTitle, policyFileUrlId: fileId, policyFileName: fileName }, at) => (
              <View key={at} style={styles.row}>
                <Box
                  onPress={() => open(['PDFViewer', { fileId, fileName }])}
                  style={styles.policy}
                >
                  <RoundBadge
                    icon="description"
                    colour={COLORS.lightPrimary2}
                    tint={COLORS.primary}
                    size={44}
                    iconSize={22}
                  />
                  <View style={styles.texts}>
                    <CustomTextNew text={policyTitle} numberOfLines={1} txtWeight="600" />
                    <CustomTextNew text={fileName} numberOfLines={1} txtStyle={styles.file} />
                  </View>
                  {chevronOpens && chevron}
                </Box>
                {!chevronOpens && chevron}
              </View>
            ),
          )}
        </Lines>
      )}
    </Panel>
  );
}

/**
 * `policy` fills the row, which keeps the chevron at the right edge in both placements.
 */
const styles = StyleSheet.create({
  rows: { marginVertical: -8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  policy: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
  file: { color: COLORS.blue, fontSize: 13, textDecorationLine: 'underline' },
});
