/*
 * Lets the user pick one free driver for a decision and writes the pick into that decision's
 * draft. The day and the search text determine which drivers are loaded. A pick stays local to
 * this screen until Save, which puts the driver into the draft's form and drops a vehicle that
 * belonged to another driver. The details screen watches the same form and so shows the result.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFinish } from '@/patterns/drafts/useFinish';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { useList } from '@/patterns/loading/useLoad';
import { useUntilReload } from '@/patterns/loading/useUntilReload';
import { Page } from '@/patterns/Page';
import { PeopleSearch } from '@/patterns/people/PeopleList';
import { _todayDate } from '@/ui/format/dates';
import { nameAndId, orNA } from '@/ui/format/fallbacks';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { Icon } from '@/ui/Icon';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { furtherScreen } from './draft';
import { getAvailableDriverList, type AvailableDriver } from './operations';

/** The driver of a decision, among those who are free on the day of the journey. */
export const StandbyDriverAdding = furtherScreen<{ TripDate?: string }>(
  'Assign Driver',
  ({ title, draft, params }) => {
    // Only undefined falls back to today; an empty string would be used as it is. The opener
    // therefore turns a blank day into undefined.
    const { TripDate = _todayDate() } = params;
    const [text, setText] = useState('');
    // The loader reads both the day and the text, so both are listed for the refresh. With one
    // left out, the rows could belong to an earlier search.
    const list = useList(() => getAvailableDriverList(TripDate, text), {
      when: 'open',
      bad: 'keep',
      refresh: [TripDate, text],
    });
    // The pick is compared by identity with the rows. After a reload the rows are new objects, so
    // an old pick would match none of them and could be saved without being seen as checked.
    const { rows, busy } = list;
    // The row itself: a driver may come with two cars, and a car with two drivers.
    const [chosen, choose] = useUntilReload<AvailableDriver | undefined>(rows, undefined);

    // With driver 7 and a vehicle in the draft, picking 9 clears the vehicle and stores 9, while
    // picking 7 again keeps the vehicle.
    const save = useFinish(() => {
      // The comparison has to come before the new driver is stored; afterwards both ids would be
      // the same and the old vehicle would stay.
      const { getValues, setValue } = draft.form;
      // Another driver has other cars.
      if (getValues('driver')?.intDriverId !== chosen?.intDriverId)
        setValue('selectedVehicle', null);
      // No driver is stored as null, like no vehicle, since undefined is not a proper field value
      // for react-hook-form.
      setValue('driver', chosen ?? null);
      return chosen ? undefined : 'Please Select any Driver!';
    }, 'warning');

    // Pressing the checked row again takes the pick back. The number beside the name is the
    // vehicle's, which tells apart two rows of one driver with different cars.
    return (
      <Page
        title={title}
        isScrollView={false}
        pinned={<LoadingContainer isLoading={busy} />}
        isFloatBottomButton
        btnText="Save"
        singleFloatBtmBtnPress={save}
      >
        <View style={styles.search}>
          <PeopleSearch text={text} setText={setText} />
        </View>
        <LoadedList
          list={list}
          isLoading={busy}
          contentContainerStyle={styles.list}
          RenderItems={({ item }) => (
            <PersonRow
              role="radio"
              aria-checked={item === chosen}
              onPress={() => choose(item === chosen ? undefined : item)}
              photo={item.intDriverImgId}
              name={nameAndId(item.strDriverName, item.intVehicleId)}
              lines={[orNA(item.strDriverContact)]}
              right={item === chosen && <Icon name="check" color={COLORS.primary} />}
              style={styles.row}
            />
          )}
        />
      </Page>
    );
  },
);

/**
 * The list is padded by the reach of the bottom buttons, so the last driver can be scrolled clear
 * of Save.
 */
const styles = StyleSheet.create({
  search: { paddingHorizontal: 16, paddingBottom: 8 },
  list: { paddingBottom: BUTTONS_REACH },
  row: {
    minHeight: 66,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: COLORS.newGray,
  },
});
