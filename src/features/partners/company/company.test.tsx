/*
 * Runs the company registration form inside the whole app against a sandboxed server, and checks
 * what is sent, shown and kept. A test signs a partner in, lays header fields over the draft,
 * opens the app at a route and then presses and types as the partner would. Outcomes are read from
 * the screen, the draft or the requests the sandbox has recorded. An answer that fails, stalls or
 * is held back is set with `sandbox.next` before the press that causes its request, and a held one
 * waits for `sandbox.release`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  allAnswered,
  BELOW,
  choose,
  onView,
  openApp,
  retype,
  see,
  setDay,
  tapOnly,
  type,
} from '@testing/app';
import { go, isShown, queries, tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';
import { NavigationService } from '@/session/NavigationService';
import * as fieldParts from '@/ui/fields/fieldParts';
import { readDraft, saveDraft, type Header } from '../draft';
import { signInPartner } from '../signInPartner';

const [SEND, UPDATE] = ['Send for Approval', 'PartnerRegistrationUpdate'];

/**
 * Only the lists that tests read by name are typed. `mainBusinessArea` arrives too, and is
 * compared as part of the rest of the object.
 */
type Sent = Record<'ownership' | 'majorCustomer' | 'annualTurnOver', object[]> & { header: Header };
/**
 * The bodies of the updates made so far. An empty list is how a test sees that the form refused to
 * send.
 */
const sent = () => bodies(UPDATE) as Sent[];

/**
 * The order matters. The day is set first because the request carries today's date. The draft is
 * changed after the sign-in, on top of what that left there, and before the app opens, because the
 * form reads the draft only once, as it opens.
 */
async function open(id: string, header?: Partial<Header>, at: To = ['CustomerRegForm']) {
  setDay('2026-03-05T10:00:00');
  await signInPartner({ id: `${id}@partner.example`, password: 'quillmoran' });
  saveDraft({ ...readDraft(), header: { ...readDraft().header, ...header } });
  await openApp({ as: 'rahim', at });
  await allAnswered();
}

const all = (label: string) => screen.queryAllByLabelText(label);
/**
 * The values stand in screen order, so for a field that repeats in a list the index is the row.
 */
const texts = (label: string) => all(label).map(({ props }) => props.value);
/**
 * The fields are looked up anew for each entry, so each one goes to the element that is on the
 * screen by then.
 */
async function typeEach(label: string, entries: string[]) {
  for (const [at, entry] of entries.entries()) await retype(all(label)[at]!, entry);
}

/**
 * The number is the link's place on the screen: 0 adds a proprietor, 1 a year of turnover, 3 a
 * customer. A list that has its most rows loses its link, and the numbers after it then move down
 * by one.
 */
const addMore = (list: 0 | 1 | 2 | 3) =>
  act(async () => fireEvent.press(screen.getAllByText('Add More')[list]!));

/**
 * The last match is pressed because the same text may already stand in a field: picking 2023 for a
 * second row also finds the 2023 of the first. Waiting until the choices are gone lets the next
 * press meet the form again.
 */
async function pickIn(label: string, at: number, option: string) {
  await act(async () => fireEvent.press(all(label)[at]!));
  await act(async () => fireEvent.press(screen.getAllByText(option).at(-1)!));
  await waitFor(() => expect(all('Choices')).toEqual([]));
}

/** A header that leaves only rows and the ID to be given. */
const FILLED = {
  strCompanyName: 'Parvin Stores',
  strOfficeAddress: 'Office',
  strWarehouseAddress: 'Shed',
  dteDateOfEstablishment: '2015-01-01T00:00:00',
  intBankId: 851,
  strBankName: 'Harbourlight Bank',
  intBankBranchId: 8510,
  strBankBranchName: 'Agrabad',
  strRoutingNumber: '085102710',
  strAccountName: 'Parvin',
  strAccountNumber: '007',
};

/**
 * Makes the form ready to send. An unsent form opens with one blank row in each list, and the
 * blank proprietor and customer would hold it back. The NID is enough as a paper because the first
 * type of business, Single Proprietorship, is marked from the start.
 */
async function openReady() {
  await open('new', FILLED);
  await go('Remove proprietor 1', 'Remove customer 1', 'Add NID');
}

