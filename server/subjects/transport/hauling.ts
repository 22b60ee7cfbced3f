/*
 * Lets a partner with trucks find deliveries, take them on and have them loaded. The dropdowns
 * supply the ids that the delivery list filters by, a truck is registered and assigned to
 * deliveries, and the loading point then reads the load by its card and completes it. Two routes
 * assign trucks, one for many deliveries and one for a single delivery, and both end in
 * assignTruck. A delivery's haul and truck decide in which lists it appears.
 */
import { isAskedIn, option, paged } from '../../core/answers';
import { numbered, UNITS } from '../../world/organisation';
import { challanOf, deliveries, soldIn, type Delivery } from '../../world/sales/deliveries';
import {
  CHANNELS,
  customerBy,
  goodBy,
  placeOf,
  SHIP_POINTS,
  shipPointBy,
  TERRITORIES,
} from '../../world/sales/market';
import { sum } from '../../world/sums';
import { newestFirst } from '../../world/time';
import {
  assignTruck,
  completeLoading,
  hasTruck,
  isLoaded,
  isUnderWay,
  loadOf,
  registerTruck,
  TRUCK_CAPACITIES,
  trucksOf,
  type Truck,
} from '../../world/transport/hauling';
import { Refusal } from '../../world/world';
import { acting, type Subject } from '../subject';

const listOf = (...names: string[]) => numbered(1, ...names).map(option);

/**
 * A truck has no name of its own, so its number is what the dropdown shows.
 */
const choice = ({ id, number }: Truck) => option({ id, name: number });

/**
 * Requests name a unit by its sbu, deliveries by its id. An unknown sbu gives undefined, and the
 * lists filtered by it come out empty instead of failing.
 */
const unitOf = (sbu: number) => UNITS.find((one) => one.sbu === sbu)?.id;

/**
 * Adds the plain quantities of the items, whatever their units: items of 10 and 5 give 15.
 */
const weightOf = ({ items }: Delivery) => sum(items.map(({ quantity }) => quantity));

