/*
 * Holds the shape of the booking form, its blank state and the two conversions into the record
 * that `foodCornerMeal` sends, one for booking and one for cancelling.
 */
import { isOfHeadUnit } from '@/session/refresh';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate, type DateInput } from '@/ui/format/dates';
import { BOOK, CANCEL, type DayWiseFoodRow, type MealEntryRecord } from './operations';

/** The form. Everybody's holds every field: which of them are shown depends on the unit. */
export type Booking = {
  empName: string;
  fromDate: DateInput;
  mealNum: string;
  place: DropDownOption | null;
  mealStatus: DropDownOption;
  supplier: DropDownOption | null;
  mealType: DropDownOption;
  remarks: string;
};

/**
 * Shared by the blank form and the option lists, so the default is the same object as the listed
 * choice.
 */
const OWN = { value: 1, label: 'Own' };
const IRREGULAR = { value: 2, label: 'Irregular' };
/**
 * Numbers count only within their own list: 2 is a guest here and irregular below.
 */
export const MEAL_STATUSES = [OWN, { value: 2, label: 'Guest' }];
export const MEAL_TYPES = [{ value: 1, label: 'Regular' }, IRREGULAR];

export const blankBooking = (user: UserInfo): Booking => ({
  empName: user.strDisplayName ?? '',
  fromDate: _todayDate(),
  mealNum: '1',
  place: null,
  mealStatus: OWN,
  supplier: null,
  mealType: IRREGULAR,
  remarks: '',
});

/**
 * Form texts become numbers here, '5' turning into 5. `MealFor` is left undefined outside the head
 * unit, where its field is not shown.
 */
export const bookingEntry = (user: UserInfo, booking: Booking): MealEntryRecord => ({
  PartId: BOOK,
  ToDate: booking.fromDate,
  EnrollId: user.intEmployeeId,
  TypeId: Number(booking.mealType.value),
  MealFor: isOfHeadUnit(user) ? Number(booking.mealStatus.value) : undefined,
  CountMeal: Number(booking.mealNum),
  Narration: booking.remarks,
  ActionBy: user.intEmployeeId,
  MealConsumePlaceId: Number(booking.place?.value),
  vendorName: booking.supplier?.label,
});

/**
 * The enrolment comes from the row, while `ActionBy` names the user who cancels.
 */
export const cancelEntry = (user: UserInfo, row: DayWiseFoodRow): MealEntryRecord => ({
  PartId: CANCEL,
  ToDate: row.dteMeal,
  EnrollId: row.intEnroll,
  ActionBy: user.intEmployeeId,
});
