/*
 * Serves the staff directory: people by page, switchboard links, personal marks, requests to meet
 * and the link to a business card. A mark is kept by kind, setter and target; marking writes it,
 * and contactRow looks it up for the person who asks, so one colleague can look different to two
 * callers. The contact book uses the same order and row shape.
 */
import { done, matches, page, refused } from '../core/answers';
import { by } from '../core/operations';
import { askToMeet, isMarked, links, setMark, type Mark } from '../world/colleagues';
import { UNITS, nameIn } from '../world/organisation';
import { employees, findPerson, type Person } from '../world/people';
import type { World } from '../world/world';
import type { Call, Subject } from './subject';

const ALPHABET = new Intl.Collator('en');
const UNKNOWN = refused('Employee not found');

export const byName = (a: Person, b: Person) => ALPHABET.compare(a.name, b.name);

/**
 * A missing phone, mail or address becomes null, but a missing photo 0. The mark flags depend on
 * me, so a row must not be reused for another caller.
 */
export const contactRow = (world: World, me: Person, one: Person) => ({
  EmployeeId: one.id,
  UserId: one.user,
  EmployeeName: one.name,
  EmployeeCode: one.code,
  DesignationName: one.designation,
  DepartmentName: one.department,
  Phone: one.phone ?? null,
  Email: one.mail ?? null,
  intProfilePicFileUrlId: one.photo ?? 0,
  intBusinessUnitId: one.unit,
  strBusinessUnit: nameIn(UNITS, one.unit),
  intWorkplaceGroupId: one.group,
  presentAddress: one.address ?? null,
  isBookmarked: isMarked(world, { kind: 'bookmark', by: me.id, on: one.id }),
  isThumbsDown: isMarked(world, { kind: 'thumbs-down', by: me.id, on: one.id }),
});

/** Unit 0 and group 0 stand for all. */
function contacts({ world, me, query }: Call) {
  // A person of unit 4 passes when 0 or 4 is asked for, and fails for 52. Groups work alike.
  const [unit, group] = [query.int('BusinessUnitId'), query.int('workplaceGroupId')];
  const wanted = query.text('SearchText') || query.text('SearchTxt');
  // Sorted before the page is cut, so that pages from separate calls fit together. Rows are built
  // for the page alone, since each needs two mark lookups.
  const found = employees(world)
    .filter((one) => [0, one.unit].includes(unit) && [0, one.group].includes(group))
    .filter(({ name, code }) => matches(wanted, `${name} ${code}`))
    .sort(byName);
  return page(found, query).map((one) => contactRow(world, me, one));
}

const marking =
  (kind: Mark['kind']) =>
  ({ world, me, body }: Call) => {
    // Just the first entry of the list counts. An empty list, like an id that nobody has, ends as
    // UNKNOWN before anything is written.
    const [wish] = body.list();
    const other = findPerson(world, wish?.int('bookmarkedEmployeeId'));
    if (!wish || !other) return UNKNOWN;
    // The setter is the caller and not a field of the body.
    setMark(world, { kind, by: me.id, on: other.id }, wish.flag('isActive'));
    return done('Saved successfully');
  };

export const colleagues: Subject = {
  'GET /Employee/QuillmoranAllLanding': by('TableName', {
    EmployeeContactInfo: contacts,
    EmployeeContactInfoWeb: contacts,
    CultureEmployeeContactInfo: contacts,
    GetSwitchBoard: ({ world, query }) =>
      links(world)
        .filter(({ employee }) => employee === query.int('EmpId'))
        .map(({ name, address = null }) => ({
          strSwitchBoardName: name,
          strSwitchBoardLink: address,
        })),
  }),

  'POST /Employee/CreateDirectoryBookmark': marking('bookmark'),
  'POST /Employee/CreateDirectoryThumbsDown': marking('thumbs-down'),

  'POST /Notification/SendMeetMeNotify': ({ world, me, body }) => {
    const other = findPerson(world, body.int('recByEmployeeId'));
    if (!other) return UNKNOWN;
    askToMeet(world, me, other, body.text('agenda'), body.text('schedule'));
    return done('Message sent');
  },

  'GET /PdfAndExcelReport/SendContact': ({ world, query, origin }) => {
    const one = findPerson(world, query.int('employee'));
    return one ? { sharingLink: `${origin}/pages/card?employee=${one.id}` } : UNKNOWN;
  },
};
