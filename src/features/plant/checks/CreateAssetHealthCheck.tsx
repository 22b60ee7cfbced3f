/*
 * Lets a worker choose a plant, shop floor and machine, and lists today's check sheets for them.
 * The choices live in a form next to `asked`, a copy of them taken when the sheets are requested.
 * The list loads from that copy and not from the fields, so a half-changed choice never starts a
 * request. Changing a field clears the copy; the button, or coming back to the screen, makes a new
 * one. Each sheet then opens either its details or the screen for filling it in.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { AskRow } from '@/patterns/forms/filter';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Reachable } from '@/patterns/loading/outOfReach';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CardLine } from '@/ui/DocumentCard';
import type { DropDownOption } from '@/ui/fields/options';
import { amountOf } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { useLookUp } from '../lookUps';
import { useWorker } from '../worker';
import { getTodayHealthCheck } from './operations';
import type { TodayCheckSheet } from './records';
import { statusColours } from './statusColours';

type Choices = {
  plant: DropDownOption | null;
  shopFloorOrSection: DropDownOption | null;
  workCenterOrMachine: DropDownOption | null;
};

/** With what the sheets on show were asked for: another choice empties it, and so the list. */
type Values = Choices & { asked: (Choices & { press: number }) | null };

/**
 * `asked` begins as null, which keeps the list from loading until sheets are requested.
 */
const NOWHERE: Values = {
  plant: null,
  shopFloorOrSection: null,
  workCenterOrMachine: null,
  asked: null,
};

/**
 * Given as `sets` to all three choices. A new field that narrows the sheets needs it too, or the
 * list would go on showing sheets of the former choice.
 */
const forgets = () => ({ asked: null });

export function CreateAssetHealthCheck() {
  const worker = useWorker();
  const form = useForm<Values>({ defaultValues: NOWHERE });
  const { control, getValues, setValue } = form;
  // The shop floor is watched because the machines on offer depend on it, and `asked` because the
  // list does. The other two fields are read only when sheets are requested.
  const [shopFloorOrSection, asked] = useWatch({
    control,
    name: ['shopFloorOrSection', 'asked'],
  });
  const plants = useLookUp('plants', { when: 'focus' });
  const shopFloors = useLookUp('shopFloorsOfUnit', { when: 'focus' });
  const machines = useLookUp('checkedMachines', { under: { shopFloorOrSection } });

  // Reads from `asked` alone. The optional chaining is for the type: the load is enabled only when
  // `asked` is not null.
  const list = useList(
    () =>
      getTodayHealthCheck(worker, {
        plant: asked?.plant?.value,
        shopFloor: asked?.shopFloorOrSection?.value,
        machine: asked?.workCenterOrMachine?.value,
      }),
    { again: [asked], enabled: asked !== null },
  );

  // Copies the choices and counts the press, so pressing again with the same choices still gives a
  // different `asked` and a new load. The count goes from 1 to 2, and starts at 1 again after a
  // field has cleared the copy.
  const look = useCallback(
    ({ asked: earlier, ...choices }: Values) =>
      setValue('asked', { ...choices, press: (earlier?.press ?? 0) + 1 }),
    [setValue],
  );
  // Back from elsewhere, a complete choice shows its sheets without a further press.
  useFocusEffect(
    useCallback(() => {
      // Reads the values at the moment of focus instead of watching them. Watched values would
      // change this callback and run the effect while the user is still choosing, which would load
      // without a press. On the first visit the fields are null and nothing happens.
      const values = getValues();
      if (!values.asked && values.plant && values.workCenterOrMachine) look(values);
    }, [getValues, look]),
  );

  // `as const` keeps 'choice' a literal type, which spreading into the field definitions relies
  // on.
  const choice = { as: 'choice', required: true } as const;
  return (
    <Page title="Create Daily Health Check" pinned={<LoadingContainer isLoading={list.busy} />}>
      <View style={styles.fields}>
        <AskRow
          form={form}
          fields={[{ ...choice, name: 'plant', label: 'Plant', from: plants, sets: forgets }]}
          label="Show check sheets"
          onAsk={look}
        />
        <Fields
          form={form}
          fields={[
            {
              ...choice,
              name: 'shopFloorOrSection',
              label: 'Shop Floor/Section',
              from: shopFloors,
              sets: forgets,
            },
            {
              ...choice,
              name: 'workCenterOrMachine',
              label: 'Work Center/Machine',
              from: machines,
              sets: forgets,
            },
          ]}
        />
      </View>
      <LoadFailed of={list} />
      <Lines>
        {list.rows.map((sheet, at) => (
          <Reachable key={at} row={sheet}>
            <SheetRow sheet={sheet} shopFloor={asked?.shopFloorOrSection} />
          </Reachable>
        ))}
      </Lines>
    </Page>
  );
}

/**
 * The shop floor is the one the sheets were asked for, not what the field holds now.
 */
type SheetProps = { sheet: TodayCheckSheet; shopFloor: DropDownOption | null | undefined };

function SheetRow({ sheet, shopFloor }: SheetProps) {
  const open = useOpen();
  const { assetHealthCheckId } = sheet;
  const [working, damage] = [amountOf(sheet.working), amountOf(sheet.damage)];
  // A sheet counts as filled in once either figure is not 0: 3 working and 0 damaged shows a total
  // of 3, while 0 and 0 shows the request to check.
  const isFilledIn = working !== 0 || damage !== 0;

  // A sheet with figures, or one marked as created by an employee, opens its details; the rest
  // open the entry screen, which also gets the shop floor. Only a strict true counts as the mark.
  // The two routes spell the id parameter differently, so the names must not be merged.
  const press = () =>
    open(
      isFilledIn || sheet.isEmployeeCreated === true
        ? ['MachineHealthDetails', { assetHealthCheckId, isTodayCreated: true }]
        : [
            'SaveHealthCheckStatus',
            { AssetHealthCheckId: assetHealthCheckId, shopFloorOrSection: shopFloor },
          ],
    );

  return (
    <Box onPress={press} style={styles.sheet}>
      <View style={styles.texts}>
        <CardLine as="title" text={sheet.subMachineName} />
        {isFilledIn ? (
          <View style={styles.counts}>
            <CardLine text={`Total Activity - ${working + damage}`} />
            <StatusChip text={`Working - ${working}`} colours={statusColours.Working} />
            <StatusChip text={`Damage - ${damage}`} colours={statusColours.Damage} />
          </View>
        ) : (
          <CardLine as="small" text="Please check the health reading" />
        )}
      </View>
      <Icon name="chevron-right" color={COLORS.graySubText} />
    </Box>
  );
}

/**
 * `texts` takes the free width and so keeps the arrow at the right edge; `counts` wraps, so the
 * chips move to a new line on a narrow screen.
 */
const styles = StyleSheet.create({
  fields: { gap: 20, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 20 },
  sheet: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16 },
  texts: { flex: 1, gap: 4 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
