/*
 * Answers the requests about machine health checks: which sheets a machine has, a sheet blank or
 * filled in, the list of past checks, and the saving of new and edited ones. Sheets come from a
 * fixed table, while checks live in the world that arrives with each call. Reads find a check
 * first and then dress it with the place its sheet belongs to and with the sheet's criteria. Both
 * writes share one path, which refuses a bad body before the world is touched.
 */
import { matches, paged, refused } from '../../core/answers';
import { nameIn } from '../../world/organisation';
import {
  checks,
  countOf,
  findCheck,
  findSheet,
  picturesOf,
  saveCheck,
  SHEETS,
  STATES,
  type Check,
  type Sheet,
} from '../../world/plant/checks';
import { FLOORS, MACHINE_PARTS, MACHINES, shiftAt } from '../../world/plant/works';
import { PLANTS } from '../../world/procurement/sites';
import { newestFirst } from '../../world/time';
import { Refusal, type World } from '../../world/world';
import { acting, type Call, type Subject } from '../subject';

/**
 * Climbs from the sheet's part to its machine and on to the floor, which knows the plant. The
 * assertions hold only while each id resolves in the next table; a broken link makes the following
 * step throw.
 */
function placeOf({ part: id }: Sheet) {
  const part = MACHINE_PARTS.find((one) => one.id === id)!;
  const machine = MACHINES.find((one) => one.id === part.machine)!;
  const floor = FLOORS.find((one) => one.id === machine.floor)!;
  return { part, machine, floor, plant: floor.plant };
}

/**
 * An absent check is passed on as it is, so an unchecked sheet still gets both keys.
 */
const counts = (check: Check | undefined) => ({
  working: countOf(check, 'Working'),
  damage: countOf(check, 'Damage'),
});

/**
 * Marks are paired with criteria by position, not by id: marks[2] fills criteria[2], so both lists
 * must keep the same order. Without a check each row gets transaction id 0 and an empty status,
 * and the keys for remarks and section are left out altogether.
 */
function sheetRecord(world: World, sheet: Sheet, check?: Check) {
  const { part, machine, floor, plant } = placeOf(sheet);
  return {
    header: {
      assetHealthCheckId: sheet.id,
      plantId: plant,
      plantname: nameIn(PLANTS, plant),
      shopfloorId: floor.id,
      shopfloorName: floor.name,
      machineName: machine.name,
      subMachineName: part.name,
    },
    row: sheet.criteria.map((criterion, at) => ({
      rowId: criterion.id,
      healthCheckTransactionId: check?.marks[at]?.id ?? 0,
      checkListCriteria: criterion.text,
      standardValue: criterion.standard,
      imageUrl: picturesOf(world, criterion),
      workStatus: check?.marks[at]?.status ?? '',
      ...(check && { remarks: check.marks[at]?.remarks, strSectionName: check.section }),
    })),
  };
}

/** The check that a question names by employee, sheet and day. */
const askedCheck = ({ world, query }: Call) =>
  findCheck(
    world,
    query.int('EmployeeId'),
    query.int('AssetHealthCheckId'),
    query.day('CheckDate'),
  );

const save = (isEdit: boolean) =>
  acting(({ world, me, body }) => {
    // The body is a flat list in which the rows carry the header fields too. The header is taken
    // from the first row alone; differing header values further down are ignored.
    const rows = body.list();
    const first = rows[0];
    if (!first) throw new Refusal('The sheet is empty.');
    if (first.int('helthCheckPersonId') !== me.id)
      throw new Refusal('You can check only in your own name.');
    const sheet = first.int('assetHealthCheckId');
    // An edit must repeat the sheet id in healthCheckedId and a new check must not. For sheet 5,
    // an edit sending 5 passes and one sending 0 is refused, while a new check sending 5 is
    // refused.
    if (isEdit !== (first.int('healthCheckedId') === sheet))
      throw new Refusal(isEdit ? 'The edited check is not named.' : 'A new check has no id yet.');
    saveCheck(world, me, {
      sheet,
      unit: first.int('businessUnitId'),
      section: first.text('strSectionName'),
      floor: first.int('shopfloorId'),
      marks: rows.map((row) => ({
        id: row.int('healthCheckTransactionId'),
        criterion: row.int('assetHealthCheckRowId'),
        status: row.text('workStatus'),
        remarks: row.text('remarks'),
      })),
    });
    return 'Saved successfully';
  });

