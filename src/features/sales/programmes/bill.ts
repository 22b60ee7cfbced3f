import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { amountOf, sumOf, tidy } from '@/ui/format/fallbacks';
import { convertAmountToWords } from './amountInWords';

/** What the totals are worked out from. Each stays as it was typed until it is sent. */
const COSTS = [
  'numberOfMason',
  'perUnitFoodCost',
  'mineralWaterCost',
  'softDrinkCost',
  'hallRent',
  'decorationCost',
  'soundSystemCost',
] as const;

type Costs = { [Name in (typeof COSTS)[number]]?: string };

export type ProgramValues = Costs & {
  programType?: DropDownOption | null;
  programDate?: Date;
  programNumber?: string;
  channel?: DropDownOption | null;
  territory?: DropDownOption | null;
  totalFoodCost?: string;
  grandTotal?: string;
  amountinWords?: string;
  programVenue?: string;
  narration?: string;
};

const isOnTheWay = (text: string) => /^\d*\.?\d*$/.test(text);

/** What an entry changes: whatever is no cost becomes 0, and the totals follow. */
export function funTotalCost(values: ProgramValues) {
  const costs = Object.fromEntries(
    COSTS.flatMap((name) => {
      const text = values[name];
      return text === undefined ? [] : [[name, isOnTheWay(text.trim()) ? text : '0']];
    }),
  ) as Costs;

  const guests = amountOf(costs.numberOfMason);
  // Food and drinks are for each guest, the rest for all of them.
  const perGuest = sumOf([costs.perUnitFoodCost, costs.mineralWaterCost, costs.softDrinkCost]);
  const food = tidy(perGuest * guests);
  const others = sumOf([costs.hallRent, costs.decorationCost, costs.soundSystemCost]);
  const total = tidy(food + others);

  const derived = {
    totalFoodCost: String(food),
    grandTotal: String(total),
    amountinWords: `${convertAmountToWords(total)} (Tk Only)`,
  };
  return { entries: { ...costs, ...derived }, others };
}

const sent = (text: string | undefined) => (text === undefined ? undefined : amountOf(text));

export const billOf = (values: ProgramValues, user: UserInfo) => {
  const { entries, others } = funTotalCost(values);
  return {
    objHeader: {
      siteProgramId: 0,
      accountId: user.intAccountId,
      unitId: user.intBusinessUnitId,
      programTypeId: values.programType?.value,
      programTypeName: values.programType?.label,
      programDate: values.programDate,
      programVenue: values.programVenue,
      name: user.strDisplayName ?? '',
      phoneNo: '',
      address: '',
      channelId: values.channel?.value,
      territoryId: values.territory?.value,
      massonNumber: sent(entries.numberOfMason),
      totalCost: entries.grandTotal,
      isActive: true,
      willApproved: false,
      actionBy: user.intEmployeeId,
      imagepath: '',
      isSharedSocialMedia: true,
    },
    objRow: [
      {
        autoId: 0,
        siteProgramId: 0,
        perUnitFoodCost: sent(entries.perUnitFoodCost),
        mineralWaterCost: sent(entries.mineralWaterCost),
        softDrinkCost: sent(entries.softDrinkCost),
        totalFoodCost: entries.totalFoodCost,
        hallRentCost: sent(entries.hallRent),
        decorationCost: sent(entries.decorationCost),
        soundSystemCost: sent(entries.soundSystemCost),
        othersCost: others,
        totalCost: entries.grandTotal,
      },
    ],
  };
};
