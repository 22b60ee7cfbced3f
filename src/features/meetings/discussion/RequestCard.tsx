/*
 * Draws one request to join a meeting's discussion, seen from two sides. Whoever is given `decide`
 * sees who asked and, under a rule, either the two buttons or the outcome; without it, the
 * request's author reads the waiting text and others see who asked. The card holds no copy of the
 * decision: chip, buttons and outcome all follow the text of `row`, so a decision shows here once
 * a changed `row` is passed in.
 */
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Rule } from '@/ui/Lines';
import { getMeetingDiscussionBgColor } from '@/ui/looks/status';
import { PersonRow } from '@/ui/PersonRow';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { chipColours } from '../chipColours';
import type { MeetingDiscussionRecord } from '../records';

/**
 * Gets the whole row, with true from Allow and false from Decline; it returns a promise because
 * `useAction` runs it as its call.
 */
export type Decide = (request: MeetingDiscussionRecord, allows: boolean) => Promise<unknown>;

type Props = {
  /** Its text is the request's state. */
  row: MeetingDiscussionRecord;
  /** Given to the coordinator alone. */
  decide: Decide | undefined;
};

const WAITING =
  'Your Discussion participate request has been sent to the meeting coordinator, please waiting for allow.';

const ALLOWED = { text: 'Request Allowed', icon: 'check', colour: COLORS.primary };
const DECLINED = { text: 'Request Declined', icon: 'close', colour: COLORS.red };

/** A raised hand. */
export function RequestCard({ row, decide }: Props) {
  const userId = useUser().intEmployeeId;
  // `createdBy` is compared as an employee's id, the same one that the person row prints. With
  // `decide` given this is false even for one's own request, so the name stays visible above the
  // buttons.
  const isWaiting = !decide && row.createdBy === userId;
  const colours = chipColours(getMeetingDiscussionBgColor(row.discussionText));
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <CustomTextNew text="Discussion Request" txtSize={15} txtWeight="600" />
        <StatusChip text={row.discussionText} colours={colours} style={styles.badge} />
      </View>
      <CustomTextNew
        text={isWaiting ? WAITING : 'Wants to participate in the discussion.'}
        subTxt
        lineHight={20}
      />
      {!isWaiting && (
        <PersonRow
          photo={row.attendeeImageId}
          name={`${orText(row.attendeeName)} ID: ${orText(row.createdBy)}`}
        />
      )}
      {decide && <Decision row={row} decide={decide} />}
    </Card>
  );
}

function Decision({ row, decide }: Props & { decide: Decide }) {
  // Each card has a latch of its own: two requests can be decided in a row.
  const { run } = useAction({ call: decide, isRepeatable: true, says: {} });
  // The comparisons below are exact, so a state with blanks around it would otherwise count as
  // decided and lose its buttons.
  const state = trimmed(row.discussionText);
  // Whatever is not exactly 'Allowed' takes the declined look, an unknown state included.
  // 'Pending' gets it too, but then the buttons are drawn and these three values go unused.
  const { text, icon, colour } = state === 'Allowed' ? ALLOWED : DECLINED;
  return (
    <>
      <Rule />
      {state === 'Pending' ? (
        <View style={styles.foot}>
          <CustomButtonNew
            btnText="Allow"
            onBtnPress={() => run(row, true)}
            btnstyle={styles.button}
          />
          <CustomButtonNew
            btnText="Decline"
            bgColor={COLORS.red}
            onBtnPress={() => run(row, false)}
            btnstyle={styles.button}
          />
        </View>
      ) : (
        <View style={styles.foot}>
          <Icon name={icon} size={20} color={colour} />
          <CustomTextNew text={text} txtColor={colour} txtWeight="600" />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 14 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  badge: { flexShrink: 1 },
  // As high after the decision as before, so that no other "Allow" slides under the finger.
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 44,
  },
  button: { flex: 1 },
});
