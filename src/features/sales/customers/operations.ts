/*
 * Defines two read requests, one for challans by receipt and one for customers' credit standing,
 * with the row shapes they answer. Both take the user as first argument and fill employee and date
 * parameters themselves, so screens pass just what can be chosen.
 */
import { erpQuillmoranURL, erpUlvoURL } from '@/config';
import type { Answered, Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { clock } from '@/platform/clock';
import type { UserInfo } from '@/store/models/user';
import { _todayDate, dateFormater } from '@/ui/format/dates';

/** A delivery challan, and how far it has come. */
export type ChallanStatusRow = Answered<{
  strDeliveryCode: string;
  strBusinessPartnerName: string;
  strRegion: string;
  strArea: string;
  strTerritory: string;
  isDeliveryCreate: boolean;
  isTransportProgram: boolean;
  isShipment: boolean;
  isShipmentCompleted: boolean;
  isGetOut: boolean;
  isTax: boolean;
  /**
   * Capitalised unlike the other flags and unlike the `isReceived` sent in the query; the
   * lower-case name read off a row gives undefined.
   */
  IsReceived: boolean;
}>;

/**
 * Days below 1 roll back into earlier months: 10 March 2023 less 30 is day -20 of March, which is
 * 8 February. Taking noon keeps a clock change from tipping the result into a neighbouring day.
 */
function daysAgo(days: number) {
  const now = clock.now();
  return dateFormater(new Date(now.getFullYear(), now.getMonth(), now.getDate() - days, 12));
}

export const getChallanStatus = operation<
  [user: UserInfo, unit: Id, isReceived: boolean],
  ChallanStatusRow[]
>({
  get: apiEndpoints.GetChallanStatusAnalysisReport,
  at: erpUlvoURL,
  // The range runs from 30 days ago to today and is worked out when the query is built, so an app
  // left open overnight does not keep yesterday's dates.
  query: (user, intUnitid, isReceived) => ({
    intUnitid,
    intRATid: 0,
    intEnrollid: user.intEmployeeId,
    intCustomerid: 0,
    isReceived,
    fromDate: daysAgo(30),
    toDate: _todayDate(),
  }),
});

export type CreditLimitRow = Answered<{
  strCustomerName: string;
  monCreditLimit: number;
  /** Below 0 for a customer who has paid ahead. */
  monOutstanding: number;
  DaysDuration: number;
}>;

export const getCreditLimits = operation<[user: UserInfo, channel: Id, type: Id], CreditLimitRow[]>(
  {
    get: apiEndpoints.GetCustomerStatementOnCrLimitForSales,
    at: erpQuillmoranURL,
    // The unit is the user's own here, whereas `getChallanStatus` is given its unit by the caller.
    query: (user, distributionChannelId, intType) => ({
      date: _todayDate(),
      customerId: 0,
      unitId: user.intBusinessUnitId,
      distributionChannelId,
      intType,
      employeeId: user.intEmployeeId,
    }),
  },
);
