/*
 * Shows one stored production with its planning figures, its output and its wastage rows, all
 * taken from a single read. The delete button depends on the header that was loaded: it is offered
 * only while timeCheck accepts it. An answer without a record replaces the whole page with a
 * notice, whereas a load that is still running shows the page under its loading cover.
 */
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import { about, useRecord } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { CardLine } from '@/ui/DocumentCard';
import { Facts } from '@/ui/Facts';
import { dateFormater } from '@/ui/format/dates';
import { orNA, orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { useWorker } from '../worker';
import { getOeeProductWastById } from './operations';
import type { OeeWastageRow } from './records';
import { timeCheck } from './targets';
import { useDeletion } from './useDeletion';

/**
 * Used by both the notice and the full page, so the title stays the same whichever of them is
 * rendered.
 */
const TITLE = 'Production Details';

export function ProductionDetails({ route }: ScreenProps<{ intOeeProdWasteHeaderId: Id }>) {
  const id = route.params.intOeeProdWasteHeaderId;
  const { businessUnitId } = useWorker();
  // The id is used twice: in the request, and in about(id), which tells the load which record it
  // concerns.
  const { record, ...load } = useRecord(() => getOeeProductWastById(businessUnitId, id), about(id));
  // Called before the early return below, because hooks must run in the same order on every
  // render. Its busy flag shares the loading cover with the reading.
  const remove = useDeletion(id);
  // Undefined until the record is there, hence the optional access in every fact that follows.
  const header = record?.header;
  // Passes the value through orNA, so the facts built with it share one fallback. The three output
  // figures further down are written out by hand because they use orText instead.
  const fact = (label: string, value: unknown) => ({ label, value: orNA(value) });

  // Both conditions are needed: without `answered`, the notice would already appear while the
  // first read is running.
  if (load.answered && !record) return <NoRecord title={TITLE} of={load} />;
  // The header is tested before timeCheck, so no delete button is offered before the record has
  // arrived. The check is repeated with each render and not remembered, unlike in the form, where
  // the result is kept from the moment of reading. The wastage rows are keyed by position, as they
  // are only displayed.
  return (
    <RecordDetails
      title={TITLE}
      pinned={<LoadingContainer isLoading={load.busy || remove.busy} />}
      remove={header && timeCheck(header) ? remove : undefined}
      values="beside"
      facts={[
        fact('Plant Name', header?.strPlantName),
        fact('Shopfloor', header?.strShopFloorName),
        fact('Work Center/ Machine', header?.strMachineName),
        fact('Item Name', header?.stritemName),
        fact('UoM', header?.strUomname),
        fact('Production Date', dateFormater(header?.dteProductionDate)),
        fact('Shift Category', header?.strShiftCategoryName),
        fact('Shift Time', header?.numShiftDurationMinute),
        fact('Shift Name', header?.strShiftName),
        fact('Planned Downtime', header?.numPlannedDowntimeMin),
        fact('Shift target Qty', header?.numShiftTargetQuantity),
        fact('Wastage target Qty', header?.numWastageTargetQuantity),
        fact('Available Time', header?.numAvailableMinute),
        fact('Loading Time', header?.numLoadingMinute),
      ]}
    >
      <View style={styles.section}>
        <BlockHead title="Production" />
        <Facts
          values="beside"
          facts={[
            { label: 'Actual Output:', value: orText(header?.numActualOutputQuantity) },
            { label: 'Good Production', value: orText(header?.numGoodOutputQuantity) },
            { label: 'Actual RPM:', value: orText(header?.numActualRpm) },
            fact('Supervisor:', header?.strSupervisorName),
            fact('Operator:', header?.strOperatorName),
          ]}
        />
      </View>
      <View style={styles.section}>
        <BlockHead title="Item List" />
        <Lines>
          {asList<OeeWastageRow>(record?.rows).map((row, at) => (
            <View key={at} style={styles.row}>
              <CardLine as="title" text={orNA(row.strWastedCategoryName)} />
              <CardLine text={`Quantity: ${orNA(row.numWasteQuantity)}`} />
              <CardLine as="small" text={`Reason: ${orNA(row.strWasteReason)}`} />
            </View>
          ))}
        </Lines>
      </View>
    </RecordDetails>
  );
}

const styles = StyleSheet.create({
  section: { gap: 4, marginTop: 20 },
  row: { gap: 2, paddingVertical: 12 },
});
