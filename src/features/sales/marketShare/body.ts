/*
 * Translates between market share rows and the form's values, in both directions. Stored rows
 * become texts keyed by position; on sending, position finds each row's quantity again and turns
 * it into a number. New entries take month and year from the form, while edited ones keep those
 * already stored.
 */
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { amountOf, plain } from '@/ui/format/fallbacks';
import type { CompanyRow, MarketShareRow } from './records';

/** A company's quantity goes by its place in the list. It is a text until it is sent. */
export type ShareValues = {
  /**
   * Filled in when creating; `quantitiesOf` leaves both out when editing.
   */
  month?: DropDownOption | null;
  year?: DropDownOption | null;
} & { [Name in `quantity${number}`]?: string };

/**
 * Rows with quantities 12 and 7 give `quantity0` as '12' and `quantity1` as '7'.
 */
export const quantitiesOf = (rows: readonly MarketShareRow[]): ShareValues =>
  Object.fromEntries(rows.map(({ quantity }, at) => [`quantity${at}`, plain(quantity)]));

/**
 * `at` is the place in the full list, so quantities must be read before rows are dropped. If the
 * first of three companies is left empty, the second is still `quantity1`; filtering first would
 * give it the wrong figure.
 */
const quantityAt = (values: ShareValues, at: number) => amountOf(values[`quantity${at}`]);

/**
 * The account and unit are the sender's own, also for edited rows.
 */
const senderOf = (user: UserInfo) => ({
  accountId: user.intAccountId,
  businessUnitId: user.intBusinessUnitId,
});

/** Only companies with a quantity. */
export const newRows = (
  companies: readonly CompanyRow[],
  values: ShareValues,
  user: UserInfo,
  territoryId: number | null | undefined,
) =>
  companies
    .map(({ intId, companyName }, at) => ({
      ...senderOf(user),
      companyId: intId,
      companyName,
      quantity: quantityAt(values, at),
      monthId: values.month?.value,
      yearId: values.year?.value,
      territoryId: territoryId ?? undefined,
      totalOutlet: 0,
      vuskOutlet: 0,
      coverage: 0,
      sharePerCentage: 0,
      actionby: user.intUserId,
    }))
    .filter(({ quantity }) => quantity > 0);

/** All that was stored, changed or not; an emptied quantity is 0. */
export const changedRows = (rows: readonly MarketShareRow[], values: ShareValues, user: UserInfo) =>
  rows.map((row, at) => ({
    intId: row.intId,
    companyId: row.companyId,
    companyName: row.companyName,
    quantity: quantityAt(values, at),
    monthId: row.monthId,
    yearId: row.yearId,
    territoryId: row.territoryId,
    territoryName: row.territoryName,
    totalOutlet: row.totalOutlet,
    vuskOutlet: row.vuskOutlet,
    coverage: row.coverage,
    sharePerCentage: row.sharePerCentage,
    ...senderOf(user),
    actionby: user.intUserId,
  }));
