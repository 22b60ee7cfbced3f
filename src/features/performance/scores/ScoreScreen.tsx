/*
 * Builds the KPI and the ESG score screens from one component, which differ only in the ScoreKind
 * they pass. The user's own report is loaded above the tabs and handed down to the first one,
 * while the second loads the report of a unit by itself. The kind travels through both and decides
 * which report is asked for and how the cards read.
 */
import { useState } from 'react';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { Tabs } from '@/ui/Tabs';
import { hasScores } from './figures';
import { scoredKpis } from './KpiCard';
import { getLandingKPIdata, type ScoreKind } from './kind';
import { MyScoreIndex } from './MyScoreIndex';
import { theUser } from './operations';
import { OrgScoreIndex } from './OrgScoreIndex';

const KPI: ScoreKind = { title: 'KPI Score', pmTypeId: 1, own: 'KPI Score', reading: scoredKpis };

/**
 * The captions replace those of the card, and 0.4 gives the longer word "Sustainability" more room
 * than the usual 0.3.
 */
const ESG: ScoreKind = {
  title: 'ESG Score',
  pmTypeId: 5,
  own: 'ESG Score',
  reading: { ...scoredKpis, bsc: 'Sustainability', kpi: 'ESG', captions: 0.4 },
};

export const PerformanceManagementIndexNew = () => <ScoreScreen kind={KPI} />;
export const EsgManagement = () => <ScoreScreen kind={ESG} />;

/**
 * "as const" keeps the values as literals, from which the type of the chosen tab is derived; a new
 * tab therefore widens that type by itself.
 */
const TABS = [
  { label: 'MY SCORE', value: 'myScore' },
  { label: 'ORG. SCORE', value: 'orgScore' },
] as const;

function ScoreScreen({ kind }: { kind: ScoreKind }) {
  const user = useUser();
  const [tab, setTab] = useState<(typeof TABS)[number]['value']>('myScore');
  const own = useLoad(() => getLandingKPIdata(user, kind, theUser(user)), { bad: 'keep' });
  return (
    <Page
      title={kind.title}
      // The user's own score is a list, which scrolls by itself.
      isScrollView={tab === 'orgScore'}
      pinned={<Tabs look="line" of={TABS} value={tab} onChange={setTab} isEven />}
    >
      {/* A tab begins anew each time it is chosen, but the user's own report is asked for once. */}
      {tab === 'orgScore' ? (
        <OrgScoreIndex kind={kind} />
      ) : (
        <>
          <LoadingContainer isLoading={own.busy} />
          <LoadFailed of={own} over={hasScores(own.data)} text="Your score could not be loaded." />
          {hasScores(own.data) && <MyScoreIndex kind={kind} scores={own.data} />}
        </>
      )}
    </Page>
  );
}