/** A partner who drives does so for the whole group, whichever unit the request names. */
export const hauling: Subject = {
  'GET /domain/BusinessUnitDomain/GetBusinessAreaDDL': () =>
    UNITS.map(({ sbu, name }) => option({ id: sbu, name })),
  'GET /wms/ShipPoint/GetShipPointDDL': () => SHIP_POINTS.map(option),
  'GET /oms/SalesOrder/GetDistributionChannelDDLBySBUId': ({ world, query }) => {
    const unit = unitOf(query.int('SBUId'));
    // Only channels in which this unit has a delivery are offered, in the order of CHANNELS.
    const sold = deliveries(world).filter((one) => one.unit === unit);
    return CHANNELS.filter(({ id }) => sold.some((one) => soldIn(one).channel === id)).map(option);
  },
  'GET /tms/VehicleAllocation/GetTerritoryBySupplierId': () => TERRITORIES.map(option),
  'GET /tms/VehicleAllocation/GetVehicleBySupplierDDL': ({ world, me }) =>
    trucksOf(world, me.partner).map(choice),

  // Without a truck, a delivery is anybody's for whom it was not put to somebody else.
  'GET /wms/Delivery/GetDeliveryToAssignSupplierPagination': ({ world, me, query }) => {
    const unit = unitOf(query.int('sbuId'));
    const isAsked = isAskedIn(query);
    // The filters narrow by unit, ship point, channel, territory and period before looking at who
    // hauls. With the status flag the list holds deliveries that have a truck; without it, those
    // that have none and are not under way, which are the ones still open to assign.
    const found = deliveries(world)
      .filter((one) => one.unit === unit && one.shipPoint === query.int('shipPointId'))
      .filter((one) => soldIn(one).channel === query.int('distributionChannelId'))
      .filter((one) => soldIn(one).id === query.int('territoryId'))
      .filter(({ created }) => isAsked(created))
      .filter(({ haul }) => !haul || haul.partner === me.partner)
      .filter((one) => (query.flag('status') ? hasTruck(one) : !hasTruck(one) && !isUnderWay(one)));
    // The time is cut out of the creation stamp: "2026-06-15T13:00:00" gives "13:00". Sold-to and
    // ship-to are the same customer here.
    return paged(newestFirst(found, 'created'), query, (one) => ({
      deliveryId: one.id,
      deliveryCode: challanOf(one),
      deliveryDate: one.created,
      deliveryTime: one.created.slice(11, 16),
      isReceived: hasTruck(one),
      shipPointName: shipPointBy(one.shipPoint).name,
      soldToPartnerName: customerBy(one.customer).name,
      shipToPartnerName: customerBy(one.customer).name,
      vehicleMode: 'Road',
      totalDeliveryQuantity: weightOf(one),
      territoryId: soldIn(one).id,
      distributionChannelId: soldIn(one).channel,
    }));
  },

  'POST /tms/VehicleAllocation/AssignSupplierToDelivery': acting(({ world, me, body }) => {
    const rows = body.list();
    // The set reduces the rows to distinct trucks: 7 and 7 leave one, while 7 and 8 fill "other"
    // and are refused. An empty list goes on as truck 0 without deliveries, for assignTruck to
    // judge.
    const [truck = 0, other] = new Set(rows.map((row) => row.int('vehicleId')));
    if (other !== undefined) throw new Refusal('They all go on one truck.');
    const ids = rows.map((row) => row.int('deliveryId'));
    // The ids go in one call because assignTruck takes all of them or none. Calling it for each
    // row could leave half a load assigned.
    assignTruck(world, me, truck, ids);
    return 'Saved successfully';
  }),

  'GET /tms/TransportMgtDDL/GetVehicleCityDDL': () =>
    listOf('Dhaka Metro', 'Chatto Metro', 'Narayanganj', 'ঢাকা মেট্রো'),
  'GET /tms/TransportMgtDDL/GetVehicleRegistrationLetterDDL': () =>
    listOf('TA', 'THA', 'DA', 'NA', 'ট'),
  'GET /tms/TransportMgtDDL/GetVehicleRegitrationNumberDDL': () =>
    listOf('11', '12', '13', '16', '18', '20', '22'),
  'GET /tms/TransportMgtDDL/GetVehicleCapacityDDL': () => TRUCK_CAPACITIES.map(option),

  'POST /tms/Vehicle/CreateSupplierVehicleApps': acting(({ world, me, body }) => {
    // The body is a list, but it must hold exactly one truck; an empty list is refused like a
    // longer one.
    const [wish, ...others] = body.list();
    if (!wish || others.length > 0) throw new Refusal('Trucks are registered one by one.');
    registerTruck(world, me, {
      number: wish.text('vehicleNo'),
      driver: wish.text('driverName'),
      phone: wish.text('driverContact'),
      capacity: wish.int('vehicleCapacityId'),
    });
    return 'Saved successfully';
  }),

  'GET /wms/Delivery/GetAssignedVehicleSupplierInfoApps': ({ world, me, query }) =>
    newestFirst(deliveries(world), 'created')
      .filter((one) => one.haul !== undefined && one.haul.partner === me.partner)
      .filter((one) => hasTruck(one) === query.flag('isConfirmed'))
      .map((one) => ({
        id: one.id,
        deliveryCode: challanOf(one),
        quantity: weightOf(one),
        address: `${customerBy(one.customer).name}, ${placeOf(soldIn(one).id).area.name}`,
        deliveryDate: one.created,
        territoryName: soldIn(one).name,
        salesOrderCode: `SO-${one.id}`,
        shiptoPartner: customerBy(one.customer).name,
        shipingPointName: shipPointBy(one.shipPoint).name,
      })),

  /** Owner type 2 is a partner: the company's own cars carry no goods. */
  'GET /tms/LigterLoadUnload/GetVehicleInfoByOwnerTypeDDL': ({ world, me, query }) =>
    query.int('OwnerType') === 2 ? trucksOf(world, me.partner).map(choice) : [],

  'POST /wms/Delivery/ConfirmVehicleBySupplierApps': acting(({ world, me, body }) => {
    // The flag has to be true, so this route cannot be used to take a confirmation back.
    if (!body.flag('isConfirmed')) throw new Refusal('Nothing was confirmed.');
    // A single delivery goes through the same function as a whole list, and so under the same
    // rules.
    assignTruck(world, me, body.int('vehicleId'), [body.int('id')]);
    return 'Vehicle confirmed';
  }),

  // An unknown card is no error: its header is empty.
  'GET /wms/Delivery/GetDeliveryPrintInfoByVehicleCardNumber': ({ world, query }) => {
    // The card number leads to a truck together with the deliveries of its load.
    const load = loadOf(world, query.text('strCardNumber'));
    if (!load) return { objHeader: {}, objRow: [] };
    const { truck, first, all } = load;
    const from = shipPointBy(first.shipPoint);
    // Code, customer, date and ship point in the header come from the first delivery alone,
    // whereas totalQTY and isLoaded cover the whole load. The rows have one entry for each item of
    // each delivery, with the customer and code of its own delivery.
    return {
      objHeader: {
        packerName: from.packer,
        shipmentDate: first.reached.planned,
        deliveryCode: challanOf(first),
        driverName: truck.driver,
        strVehicleName: truck.number,
        totalQTY: sum(all.map(weightOf)),
        soldToPartnerName: customerBy(first.customer).name,
        shipPointName: from.name,
        shipPointAddress: from.address,
        isLoaded: isLoaded(all),
      },
      objRow: all.flatMap((one) =>
        one.items.map(({ good, quantity }) => ({
          itemName: goodBy(good).name,
          uomName: goodBy(good).uom,
          quantity,
          customerName: customerBy(one.customer).name,
          deliveryCode: challanOf(one),
        })),
      ),
    };
  },

  // It changes the load, though it is a GET.
  'GET /oms/LoadingPoint/CompletePacker': acting(({ world, query }) => {
    const lane = query.int('tlm');
    // Lanes 1 to 6 are accepted, so 0 and 7 are both refused. The check stands before
    // completeLoading, and a wrong lane leaves the load as it was.
    if (lane < 1 || lane > 6) throw new Refusal('There is no such TLM.');
    // The shipmentId is handed over as text. A second completion of the same load is refused, as
    // is one for a card without a load.
    completeLoading(world, query.text('shipmentId'));
    return 'Load completed';
  }),
};
