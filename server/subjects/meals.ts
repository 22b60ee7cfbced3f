/*
 * Runs the meal counter: booking and cancelling, the reports and choices that the forms need, and
 * the taking of meals by scanned code. Entries go through `entering`, which makes sure that people
 * act for themselves and turns a `Refusal` into a failing status. The meals themselves are kept by
 * the world's functions, and the handlers only translate queries and results.
 */
import { done, failing, option, refused } from '../core/answers';
import { by } from '../core/operations';
import {
  bookMeals,
  cancelMeals,
  COUNTER_CODE,
  mealDays,
  mealsLeft,
  MENU,
  PLACES,
  SUPPLIERS,
  takeMeals,
} from '../world/meals/meals';
import { midnight, spoken, today } from '../world/time';
import { Refusal } from '../world/world';
import { unlessRefused, type Call, type Subject } from './subject';

/**
 * Both constants are 2 but belong to different query fields: this one to `MealFor`, the next to
 * `PartId` of the report.
 */
const GUEST = 2;
const CONSUMED = 2;

/** The app empties its form after any HTTP 200, so a "no" comes under a failing status. */
const entering = (move: (call: Call) => string) => (call: Call) =>
  unlessRefused(
    () => {
      // The check sits inside the guarded callback, so its refusal reaches the app in the same
      // shape as one thrown by `move`, and nothing is booked or cancelled before it.
      if (call.query.int('EnrollId') !== call.me.id) throw new Refusal('Book for yourself only');
      return done(move(call));
    },
    (reason) => failing(500, { StatusCode: 500, Message: reason }),
  );

export const mealCounter: Subject = {
  'POST /Cafeteria/CafeteriaEntry': by('PartId', {
    1: entering(({ world, me, query }) => {
      const day = query.day('ToDate') ?? '';
      bookMeals(world, me, {
        day,
        count: query.number('CountMeal'),
        place: query.int('MealConsumePlaceId'),
        supplier: query.text('vendorName') || undefined,
        isForGuest: query.int('MealFor') === GUEST,
      });
      return 'Meal booked successfully';
    }),
    2: entering(({ world, me, query }) => {
      cancelMeals(world, me.id, query.day('ToDate') ?? '');
      return 'Meal cancelled successfully';
    }),
  }),

  'GET /Cafeteria/GetPendingAndConsumeMealReport': ({ world, me, query }) =>
    mealDays(world, me.id, query.int('PartId') === CONSUMED).map(({ day, count }) => ({
      dteMeal: midnight(day),
      MealNo: count,
      intEnroll: me.id,
    })),

  'GET /Cafeteria/GetCafeteriaMenuListReport': () =>
    MENU.map(([strDayName, strMenuList]) => ({ strDayName, strMenuList })),

  'GET /QuillmoranDDL/QuillmoranAllDDL': by('DDLType', {
    mealConsume: ({ me }) => PLACES.filter(({ unit }) => unit === me.unit).map(option),
    mealVendors: ({ query }) => {
      // With an unknown place, `place?.` yields undefined for each supplier, so the filter drops
      // them all and the list is empty.
      const place = PLACES.find(({ id }) => id === query.int('intId'));
      return SUPPLIERS.filter(({ id }) => place?.suppliers.includes(id)).map(option);
    },
  }),

  'GET /Cafeteria/CheckMyTodayKyvMeal': ({ world, me, query }) =>
    query.text('qrCode') === COUNTER_CODE
      ? done('Welcome', { autoId: mealsLeft(world, me.id, today(world)).length })
      : refused('This is not the code of a meal counter'),

  // A GET that hands out food: each one counts.
  'GET /Cafeteria/TakeMyTodayKyvMeal': ({ world, me, query }) => {
    // `taken` is what this request handed out and `left` is what remains afterwards. Taking the
    // last meal gives Green with "None is left for today"; taking none while 2 remain gives
    // Orange, and none with nothing remaining gives Red.
    const { taken, left } = takeMeals(world, me.id, query.int('takeMealQty'));
    const words = left > 0 ? `${left} left for today` : 'None is left for today';
    return {
      title: taken > 0 ? 'Enjoy your meal' : 'No meal taken',
      employee: me.name,
      mealDate: spoken(today(world)),
      autoId: taken,
      message: words,
      autoName: taken > 0 ? 'Green' : left > 0 ? 'Orange' : 'Red',
    };
  },
};