export const healthChecks: Subject = {
  'GET /asset/AssetMaintanance/GetTodayHealthCheck': ({ world, query }) =>
    SHEETS.filter((sheet) => placeOf(sheet).machine.id === query.int('MachineId')).map((sheet) => {
      // One lookup per sheet, for the asked employee and day; undefined means that sheet is still
      // unchecked.
      const check = findCheck(world, query.int('EmployeeId'), sheet.id, query.day('CheckDate'));
      return {
        assetHealthCheckId: sheet.id,
        subMachineName: placeOf(sheet).part.name,
        ...counts(check),
        isEmployeeCreated: check !== undefined,
      };
    }),

  'GET /asset/AssetMaintanance/GetHealthCheckedTransactionPagination': ({ world, query }) => {
    const found = checks(world).filter(
      (check) =>
        check.employee === query.int('EmployeeId') &&
        check.unit === query.int('UnitId') &&
        matches(query.text('Search'), ...namesOf(check)),
    );
    return paged(newestFirst(found, 'at'), query, (check) => {
      // The plant follows from the sheet's machine, but the shop floor below is the one stored
      // with the check itself.
      const { part, machine, plant } = placeOf(findSheet(check.sheet)!);
      return {
        assetHealthCheckId: check.sheet,
        chcekDate: check.at,
        machineName: machine.name,
        subMachineName: part.name,
        strSectionName: check.section,
        plantName: nameIn(PLANTS, plant),
        shopFloor: nameIn(FLOORS, check.floor),
        shiftName: shiftAt(check.at),
        ...counts(check),
      };
    });
  },

  'GET /asset/AssetMaintanance/GetTodayHealthCheckById': ({ world, query }) => {
    // No check is passed on, so the sheet comes out blank even if one was already saved that day.
    const sheet = findSheet(query.int('AssetHealthCheckId'));
    return sheet ? sheetRecord(world, sheet) : refused('No data found');
  },

  'GET /asset/AssetMaintanance/GetTodayHealthCheckTranById': (call) => {
    const check = askedCheck(call);
    if (!check) return refused('No data found');
    return sheetRecord(call.world, findSheet(check.sheet)!, check);
  },

  'GET /asset/AssetMaintanance/GetHealthCheckedTransactionById': (call) => {
    const check = askedCheck(call);
    // Answers an empty list here, where the route above refuses.
    if (!check) return [];
    const { header, row } = sheetRecord(call.world, findSheet(check.sheet)!, check);
    // Flattens the record: each row repeats the header, and the later shopfloorName replaces the
    // header's with the floor of the check. Each state becomes a lower-case key, so 'Damage' gives
    // damage, which is 1 in rows with that status and 0 in the others.
    return row.map(({ imageUrl, ...criterion }) => ({
      ...criterion,
      ...header,
      shopfloorName: nameIn(FLOORS, check.floor),
      dteCheckedDatetime: check.at,
      shiftName: shiftAt(check.at),
      checkedImageUrl: imageUrl,
      ...Object.fromEntries(
        STATES.map((state) => [state.toLowerCase(), criterion.workStatus === state ? 1 : 0]),
      ),
    }));
  },

  'POST /asset/AssetMaintanance/CreateAssetHealthCheckedTransaction': save(false),
  'POST /asset/AssetMaintanance/EditAssetHealthCheckedTransaction': save(true),
};

function namesOf({ sheet, section }: Check) {
  const { part, machine } = placeOf(findSheet(sheet)!);
  return [part.name, machine.name, section];
}
