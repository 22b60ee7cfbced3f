/*
 * Gives sales staff two reports, on the progress of deliveries and on what customers owe. Both
 * begin with the territories of the employee named in the query, and keep only what was sold or is
 * owed there.
 */
import { isAskedIn } from '../../core/answers';
import { findPerson } from '../../world/people';
import { challanOf, customersIn, deliveries, owedBy, soldIn } from '../../world/sales/deliveries';
import { customerBy, placeOf, territoriesOf } from '../../world/sales/market';
import { newestFirst } from '../../world/time';
import type { World } from '../../world/world';
import type { Subject } from '../subject';

/**
 * An unknown employee has no territories, which leaves both reports empty instead of failing.
 */
const territories = (world: World, employee: number) => {
  const one = findPerson(world, employee);
  return one ? territoriesOf(one) : [];
};

const DAY_LIMIT = 1;

export const customerReports: Subject = {
  'GET /oms/SalesInformation/GetChallanStatusAnalysisReport': ({ world, me, query }) => {
    const isAsked = isAskedIn(query);
    const own = territories(world, query.int('intEnrollid'));
    // Without a unit in the query, the caller's own is used.
    const chosen = query.has('intUnitid') ? query.int('intUnitid') : me.unit;
    // `includes` compares territories by identity, so `soldIn` has to return the very objects that
    // `territoriesOf` does; copies would empty the report. The flag `isReceived` splits the
    // deliveries: true gives those received, false only those still on their way.
    const found = deliveries(world).filter(
      (one) =>
        one.unit === chosen &&
        own.includes(soldIn(one)) &&
        Boolean(one.reached.received) === query.flag('isReceived') &&
        isAsked(one.created),
    );
    return newestFirst(found, 'created').map((one) => {
      // `reached` has an entry for each stage a delivery has got to, and the report turns its
      // presence into true or false.
      const { reached } = one;
      const place = placeOf(soldIn(one).id);
      return {
        strDeliveryCode: challanOf(one),
        strBusinessPartnerName: customerBy(one.customer).name,
        strRegion: place.region.name,
        strArea: place.area.name,
        strTerritory: place.territory.name,
        isDeliveryCreate: true,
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
    // Type 1 keeps the customers with a number of days, any other type those without. The test is
    // for undefined, so a limit of 0 days still counts as one, although both show 0 as
    // `DaysDuration`.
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
