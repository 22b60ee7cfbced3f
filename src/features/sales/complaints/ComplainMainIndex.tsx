/*
 * Lists the user's complaints as cards, each with its occurrence date, number, status, title and
 * issue type, and offers the screen for a new one. Rows come from `getComplaints`; the status text
 * passes through `getStatus`, which picks the colours of its chip.
 */
import { StyleSheet } from 'react-native';
import { trimmed } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { DocumentCard, DottedLine } from '@/ui/DocumentCard';
import { dateFormater } from '@/ui/format/dates';
import { orNA, orText } from '@/ui/format/fallbacks';
import { asGiven, lookUp } from '@/ui/looks/lookUp';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { getComplaints } from './operations';

export function ComplainMainIndex() {
  const user = useUser();
  const list = useList(() => getComplaints(user));
  return (
    <RecordList
      title="Complain"
      bar={{ elevation: false }}
      list={list}
      card={(row) => (
        <DocumentCard
          head={
            <DottedLine
              facts={[`Occurrence ${dateFormater(row.requestDateTime)}`, orNA(row.complainNo)]}
            />
          }
          status={{ text: orNA(row.status), colours: getStatus(row.status), size: 11 }}
        >
          <CustomTextNew text={orNA(row.issueTitle)} numberOfLines={1} txtStyle={styles.title} />
          <StatusChip
            text={`Issue type - ${orText(row.complainCategoryName)}`}
            colours={{}}
            style={styles.issue}
          />
        </DocumentCard>
      )}
      wait="over"
      empty={{ text: 'No Data Found' }}
      add={['ComplainCreate']}
    />
  );
}

/**
 * A new status needs an entry here to get a colour of its own; without one it falls to the grey in
 * `getStatus`.
 */
const colourOf = lookUp<string>(asGiven, {
  Delegate: COLORS.warning,
  Close: COLORS.primary,
  Open: COLORS.red,
  Investigate: COLORS.sayn,
});

/**
 * 'Open' gives just a red background and leaves the text colour to the chip. A status without an
 * entry, or none at all, gets a light grey background and sets its own text colour.
 */
function getStatus(status: unknown) {
  const background = colourOf(trimmed(status));
  // On the neutral grey, white could not be read.
  return background ? { background } : { text: COLORS.textNewColor, background: COLORS.lightGray3 };
}

/**
 * `alignSelf` keeps the issue chip as wide as its text instead of stretched across the card.
 */
const styles = StyleSheet.create({
  title: { color: COLORS.black, fontSize: 15, lineHeight: 22, fontWeight: '500' },
  issue: { alignSelf: 'flex-start', marginTop: 4, borderRadius: 4 },
});
