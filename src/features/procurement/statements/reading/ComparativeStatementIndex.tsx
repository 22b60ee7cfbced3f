/*
 * Lists a business unit's RFQs under status tabs and opens the hub that fits the pressed one. The
 * list is loaded once for the unit with the status "All", and the chosen tab then filters the rows
 * in hand. `hubOf` decides for each row between the local hub, the foreign hub and none at all.
 */
import { useState } from 'react';
import { trimmed } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen, type To } from '@/patterns/screens';
import { Tabs, type Tab } from '@/ui/Tabs';
import { useBuyer } from '../../common/buyer';
import { isForeignName } from '../../common/sourcing';
import { getCSLandingData } from '../operations';
import type { CsLanding, CsStatus } from '../records';
import { LandingCard } from './LandingCard';

/**
 * Serves twice: as the value of the first tab, which switches the filter off, and as the status
 * sent to the server.
 */
const ALL = 'All';

/**
 * A tab's `value` is compared with the row's status letter by letter, so 'Ready For CS' must keep
 * its capital F, though the label is written otherwise.
 */
const TABS: Tab<CsStatus>[] = [
  { label: 'All', value: ALL },
  { label: 'Ready for CS', value: 'Ready For CS' },
  { label: 'Pending', value: 'Pending' },
  { label: 'Live', value: 'Live' },
  { label: 'Approved', value: 'Approved' },
];

/** There is nothing to compare while bidding is open, or has not begun. */
function hubOf(row: CsLanding): To | undefined {
  if (['Live', 'N/A'].includes(trimmed(row.status))) return undefined;
  const isForeign = isForeignName(row.purchaseOrganizationName);
  return [isForeign ? 'CSDetailsForeign' : 'ComparativeStatementDetails', row];
}

/** The working unit's RFQs. The server is asked for all of them; a tab narrows them on the phone. */
export function ComparativeStatementIndex() {
  const open = useOpen();
  const { businessUnitId } = useBuyer();
  const [tab, setTab] = useState(ALL);
  const list = useList(() => getCSLandingData(businessUnitId, 0, 0, 0, ALL), {
    again: [businessUnitId],
    refresh: [tab],
  });
  const rows = tab === ALL ? list.rows : list.rows.filter(({ status }) => status === tab);

  return (
    <RecordList
      title="Comparative Statement"
      tabs={
        <Tabs look="pill" isCentred of={TABS} value={tab} onChange={setTab} onAgain={list.reload} />
      }
      list={{ ...list, rows, question: tab }}
      wait="over"
      empty={{ text: 'No Data Found', from: 'start' }}
      card={(row) => {
        // Without a hub, `onPress` is undefined as well, so a live RFQ's card gets no press
        // handler.
        const hub = hubOf(row);
        return <LandingCard row={row} onPress={hub && (() => open(hub))} />;
      }}
    />
  );
}
