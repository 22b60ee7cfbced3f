/*
 * Shows the user's point budget for one month at a time: points available and used, the tally by
 * purpose, and the people given to. A hook holds the asked month and works out which month to show
 * while an answer is on its way. The heading, the figures and the list all read that one result,
 * so a month's name does not stand over another month's figures.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { asList } from '@/network/answers';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { MONTHS } from '@/ui/format/dates';
import { dateOr, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { getPointSummary, thisMonth } from '../operations';
import { summaryLook } from '../purposes';
import type { CulturePointSummary, PurposeTally, Sharing } from '../records';
import { AppreciationRow } from './rows';

/** What the user could give and has given, for each month of this year. */
export function PointSummary() {
  const { monthId, yearId, summary, load, back, forward } = useMonths();
  // Read from the shown summary, so the expiry date changes together with the month in the
  // heading.
  const expiry = dateOr(summary?.expiryDate);

  const head = (
    <>
      <View style={styles.totals}>
        <Total
          label="Avaiable Points"
          points={summary?.totalAvailablePoints}
          colour={COLORS.yellow}
        />
        <View style={styles.divider} />
        <Total label="Used Points" points={summary?.totalUsedPoints} colour={COLORS.graySubText} />
      </View>
      <Band />
      <View style={styles.heading}>
        <BlockHead title="Point Shared History" />
      </View>
      <View style={styles.chips}>
        {asList<PurposeTally>(summary?.acknowledgmentSummary).map((tally, at) => (
          <PurposeChip key={at} {...tally} />
        ))}
      </View>
      <Band />
    </>
  );

  // The month bar stands outside the list, so the arrows do not depend on what the list is
  // showing. Months count from 1 and the names from 0, so month 10 reads `MONTHS[9]`. The shared
  // rows lack the field names of a history row: their points are renamed, and the empty message
  // keeps the message chip away.
  return (
    <Page title="Point Summary" isScrollView={false}>
      <View style={styles.months}>
        <Arrow name="chevron-left" label="Previous month" onPress={back} />
        <View style={styles.centred}>
          <Text role="heading" style={styles.month}>{`${MONTHS[monthId - 1]} ${yearId}`}</Text>
          <Text style={styles.expiry}>{`Valid till ${expiry}`}</Text>
        </View>
        <Arrow name="chevron-right" label="Next month" onPress={forward} />
      </View>
      <LoadedList
        headerComponent={head}
        list={{ ...load, rows: asList<Sharing>(summary?.employeeList) }}
        RenderItems={({ item }) => (
          <AppreciationRow row={{ ...item, transactionPoints: item.sharedPoints, message: '' }} />
        )}
      />
    </Page>
  );
}

/**
 * A month paired with its own summary, so that the two can only be kept or replaced together.
 */
type Shown = { monthId: number; summary: CulturePointSummary | undefined };

/** A step back shows its month at once, a step forward only with the answer. */
function useMonths() {
  const user = useUser();
  // The function itself is passed, so React calls it once. Year and starting month then stay fixed
  // while the screen is mounted, even past midnight at the end of a month.
  const [{ yearId, monthId: current }] = useState(thisMonth);
  // `meanwhile` is what to show until the answer comes. Only a step forward sets it.
  const [asked, ask] = useState<{ monthId: number; meanwhile?: Shown }>({ monthId: current });
  const { record, ...load } = useRecord<CulturePointSummary>(
    () => getPointSummary(user, { monthId: asked.monthId, yearId }),
    { when: 'open', again: [asked.monthId] },
  );

  // From October, a step forward asks for 11 and keeps October with its figures until the answer,
  // then shows November. A step back has no `meanwhile`, so its month appears at once without
  // figures. A failed request counts as answered too: the new month is then shown with an
  // undefined summary.
  const shown = (!load.answered && asked.meanwhile) || { monthId: asked.monthId, summary: record };
  const { monthId } = shown;
  // Steps count from the month shown, not the month asked for. A second press on Next while
  // October still stands asks for 11 again and does not skip to 12. At months 1 and 12 the step is
  // `false`, which keeps the user within the year.
  return {
    ...shown,
    yearId,
    load,
    back: monthId > 1 && (() => ask({ monthId: monthId - 1 })),
    forward: monthId < 12 && (() => ask({ monthId: monthId + 1, meanwhile: shown })),
  };
}

/**
 * `false` is what `monthId > 1 && …` yields at the edge of the year, and it tells the arrow to
 * draw no button.
 */
type ArrowProps = { name: string; label: string; onPress: false | (() => void) };

/** Keeps its room where there is no further month. */
const Arrow = ({ onPress, ...arrow }: ArrowProps) => (
  <View style={styles.arrow}>
    {onPress !== false && (
      <IconButton {...arrow} size={30} color={COLORS.white} onPress={onPress} />
    )}
  </View>
);

/**
 * `points` is unknown because the summary may not be there yet; `plain` turns whatever comes into
 * text.
 */
function Total({ label, points, colour }: { label: string; points: unknown; colour: string }) {
  return (
    <View style={styles.centred}>
      <View style={styles.figure}>
        <Icon name="stars" size={26} color={colour} />
        <Text style={styles.points}>{plain(points)}</Text>
      </View>
      <CustomTextNew text={label} subTxt />
    </View>
  );
}

/**
 * The outer view takes exactly half the row and carries the spacing as padding. A margin on the
 * chip's own 50% would push the second chip onto the next line.
 */
function PurposeChip(tally: PurposeTally) {
  const { glyph, colour } = summaryLook(tally.acknowledgmentTypeId);
  return (
    <View style={styles.half}>
      <View style={styles.chip}>
        <Icon name={glyph} size={18} color={colour} />
        <View style={styles.name}>
          <CustomTextNew text={tally.acknowledgmentType} txtSize={12} />
        </View>
        <CustomTextNew text={plain(tally.totalSharedPoints)} txtWeight="700" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  months: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 8,
    backgroundColor: COLORS.primary,
  },
  arrow: { width: 44 },
  centred: { flex: 1, alignItems: 'center' },
  month: { color: COLORS.white, fontSize: 17, lineHeight: 26, fontWeight: '600' },
  expiry: { color: COLORS.white, fontSize: 13, lineHeight: 20 },
  totals: { flexDirection: 'row', paddingVertical: 18 },
  divider: { width: 1, backgroundColor: COLORS.iconGrayBackground },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 38 },
  points: { color: COLORS.textNewBold, fontSize: 26, fontWeight: '700' },
  heading: { paddingHorizontal: 16, paddingTop: 14 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', padding: 12, paddingTop: 6 },
  half: { width: '50%', padding: 4 },
  chip: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 42,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 100,
  },
  name: { flex: 1 },
});
