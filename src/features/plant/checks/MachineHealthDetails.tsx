/*
 * Shows one saved machine check: the facts about it, the totals of working and damaged marks, and
 * then a block for every criterion with its status, pictures and comments. The rows are asked for
 * by worker, sheet id and day together. The facts are read from the first row, the totals from all
 * of them. A check of today can be opened for change in SaveHealthCheckStatus, and a picture
 * chosen in a criterion goes up through onShow to the overlay that the screen shares among its
 * rows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trimmed, type Id } from '@/network/answers';
import { usePictureOverlay } from '@/patterns/files/PictureView';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { Facts } from '@/ui/Facts';
import { _todayDate, storedDay } from '@/ui/format/dates';
import { dateOr, figureIn, orText, sumOf } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { useWorker } from '../worker';
import { Attachment } from './Attachment';
import { getHealthCheckedTransactionById } from './operations';
import type { HealthCheckDetailRow } from './records';
import { statusColours } from './statusColours';

type Params = {
  assetHealthCheckId: Id;
  /** Either this, or the moment of the check. */
  isTodayCreated?: true;
  dteCheckedDate?: string | null;
};

export function MachineHealthDetails({ route }: ScreenProps<Params>) {
  const { assetHealthCheckId, isTodayCreated, dteCheckedDate } = route.params;
  const { employeeId } = useWorker();
  const open = useOpen();
  const { show, overlay } = usePictureOverlay();
  const [openedOn] = useState(_todayDate); // after midnight it is still that day's check
  // With isTodayCreated the caller gives no moment, so the day on which the screen was opened is
  // used. Otherwise the day comes from dteCheckedDate. It is part of the request, so a wrong day
  // would ask for another check.
  const day = isTodayCreated === true ? openedOn : storedDay(dteCheckedDate);
  const list = useList(
    () => getHealthCheckedTransactionById(employeeId, assetHealthCheckId, day),
    about(assetHealthCheckId, day),
  );

  const { rows } = list;
  // The rows repeat the plant, shop floor, shift and machine, so one row is enough for the facts.
  // It is undefined while there are no rows, hence the optional chaining below.
  const first = rows[0];
  const figure = figureIn(list.data);
  // The totals are added up here from the rows. With working 1, 0, 1 and damage 0, 1, 0 the screen
  // shows 2 working, 1 damage and a total activity of 3.
  const working = sumOf(rows.map((row) => row.working));
  const damage = sumOf(rows.map((row) => row.damage));
  const edit = {
    alterIcon: 'edit',
    // The transaction id matters beyond its value: SaveHealthCheckStatus takes its presence as the
    // sign that a check is being changed and not made.
    alterIconPress: () =>
      open([
        'SaveHealthCheckStatus',
        {
          healthCheckTransactionIdDetails: first?.healthCheckTransactionId,
          AssetHealthCheckId: first?.assetHealthCheckId,
        },
      ]),
  };

  // The edit action compares the stored day with the present day, not with openedOn. A render
  // after midnight therefore drops it, while the list still belongs to the earlier day.
  return (
    <Page
      title="Machine Health Details"
      bar={storedDay(first?.dteCheckedDatetime) === _todayDate() ? edit : undefined}
      pinned={<LoadingContainer isLoading={list.busy} />}
    >
      <View style={styles.block}>
        <Facts
          values="beside"
          facts={[
            { label: 'Checked', value: dateOr(first?.dteCheckedDatetime) },
            { label: 'Plant Name', value: first?.plantname },
            { label: 'Shop Floor/Section', value: first?.shopfloorName },
            { label: 'Shift Category', value: first?.shiftName },
            { label: 'Work Center/Machine', value: first?.machineName },
          ]}
        />
        <View style={styles.totals}>
          <CustomTextNew text={`Total Activity - ${figure(working + damage)}`} txtWeight="500" />
          <CustomTextNew text={`Working - ${figure(working)}`} txtColor={COLORS.primary} />
          <CustomTextNew text={`Damage - ${figure(damage)}`} txtColor={COLORS.red} />
        </View>
      </View>
      <Band />
      <LoadFailed of={list} />
      {rows.map((row, at) => (
        <View key={at}>
          <Criterion row={row} onShow={show} />
          <Band />
        </View>
      ))}
      {overlay}
    </Page>
  );
}

type CriterionProps = { row: HealthCheckDetailRow; onShow: (address: string) => void };

function Criterion({ row, onShow }: CriterionProps) {
  // Trimmed so that a padded 'Working ' still matches. A blank or other status gets no chip, and
  // the same test lets the status be used as a key of statusColours.
  const status = trimmed(row.workStatus);
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <View style={styles.grow}>
          <CardLine as="title" text={row.checkListCriteria} />
        </View>
        {(status === 'Working' || status === 'Damage') && (
          <StatusChip
            text={status}
            colours={statusColours[status]}
            style={{ borderWidth: 1, borderColor: statusColours[status].border }}
          />
        )}
      </View>
      <CardLine as="small" text={row.standardValue} />
      <Attachment files={row.checkedImageUrl} onShow={onShow} />
      <View>
        <CustomTextNew text="Comments" subTxt txtSize={13} />
        <CardLine text={orText(row.remarks)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingVertical: 14, paddingHorizontal: 16 },
  totals: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  grow: { flex: 1 },
});
