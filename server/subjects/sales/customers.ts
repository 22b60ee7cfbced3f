import { newestFirst } from '../../core/answers';
import { findPerson } from '../../world/people';
import { customersIn, deliveries, owedBy } from '../../world/sales/deliveries';
import { customerBy, placeOf, territoriesOf } from '../../world/sales/market';
import type { World } from '../../world/world';
import type { Subject } from '../subject';

const territories = (world: World, employee: number) => {
  const one = findPerson(world, employee);
  return one ? territoriesOf(one) : [];
};

const DAY_LIMIT = 1;

export const customerReports: Subject = {
  'GET /oms/SalesInformation/GetChallanStatusAnalysisReport': ({ world, me, query }) => {
    const [from = '', to = ''] = [query.day('fromDate'), query.day('toDate')];
    const own = territories(world, query.int('intEnrollid'));
    const chosen = query.has('intUnitid') ? query.int('intUnitid') : me.unit;
    const found = deliveries(world)
      .map((one) => ({ ...one, created: one.reached.created ?? '' }))
      .filter(
        ({ unit, territory, created, reached }) =>
          unit === chosen &&
          own.some(({ id }) => id === territory) &&
          Boolean(reached.received) === query.flag('isReceived') &&
          created.slice(0, 10) >= from &&
          created.slice(0, 10) <= to,
      );
    return newestFirst(found, 'created').map(({ code, customer, territory, reached }) => {
      const place = placeOf(territory);
      return {
        strDeliveryCode: code,
        strBusinessPartnerName: customerBy(customer).name,
        strRegion: place.region.name,
        strArea: place.area.name,
        strTerritory: place.territory.name,
        isDeliveryCreate: Boolean(reached.created),
        isTransportProgram: Boolean(reached.planned),
        isShipment: Boolean(reached['papers ready']),
        isShipmentCompleted: Boolean(reached.shipped),
        isGetOut: Boolean(reached['out of the gate']),
        isTax: Boolean(reached.taxed),
        IsReceived: Boolean(reached.received),
      };
    });
  },

  /** Whoever has to pay within some days is listed by those, the others by their sum. */
  'GET /oms/CustomerSalesTarget/GetCustomerStatementOnCrLimitForSales': ({ world, query }) => {
    const own = territories(world, query.int('employeeId')).filter(
      ({ channel }) => channel === query.int('distributionChannelId'),
    );
    return customersIn(own)
      .filter(({ days }) => (days !== undefined) === (query.int('intType') === DAY_LIMIT))
      .map((one) => ({
        strCustomerName: one.name,
        monCreditLimit: one.limit,
        monOutstanding: owedBy(world, one),
        DaysDuration: one.days ?? 0,
      }));
  },
};
