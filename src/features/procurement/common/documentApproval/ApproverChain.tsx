/*
 * Asks for the approvers of one document and draws each as a person with photo, group, place in
 * the sequence and status. `useBuyer` settles the unit, `useList` holds the answer, and the rows
 * are narrowed on the phone when just the approved ones are wanted. The narrowed rows, not the
 * full answer, decide whether a heading is drawn.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/network/answers';
import { RecordList, type Empty } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { BlockHead } from '@/ui/blocks';
import { orText } from '@/ui/format/fallbacks';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { useBuyer } from '../buyer';
import { getApproverList, type ApproverListEntry, type TransactionType } from './operations';

type Props = {
  /** Without it nothing is asked. */
  documentId?: Id;
  type?: TransactionType;
  /** The document's. By default the working one. */
  unit?: Id;
  /**
   * Changes both titles and filters what has come; the request is the same either way.
   */
  approvedOnly?: boolean;
  /** Said in place of the heading while there is no row. Without it the heading stands alone. */
  emptyText?: string;
};

/** A whole screen: the approvers of one document, in the server's order. */
export function ApproverChain({ documentId, type, unit, approvedOnly, emptyText }: Props) {
  const { businessUnitId } = useBuyer(unit);
  // `again` repeats the three values that the request is built from, so the two must change
  // together. An id of 0 counts as no document, like a missing one.
  const chain = useList(() => getApproverList(businessUnitId, documentId, type), {
    again: [businessUnitId, documentId, type],
    enabled: Boolean(documentId),
  });
  // A row whose flag is missing drops out like one with false. `chain.rows` itself stays whole.
  const rows = approvedOnly ? chain.rows.filter(({ isApprove }) => isApprove) : chain.rows;
  const empty: Empty = emptyText ? { text: emptyText } : { from: 'never' };
  const heading = (
    <View style={styles.heading}>
      <BlockHead title={approvedOnly ? 'Approved By' : 'Approver List'} />
    </View>
  );
  // `rows` has to follow the spread, or the unfiltered list would replace it.
  return (
    <RecordList
      title={approvedOnly ? 'Approved List' : 'Approver List'}
      list={{ ...chain, rows }}
      head={rows.length > 0 || !emptyText ? heading : undefined}
      card={(approver) => <Approver approver={approver} />}
      wait="over"
      empty={empty}
    />
  );
}

function Approver({ approver }: { approver: ApproverListEntry }) {
  const { imageId, userNameDesignationName, designation, groupName, sequenceId, isApprove } =
    approver;
  // A missing flag reads "Pending", which agrees with the filter above.
  return (
    <PersonRow
      photo={imageId}
      photoStyle={styles.photo}
      name={userNameDesignationName}
      lines={[
        orText(designation),
        `Group ${orText(groupName)}`,
        <Text key="status" style={styles.status}>
          Sequence {orText(sequenceId)} <Text style={styles.dot}>.</Text> Status{' '}
          <Text style={[styles.word, { color: isApprove ? COLORS.primary : COLORS.warning }]}>
            {isApprove ? 'Approved' : 'Pending'}
          </Text>
        </Text>,
      ]}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  heading: { paddingTop: 10 },
  row: { paddingVertical: 14, borderBottomWidth: 1, borderBottomColor: COLORS.iconGrayBackground },
  photo: { width: 55, height: 55, borderRadius: 100, backgroundColor: COLORS.newGray },
  status: { color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  dot: { fontWeight: 'bold' },
  word: { fontWeight: '600' },
});