// The spaces around Supplier show that the name is trimmed before it picks a list. With no type
// name, the lists that depend on it are not asked for at all.
test.each([
  ['Customer', 2, ['NatureOfBusiness&ddlFor=Customer', 'OwnershipType&ddlFor=All']],
  [' Supplier ', 1, ['NatureOfBusiness&ddlFor=Supplier', 'OwnershipType&ddlFor=All']],
  ['', 1, []],
])('a %p is offered the lists of that type', async (strPartnerTypeName, intPartnerTypeId, own) => {
  await open('new', { strPartnerTypeName, intPartnerTypeId });
  // Sorted, so that the order in which the lists were asked for does not count. The expected names
  // are written in alphabetical order.
  expect(queries('PartnerRegistrationDDL').sort()).toEqual(
    ['MajorCustomerType&ddlFor=All', ...own, 'TypeOfBusiness&ddlFor=All'].map(
      (one) => `ddlType=${one}`,
    ),
  );
  // The units are asked for whenever the type has a name, so for a supplier too, though the
  // supplier's form does not show the field.
  expect(queries('GetBusinessUnitDDL')).toEqual(
    own.length > 0 ? ['AccountId=1&BusinessUnitId=0'] : [],
  );
  expect(queries('BankAccount')).toEqual(['SearchTxt=']);
  expect(isShown('Business Unit')).toBe(intPartnerTypeId === 2);
});

test('the request carries the draft, the first marks, and nothing made up', async () => {
  await openReady();
  // Typed only to show that it is not sent: the header must still carry the login id.
  await type('Mobile Number', '555');
  // Refused as no number. Once emptied, the field no longer stops the form, and goes out as 0.
  await type('Total Number of Employees', '2,5');
  await tap(SEND);
  await see('"2,5" is not a number');
  await retype('Total Number of Employees', '');
  await tap(SEND);
  const [{ header, ...lists }] = sent() as [Sent];
  // The exact count catches a field that is added, dropped or left undefined, since JSON leaves
  // undefined out. The match below would not notice an extra one.
  expect(Object.keys(header)).toHaveLength(57);
  expect(header).toMatchObject({
    ...FILLED,
    dteDateOfEstablishment: '2015-01-01T00:00:00.000Z',
    dteDateOfBirth: '1984-06-21T00:00:00.000Z',
    strMobileNumber: 'new@partner.example',
    strNidNumber: '7301456982',
    intNidBackFileId: 0,
    strEmailAddress: null,
    strTypeOfBusinessName: 'Single Proprietorship',
    strNatureOfBusinessName: 'Distributor',
    intTotalEmployee: 0,
    intReferenceEmployeeId: 0,
    dteApprovalAt: '2026-03-05',
    intCurrentStageId: 3,
  });
  const row = { intRowId: 0, intRegistrationId: 0, isActive: true };
  // The untouched year and business area are still sent, with null for what was never entered. The
  // lists whose only row was removed go out empty.
  expect(lists).toEqual({
    annualTurnOver: [{ ...row, intYear: null, numTaka: null }],
    majorCustomer: [],
    mainBusinessArea: [{ ...row, strName: null }],
    ownership: [],
  });
  expect(queries('UploadFile')).toEqual([
    'accountId=1&tableReferrence=tblPartnerRegistration&documentTypeId=13&businessUnitId=184&createdBy=509684',
  ]);
});

test('no earlier step is left below what was sent', async () => {
  await open('new', { ...FILLED, strNidNumber: null }, ['CustomerRegNID']);
  await go('Skip', 'Remove proprietor 1', 'Remove customer 1', 'Add NID', SEND);
  await see('Waiting for approval');
  await see('Verification skipped');
  // The form was reached through the NID step here, so that step must go from the stack as well,
  // or Back would lead into it.
  expect(NavigationService.openRoutes()).not.toContain('CustomerRegNID');
});

test('no earlier step is found by leaving while it is sent', async () => {
  await open('new', FILLED, ['CustomerRegNID']);
  await go('Skip', 'Remove proprietor 1', 'Remove customer 1', 'Add NID');
  // The update is held until `release`, so Back and LEAVE are pressed while it is still under way.
  sandbox.next({ path: UPDATE, do: 'stall', held: true });
  await tapOnly(SEND);
  await waitFor(() => expect(sent()).toHaveLength(1));
  await tapOnly('Back');
  await tapOnly('LEAVE');
  expect(onView()).toBe(BELOW);
  sandbox.release();
  await allAnswered();
});

