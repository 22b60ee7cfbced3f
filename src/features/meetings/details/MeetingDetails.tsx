/*
 * Shows one meeting as a page of five tabs below a bar with its actions. useMeeting loads the
 * records once, and the bar and most tabs draw from that shared result. A tab's content is
 * unmounted when another is chosen, so whatever must outlast a change of tab is held here by hooks
 * and handed down.
 */
import { useState } from 'react';
import { trimmed } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Tabs } from '@/ui/Tabs';
import { TaskListIndex } from '../actionPlans/TaskListIndex';
import { useAttendance } from '../attendance/useAttendance';
import { Discussion } from '../discussion/Discussion';
import { useMessage } from '../discussion/InputBar';
import type { MeetingRecord } from '../records';
import { CreateSatisfaction, useFeedback } from '../satisfaction/CreateSatisfaction';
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
  const { meeting } = route.params;
  // Checked out here, so that the hooks of OneMeeting run only with a meeting at hand.
  if (!meeting) return <NoRecord title="Details" />;
  // The key mounts everything anew for another meeting: the chosen tab and a half-written message
  // do not carry over.
  return <OneMeeting key={meeting.meetingId} meeting={meeting} />;
}

function OneMeeting({ meeting }: { meeting: MeetingRecord }) {
  const shown = useMeeting(meeting.meetingId);
  const [tab, topTabPress] = useState<(typeof TABS)[number]['value']>('overview');
  const newAgenda = useNewAgenda(shown);
  // Held above the tabs: a text being typed or sent survives a look at another tab, where
  // Discussion itself is gone.
  const message = useMessage();
  const feedback = useFeedback(shown.details, tab === 'satisfaction');
  const { attend, openScanner, scanner } = useAttendance(shown);

  // The actions are keyed by the running status, so a new status mounts them afresh and drops what
  // they held for the old one.
  const bar = (
    <MeetingBar of={shown}>
      {tab === 'overview' && (
        <MeetingActions key={trimmed(shown.running?.meetingStatus)} of={shown} attend={attend} />
      )}
    </MeetingBar>
  );
  // The dialog and the scanner stand outside the tab conditions, so a change of tab does not
  // unmount them.
  return (
    <Page header={bar} isScrollView={false}>
      <Tabs of={TABS} value={tab} onChange={topTabPress} look="icon" isEven />
      <LoadFailed of={shown.load} asLine text="The meeting could not be loaded." />
      {tab === 'overview' && <Overview of={shown} onScan={openScanner} />}
      {tab === 'agenda' && <AgendaTab of={shown} onAdd={newAgenda.open} />}
      {tab === 'discussion' && (
        <Discussion meetingDetails={shown.details} meeting={meeting} message={message} />
      )}
      {tab === 'actions' && (
        <TaskListIndex meetingDetails={shown.details} onTick={shown.getMeeting} />
      )}
      {tab === 'satisfaction' && <CreateSatisfaction feedback={feedback} />}
      {newAgenda.dialog}
      {scanner}
    </Page>
  );
}
