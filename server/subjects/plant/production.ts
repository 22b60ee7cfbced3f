/*
 * Takes in production entries with their waste and reads them back with targets and achievements
 * worked out. An entry travels from the posted header and rows through productionIn, then
 * checkTargets, then the world. On the way out, summaryOf supplies the fields that the list and
 * the full record share. Targets are computed from the entry on each read and each save instead of
 * being kept among its fields, so the sent ones serve only for comparison.
 */
import { paged, refused } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { nameIn } from '../../world/organisation';
import { findPerson } from '../../world/people';
import {
  deleteProduction,
  endOf,
  findProduction,
  oeeOf,
  productions,
  saveProduction,
  targetsOf,
  wasteOf,
  type Production,
  type StoredProduction,
} from '../../world/plant/production';
import {
  FLOORS,
  MACHINES,
  PRODUCTS,
  SHIFTS,
  TEAMS,
  WASTE_CATEGORIES,
} from '../../world/plant/works';
import { PLANTS } from '../../world/procurement/sites';
import { midnight, newestFirst } from '../../world/time';
import { Refusal, type World } from '../../world/world';
import { acting, type Subject } from '../subject';

// An entry is written as `oeeHeader` and `oeeRows`, and read back as `header` and `rows`.

const productionIn = (header: Fields, rows: Fields[]): Production => ({
  id: header.int('intOeeProdWasteHeaderId'),
  unit: header.int('intBusinessUnitId'),
  plant: header.int('intPlantId'),
  floor: header.int('intShopfloorId'),
  machine: header.int('intMachineId'),
  isDraft: header.flag('isDraft'),
  product: header.int('intItemId'),
  day: header.day('dteProductionDate') ?? '',
  shift: header.int('intShiftCategoryId'),
  team: header.int('intShiftId'),
  minutes: header.number('numShiftDurationMinute'),
  downtime: header.number('numPlannedDowntimeMin'),
  downtimeReason: header.text('strDownTimeReason'),
  lost: header.number('numNptLossTimeInMinutes'),
  output: header.number('numActualOutputQuantity'),
  good: header.number('numGoodOutputQuantity'),
  rpm: header.number('numActualRpm'),
  supervisor: header.int('intSupervisorId'),
  operator: header.int('intOperatorId'),
  waste: rows.map((row) => ({
    id: row.int('intOeeProdWasteRowId'),
    category: row.int('intWasteCategoryId'),
    reason: row.text('strWasteReason'),
    quantity: row.number('numWasteQuantity'),
  })),
});

/** The app works out the targets; those that differ from the ERP's own are refused. */
function checkTargets(header: Fields, entry: Production) {
  // productionIn leaves the sent targets out of the entry, which is why the header is needed here
  // as well.
  const { target, wasteTarget, available, loading } = targetsOf(entry);
  // Each pair holds the sent value first and the computed one second; `as const` keeps the pairs
  // as tuples for the destructuring below.
  const sent = [
    [header.number('numShiftTargetQuantity'), target],
    [header.number('numWastageTargetQuantity'), wasteTarget],
    [header.number('numAvailableMinute'), available],
    [header.number('numLoadingMinute'), loading],
  ] as const;
  // The margin lets rounding differences through in either direction: against a computed 900, a
  // sent 900.0005 passes and 900.01 is refused. One pair out of line is enough to refuse the
  // entry.
  if (sent.some(([theirs, ours]) => Math.abs(theirs - ours) > 0.001))
    throw new Refusal('The targets do not follow from the entry.');
}

/**
 * Used for the rows of the list and as the start of the full record's header, so a field changed
 * here changes in both.
 */
const summaryOf = (entry: StoredProduction) => {
  // Relies on the entry's product still being in the table; without it, reading the name would
  // throw.
  const product = PRODUCTS.find(({ id }) => id === entry.product)!;
  const { target, wasteTarget } = targetsOf(entry);
  return {
    intOeeProdWasteHeaderId: entry.id,
    isDraft: entry.isDraft,
    dteProductionDate: midnight(entry.day),
    stritemName: product.name,
    strUomname: product.uom.name,
    strShiftName: nameIn(TEAMS, entry.team),
    strMachineName: nameIn(MACHINES, entry.machine),
    numGoodOutputQuantity: entry.good,
    numShiftTargetQuantity: target,
    numWastageTargetQuantity: wasteTarget,
  };
};

/**
 * Extends the summary with the ids, names and figures that a form needs to show the entry again.
 * As on the way in, intShiftId is the team and intShiftCategoryId the shift. A supervisor or
 * operator who cannot be found gets an empty name rather than failing the whole record.
 */
