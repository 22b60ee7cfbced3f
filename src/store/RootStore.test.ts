/*
 * Tests the root store on its own, without screens: how incoming records are made to fit, when the
 * plain user keeps its identity, how the maps treat order and duplicates, and what a logout leaves
 * behind. Each test gets a new store from createRootStore.
 */
import { mmkv } from '@/platform/secureStore';
import { createRootStore, type RootStore } from './RootStore';

let store: RootStore;
beforeEach(() => void (store = createRootStore()));

test('whatever a server sends, the user has exactly the fields and types of the model', () => {
  // Text '42' is read as a number, 1 as the text '1', true as the number 1, and 1 as a flag. An
  // object, 'none' and '' cannot be read as their field asks and become null, as does the token,
  // which is not sent at all.
  const answer: object = {
    intEmployeeId: '42',
    intUserType: 1,
    isSupNLMORManagement: true,
    isOwner: 1,
    strDisplayName: { first: 'Rahim' },
    intUserId: 'none',
    intAccountId: '',
    unknown: 1,
  };
  store.userInfoSave(answer);
  expect(store.user).toMatchObject({
    intEmployeeId: 42,
    intUserType: '1',
    isSupNLMORManagement: 1,
    isOwner: true,
    strDisplayName: null,
    intUserId: null,
    intAccountId: null,
    token: null,
  });
  expect(store.user).not.toHaveProperty('unknown');
});

test('the plain user stays the same object until it changes, and is replaced whole', () => {
  store.userInfoSave({ strDisplayName: 'Rahim', token: 'old' });
  const before = store.user;
  store.sbuSave({ businessUnitId: 4 });
  // A copy with equal values changes no field, so the snapshot must remain the same object; code
  // that compares the user by reference then sees no change.
  store.userInfoSave({ ...before });
  expect(store.user).toBe(before);

  // A save does not merge: the display name is left out here and is therefore emptied. The
  // snapshot taken earlier is immutable and keeps its old token.
  store.userInfoSave({ token: 'new' });
  expect(store.user).toMatchObject({ strDisplayName: null, token: 'new' });
  expect(before.token).toBe('old');
});

test('what a record leaves out is null, absent or empty, as its model says', () => {
  store.previousLocationInfoSave({});
  store.addGRNProductWithRef({ id: '1' });
  expect(store.previousLocationInfo?.latitude).toBeUndefined();
  expect(store.GRNProductWithRefItemList[0]).toMatchObject({
    itemLocation: { value: null },
    reference: { label: null },
    locationddl: [],
  });
});

test('a draft can be saved again with parts that are still in the tree', () => {
  store.customerRegInfoSave({ header: { strPartnerName: 'Karim' }, ownership: [{ intRowId: 1 }] });
  // These are live nodes of the tree, not plain data. A node cannot be placed a second time while
  // it has a parent, so the save has to copy them into plain records first.
  const { header, ownership } = store.customerRegInfo!;
  store.customerRegInfoSave({ header, ownership, token: 'T' });
  expect(store.customerRegInfo).toMatchObject({ header: { strPartnerName: 'Karim' }, token: 'T' });
  expect(store.customerRegInfo?.ownership).toHaveLength(1);
});

test.each([
  ['addToEmployee', 'removeFromEmp', 'empListArray', 'Employee is already added'],
  ['addToProdectItem', 'removeFromProductItem', 'productItemListArray', 'Item is already added'],
  ['addToSupplier', 'removeFromSupplier', 'supplierListArray', 'Item is already added'],
] as const)('%s keeps the order and refuses a second copy', (add, remove, list, err) => {
  // Out of numeric order, so that a list sorted by id would fail the last expectation.
  for (const id of ['12', '5', '7']) expect(store[add]({ id })).toBeUndefined();
  expect(store[add]({ id: '12' })).toEqual({ err });
  // The number 5 has to find the entry stored under '5', and the absent 99 has to pass without an
  // error.
  store[remove](5);
  store[remove](99);
  expect(store[list].map(({ id }) => id)).toEqual(['12', '7']);
});

test('a receipt line that is added again is replaced in its place; one without an id is none', () => {
  store.addGRNProductWithRef({ id: '12', itemQty: 1, label: 'Cement' });
  store.addGRNProductWithRef({ id: '5' });
  store.addGRNProductWithRef({ id: '12', itemQty: 3 });
  store.addGRNProductWithRef({} as { id: string });
  // The second '12' keeps the first place but not the label, since the whole record is replaced.
  expect(store.GRNProductWithRefItemList).toMatchObject([{ itemQty: 3, label: null }, { id: '5' }]);
});

test('"auto" is the absence of a colour scheme', () => {
  store.setUserColorScheme('dark');
  expect(store.currentColorScheme).toBe('dark');
  store.setUserColorScheme('auto');
  expect([store.userColorScheme, store.currentColorScheme]).toEqual([null, 'auto']);
});

test('logout empties tree and device, and a screen can still read what it holds', () => {
  const warn = jest.spyOn(console, 'warn');
  store.userInfoSave({ strDisplayName: 'Rahim' });
  store.sbuSave({ businessUnitId: 4 });
  store.addToEmployee({ id: '1', EmployeeName: 'Karim' });
  store.addStep({ id: '1' });
  store.setUserColorScheme('dark');
  store.hydrate();
  mmkv.set('other', 'text');
  // Held across the logout, as a screen that is still visible would do. mobx-state-tree warns on
  // the console when a dead node is read, which is why the spy must stay unused.
  const [user, colleague] = [store.userInfo, store.empListArray[0]];

  store.logout();
  // Comparing with a new store covers the whole tree, so a property that logout forgets to reset
  // shows up here without being named.
  expect(JSON.stringify(store)).toBe(JSON.stringify(createRootStore()));
  expect(store.user.token).toBeNull();
  expect(mmkv.getString('other')).toBeUndefined();
  expect([user?.strDisplayName, colleague?.EmployeeName]).toEqual(['Rahim', 'Karim']);
  expect(warn).not.toHaveBeenCalled();
});
