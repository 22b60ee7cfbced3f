import { useState, type ReactNode } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Image, StyleSheet, Text, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { useOptions } from '@/patterns/forms/useOptions';
import { about, rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { getUnitPermissions, unitsOf } from '@/patterns/workingUnit/useWorkingUnit';
import { Gradient } from '@/platform/gradient';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import { figure, orNA, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { SwitchLine } from '@/ui/SwitchLine';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';
import {
  calculateCategoryScores,
  calculateProgress,
  groupsOf,
  rowsIn,
  withoutTotals,
  type Scores,
} from './figures';
import { KpiCard, KpiNote, scoredKpis, type KpiReading } from './KpiCard';
import { getKpiChartReport, theUnit, theUser, THIS_YEAR, type KpiRow } from './operations';

type Kind = {
  title: string;
  pmTypeId: 1 | 5;
  /** Beside the user's score. A unit's is always called "KPI Score". */
  own: string;
  reading: KpiReading;
};

const KPI: Kind = { title: 'KPI Score', pmTypeId: 1, own: 'KPI Score', reading: scoredKpis };

const ESG: Kind = {
  title: 'ESG Score',
  pmTypeId: 5,
  own: 'ESG Score',
  reading: { ...scoredKpis, bsc: 'Sustainability', kpi: 'ESG', captions: 0.4 },
};

export const PerformanceManagementIndexNew = () => <ScoreScreen kind={KPI} />;
export const EsgManagement = () => <ScoreScreen kind={ESG} />;

const TABS = [
  { label: 'MY SCORE', value: 'myScore' },
  { label: 'ORG. SCORE', value: 'orgScore' },
] as const;

/** The scores in an answer. One without any changes nothing. */
function scoresIn(answer: unknown) {
  const groups = groupsOf(answer);
  return groups && groups.length > 0 ? withoutTotals(groups) : undefined;
}

function ScoreScreen({ kind }: { kind: Kind }) {
  const user = useUser();
  const [tab, setTab] = useState<(typeof TABS)[number]['value']>('myScore');
  const own = useLoad(
    async () =>
      scoresIn(
        await getKpiChartReport(user, {
          holder: theUser(user),
          year: THIS_YEAR.value,
          pmTypeId: kind.pmTypeId,
        }),
      ),
    { bad: 'keep' },
  );
  return (
    <Page
      title={kind.title}
      isScrollView={false}
      pinned={<Tabs look="line" of={TABS} value={tab} onChange={setTab} isEven />}
    >
      <LoadingContainer isLoading={tab === 'myScore' && own.busy} />
      {tab === 'orgScore' && <OrgScore kind={kind} />}
      {tab === 'myScore' && own.data && own.data.groups.length > 0 && (
        <MyScore kind={kind} scores={own.data} />
      )}
    </Page>
  );
}

function MyScore({ kind, scores }: { kind: Kind; scores: Scores }) {
  const [isDetailed, setDetailed] = useState(false);
  const rows = scores.groups.flatMap((group) =>
    rowsIn(group).map((row) => ({ bsc: group.bsc, row })),
  );
  return (
    <CustomFlatList
      data={rows}
      headerComponent={
        <Summary scores={scores} caption={kind.own}>
          <SwitchLine label="Details View" isOn={isDetailed} onChange={setDetailed} />
        </Summary>
      }
      RenderItems={({ item: { bsc, row } }) => (
        <>
          {isDetailed ? (
            <KpiCard reading={kind.reading} bsc={bsc} row={row}>
              <View style={styles.note}>
                <Icon name="bicycle" size={25} color={COLORS.graySubText} />
                <KpiNote text="Individual KPI" />
              </View>
            </KpiCard>
          ) : (
            <ShortCard bsc={bsc} row={row} />
          )}
          <Band />
        </>
      )}
    />
  );
}

function OrgScore({ kind }: { kind: Kind }) {
  const user = useUser();
  const { control } = useForm<{ businessUnit: DropDownOption | null }>({
    defaultValues: { businessUnit: null },
  });
  const unit = useWatch({ control, name: 'businessUnit' })?.value;
  const { data: units } = useOptions(
    async () => {
      const rows = rowsOf(await getUnitPermissions(user.intErpUserId));
      return rows && unitsOf(rows);
    },
    { when: 'open' },
  );
  const { data: scores, busy } = useLoad(
    async () =>
      scoresIn(
        await getKpiChartReport(user, {
          holder: theUnit(unit),
          year: THIS_YEAR.value,
          pmTypeId: kind.pmTypeId,
        }),
      ),
    { ...about(unit), bad: 'keep' },
  );
  return (
    <>
      <View style={styles.picker}>
        <CustomDropDownNew
          name="businessUnit"
          control={control}
          label="Vusk Resource All Business Units"
          data={units}
        />
      </View>
      <LoadingContainer isLoading={busy} />
      {scores && scores.groups.length > 0 && <Summary scores={scores} caption="KPI Score" />}
    </>
  );
}

type SummaryProps = { scores: Scores; caption: string; children?: ReactNode };

/** Score and progress. `children` stand beside the progress. */
function Summary({ scores: { groups, totals }, caption, children }: SummaryProps) {
  const progress = calculateProgress(totals);
  return (
    <>
      <View style={styles.summary}>
        <View style={styles.line}>
          <View>
            <Image source={IMAGES.kpi} aria-hidden resizeMode="contain" style={styles.picture} />
            <View style={styles.score}>
              <Text style={styles.large}>
                {typeof totals?.score === 'number' ? figure(totals.score, 2) : '0'}
              </Text>
              <CustomTextNew text={caption} subTxt />
            </View>
          </View>
          <View style={styles.groups}>
            {calculateCategoryScores(groups).map(({ name, score }) => (
              <View key={name} style={styles.group}>
                <Text style={styles.name}>{name}</Text>
                <Text style={styles.bold}>{figure(score, 2)}</Text>
              </View>
            ))}
          </View>
        </View>
        <View style={styles.line}>
          <Text style={[styles.large, styles.progress]}>{`${figure(progress, 2)}%`}</Text>
          <View style={styles.beside}>{children}</View>
        </View>
        <CustomTextNew text="Progress" subTxt />
        <View style={styles.track}>
          <Gradient
            colors={['rgba(232, 115, 115, 1)', 'rgba(255, 214, 0, 1)', 'rgba(0, 179, 39, 1)']}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            // More than was asked for runs on beyond the track.
            style={[styles.fill, { width: `${Math.max(progress, 0)}%` }]}
          />
        </View>
      </View>
      <Band />
    </>
  );
}

const ShortCard = ({ bsc, row }: { bsc: unknown; row: KpiRow }) => (
  <View style={styles.short}>
    <View style={styles.line}>
      <View style={styles.words}>
        <CustomTextNew text={orText(bsc)} subTxt txtSize={13} lineHight={19} />
        <CustomTextNew text={orNA(row.kpi)} txtSize={15} txtWeight="600" lineHight={22} />
      </View>
      <Icon name="bicycle" size={25} color={COLORS.graySubText} />
    </View>
    <View style={styles.chip}>
      {[
        ['Target', row.numTarget],
        ['Achievement', row.numAchivement],
      ].map(([caption, value]) => (
        <View key={caption}>
          <CustomTextNew text={caption} subTxt txtSize={13} lineHight={19} />
          <CustomTextNew text={orText(value, '0')} txtWeight="600" lineHight={21} />
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  picker: { padding: 16 },
  summary: { gap: 8, padding: 16, overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 120, height: 100 },
  score: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  large: { color: COLORS.textNewBold, fontSize: 22, lineHeight: 30, fontWeight: '700' },
  groups: { flex: 1, gap: 6 },
  group: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: COLORS.lightGray4,
  },
  name: { flexShrink: 1, color: COLORS.textNewColor, fontSize: 13, lineHeight: 20 },
  bold: { color: COLORS.textNewBold, fontSize: 13, lineHeight: 20, fontWeight: '600' },
  progress: { flex: 1 },
  beside: { width: 160 },
  track: { height: 15, borderRadius: 8, backgroundColor: 'rgba(234, 236, 240, 1)' },
  fill: { height: 15, borderRadius: 8 },
  note: { alignItems: 'center', paddingTop: 8 },
  short: { gap: 10, padding: 16 },
  words: { flex: 1 },
  chip: {
    flexDirection: 'row',
    gap: 24,
    alignSelf: 'flex-start',
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: COLORS.lightGray4,
  },
});
