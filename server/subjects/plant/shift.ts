/*
 * Handles both halves of a shift's report, the time lost on a machine and what the machine
 * produced, and exports them as one table of routes. Each half has a function that turns posted
 * fields into the world's shape and another that turns a stored entry back into wire fields with
 * names added. The lists share the same steps: filter by unit, sort newest first, cut out a page,
 * then map its rows. Production entries must also agree with the computed targets before they are
 * saved. All state lives in the world handed in with each call.
 */
import { page, refused } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { nameIn } from '../../world/organisation';
import { findPerson } from '../../world/people';
import {
  deleteLoss,
  findLoss,
  losses,
  lostOn,
  minutesOf,
  saveLoss,
  type StoredLoss,
} from '../../world/plant/losses';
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
  LOSS_CATEGORIES,
  LOSS_SUB_CATEGORIES,
  MACHINE_PARTS,
  MACHINES,
  PRODUCTS,
  SHIFTS,
  TEAMS,
  WASTE_CATEGORIES,
} from '../../world/plant/works';
import { PLANTS } from '../../world/procurement/sites';
import { midnight } from '../../world/time';
import { Refusal, type World } from '../../world/world';
import { acting, type Subject } from '../subject';

/**
 * Works on a copy, since reverse and sort would both change the caller's array. The sort is
 * stable, so reversing first decides ties: A and B, both created at 13:00 and stored in that
 * order, come out as B, A. Comparing as text gives time order only while the created values share
 * one sortable format.
 */
const newestFirst = <Row extends { created: string }>(rows: Row[]) =>
  [...rows].reverse().sort((a, b) => b.created.localeCompare(a.created));

/** The entry under its id, or what the ERP says where there is none. */
const entryOr404 = (found: object | undefined) => found ?? refused('No data found');

// Lost time. Its rows are written as `row` and read back as `rows`.

const lossIn = (header: Fields, rows: Fields[]) => ({
  id: header.int('intNptid'),
  unit: header.int('intBusinessUnitId'),
  plant: header.int('intPlantId'),
  floor: header.int('intShopFloorId'),
  machine: header.int('intWrokCenterId'),
  part: header.int('intSubMachineId'),
  day: header.day('dteLossTimeDate') ?? '',
  shift: header.int('intShiftCategoryId'),
  team: header.int('intShiftId'),
  parts: header.text('strPartName'),
  rows: rows.map((row) => ({
    id: row.int('intRowId'),
    category: row.int('intCategoryId'),
    subCategory: row.int('intSubCategoryId'),
    reason: row.text('strReason'),
    minutes: row.number('intLossTimeInMinutes'),
  })),
});

/**
 * Mirrors lossIn with names added. The shift goes out as intShiftCategoryId and the team as
 * intShiftId, and swapping them would show the wrong names, as each is looked up in its own table.
 * Sub-category names are trimmed on the way out.
 */
const lossRecord = (loss: StoredLoss) => ({
  header: {
    intNptid: loss.id,
    intBusinessUnitId: loss.unit,
    intPlantId: loss.plant,
    strPlantName: nameIn(PLANTS, loss.plant),
    intShopFloorId: loss.floor,
    strShopFloorName: nameIn(FLOORS, loss.floor),
    intWrokCenterId: loss.machine,
    strWrokCenterName: nameIn(MACHINES, loss.machine),
    intSubMachineId: loss.part,
    strSubMachineName: nameIn(MACHINE_PARTS, loss.part),
    dteLossTimeDate: midnight(loss.day),
    dteCreateDate: loss.created,
    intShiftCategoryId: loss.shift,
    strShiftCategoryName: nameIn(SHIFTS, loss.shift),
    intShiftId: loss.team,
    strShiftName: nameIn(TEAMS, loss.team),
    strPartName: loss.parts,
    isActive: true,
  },
  rows: loss.rows.map((row) => ({
    intRowId: row.id,
    intNptid: loss.id,
    isActive: true,
    intCategoryId: row.category,
    strCategoryName: nameIn(LOSS_CATEGORIES, row.category),
    intSubCategoryId: row.subCategory,
    strSubCategoryName: nameIn(LOSS_SUB_CATEGORIES, row.subCategory).trim(),
    strReason: row.reason,
    intLossTimeInMinutes: row.minutes,
  })),
});

