/*
 * Lists the bills of programmes and enters new ones. Both operations translate between the flat,
 * long field names of the requests and the bill of the world, which keeps its costs together under
 * `costs`. The list is sifted by unit, type and day; an entry goes to `enterProgramme`, and
 * `acting` answers with its refusal if it throws one.
 */
import { isAskedIn } from '../../core/answers';
import { nameIn } from '../../world/organisation';
import {
  enterProgramme,
  foodOf,
  othersOf,
  programmes,
  PROGRAMME_TYPES,
  totalOf,
} from '../../world/sales/programmes';
import { midnight, newestFirst } from '../../world/time';
import { acting, type Subject } from '../subject';

export const programmeBills: Subject = {
  // They come as `objHeader` and `objRow`, and are listed with the header's fields at the top.
  'GET /oms/SitePeopleInfos/GetMassonBill': ({ world, query }) => {
    // The test for the day is made once from the query and then used on each bill.
    const isAsked = isAskedIn(query);
    const found = programmes(world).filter(
      ({ unit, type, day }) =>
        unit === query.int('businessUnitId') && type === query.int('programTypeId') && isAsked(day),
    );
    // The total stands both at the top and in the single `objRow`; both come from `totalOf`, so
    // they agree. The address is a fixed empty text.
    return newestFirst(found, 'day').map((bill) => ({
      siteProgramId: bill.id,
      programTypeId: bill.type,
      programTypeName: nameIn(PROGRAMME_TYPES, bill.type),
      programDate: midnight(bill.day),
      programVenue: bill.venue,
      address: '',
      channelId: bill.channel,
      territoryId: bill.territory,
      massonNumber: bill.guests,
      totalCost: totalOf(bill),
      willApproved: bill.isApproved,
      objRow: [
        {
          siteProgramId: bill.id,
          perUnitFoodCost: bill.costs.food,
          mineralWaterCost: bill.costs.water,
          softDrinkCost: bill.costs.drinks,
          totalFoodCost: foodOf(bill),
          hallRentCost: bill.costs.hall,
          decorationCost: bill.costs.decoration,
          soundSystemCost: bill.costs.sound,
          othersCost: othersOf(bill),
          totalCost: totalOf(bill),
        },
      ],
    }));
  },

  'POST /oms/SitePeopleInfos/MassonBillEntry': acting(({ world, me, body }) => {
    const header = body.record('objHeader');
    // Only the first row is read, and further ones are ignored. With an empty list `row` is
    // undefined, and `cost` then gives 0 for each name.
    const [row] = body.list('objRow');
    const cost = (name: string) => row?.number(name) ?? 0;
    // The header's own total travels beside the single costs, and is not worked out here. A header
    // without a date passes on an empty day.
    enterProgramme(world, me, {
      unit: header.int('unitId'),
      type: header.int('programTypeId'),
      day: header.day('programDate') ?? '',
      venue: header.text('programVenue'),
      channel: header.int('channelId'),
      territory: header.int('territoryId'),
      guests: header.number('massonNumber'),
      costs: {
        food: cost('perUnitFoodCost'),
        water: cost('mineralWaterCost'),
        drinks: cost('softDrinkCost'),
        hall: cost('hallRentCost'),
        decoration: cost('decorationCost'),
        sound: cost('soundSystemCost'),
      },
      total: header.number('totalCost'),
    });
    return 'Bill saved';
  }),
};