// Sending takes three requests in turn: the update, a read-back of the status and a new login. A
// failed update leaves the draft at stage 2. So does a failed read-back, though the partner hears
// that the update succeeded. Only after the read-back does the draft reach stage 3 and the profile
// open, even if the login then fails.
test.each([
  [UPDATE, 'Something Went Wrong!', 'CustomerRegForm', 2],
  ['StatusCheck', 'Updated successfully!', 'CustomerRegForm', 2],
  ['LoginForPartner', 'Updated successfully!', 'CustomerRegProfile', 3],
])('when %s fails, %p is said on %s', async (path, words, route, stage) => {
  await openReady();
  await type('Swift Code', 'HARBBDDH');
  sandbox.next({ path, do: 'dead' });
  await tap(SEND);
  await see(words);
  expect([onView(), readDraft().header.intCurrentStageId]).toEqual([route, stage]);
  // On the profile the form has to be opened again. In the other two cases it is still open and
  // must have kept the entry.
  if (stage === 3) await tap('Your registration');
  expect(texts('Swift Code')).toEqual(['HARBBDDH']);
});

test.each([
  ['is not sent again', '', 1],
  ['is sent again once it has been changed', 'HARBBDDH', 2],
])('an accepted request that could not be read back %s', async (_, swiftCode, times) => {
  await openReady();
  sandbox.next({ path: 'StatusCheck', do: 'dead' });
  await tap(SEND);
  // An untouched code is null, and both null and the empty text are sent as the empty text. The
  // first case therefore leaves the request as it was, and the second press only has to finish the
  // read-back.
  await type('Swift Code', swiftCode);
  await tap(SEND);
  expect([onView(), sent().length]).toEqual(['CustomerRegProfile', times]);
});

// One row or paper more than at the opening is enough for the question. Of typed text, one short
// code is not, but four filled fields are.
test.each([
  ["with a customer's paper", true, () => tap('Upload Attachment')],
  ['with a paper of its own', true, () => tap('Add NID')],
  ['with another row', true, () => addMore(1)],
  ['with a code alone', false, () => type('Swift Code', 'HARBBDDH')],
  [
    'with its bank account and address',
    true,
    async () => {
      for (const label of ['Account Name', 'Account No.', 'Swift Code', 'Office Address'])
        await type(label, 'HARBBDDH');
    },
  ],
])('leaving the form %s asks first: %p', async (_, asks, work) => {
  await open('new');
  await work();
  await tap('Back');
  // The two go together: where the question is asked the form is still in view, and where it is
  // not, Back has already left.
  expect([isShown(/Leave without saving/), onView() === 'CustomerRegForm']).toEqual([asks, asks]);
});

test('nothing is asked about what has been sent', async () => {
  await openReady();
  // The failed read-back keeps the form open with a paper added, which would normally bring up the
  // question. The accepted update is what silences it.
  sandbox.next({ path: 'StatusCheck', do: 'dead' });
  await go(SEND, 'Back');
  expect(onView()).toBe(BELOW);
});

test('a cleared type needs the BIN, and a reference its two fields', async () => {
  await openReady();
  // A press on the marked type clears it. Without a type the NID no longer suffices, although it
  // has been added.
  await go('Single Proprietorship', SEND);
  await see('BIN is mandatory');
  await tap('Add BIN');
  // Yes and No each appear twice. The second pair belongs to the reference.
  const answer = (word: string) => act(async () => fireEvent.press(all(word)[1]!));
  await answer('Yes');
  await type('Enroll ID', '১১০৩');
  // A second Yes must not empty the number typed after the first. It was typed in Bengali digits
  // and is expected back as 1103.
  await answer('Yes');
  await tap(SEND);
  expect([sent(), texts('Enroll ID')]).toEqual([[], ['1103']]);

  // No drops the reference: its missing name stops holding the form back, and the number goes out
  // as 0.
  await answer('No');
  await tap(SEND);
  expect(sent()[0]?.header.intReferenceEmployeeId).toBe(0);
  expect(sent()[0]?.header).not.toHaveProperty('intTypeOfBusinessId');
});

