import type { Answered, Id, ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { ownGroupOf } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { dateFormater, type DateInput } from '@/ui/format/dates';

export const BOOK = 1;
export const CANCEL = 2;

/** A booking or a cancelled day. What is left out travels as the server expects it for "none". */
export type MealEntryRecord = {
  PartId: typeof BOOK | typeof CANCEL;
  ToDate: DateInput;
  EnrollId: Id;
  /** 1 "Regular", 2 "Irregular". */
  TypeId?: number;
  /** 1 "Own", 2 "Guest". */
  MealFor?: number;
  CountMeal?: number;
  Narration?: string;
  ActionBy: Id;
  MealConsumePlaceId?: number;
  vendorName?: string;
};

export const foodCornerMeal = operation<[MealEntryRecord], ServerReply>({
  post: '/Cafeteria/CafeteriaEntry',
  query: (entry) => ({
    PartId: entry.PartId,
    ToDate: dateFormater(entry.ToDate),
    EnrollId: entry.EnrollId,
    TypeId: entry.TypeId ?? 0,
    MealOption: 0,
    MealFor: entry.MealFor ?? 1,
    CountMeal: entry.CountMeal ?? 0,
    isOwnGuest: 0,
    isPayable: 1,
    Narration: entry.Narration ?? '',
    ActionBy: entry.ActionBy,
    MealConsumePlaceId: entry.MealConsumePlaceId ?? 0,
    vendorName: entry.vendorName ?? '',
  }),
});

export const SCHEDULED = 1;
export const CONSUMED = 2;
export type MealPart = typeof SCHEDULED | typeof CONSUMED;

export type DayWiseFoodRow = Answered<{ dteMeal: string; MealNo: number; intEnroll: number }>;

export const getDayWiseFoodList = operation<[MealPart, Id], DayWiseFoodRow[]>({
  get: '/Cafeteria/GetPendingAndConsumeMealReport',
  query: (PartId, EnrollId) => ({ PartId, EnrollId }),
});

export const getPlacesDDL = operation<[accountId: Id, id: Id], DropDownOption[]>({
  get: apiEndpoints.QuillmoranAllDDL,
  query: (AccountId, intId) => ({ DDLType: 'mealConsume', AccountId, intId }),
});

/** The head unit's places depend on who asks. */
export const getPlacesOfHeadUnit = operation<[UserInfo], DropDownOption[]>({
  get: apiEndpoints.QuillmoranAllDDL,
  query: (user) => ({
    DDLType: 'mealConsume',
    AccountId: user.intAccountId,
    intId: user.intEmployeeId,
    BusinessUnitId: user.intBusinessUnitId,
    WorkplaceGroupId: ownGroupOf(user),
  }),
});

export const getMealVendors = operation<[accountId: Id, placeId: Id], DropDownOption[]>({
  get: apiEndpoints.QuillmoranAllDDL,
  query: (AccountId, intId) => ({ DDLType: 'mealVendors', AccountId, intId }),
});

export type CafeteriaMenuRow = Answered<{ strDayName: string; strMenuList: string }>;

export const getMenuList = operation<[Id], CafeteriaMenuRow[]>({
  get: '/Cafeteria/GetCafeteriaMenuListReport',
  query: (LoginBy) => ({ LoginBy }),
});

/** `autoId` is how many meals may still be taken today. */
export type MealCheckReply = Pick<ServerReply, 'statusCode' | 'message' | 'autoId'>;

export const checkMyTodayMeal = operation<[Id, qrCode: string], MealCheckReply>({
  get: apiEndpoints.CheckMyTodayKyvMeal,
  query: (enroll, qrCode) => ({ enroll, qrCode }),
});

export type MealTakeReply = Answered<{
  title: string;
  employee: string;
  mealDate: string;
  /** How many were taken. */
  autoId: number;
  message: string;
  /** Names the result's colour. */
  autoName: string;
}>;

/** A GET that acts: the server hands out the meals. Nothing may ask it twice, as a list's load would. */
export const takeMyTodayMeal = operation<[Id, takeMealQty: number], MealTakeReply>({
  get: apiEndpoints.TakeMyTodayKyvMeal,
  query: (enroll, takeMealQty) => ({ enroll, takeMealQty }),
});

// The counter's own two. No screen of this app uses them.
export const getTodaysAllMealList = operation({
  get: 'emp/HCMService/TodaysAllMealList',
  failed: 'nothing',
});
export const getStatusForMealIssue = operation<[Id]>({
  get: 'emp/HCMService/ManuallyMealIssue',
  query: (EmployeeId) => ({ EmployeeId }),
  failed: 'nothing',
});
