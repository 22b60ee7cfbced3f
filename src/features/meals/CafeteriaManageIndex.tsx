/*
 * Draws the page where an employee books meals, cancels scheduled ones, reads the menu and,
 * outside the head unit, scans the code at the counter. Form values pass through `save` to `book`,
 * which turns them into an entry for `foodCornerMeal`; a row from the day list reaches the same
 * call through `cancel`. Both have the day list read again, and so does the counter hook once a
 * meal was asked for. The tab decides which days are loaded and whether their rows can be
 * cancelled.
 */
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { useShownWhole } from '@/patterns/lists/whole';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { isOfHeadUnit } from '@/session/refresh';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { SpinnerRow } from '@/ui/CustomFlatList';
import { Tabs } from '@/ui/Tabs';
import { showToast } from '@/ui/toast';
import {
  blankBooking,
  bookingEntry,
  cancelEntry,
  MEAL_STATUSES,
  MEAL_TYPES,
  type Booking,
} from './booking';
import { useMealCounter } from './counter/useMealCounter';
import { MealDays } from './MealDays';
import { MenuSheet } from './MenuSheet';
import {
  CONSUMED,
  foodCornerMeal,
  getDayWiseFoodList,
  getMealVendors,
  getMenuList,
  getPlacesDDL,
  getPlacesOfHeadUnit,
  SCHEDULED,
  type DayWiseFoodRow,
  type MealPart,
} from './operations';

/**
 * The values are the very parts that `getDayWiseFoodList` is asked for, and `as const` keeps them
 * literal, so that `setTab` accepts them.
 */
const TABS = [
  { label: 'Schedule Meal', value: SCHEDULED, icon: 'pending-actions' },
  { label: 'Consume Meal', value: CONSUMED, icon: 'done-all' },
] as const;

const required = true;
/**
 * Kept apart because it stands alone in a row for the head unit and beside the meal type for the
 * others.
 */
const remarks = {
  name: 'remarks',
  as: 'text',
  label: 'Remark',
  placeholder: 'Enter remarks',
} as const;

/** A notification hands over its record, of which nothing is needed here. */
export function CafeteriaManageIndex(_props: ScreenProps<{ leaveDetails?: unknown } | undefined>) {
  const user = useUser();
  // There one books for oneself or a guest, and knows neither suppliers nor the counter's scan.
  const isHead = isOfHeadUnit(user);
  const [tab, setTab] = useState<MealPart>(SCHEDULED);
  useShownWhole(() => setTab(SCHEDULED)); // where a new booking stands
  const [isMenuShown, showMenu] = useState(false);
  const form = useForm<Booking>({ defaultValues: blankBooking(user) });
  // Watched, not read once, since a newly chosen place has to redraw the page and give the
  // supplier list its new key.
  const place = useWatch({ control: form.control, name: 'place' });

  // The head unit has its own list of places; the others get theirs by account.
  const places = useOptions(() =>
    isHead ? getPlacesOfHeadUnit(user) : getPlacesDDL(user.intAccountId, 0),
  );
  // Naming the tab in `again` fetches the days anew on each change of tab, as the call depends on
  // it.
  const days = useLoad(async () => rowsOf(await getDayWiseFoodList(tab, user.intEmployeeId)), {
    again: [tab],
  });
  const counter = useMealCounter(() => void days.reload());
  const menu = useLoad(async () => rowsOf(await getMenuList(user.intEmployeeId)));
  const suppliers = useOptions(() => getMealVendors(user.intAccountId, place?.value), {
    when: 'open',
    under: { place },
  });

  const book = useAction({
    call: (booking: Booking) => foodCornerMeal(bookingEntry(user, booking)),
    // An empty text becomes 0 and letters become NaN; neither is above 0, so both are refused
    // before anything is sent. There is no upper limit here.
    refuse: ({ mealNum }) => (Number(mealNum) > 0 ? undefined : 'Invalid meal no'),
    says: serverWords,
    reload: days.reload,
    // Only a booking that went through empties the form; after a refusal or a lost answer the
    // typed values stay for another try.
    after: () => form.reset(blankBooking(user)),
  });
  const cancel = useAction({
    call: (row: DayWiseFoodRow) => foodCornerMeal(cancelEntry(user, row)),
    about: ({ dteMeal }) => String(dteMeal),
    says: serverWords,
    // Places, days and menu are all read again, but the form is left alone, so a booking half
    // typed survives the cancellation of another.
    after() {
      places.restart?.();
      void days.reload();
      void menu.reload();
    },
    rereadAfterFailure: days.reload,
  });

  function save(booking: Booking) {
    // With no place the value is undefined, which becomes NaN, and NaN > 0 is false. An option
    // whose value is 0 ends in the same warning.
    if (Number(booking.place?.value) > 0) book.run(booking);
    else showToast('Add Place', 'warning');
  }

  const scanAndMenu = {
    foodBankIcon: true,
    foodBankIconName: 'qrcode-scan',
    foodBankPress: counter.toggle,
    infoIconPress: () => showMenu(true),
  };
  // While the days load, a spinner takes the place of the list only, so the form above keeps its
  // values. `MealDays` gets `cancel.run` on the scheduled tab alone; consumed meals therefore show
  // no bin.
  return (
    <Page
      title="Food Corner"
      bar={isHead ? undefined : scanAndMenu}
      cover={counter.scanner}
      isHeld={book.busy}
    >
      <View style={styles.form}>
        <Fields
          form={form}
          fields={[
            {
              name: 'empName',
              as: 'text',
              label: 'Employee Name',
              placeholder: 'Enter Name',
              required,
              locked: true,
            },
            [
              { name: 'fromDate', as: 'date', label: 'Date', required },
              {
                name: 'mealNum',
                as: 'wholeNumber',
                label: 'Number Of Meal',
                placeholder: 'Number Of Meal',
                required,
                proposed: '1',
              },
            ],
            [
              {
                name: 'place',
                as: 'choice',
                label: 'Place',
                required,
                from: places,
              },
              isHead
                ? {
                    name: 'mealStatus',
                    as: 'choice',
                    label: 'Meal Status',
                    required,
                    options: MEAL_STATUSES,
                  }
                : { name: 'supplier', as: 'choice', label: 'Supplier', required, from: suppliers },
            ],
            isHead
              ? remarks
              : [
                  { name: 'mealType', as: 'choice', label: 'Type', required, options: MEAL_TYPES },
                  remarks,
                ],
          ]}
        />
        <CustomButtonNew btnText="Save" onBtnPress={() => void form.handleSubmit(save)()} />
      </View>

      <Tabs of={TABS} value={tab} onChange={setTab} look="light" isEven />
      {days.busy ? (
        <SpinnerRow isLoading />
      ) : (
        <>
          <LoadFailed of={days} over={days.data} />
          {days.data && (
            <MealDays rows={days.data} onCancel={tab === SCHEDULED ? cancel.run : undefined} />
          )}
        </>
      )}

      <MenuSheet open={isMenuShown} onClose={() => showMenu(false)} rows={menu.data} />
      {counter.dialog}
    </Page>
  );
}

const styles = StyleSheet.create({ form: { gap: 24, padding: 16 } });