test('nothing is sent before the types of business have come', async () => {
  await signInPartner({ id: 'new@partner.example', password: 'quillmoran' });
  saveDraft({ ...readDraft(), header: { ...readDraft().header, ...FILLED } });
  // With the list failed, no type is marked, just as when the partner clears the mark. The form
  // must tell the two apart and ask for a new try instead of a BIN.
  sandbox.next({ path: 'RegistrationDDL', query: { ddlType: 'TypeOfBusiness' }, do: 'fail' });
  await openApp({ as: 'rahim', at: ['CustomerRegForm'] });
  await go('Remove proprietor 1', 'Remove customer 1', 'Add NID', SEND);
  await see(/^The types or natures of business have not been loaded/);
  await go('Try again', SEND);
  await see('Waiting for approval');
  expect(sent()).toMatchObject([{ header: { strTypeOfBusinessName: 'Single Proprietorship' } }]);
});

test('rows keep their values and their late attachment when one above is removed', async () => {
  await open('new', FILLED);
  await go('Remove proprietor 1', 'Add NID');
  await addMore(3);
  await addMore(3);
  for (const label of ['Company Name', 'Contact Person Name', 'Contact Number']) {
    await typeEach(label, ['A', 'B', 'C']);
  }
  // The second customer gets no type, so the first press on send must send nothing.
  await pickIn('Customer Type', 0, 'Dealer');
  await pickIn('Customer Type', 2, 'Corporate');
  await tap(SEND);
  expect(sent()).toEqual([]);

  sandbox.next({ path: 'UploadFile', do: 'stall', held: true });
  await act(async () => fireEvent.press(screen.getAllByText('Upload Attachment')[2]!));
  // The first upload was the NID, the second is the paper of customer C.
  await waitFor(() => expect(sandbox.received('UploadFile')).toHaveLength(2));
  // C moves from the third place to the second while its upload is under way, so the file has to
  // find its row by key and not by place.
  await tapOnly('Remove customer 2');
  expect(texts('Company Name')).toEqual(['A', 'C']);
  // Two presses during the upload must still end in one request, sent after the file has arrived.
  await tapOnly(SEND);
  await tapOnly(SEND);
  sandbox.release();
  await see('Waiting for approval');
  expect(sent().map(({ majorCustomer }) => majorCustomer)).toMatchObject([
    [
      { strCompanyName: 'A', strCustomerType: 'Dealer', intAttachmentId: 0 },
      { strCompanyName: 'C', strCustomerType: 'Corporate' },
    ],
  ]);
  await tap('Your registration');
  await see('Attachment 2');
});

test('a token that did not come is asked for again, once, so the form can still be sent', async () => {
  sandbox.next({ path: 'LoginForPartner', do: 'fail' });
  await signInPartner({ id: 'new@partner.example', password: 'quillmoran' });
  expect(readDraft().token).toBeNull();
  saveDraft({ ...readDraft(), header: { ...readDraft().header, ...FILLED } });
  await openApp({ as: 'rahim', at: ['CustomerRegForm'] });
  await go('Remove proprietor 1', 'Remove customer 1', 'Add NID');
  // One login failed and one replaced it, however many requests were waiting for the token.
  expect(bodies('LoginForPartner')).toHaveLength(2);
  await tap(SEND);
  await see('Waiting for approval');
});

test('a token that expires while the form is open is replaced, and everything still works', async () => {
  await openReady();
  // Each call comes before a different kind of request: the branches, an upload and the update.
  const expire = () => sandbox.expire('new@partner.example');
  expire();
  await pickIn('Bank Name', 0, 'Tidewell Bank');
  await allAnswered();
  await pickIn('Bank Branch', 0, 'Gulshan');
  expire();
  await tap('Add BIN');
  await see('Document uploaded successfully.');
  expire();
  await tap(SEND);
  await see('Waiting for approval');
});

test('lists whose token is refused together ask for one new token', async () => {
  await openReady();
  act(() => NavigationService.navigate('CustomerRegLogin'));
  sandbox.expire('new@partner.example');
  const count = () => ['LoginForPartner', 'RegistrationDDL'].map((path) => bodies(path).length);
  // Coming back to the form loads its lists again. With four lists the count goes from 4 to 12:
  // four at the opening, four refused on return and four repeated, all served by a single login.
  const [logins = 0, lists = 0] = count();
  act(() => NavigationService.goBack());
  await allAnswered();
  expect(count()).toEqual([logins + 1, 3 * lists]); // each list was refused, and asked for again
});

