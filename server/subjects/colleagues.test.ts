/*
 * Tests the directory as signed-in people see it: search, paging, personal marks and the shared
 * card. The contacts helper sends its queries to one landing path, and the tests compare names,
 * page lengths or mark flags of the rows that come back.
 */
import { plain, raw, signedIn, type Client } from '../testing/client';

type Row = {
  EmployeeId: number;
  EmployeeName: string;
  isBookmarked: boolean;
  isThumbsDown: boolean;
};

const contacts = ({ get }: Client, query: object) =>
  get<Row[]>('/Employee/QuillmoranAllLanding', { TableName: 'EmployeeContactInfo', ...query });

// Unit 0 does not narrow the search, while unit 4 hides Farida. SearchTxt is the second spelling
// of the search field, and letter case does not count.
test.each([
  [{ BusinessUnitId: 0, SearchText: 'FARIDA' }, ['Farida Noor']],
  [{ BusinessUnitId: 4, SearchText: 'farida' }, []],
  [{ BusinessUnitId: 4, SearchTxt: 'সুমাইয়া' }, ['সুমাইয়া আক্তার']],
  [{ workplaceGroupId: 9, SearchTxt: 'nadia' }, []],
  [{ SearchText: 'Ambertide' }, []],
])('the search %j finds %j', async (query, names) => {
  const rows = await contacts(signedIn('rahim'), query);
  expect(rows.map(({ EmployeeName }) => EmployeeName)).toEqual(names);
});

test('pages hold everybody once, under a name of their own', async () => {
  const salma = signedIn('salma');
  const pages = await Promise.all(
    [1, 2, 3].map((pageNo) => contacts(salma, { pageNo, pageSize: 30 })),
  );
  expect(pages.map(({ length }) => length)).toEqual([30, 30, 22]);
  // As 30 + 30 + 22 is 82, a set of 82 names means that no row stands on two pages.
  expect(new Set(pages.flat().map(({ EmployeeName }) => EmployeeName)).size).toBe(82);
});

test("a mark is its setter's own, and leaves the other kind alone", async () => {
  const [rahim, imran] = [signedIn('rahim'), signedIn('imran')];
  // Fetches the row anew at each call, so the flags show what the posts before it did.
  const nadiaFor = async (client: Client) => (await contacts(client, { SearchText: 'Nadia' }))[0]!;
  const bookmarkedEmployeeId = (await nadiaFor(rahim)).EmployeeId;

  await rahim.post('/Employee/CreateDirectoryThumbsDown', [
    { bookmarkedEmployeeId, isActive: true },
  ]);
  // This test never sets the bookmark, so the starting data must hold it.
  expect(await nadiaFor(rahim)).toMatchObject({ isBookmarked: true, isThumbsDown: true });
  expect(await nadiaFor(imran)).toMatchObject({ isBookmarked: false, isThumbsDown: false });
  await rahim.post('/Employee/CreateDirectoryBookmark', [
    { bookmarkedEmployeeId, isActive: false },
  ]);
  expect(await nadiaFor(rahim)).toMatchObject({ isBookmarked: false, isThumbsDown: true });
});

test("a business card's link opens that colleague's card", async () => {
  const path = '/client/api/PdfAndExcelReport/SendContact?employee=1102';
  const { sharingLink } = await plain<{ sharingLink: string }>(path, signedIn('rahim'));
  // The link is absolute, and raw is given the part from /pages on.
  expect((await raw(sharingLink.slice(sharingLink.indexOf('/pages')))).text).toMatch('Nadia Karim');
});
