/*
 * Plays the contact book's search through the running app and checks mainly which queries reach
 * the sandbox, since the matching is left to the server. The helpers open the search and set
 * filters; the grouping of hits is tested directly on `inSections`. An answer of a test's own has
 * to be queued before the step that asks for it.
 */
import { allAnswered, openApp, paste } from '@testing/app';
import { isShown, queries, search, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { screen } from '@testing-library/react-native';
import { inSections } from './filters';

const path = 'SearchEmployeeDirectory';
/**
 * Looks at the latest request only, so a test has to let the search go out before it reads this.
 */
const lastSearch = () => sandbox.received(path).at(-1)?.query;

/**
 * Opening the screen already sends one search without type or text, which is why the lists of
 * queries below begin with an unfiltered one.
 */
async function openSearch() {
  await openApp({ as: 'rahim', at: ['EmployeeDirectoryNew'] });
  await allAnswered();
  await tap('Search');
}

/**
 * Tapping an option sends nothing; the choice reaches the server with 'Show Result'.
 */
async function filter(chip: string | RegExp, ...options: string[]) {
  await tap(chip);
  for (const option of options) await tap(option);
  await tap('Show Result');
}

// A heading is written with its count, a hit as its bare kind. 'Room' belongs to no section and
// vanishes, while 'People 2' counts Location and Employee, which keep the order of the incoming
// rows.
test.each([
  ['', ['People 2', 'Location', 'Employee', 'Skills 1', 'Skill', 'Contact']],
  ['Employee', ['People 2', 'Location', 'Employee', 'Skill', 'Contact']],
  ['Skill', ['Location', 'Employee', 'Skills 1', 'Skill', 'Contact']],
] as const)('the hits of the type %p stand as %j', (type, lines) => {
  const rows = ['Contact', 'Location', 'Skill', 'Room', 'Employee'].map((strTableType) => ({
    strTableType,
  }));
  const drawn = inSections(rows, type).map((line) =>
    'hit' in line ? line.hit.strTableType : `${line.heading} ${line.count}`,
  );
  expect(drawn).toEqual(lines);
});

test('a text goes out as typed; the cross takes first the text, then the search', async () => {
  await openSearch();
  await tap('People');
  await paste('Search text', ' a&b=?#');
  await allAnswered();
  expect(lastSearch()).toMatchObject({ strSearchText: ' a&b=?#', filterType: 'Employee' });
  await tap('Clear');
  await tap('Clear');
  expect(isShown('Contact Book')).toBe(true);

  // Five searches are expected: on opening, after People, with the text, after the first Clear
  // (text gone, type kept) and after the second (type gone too).
  const plain =
    'EmpId=1101&AccountId=0&BusinessUnitId=0&EmploymentTypeId=0&DepartmentId=0&skillCategory=&SkillProficiencyLevel=&filterType=&strSearchText=';
  const people = plain.replace('filterType=', 'filterType=Employee');
  expect(queries(path)).toEqual([plain, people, `${people} a&b=?#`, people, plain]);
  // The order is that of the calls in `fetchLists`. Only the business units are asked for with the
  // employee's id, 1101.
  expect(queries('AllDDL')).toEqual([
    'DDLType=EmpDepartment&AccountId=1&BusinessUnitId=4&intId=',
    'DDLType=BusinessUnit&AccountId=1&BusinessUnitId=4&intId=1101',
    'DDLType=EmploymentType&AccountId=1&BusinessUnitId=4&intId=',
  ]);
});

test('filters count only under their own chip, and only the level outlasts the search', async () => {
  await openSearch();
  await tap('People');
  // Departments exclude each other, so Transport replaces Production and a single id, 205, goes
  // out. Skill categories add up, hence '291,293' below.
  await filter('Depertment', 'Production', 'Transport');
  expect(lastSearch()).toMatchObject({ DepartmentId: '205' });
  await tap('Clear');

  await tap('Search');
  await tap('Skills');
  await filter('Skill Category', 'Languages', 'Finance');
  await filter('Proficiency Levels', 'Expert');
  expect(lastSearch()).toMatchObject({
    DepartmentId: '0',
    skillCategory: '291,293',
    SkillProficiencyLevel: 'Expert',
  });
  expect(isShown('Showing 3 results')).toBe(true);
  await tap('Clear');

  // Pressing Skills empties and refetches the categories. The levels are a fixed list that no chip
  // refills, so 'Expert' is still chosen.
  await tap('Search');
  await tap('Skills');
  expect(lastSearch()).toMatchObject({ skillCategory: '', SkillProficiencyLevel: 'Expert' });
  expect(screen.getByLabelText('Proficiency Levels, chosen')).toBeTruthy();
});

test('a skill category that the server calls active is not chosen', async () => {
  const answer = [{ value: 3, label: 'Finance', isActive: true }];
  // If the server's `isActive` counted as a choice, the search would carry the category 3.
  sandbox.next({ path: 'SkillCategoryDDL', do: 'answer', answer });
  await openSearch();
  await tap('Skills');
  await search('a');
  expect(lastSearch()).toMatchObject({ skillCategory: '', strSearchText: 'a' });
});

test('a second press on "Location" empties the hits, and asks nothing', async () => {
  await openSearch();
  await tap('Location');
  expect(isShown('House 26, Road 3, Uttara, Dhaka')).toBe(true);
  // The type stays 'Location', so the search's refresh keys don't change and no third query
  // follows; the rows already held are merely hidden.
  await tap('Location');
  expect(screen.getAllByText('Showing 0 results')).toHaveLength(2);
  expect(screen.queryByLabelText('Clear')).toBeNull();
  expect(queries(path)).toHaveLength(2);
});

test('saved cards are listed only with a number, and cannot be searched', async () => {
  const answer = [{ name: 'Without' }, { name: 'With', mobileNo: '017' }];
  sandbox.next({ path: 'GetVisitingCardData', do: 'answer', answer });
  await openSearch();
  await tap('Contact');
  expect([isShown('With'), isShown('Without')]).toEqual([true, false]);
  expect(screen.getByLabelText('Search text').props.editable).toBe(false);
});