const lostTime: Subject = {
  'GET /mes/OeeProductWaste/GetNPTLanding': ({ world, query }) => {
    const found = losses(world).filter(({ unit }) => unit === query.int('businessUnitId'));
    // The page is cut before mapping, so minutes and names are worked out only for the rows that
    // are sent.
    const data = page(newestFirst(found), query).map((loss) => ({
      intNptid: loss.id,
      dteCreateDate: loss.created,
      intLossTimeInMinutes: minutesOf(loss),
      strShiftName: nameIn(TEAMS, loss.team),
      strSubMachineName: nameIn(MACHINE_PARTS, loss.part),
      strWrokCenterName: nameIn(MACHINES, loss.machine),
    }));
    // Counts all losses of the unit, not those on the page: with 45 losses and a page of 20, data
    // has 20 rows and totalCount is 45.
    return { data, totalCount: found.length };
  },

  'GET /mes/OeeProductWaste/GetNPTById': ({ world, query }) => {
    const loss = findLoss(world, query.int('businessUnitId'), query.int('nptId'));
    // The && keeps lossRecord from running on a missing loss; the undefined then passes through
    // and becomes the refusal.
    return entryOr404(loss && lossRecord(loss));
  },

  'POST /mes/OeeProductWaste/CreateNPTEntry': acting(({ world, me, body }) => {
    // Header and rows sit side by side in the body and are joined into one loss before saving. The
    // id from the header goes along with it.
    saveLoss(world, me, lossIn(body.record('header'), body.list('row')));
    return 'Saved successfully';
  }),

  'POST /mes/OeeProductWaste/DeleteNPTById': acting(({ world, me, query }) => {
    // Reads the id from the query, not the body.
    deleteLoss(world, me, query.int('nptId'));
    return 'Deleted successfully';
  }),

  'GET /mes/OeeProductWaste/GetNPTLossTime': ({ world, query }) => ({
    numNptLossTimeInMinutes: lostOn(
      world,
      {
        unit: query.int('businessUnitId'),
        plant: query.int('plantId'),
        floor: query.int('shopfloorId'),
        machine: query.int('wrokCenterId'),
      },
      query.int('shiftCategoryId'),
      query.day('nptShiftDate') ?? '',
    ),
  }),
};

// Production. It is written as `oeeHeader` and `oeeRows`, and read back as `header` and `rows`.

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
  // Works from the converted entry, so the comparison rests on the same values that will be saved.
  const { target, wasteTarget, available, loading } = targetsOf(entry);
  // Sent value first, computed value second; the check below depends on that order only for its
  // names, as the difference is taken without its sign.
  const sent = [
    [header.number('numShiftTargetQuantity'), target],
    [header.number('numWastageTargetQuantity'), wasteTarget],
    [header.number('numAvailableMinute'), available],
    [header.number('numLoadingMinute'), loading],
  ] as const;
  // Tiny differences from decimal arithmetic are let through: a sent 450.0004 passes for a
  // computed 450, while 450.002 does not.
  if (sent.some(([theirs, ours]) => Math.abs(theirs - ours) > 0.001))
    throw new Refusal('The targets do not follow from the entry.');
}

/**
 * The common part of list row and full record. It recomputes the targets from the entry, so they
 * follow the entry's present figures.
 */
const summaryOf = (entry: StoredProduction) => {
  // Asserted, not checked: an entry whose product is missing from the table would throw on the
  // name below.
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
 * The spread puts the summary first and the remaining header fields after it. Waste rows each
 * repeat the entry's id. People are looked up in the world and may be missing, in which case the
 * name is empty while the id is still sent.
 */
function productionRecord(world: World, entry: StoredProduction) {
  const product = PRODUCTS.find(({ id }) => id === entry.product)!;
  // The standard speed and cycle come from the computed targets, the actual speed from the entry
  // itself.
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

const production: Subject = {
  'GET /mes/OeeProductWaste/GetNptCapacityconfigByItemAndBomId': ({ query }) => {
    // The same item may be asked for with another bom or machine, so the id alone does not decide.
    const product = PRODUCTS.find(
      ({ id, bom, machine }) =>
        id === query.int('itemId') &&
        bom.id === query.int('bomId') &&
        machine === query.int('machineId'),
    );
    // The optional chaining folds an unknown product and one without capacity into the same
    // refusal, and makes the destructuring below possible.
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
    // Sorting has to come before paging; the other way round, each page would be ordered only
    // within itself.
    const data = page(newestFirst(found), query).map((entry) => ({
      ...summaryOf(entry),
      oeeAchivement: oeeOf(entry),
      wastagesAchivement: wasteOf(entry),
    }));
    // Taken from the filtered list, so the count stays the same whichever page is asked for.
    return { data, totalCount: found.length };
  },

  'GET /mes/OeeProductWaste/GetOeeProductWastById': ({ world, query }) => {
    const id = query.int('OeeProdWasteHeaderId');
    const entry = findProduction(world, query.int('businessUnitId'), id);
    // The record is built only if the entry was found; otherwise the caller gets the refusal.
    return entryOr404(entry && productionRecord(world, entry));
  },

  'POST /mes/OeeProductWaste/OeeProductionWasteEntry': acting(({ world, me, body }) => {
    const header = body.record('oeeHeader');
    const entry = productionIn(header, body.list('oeeRows'));
    // Throws when the sent targets are off, which keeps saveProduction from being reached.
    checkTargets(header, entry);
    saveProduction(world, me, entry);
    return 'Saved successfully';
  }),

  'POST /mes/OeeProductWaste/DeleteOeeProductionId': acting(({ world, me, query }) => {
    deleteProduction(world, me, query.int('oeeProdWasteHeaderId'));
    return 'Deleted successfully';
  }),
};

/**
 * The two tables share no key, so the order of the spreads does not matter. If a route were added
 * to both, the one in production would win without notice.
 */
export const shift = { ...lostTime, ...production };
