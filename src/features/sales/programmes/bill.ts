/*
 * Works out a programme's totals from its typed costs and builds the bill that is sent.
 * funTotalCost serves both the form, which shows its totals while the user types, and billOf,
 * which runs it again on sending. The totals in the bill therefore follow from the costs, whatever
 * the locked fields held.
 */
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { amountOf, sumOf, tidy } from '@/ui/format/fallbacks';
import { convertAmountToWords } from './amountInWords';

/** What the totals are worked out from. Each stays as it was typed until it is sent. */
type Costs = {
  numberOfMason?: string;
  perUnitFoodCost?: string;
  mineralWaterCost?: string;
  softDrinkCost?: string;
  hallRent?: string;
  decorationCost?: string;
  soundSystemCost?: string;
};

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

/** What follows from the costs. What is no number counts as 0. */
export function funTotalCost(costs: Costs) {
  const guests = amountOf(costs.numberOfMason);
  // Food and drinks are for each guest, the rest for all of them.
  const perGuest = sumOf([costs.perUnitFoodCost, costs.mineralWaterCost, costs.softDrinkCost]);
  // With 50 guests, food at 100, water at 10 and soft drinks at 20, perGuest is 130 and food 6500.
  const food = tidy(perGuest * guests);
  const others = sumOf([costs.hallRent, costs.decorationCost, costs.soundSystemCost]);
  // Hall rent of 2000 and decoration of 500 make others 2500, so the 6500 for food becomes 9000,
  // in words "nine thousand (Tk Only)".
  const total = tidy(food + others);
  // These keys must stay the names of the form's locked fields, since the form takes the object as
  // it is.
  const totals = {
    totalFoodCost: String(food),
    grandTotal: String(total),
    amountinWords: `${convertAmountToWords(total)} (Tk Only)`,
  };
  // others is kept out of totals because the form has no field for it; only the bill uses it.
  return { totals, others };
}

/**
 * A cost never filled in stays undefined, while an emptied one goes through amountOf. In the
 * totals both count as 0.
 */
const sent = (text: string | undefined) => (text === undefined ? undefined : amountOf(text));

export const billOf = (values: ProgramValues, user: UserInfo) => {
  const { totals, others } = funTotalCost(values);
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
      massonNumber: sent(values.numberOfMason),
      totalCost: totals.grandTotal,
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
        perUnitFoodCost: sent(values.perUnitFoodCost),
        mineralWaterCost: sent(values.mineralWaterCost),
        softDrinkCost: sent(values.softDrinkCost),
        totalFoodCost: totals.totalFoodCost,
        hallRentCost: sent(values.hallRent),
        decorationCost: sent(values.decorationCost),
        soundSystemCost: sent(values.soundSystemCost),
        othersCost: others,
        totalCost: totals.grandTotal,
      },
    ],
  };
};
