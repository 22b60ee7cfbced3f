/*
 * Shows the paged list of daily production entries for the worker's business unit, one card per
 * entry. Pages come from getOeeProductWastLanding through usePagedList, and each card reads its
 * row directly without a further request. What a press opens depends on the entry: a draft goes
 * back to the entry form, anything else to its details. Both target lines of a card go through
 * Compared, which picks arrow and colour by separate comparisons.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { dateOr, figure, orNA, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { quantityIn } from '../figures';
import { ShiftLine } from '../ShiftLine';
import { useWorker } from '../worker';
import { getOeeProductWastLanding } from './operations';
import type { OeeProductionListRow } from './records';

export function ProductionMainIndex() {
  const { businessUnitId } = useWorker();
  // The fetch closes over businessUnitId, so the same id is listed under again; otherwise a change
  // of unit could leave the rows of the previous one.
  const list = usePagedList((page) => getOeeProductWastLanding(businessUnitId, page), {
    again: [businessUnitId],
  });
  return (
    <RecordList
      title="Daily Production"
      list={list}
      card={(entry) => <ProductionCard entry={entry} />}
      empty={{ from: 'never' }}
      add={['CreateProduction']}
    />
  );
}

function ProductionCard({ entry }: { entry: OeeProductionListRow }) {
  const open = useOpen();
  // Draft status is tested with === true below, so a row whose isDraft is null or missing is
  // treated as final.
  const { intOeeProdWasteHeaderId, isDraft } = entry;
  const good = `${figure(entry.numGoodOutputQuantity, 2)} ${orNA(entry.strUomname)}`;
  const targeted = (quantity: unknown) =>
    `${figure(quantity, 2)} ${orText(entry.strUomname)} (Targeted),`;
  return (
    <DocumentCard
      head={<CardLine as="small" text={`Created ${dateOr(entry.dteProductionDate)}`} />}
      status={{ text: isDraft === true ? 'Draft' : undefined, colours: {} }}
      onPress={() =>
        open(
          isDraft === true
            ? ['CreateProduction', { intOeeProdWasteHeaderId, isDraft }]
            : ['ProductionDetails', { intOeeProdWasteHeaderId }],
        )
      }
    >
      <CardLine as="title" text={orNA(entry.stritemName)} />
      <ShiftLine
        shift={orNA(entry.strShiftName)}
        fact={good}
        machine={orNA(entry.strMachineName)}
      />
      <Compared target={100} achieved={entry.oeeAchivement} unit="%">
        Quantity {targeted(entry.numShiftTargetQuantity)}
      </Compared>
      <Compared target={entry.numWastageTargetQuantity} achieved={entry.wastagesAchivement}>
        Wastage {targeted(entry.numWastageTargetQuantity)}
      </Compared>
    </DocumentCard>
  );
}

/** Red once the target is exceeded. What is missing compares with nothing. */
const getQtyColor = (target: unknown, achieved: unknown) =>
  quantityIn(target) < quantityIn(achieved) ? COLORS.red : COLORS.primary;

type ComparedProps = {
  target: unknown;
  achieved: unknown;
  /** That of the OEE. */
  unit?: '%';
  children: ReactNode;
};

function Compared({ target, achieved, unit, children }: ComparedProps) {
  // Equal figures point upward in the primary colour, and so does a missing figure, since both
  // comparisons are then false. With a wastage target of 18, an achieved 12 gives a downward arrow
  // in the primary colour, and 20 an upward one in red.
  const isBelow = quantityIn(target) > quantityIn(achieved);
  const color = getQtyColor(target, achieved);
  return (
    <Text style={styles.line}>
      {children} <Icon name={isBelow ? 'arrow-downward' : 'arrow-upward'} size={14} color={color} />
      <Text style={{ color }}>
        {figure(achieved, 2)}
        {unit}
      </Text>{' '}
      {unit ? '(OEE)' : '(Actual)'}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 4, color: COLORS.textNewColor, fontSize: 13, lineHeight: 19 },
});
