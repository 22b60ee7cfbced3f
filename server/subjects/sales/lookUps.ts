/*
 * Fills the choices of the sales forms: channels, complaint categories, goods of a channel, and
 * the places where a seller works. A territory leads to its area and region through `placeOf`, so
 * only the territories are looked up by person.
 */
import { option } from '../../core/answers';
import { ISSUE_TYPES } from '../../world/sales/complaints';
import { CHANNELS, GOODS, placeOf, territoriesOf } from '../../world/sales/market';
import type { Subject } from '../subject';

/** One call is given the number of the user, another that of the employee. */
const isUser = (id: number) => (one: { id: number; user: number }) =>
  one.id === id || one.user === id;

export const salesLookUps: Subject = {
  'GET /oms/DistributionChannel/GetDistributionChannelDDL': () => CHANNELS.map(option),
  'GET /oms/CustomerPoint/ComplainCategory': () => ISSUE_TYPES.map(option),
  'GET /item/ItemSales/GetItemSalesByChanneldDDL': ({ query }) =>
    GOODS.filter(({ channel }) => channel === query.int('distributionChannelId')).map(option),

  'GET /hcm/RemoteAttendance/GetEmployeeLoginInfo': ({ world, query }) => {
    const one = world.people.find(isUser(query.int('EmployeeId')));
    // Takes the first territory, if there is one. An unknown person and a person without
    // territories both end in the empty object below.
    const [own] = one ? territoriesOf(one) : [];
    if (!own) return {};
    const { area, region } = placeOf(own.id);
    return { regionId: region.id, areaId: area.id, empTerritoryId: own.id };
  },

  /** Region and area only narrow the list. The first territory is the seller's own. */
  'GET /oms/SalesInformation/GetUserWiseRegionAreaTerritoryDDL': ({ world, query }) => {
    // The channel always has to match, but the area is compared only when the query has one. An
    // unknown user gets an empty list.
    const one = world.people.find(isUser(query.int('userId')));
    return (one ? territoriesOf(one) : [])
      .filter(({ channel }) => channel === query.int('distributionChannelId'))
      .filter(({ area }) => !query.has('areaId') || area === query.int('areaId'))
      .map(({ id, name }) => {
        // Here `area` is the whole area with its name, whereas the filter above compares the id
        // that the territory holds.
        const { area, region } = placeOf(id);
        return {
          regionId: region.id,
          regionName: region.name,
          areaId: area.id,
          areaName: area.name,
          territoryId: id,
          territoryName: name,
        };
      });
  },
};
