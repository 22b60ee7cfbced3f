import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverText } from '@/patterns/acting/words';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { useInTurn } from '@/patterns/loading/useInTurn';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { HEAD_UNIT } from '@/session/refresh';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { SpinnerRow } from '@/ui/CustomFlatList';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate, type DateInput } from '@/ui/format/dates';
import { Tabs } from '@/ui/Tabs';
import { showToast } from '@/ui/toast';
import { useMealCounter } from './counter/useMealCounter';
import { MealDays } from './MealDays';
import { MenuSheet } from './MenuSheet';
import {
  BOOK,
  CANCEL,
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

type Values = {
  empName: string;
  fromDate: DateInput;
  mealNum: string;
  place: DropDownOption | null;
  mealStatus: DropDownOption;
  supplier: DropDownOption | null;
  mealType: DropDownOption;
  remarks: string;
};

const OWN = { value: 1, label: 'Own' };
const STATUSES = [OWN, { value: 2, label: 'Guest' }];
const IRREGULAR = { value: 2, label: 'Irregular' };
const TYPES = [{ value: 1, label: 'Regular' }, IRREGULAR];

const TABS = [
  { label: 'Schedule Meal', value: SCHEDULED, icon: 'pending-actions' },
  { label: 'Consume Meal', value: CONSUMED, icon: 'done-all' },
] as const;

const blank = (user: UserInfo): Values => ({
  empName: user.strDisplayName ?? '',
  fromDate: _todayDate(),
  mealNum: '1',
  place: null,
  mealStatus: OWN,
  supplier: null,
  mealType: IRREGULAR,
  remarks: '',
});

/** The server's words where it says yes or no; silence where it says neither. */
const says = { done: serverText, refused: serverText };

/** A notification hands over its record, of which nothing is needed here. */
export function CafeteriaManageIndex(_props: ScreenProps<{ leaveDetails?: unknown } | undefined>) {
  const user = useUser();
  const isOfHeadUnit = user.intBusinessUnitId === HEAD_UNIT;
  const [tab, setTab] = useState<MealPart>(SCHEDULED);
  const [isMenuShown, showMenu] = useState(false);
  const counter = useMealCounter();
  const form = useForm<Values>({ defaultValues: blank(user) });
  const place = useWatch({ control: form.control, name: 'place' });

  const inTurn = useInTurn();
  const places = useOptions(() =>
    inTurn(() => (isOfHeadUnit ? getPlacesOfHeadUnit(user) : getPlacesDDL(user.intAccountId, 0))),
  );
  const days = useLoad(
    () => inTurn(async () => rowsOf(await getDayWiseFoodList(tab, user.intEmployeeId))),
    { again: [tab] },
  );
  const menu = useLoad(() => inTurn(async () => rowsOf(await getMenuList(user.intEmployeeId))));
  const suppliers = useOptions(() => getMealVendors(user.intAccountId, place?.value), {
    when: 'open',
    under: [place?.value],
  });

  const reset = () => form.reset(blank(user));
  const book = useAction({
    call: (values: Values) =>
      foodCornerMeal({
        PartId: BOOK,
        ToDate: values.fromDate,
        EnrollId: user.intEmployeeId,
        TypeId: Number(values.mealType.value),
        MealFor: isOfHeadUnit ? Number(values.mealStatus.value) : undefined,
        CountMeal: Number(values.mealNum),
        Narration: values.remarks,
        ActionBy: user.intEmployeeId,
        MealConsumePlaceId: Number(values.place?.value),
        vendorName: values.supplier?.label,
      }),
    refuse: ({ mealNum }) => (Number(mealNum) > 0 ? undefined : 'Invalid meal no'),
    says,
    reload() {
      reset();
      return days.reload();
    },
  });
  const cancel = useAction({
    call: (row: DayWiseFoodRow) =>
      foodCornerMeal({
        PartId: CANCEL,
        ToDate: row.dteMeal,
        EnrollId: row.intEnroll,
        ActionBy: user.intEmployeeId,
      }),
    about: ({ dteMeal }) => String(dteMeal),
    says,
    reload() {
      reset();
      places.restart?.();
      void menu.reload();
      return days.reload();
    },
  });

  function save(values: Values) {
    if (Number(values.place?.value) > 0) book.run(values);
    else showToast('Add Place', 'warning');
  }

  return (
    <Page
      title="Food Corner"
      bar={
        isOfHeadUnit
          ? undefined
          : {
              foodBankIcon: true,
              foodBankIconName: 'qrcode-scan',
              foodBankPress: counter.toggle,
              infoIconPress: () => showMenu(true),
            }
      }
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
              required: true,
              locked: true,
            },
            [
              { name: 'fromDate', as: 'date', label: 'Date', required: true },
              {
                name: 'mealNum',
                as: 'digits',
                label: 'Number Of Meal',
                placeholder: 'Number Of Meal',
                required: true,
              },
            ],
            [
              {
                name: 'place',
                as: 'choice',
                label: 'Place',
                required: true,
                from: places,
                feeds: suppliers,
                sets: () => ({ supplier: null }),
              },
              isOfHeadUnit
                ? {
                    name: 'mealStatus',
                    as: 'choice',
                    label: 'Meal Status',
                    required: true,
                    options: STATUSES,
                  }
                : {
                    name: 'supplier',
                    as: 'choice',
                    label: 'Supplier',
                    required: true,
                    from: suppliers,
                  },
            ],
            isOfHeadUnit
              ? remark
              : [
                  { name: 'mealType', as: 'choice', label: 'Type', required: true, options: TYPES },
                  remark,
                ],
          ]}
        />
        <CustomButtonNew btnText="Save" onBtnPress={() => void form.handleSubmit(save)()} />
      </View>
      <Tabs of={TABS} value={tab} onChange={setTab} look="light" isEven />
      {days.busy ? (
        <SpinnerRow isLoading />
      ) : (
        days.data && (
          <MealDays rows={days.data} onCancel={tab === SCHEDULED ? cancel.run : undefined} />
        )
      )}
      <MenuSheet open={isMenuShown} onClose={() => showMenu(false)} rows={menu.data} />
      {counter.dialog}
    </Page>
  );
}

const remark = {
  name: 'remarks',
  as: 'text',
  label: 'Remark',
  placeholder: 'Enter remarks',
} as const;

const styles = StyleSheet.create({
  form: { gap: 24, padding: 16 },
});
