/*
 * Draws the people of an expense claim: the person it is for, as a grey pill, and its two
 * approvers with their status. Both build on `PersonRow` and put missing names and designations
 * through `orNA`.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/network/answers';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { orNA } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import type { ExpenseRegister } from './claim';

type Somebody = { photo?: Id; name: unknown; employeeId?: Id; designation: unknown };

/** Whom a claim is for, as the value of a fact. */
export const Claimant = ({ photo, name, employeeId, designation }: Somebody) => (
  <PersonRow
    photo={photo}
    photoStyle={styles.smallPhoto}
    name={orNA(name)}
    employeeId={employeeId}
    lines={[orNA(designation)]}
    style={styles.pill}
  />
);

type Props = { header: ExpenseRegister['objHeader']; namesRoles?: boolean };

/** How far the two approvers have come, between two grey strips. It reaches the page's edges. */
export function Approvers({ header, namesRoles }: Props) {
  // `who` is the prefix of the header's fields: 'supervisor' reads `supervisorImageId`,
  // `supervisorName` and `supervisorDesignation`. A new approver therefore needs fields named in
  // the same way. Anything falsy in `isApproved`, such as null or a missing value, shows as
  // Pending.
  const entry = (who: 'supervisor' | 'lineManager', role: string, isApproved: unknown) => (
    <PersonRow
      photo={header[`${who}ImageId`]}
      name={orNA(header[`${who}Name`])}
      lines={[
        namesRoles ? role : undefined,
        orNA(header[`${who}Designation`]),
        <Text key="status" style={styles.status}>
          Status{' '}
          <Text style={isApproved ? styles.approved : styles.pending}>
            {isApproved ? 'Approved' : 'Pending'}
          </Text>
        </Text>,
      ]}
      style={styles.approver}
    />
  );
  return (
    <View style={styles.section}>
      <Band />
      <View style={styles.block}>
        <BlockHead title="Approver" />
        <Lines>
          {entry('supervisor', 'Supervisor', header.isSupervisorApproved)}
          {entry('lineManager', 'Line Manager', header.isLineManagerApproved)}
        </Lines>
      </View>
      <Band />
    </View>
  );
}

/**
 * `section` cancels 16 of margin on both sides so that the strips reach the edges, and `block`
 * adds the same 16 again for its content. The two numbers have to change together.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'stretch',
    marginTop: 4,
    padding: 6,
    paddingRight: 20,
    borderRadius: 28,
    backgroundColor: COLORS.newGray,
  },
  smallPhoto: { width: 40, height: 40, borderRadius: 20, backgroundColor: COLORS.white },
  section: { marginHorizontal: -16, marginTop: 4, marginBottom: 16 },
  block: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 4 },
  approver: { paddingVertical: 12 },
  status: { color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  approved: { color: COLORS.primary, fontWeight: '600' },
  pending: { color: COLORS.warning, fontWeight: '600' },
});
