import { useState } from 'react';
import { trimmed, type Id } from '@/network/answers';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Tabs } from '@/ui/Tabs';
import { TaskListIndex } from '../actionPlans/TaskListIndex';
import { createMeetingAttendance } from '../operations';
import type { MeetingRecord } from '../records';
import { AgendaTab, useNewAgenda } from './AgendaTab';
import { MeetingActions, MeetingBar } from './MeetingBar';
import { Overview } from './Overview';
import { useMeeting } from './useMeeting';

const TABS = [
  { value: 'overview', label: 'Overview', icon: 'wysiwyg' },
  { value: 'agenda', label: 'Agenda', icon: 'label-important' },
  { value: 'discussion', label: 'Discussion', icon: 'rate-review' },
  { value: 'actions', label: 'Action Plan', icon: 'rule' },
  { value: 'satisfaction', label: 'Satisfaction', icon: 'tag-faces' },
] as const;

export function MeetingDetails({ route }: ScreenProps<{ meeting: MeetingRecord }>) {
  const meetingId = route.params.meeting?.meetingId;
  return <OneMeeting key={meetingId} meetingId={meetingId} />;
}

function OneMeeting({ meetingId }: { meetingId: Id }) {
  const shown = useMeeting(meetingId);
  const [tab, topTabPress] = useState<(typeof TABS)[number]['value']>('overview');
  const newAgenda = useNewAgenda(shown);
  const attend = () => createMeetingAttendance(meetingId, shown.userId, '', '');

  const bar = (
    <MeetingBar of={shown}>
      {tab === 'overview' && (
        <MeetingActions key={trimmed(shown.running?.meetingStatus)} of={shown} attend={attend} />
      )}
    </MeetingBar>
  );
  return (
    <Page header={bar} isScrollView={false}>
      <Tabs of={TABS} value={tab} onChange={topTabPress} look="icon" isEven />
      {tab === 'overview' && <Overview of={shown} onScan={() => {}} />}
      {tab === 'agenda' && <AgendaTab of={shown} onAdd={newAgenda.open} />}
      {tab === 'actions' && (
        <TaskListIndex meetingDetails={shown.details} onTick={shown.getMeeting} />
      )}
      {newAgenda.dialog}
    </Page>
  );
}
