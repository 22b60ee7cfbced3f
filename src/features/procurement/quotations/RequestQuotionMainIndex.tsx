/*
 * Draws the list of requests for quotation under its status tabs. The chosen tab is held twice: in
 * component state, which `useLanding` takes to fetch the list, and in a module variable, which
 * seeds that state on the next mount. Tab changes on the screen pass through `remember`, which
 * keeps the two equal.
 */
import { reaction } from 'mobx';
import { useState } from 'react';
import { trimmed } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { useShownWhole } from '@/patterns/lists/whole';
import { useOpen } from '@/patterns/screens';
import { whoIsIn } from '@/store/whoIsIn';
import { CardLine } from '@/ui/DocumentCard';
import { orText } from '@/ui/format/fallbacks';
import { Tabs } from '@/ui/Tabs';
import { getRequestForQuotationLanding, type RfqLanding } from '../common/rfq';
import { RfqCard } from '../common/RfqView';
import { sourcingByName } from '../common/sourcing';
import { useLanding } from '../common/useLanding';
import { colourInList } from './statusColours';

/** A prepared RFQ has no tab: it shows under "All". */
const TABS = ['All', 'Upcoming', 'Live', 'Closed', 'Approved'];

/** Outlasts the screen, which opens on the tab that its user chose last. */
let lastStatus = 'All';
/**
 * Gives back what it assigned, so a caller can store a status and hand it to `setStatus` in one
 * expression.
 */
const remember = (status: string) => (lastStatus = status);
// Runs as long as the module is loaded. It resets the variable alone: a list that is already
// mounted keeps its own state, and the next mount starts on "All".
reaction(whoIsIn, () => remember('All'));

export function RequestQuotionMainIndex() {
  const [status, setStatus] = useState(lastStatus);
  // Both copies must go back to "All" here, or the next mount would return to the old tab.
  useShownWhole(() => setStatus(remember('All')));
  const landing = useLanding(getRequestForQuotationLanding, status);
  return (
    <RecordList
      title="Request For Quotation"
      {...landing}
      tabs={
        <Tabs look="pill" of={TABS} value={status} onChange={(to) => setStatus(remember(to))} />
      }
      card={(rfq) => <ListedRfq rfq={rfq} />}
      wait={['over', 'below']}
      empty={{ from: 'never' }}
      add={['CreateEditRQ']}
    />
  );
}

function ListedRfq({ rfq }: { rfq: RfqLanding }) {
  const open = useOpen();
  return (
    <RfqCard
      rfq={rfq}
      chipColour={colourInList(rfq.status)}
      sourcing={sourcingByName(trimmed(rfq.purchaseOrganizationName))}
      onPress={() => open(['RQDetails', { requestForQuotationId: rfq.requestForQuotationId }])}
    >
      <CardLine text={`RFQ Code: ${orText(rfq.requestForQuotationCode)}`} />
      <CardLine as="title" text={rfq.rfqTitle} />
      <CardLine as="small" text={rfq.plantName} />
    </RfqCard>
  );
}