function productionRecord(world: World, entry: StoredProduction) {
  const product = PRODUCTS.find(({ id }) => id === entry.product)!;
  // These are the standard figures; the speed actually reached is entry.rpm and goes out as
  // numActualRpm.
  const { perHour, rpm, cycle, available, loading } = targetsOf(entry);
  return {
    header: {
      ...summaryOf(entry),
      intBusinessUnitId: entry.unit,
      intPlantId: entry.plant,
      strPlantName: nameIn(PLANTS, entry.plant),
      intShopfloorId: entry.floor,
      strShopFloorName: nameIn(FLOORS, entry.floor),
      intMachineId: entry.machine,
      intItemId: entry.product,
      intUomid: product.uom.id,
      intBomId: product.bom.id,
      strBomname: product.bom.name,
      intShiftId: entry.team,
      intShiftCategoryId: entry.shift,
      strShiftCategoryName: nameIn(SHIFTS, entry.shift),
      dteShiftEndTime: endOf(entry),
      numShiftDurationMinute: entry.minutes,
      numPlannedDowntimeMin: entry.downtime,
      strDownTimeReason: entry.downtimeReason,
      numAvailableMinute: available,
      numLoadingMinute: loading,
      numNptLossTimeInMinutes: entry.lost,
      numCapacityPerHr: perHour,
      numStandardRpm: rpm,
      numSmvcycleTime: cycle,
      numActualOutputQuantity: entry.output,
      numActualRpm: entry.rpm,
      intSupervisorId: entry.supervisor,
      strSupervisorName: findPerson(world, entry.supervisor)?.name ?? '',
      intOperatorId: entry.operator,
      strOperatorName: findPerson(world, entry.operator)?.name ?? '',
      isActive: true,
    },
    rows: entry.waste.map((row) => ({
      intOeeProdWasteRowId: row.id,
      intOeeProdWasteHeaderId: entry.id,
      intWasteCategoryId: row.category,
      strWastedCategoryName: nameIn(WASTE_CATEGORIES, row.category),
      strWasteReason: row.reason,
      numWasteQuantity: row.quantity,
      isActive: true,
    })),
  };
}

export const production: Subject = {
  'GET /mes/OeeProductWaste/GetNptCapacityconfigByItemAndBomId': ({ query }) => {
    // Item, bom and machine must all match, so the right item on another machine is not found.
    const product = PRODUCTS.find(
      ({ id, bom, machine }) =>
        id === query.int('itemId') &&
        bom.id === query.int('bomId') &&
        machine === query.int('machineId'),
    );
    // Covers two cases at once: no product matches, or the product has no capacity.
    if (!product?.capacity) return refused('The item has no capacity configuration.');
    const { perHour, rpm, cycle, waste } = product.capacity;
    return {
      numMachineCapacityPerHour: perHour,
      strUomName: product.uom.name,
      intStanderdRpm: rpm,
      intStdWastagesQty: waste,
      intSmvcycleTime: cycle,
    };
  },

  'GET /mes/OeeProductWaste/GetOeeProductWastLanding': ({ world, query }) => {
    const found = productions(world).filter(({ unit }) => unit === query.int('businessUnitId'));
    // Sorted by the time of entry, not by production day. The two achievements are added only
    // here; the full record does without them.
    return paged(newestFirst(found, 'created'), query, (entry) => ({
      ...summaryOf(entry),
      oeeAchivement: oeeOf(entry),
      wastagesAchivement: wasteOf(entry),
    }));
  },

  'GET /mes/OeeProductWaste/GetOeeProductWastById': ({ world, query }) => {
    const id = query.int('OeeProdWasteHeaderId');
    const entry = findProduction(world, query.int('businessUnitId'), id);
    return entry ? productionRecord(world, entry) : refused('No data found');
  },

  'POST /mes/OeeProductWaste/OeeProductionWasteEntry': acting(({ world, me, body }) => {
    // Kept in a variable because it is read twice, once for the entry and once for the targets
    // that came with it.
    const header = body.record('oeeHeader');
    const entry = productionIn(header, body.list('oeeRows'));
    // Has to come before the save: it throws on a mismatch, and so nothing is stored.
    checkTargets(header, entry);
    saveProduction(world, me, entry);
    return 'Saved successfully';
  }),

  'POST /mes/OeeProductWaste/DeleteOeeProductionId': acting(({ world, me, query }) => {
    // Only the id is passed, without the unit that reading an entry requires.
    deleteProduction(world, me, query.int('oeeProdWasteHeaderId'));
    return 'Deleted successfully';
  }),
};