test('a sole proprietor stays alone, and a year is given once', async () => {
  await open('new');
  await pickIn('Ownership Type', 0, 'Proprietors');
  await addMore(0);
  await see('You can not add more Proprietors!');
  await tap('Remove proprietor 1');
  // The limit is on the number of rows, so after the only proprietor is removed one can be added
  // again.
  await addMore(0);
  expect(all('Proprietor Name')).toHaveLength(1);

  await addMore(1);
  await pickIn('Year', 0, '2023');
  await pickIn('Year', 1, '2026');
  await typeEach('Taka', ['1', '2']);
  await pickIn('Year', 1, '2023');
  await see('You already select this year before!');
  // The first row already has 2023, so the second loses both its year, 2026, and its amount, while
  // the first keeps its 1.
  expect([texts('Taka'), isShown('2023'), isShown('2026')]).toEqual([['1', ''], true, false]);
  await typeEach('Taka', ['1', '2']);
  // Picking the year a row already has is no repetition, so nothing is emptied.
  await pickIn('Year', 0, '2023');
  expect(texts('Taka')).toEqual(['1', '2']);
  // This is the third year, the most there can be, so three of the four links remain.
  await addMore(1);
  expect(screen.getAllByText('Add More')).toHaveLength(3);
});

test("another bank empties branch and routing number, and the old one's late branches are dropped", async () => {
  await open('new', FILLED);
  sandbox.next({ path: 'Branch', do: 'answer', answer: [{ value: 1, label: 'Late' }], held: true });
  await pickIn('Bank Name', 0, 'Tidewell Bank');
  await waitFor(() => expect(queries('Branch')).toHaveLength(1));
  expect([isShown('Agrabad'), texts('Routing No.')]).toEqual([false, ['']]);
  await pickIn('Bank Name', 0, 'Harbourlight Bank');
  await waitFor(() => expect(queries('Branch')).toHaveLength(2));
  // The answer for the first pick arrives after the bank was changed back. If it were taken, the
  // list would offer Late and Gulshan could not be picked.
  sandbox.release();
  await allAnswered();
  await pickIn('Bank Branch', 0, 'Gulshan');
  expect(texts('Routing No.')).toEqual(['085112710']);
  expect(queries('Branch')).toEqual([854, 851].map((id) => `BankId=${id}&CountryId=18&SearchTxt=`));
});

test('a branch without a routing number leaves it to the partner', async () => {
  await open('new', FILLED);
  // The branch comes without a code, so there is no routing number to fill in and the field must
  // open for typing.
  const answer = [{ value: 8599, label: 'New Market' }];
  sandbox.next({ path: 'Branch', do: 'answer', answer });
  expect(all('Routing No.')[0]).toBeDisabled();
  await pickIn('Bank Name', 0, 'Tidewell Bank');
  await allAnswered();
  await pickIn('Bank Branch', 0, 'New Market');
  expect(all('Routing No.')[0]).toBeEnabled();
});

test('branches can be searched before a bank is chosen', async () => {
  await open('new');
  // Both characters have a meaning of their own in a query, so they reach the server whole only if
  // they are encoded.
  await choose('Bank Branch', 'No Data Found', '#&');
  await allAnswered();
  expect(queries('Branch').at(-1)).toBe('BankId=0&CountryId=18&SearchTxt=#&');
});

test('what was sent is shown, and takes no more entries', async () => {
  await open('waiting');
  expect([isShown(SEND), isShown('Trade License Attachment'), isShown('TIN Attachment')]).toEqual([
    false,
    true,
    false,
  ]);
  expect(screen.getByLabelText('Trader')).toBeChecked();
  expect([texts('Enroll ID'), texts('Taka').length]).toEqual([['1103'], 3]);
  // Looked for both as text and as label, because the remove icon has a label but no text.
  for (const change of ['Upload Attachment', /^Add /, /^Remove/]) {
    expect([isShown(change), screen.queryByLabelText(change)]).toEqual([false, null]);
  }
  for (const input of [...all('Proprietor Name'), ...all('Bank Name'), ...all('Year')]) {
    expect(input).toBeDisabled();
  }
});

test('a typed letter redraws its own field only', async () => {
  const label = jest.spyOn(fieldParts, 'FieldLabel');
  await open('new');
  await addMore(0);

  // Cleared after the set-up, so that only the redraws caused by the typed letter are counted.
  label.mockClear();
  await retype(all('Proprietor Name')[1]!, 'R');
  // A field may be drawn more than once, hence the set. Both rows share this label, so the check
  // does not tell them apart.
  const redrawn = label.mock.calls.map(([props]) => props.label);
  expect(new Set(redrawn)).toEqual(new Set(['Proprietor Name']));
});
