/*
 * Shows one meeting to somebody who came from its notification and takes their answer. The
 * notification's title decides between two uses: answering an invitation, or approving one pending
 * agenda item. The loaded details yield the user's own attendee row, whose acceptance decides the
 * invitation's buttons, and the pending item, if there is one. Accept, decline and reset share one
 * action, and `send` picks the request for each. The decline reason lives in a form that the
 * dialog fills and `send` reads.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { trimmed, type Id } from '@/network/answers';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { ButtonBar } from '@/ui/ButtonBar';
import { ReasonDialog } from '@/ui/layers/ReasonDialog';
import { getMeetingAgendaDetails, meetingAcceptenc, meetingAgendaAcceptenc } from './operations';
import { partsOf, type Acceptance, type MeetingDetailsRecord } from './records';
import { meetingRoles } from './roles';
import { Attachments, AttendeeTable, Coordinator, MeetingLogs, Section } from './sections';

type Params = {
  meetingId: Id;
  agendaId?: Id;
  /** "MEETING AGENDA" asks to approve that agenda item; any other title is an invitation. */
  notifyTitle?: string;
  /** The notification, in spite of its name. It is not read. */
  meetingDetails?: object;
};

const INVITATION = 'Meeting Approval';

/**
 * Declined asks no question, because the reason dialog with its own Save already stands between
 * the press and the request.
 */
const QUESTIONS = {
  Confirmed: { text: 'Are you sure you want to accept this meeting?', word: 'Yes, Confirm' },
  'Not Respond': { text: 'Are you sure you want to reset this meeting?', word: 'Yes, Confirm' },
  Declined: undefined,
};

/** The screen behind a meeting's notification. */
export function ApprovalsMeetingAgenda({ route: { params } }: ScreenProps<Params>) {
  if (params.meetingId === undefined) return <NoRecord title={INVITATION} />;
  // Another meeting or agenda item mounts a new Invitation, so an open dialog or a half-written
  // reason does not pass from one to the next.
  return <Invitation key={`${params.meetingId} ${params.agendaId}`} {...params} />;
}

function Invitation({ meetingId, agendaId, notifyTitle }: Partial<Params>) {
  const userId = useUser().intEmployeeId;
  // An id of 0 or an empty one gets past the check for undefined, but `enabled` then keeps it from
  // being asked for.
  const { record: details, reload } = useRecord<MeetingDetailsRecord>(
    () => getMeetingAgendaDetails(meetingId),
    { again: [userId], enabled: Boolean(meetingId) },
  );
  const { meeting, agendaList, attendeeList } = partsOf(details);
  const { ownRow, shownCoordinator } = meetingRoles(details, userId);
  const acceptance = trimmed(ownRow?.acceptance);
  const isAgenda = trimmed(notifyTitle) === 'MEETING AGENDA';
  // Undefined for an invitation, for an item already approved and while the details are missing.
  // The route's id may be text, hence Number; without an id it becomes NaN, which equals no
  // agendaId.
  const pending = agendaList.find(
    (item) => isAgenda && item.agendaId === Number(agendaId) && !item.isApproved,
  );

  const [isDeclining, setIsDeclining] = useState(false);
  const { control, getValues, reset } = useForm({ defaultValues: { declineReason: '' } });

  // Accept is the one answer that differs by title. A reset asked for from an agenda notification
  // still goes to the meeting's own acceptance.
  async function send(is: Acceptance) {
    if (isAgenda && is === 'Confirmed') {
      if (pending) return meetingAgendaAcceptenc(userId, pending.agendaId, 'Completed');
      // With the details at hand, no pending item means there is nothing to approve. NotSent ends
      // the action without a request.
      if (details) throw new NotSent('No agenda item waits for your approval.');
      // The next try may have it.
      void reload();
      // Without the details nobody knows whether an item waits, so the user is not told that none
      // does.
      throw new NotSent('Something went wrong.');
    }
    // The form may still hold the reason of a decline that failed. Sending it only with Declined
    // keeps it out of a later accept or reset.
    const reason = is === 'Declined' ? getValues('declineReason') : '';
    return meetingAcceptenc(userId, meeting.meetingId, is, reason, is === 'Not Respond');
  }

  const answer = useAction({
    ask: (is: Acceptance) => QUESTIONS[is],
    call: send,
    reload,
    isRepeatable: true,
    says: serverWords,
    // The reason is cleared here and not when Save is pressed, so that after a failure the user
    // finds the text again.
    after: () => reset(),
  });

  // An agenda notification offers Accept whatever the user's own acceptance is, and no Decline. An
  // invitation offers both, but only while the answer is "Not Respond"; without an own row it
  // offers neither.
  const isInvited = !isAgenda && acceptance === 'Not Respond';
  const footer = (
    <>
      <ButtonBar
        of={[
          isInvited && { text: 'Decline', isOutlined: true, onPress: () => setIsDeclining(true) },
          (isInvited || isAgenda) && { text: 'Accept', onPress: () => answer.run('Confirmed') },
        ]}
      />
      <ButtonBar
        of={[
          acceptance === 'Declined' && {
            text: 'Reset Status',
            isOutlined: true,
            // A reset turns "Declined" back into "Not Respond", and with the reloaded details an
            // invitation shows Decline and Accept again.
            onPress: () => answer.run('Not Respond'),
          },
        ]}
      />
    </>
  );
  return (
    <Page title={isAgenda ? 'Approvals Meeting Agenda' : INVITATION} footer={footer}>
      <MeetingLogs details={details} onlyItem={pending} />
      <Attachments details={details} />
      <Section title="Attendee & My Attendance">
        <AttendeeTable attendees={attendeeList} />
      </Section>
      <Coordinator is={shownCoordinator} />
      {answer.dialog}
      <ReasonDialog
        open={isDeclining}
        onClose={() => setIsDeclining(false)}
        title="Decline Reason"
        text="Write a reason for decline the meeting"
        name="declineReason"
        control={control}
        isHeld={answer.busy}
        save={{ onPress: () => answer.run('Declined') }}
      />
    </Page>
  );
}
