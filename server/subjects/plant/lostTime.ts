/*
 * Records the minutes a machine lost and reads them back as a list, as a single entry or as a
 * total for one place, shift and day. A posted body is flattened into the world's own field names
 * by one function, and a stored loss is spread out again under the wire names by another, so a
 * renamed field has to change in both. Writes run through `acting`, which supplies the person the
 * world functions are given.
 */
import { paged, refused } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { nameIn } from '../../world/organisation';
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
  FLOORS,
  LOSS_CATEGORIES,
  LOSS_SUB_CATEGORIES,
  MACHINE_PARTS,
  MACHINES,
  SHIFTS,
  TEAMS,
} from '../../world/plant/works';
import { PLANTS } from '../../world/procurement/sites';
import { midnight, newestFirst } from '../../world/time';
import { acting, type Subject } from '../subject';

// The rows are written as `row` and read back as `rows`.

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
 * Goes the opposite way to lossIn and adds the names behind the ids. Mind the wire names:
 * intShiftCategoryId holds the shift, while intShiftId and strShiftName hold the team. Each row
 * repeats the id of its header.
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

/**
 * In the loss time total, a question without a day is passed on with an empty day instead of being
 * refused.
 */
export const lostTime: Subject = {
  'GET /mes/OeeProductWaste/GetNPTLanding': ({ world, query }) => {
    const found = losses(world).filter(({ unit }) => unit === query.int('businessUnitId'));
    // The order follows the moment of entry, not the day of the loss, so a late entry for an
    // earlier day still comes first. Each loss is reduced to its total minutes.
    return paged(newestFirst(found, 'created'), query, (loss) => ({
      intNptid: loss.id,
      dteCreateDate: loss.created,
      intLossTimeInMinutes: minutesOf(loss),
      strShiftName: nameIn(TEAMS, loss.team),
      strSubMachineName: nameIn(MACHINE_PARTS, loss.part),
      strWrokCenterName: nameIn(MACHINES, loss.machine),
    }));
  },

  'GET /mes/OeeProductWaste/GetNPTById': ({ world, query }) => {
    const loss = findLoss(world, query.int('businessUnitId'), query.int('nptId'));
    // lossRecord reads fields of the loss at once, so a missing one has to be caught before the
    // call.
    return loss ? lossRecord(loss) : refused('No data found');
  },

  'POST /mes/OeeProductWaste/CreateNPTEntry': acting(({ world, me, body }) => {
    // The success text is returned only once saveLoss has come back; a refusal thrown there takes
    // its place. Row minutes are read as a number rather than an int, so 15.5 minutes can be
    // entered.
    saveLoss(world, me, lossIn(body.record('header'), body.list('row')));
    return 'Saved successfully';
  }),

  'POST /mes/OeeProductWaste/DeleteNPTById': acting(({ world, me, query }) => {
    // The id comes from the query although this is a POST, and no unit is given with it.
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
