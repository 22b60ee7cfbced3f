/*
 * Shows a single NPT entry, its header facts and its loss time rows, and lets the user edit or
 * delete it. The id in the route drives everything: it is read together with the worker's business
 * unit, handed on to the edit screen, and sent alone when the entry is deleted. Until a record
 * arrives the header is undefined and the facts have no values. One loading cover serves both the
 * reading and the deleting.
 */
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { dateOr, figureIn, orText, plain, sumOf } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { TotalBand } from '@/ui/TotalBand';
import { useWorker } from '../worker';
import { deleteNPTById, getNPTById } from './operations';
import type { NptLossRow } from './records';

export function NFTDetails({ route }: ScreenProps<{ intNptid: Id }>) {
  const { intNptid } = route.params;
  const { businessUnitId } = useWorker();
  // Shared by the load and by the delete action below, so that both ask for the same entry in the
  // same business unit.
  const read = () => getNPTById(businessUnitId, intNptid);
  const { record, ...load } = useRecord(read, about(intNptid));
  const header = record?.header;
  // The total and the row views both work on this list without a check of their own, so it has to
  // be a list even before the record is there.
  const rows = asList<NptLossRow>(record?.rows);

  const remove = useAction({
    decides: () => [{ intNptid }],
    ask: { text: 'Are you sure, you want to delete this NPT?', word: 'Confirm' },
    still: { shown: () => record, read, show: load.reload },
    // Unlike the reading, this needs no business unit: the entry id is its one argument.
    call: () => deleteNPTById(intNptid),
    says: {
      done: 'Deleted successfully',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    back: 1,
  });

  // The total comes from totalOf: rows of 10 and 20 minutes give 30, but one further row whose
  // minutes are undefined turns the result into 0. The rows are keyed by position, which is enough
  // because they are only displayed here and hold no input of their own.
  return (
    <RecordDetails
      title="NPT Details"
      pinned={<LoadingContainer isLoading={load.busy || remove.busy} />}
      edit={['CreateEditNFT', { intNptid }]}
      remove={remove}
      values="beside"
      facts={[
        { label: 'Date', value: dateOr(header?.dteLossTimeDate) },
        { label: 'Plant Name', value: header?.strPlantName },
        { label: 'Shopfloor/Section', value: header?.strShopFloorName },
        { label: 'WorkCenter/Machine', value: header?.strWrokCenterName },
        { label: 'Sub-Machine', value: header?.strSubMachineName },
        { label: 'Shift', value: header?.strShiftCategoryName },
        { label: 'Shift Name', value: header?.strShiftName },
        { label: 'Parts Name', value: header?.strPartName },
      ]}
    >
      <View style={styles.rows}>
        <BlockHead title="Loss Time Details" />
        <TotalBand texts={[`Total ${figureIn(record)(totalOf(rows))} minute`]} />
        <LoadFailed of={load} />
        <Lines>
          {rows.map((row, at) => (
            <View key={at} style={styles.row}>
              <CardLine as="label" text={`${plain(row.intLossTimeInMinutes)} minute loss time`} />
              <CustomTextNew
                text={`Category ${orText(row.strCategoryName)}`}
                txtColor={COLORS.black}
              />
              <CardLine text={`Sub Category ${orText(row.strSubCategoryName)}`} />
              <CardLine as="small" text={`Reason: ${orText(row.strReason)}`} />
            </View>
          ))}
        </Lines>
      </View>
    </RecordDetails>
  );
}

/** A sum that left out a row without the field would pass for the whole. */
const totalOf = (rows: readonly NptLossRow[]) =>
  rows.some(({ intLossTimeInMinutes: minutes }) => minutes === undefined)
    ? 0
    : sumOf(rows.map(({ intLossTimeInMinutes }) => intLossTimeInMinutes));

const styles = StyleSheet.create({
  rows: { gap: 10, marginTop: 20 },
  row: { gap: 2, paddingVertical: 12 },
});
