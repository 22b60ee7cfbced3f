/*
 * Runs the document screens inside the whole app, with a sandbox in the place of the server. A
 * test opens a screen as one of the users, acts through visible texts and labels, and then
 * compares what is shown with the requests that the sandbox has received. `sandbox.next` prepares
 * how a coming request is met, and has to be called before the step that sends it. `sandbox.play`
 * changes the stored data as another user or phone would, behind the back of the open screen.
 */
import { allAnswered, BELOW, choose, onView, openApp, retype, see, setDay } from '@testing/app';
import { camera, cancelNextPhoto } from '@testing/phone';
import { isShown, queries, tap, valueOf } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import type { To } from '@/patterns/screens';
import { NavigationService } from '@/session/NavigationService';

jest.mock('react-native-blob-util');
/**
 * The same mock that the app gets for this library. Its calls tell where a download was saved.
 */
const { saved } = jest.requireMock<{ saved: jest.Mock }>('react-native-blob-util');

const SALMA = { id: 1109, name: 'Salma Begum' };
const OMAR = { id: 1110, name: 'Omar Faruk' };
const RECEIPT = 'Training fee receipt';
const SAVE = 'CRUDEmployeeDocument';
const MENU = 'GetMenuListPermissionWiseApps';

// The tests compare the whole list of saves, so those of the test before have to be gone.
beforeEach(() => {
  saved.mockClear();
  setDay('2026-06-10T10:00:00');
});

async function open(as: string, at?: To) {
  await openApp({ as, at });
  await allAnswered();
}

/**
 * `before` runs once the app has started and its requests are answered. What it lines up is then
 * met by the document screen, where a request of the start could have used it up.
 */
async function openDocuments(as: string, before?: () => void) {
  await open(as);
  before?.();
  await act(async () => NavigationService.navigate('Document Management' as never));
  await allAnswered();
}

const answer = (path: string, given: unknown) =>
  sandbox.next({ path, do: 'answer', answer: given });
const openMenu = (title: string) => tap(`Actions for ${title}`);
const tapBeside = async () => {
  await act(async () => fireEvent.press(screen.getByTestId('below-the-rows')));
  await allAnswered();
};

/**
 * Gathers the texts of all open menus into one list, so a second open menu would show up in it.
 * Texts that don't begin with a capital letter are left out.
 */
const entries = () =>
  screen
    .queryAllByLabelText('Actions')
    .flatMap((menu) => within(menu).queryAllByText(/^[A-Z]/))
    .map(({ props }) => props.children as string);

/**
 * Both presses go to the button as it was found, within one `act`. The screen isn't drawn anew
 * between them, so a button that is merely shown as disabled after the first press would not hold
 * back the second.
 */
async function pressTwice(name: string) {
  const button = screen.getByText(name);
  await act(async () => [1, 2].forEach(() => fireEvent.press(button)));
  await allAnswered();
}

/**
 * Types 'MAR FARUK' for 'Omar Faruk', which is found only if the search ignores case and looks
 * inside the name. The last match is pressed because the same name may already stand on a chip
 * further up.
 */
async function pick(box: string, name: string) {
  await retype(box, name.slice(1).toUpperCase());
  await act(async () => fireEvent.press(screen.getAllByText(name).at(-1)!));
}

const menuOf = (...labels: string[]) => [
  { label: 'Document Management', childList: labels.map((label) => ({ label })) },
];

describe('the tabs', () => {
  // The first position shows the own documents though it is called 'Inbox' here, and the third
  // shows the routings. The fourth has no content, hence neither of the two buttons.
  test('take their labels from the menu, and their content from their position', async () => {
    await openDocuments('salma', () =>
      answer(MENU, menuOf('Inbox', 'Doc Routing', 'Mine', 'More')),
    );
    expect(isShown(RECEIPT)).toBe(true);
    await tap('Mine');
    expect([isShown(RECEIPT), isShown('Approver 2')]).toEqual([false, true]);
    await tap('More');
    expect([isShown('CREATE'), isShown('UPLOAD')]).toEqual([false, false]);
  });

  test('are missing without a menu, and the own documents show', async () => {
    await openDocuments('salma', () => sandbox.next({ path: MENU, do: 'fail' }));
    expect([isShown('Inbox'), isShown(RECEIPT)]).toEqual([false, true]);
  });
});

describe('the own documents', () => {
  // The menu of the second row replaces that of the first, and another press on the same row
  // doesn't close it. Of the two requests one is the first load and the other the reload; the tap
  // beside with no menu open asks for nothing.
  test('have one open menu, which hides the button until a tap beside reloads', async () => {
    await openDocuments('salma');
    await tapBeside();
    await openMenu('National ID card');
    await openMenu(RECEIPT);
    await openMenu(RECEIPT);
    expect(entries()).toEqual(['Send', 'Approval Request', 'Download', 'Delete', 'Edit']);
    expect(isShown('UPLOAD')).toBe(false);
    await tapBeside();
    expect([entries(), isShown('UPLOAD')]).toEqual([[], true]);
    expect(queries('GetSelfDocumentList')).toEqual(['EmployeeId=1109', 'EmployeeId=1109']);
  });

  // A deletion is a save with `isActive: false` that keeps the rest of the row. Two requests are
  // the refused one and a single one for the double press.
  test('are deleted once, without a question; a refusal leaves the menu open', async () => {
    await openDocuments('salma');
    await openMenu(RECEIPT);
    sandbox.next({ path: SAVE, do: 'refuse', text: 'It is in use' });
    await tap('Delete');
    await see('It is in use');
    await pressTwice('Delete');
    expect([isShown(RECEIPT), entries(), isShown('UPLOAD')]).toEqual([false, [], true]);
    expect(bodies(SAVE)).toHaveLength(2);
    expect(bodies(SAVE)[1]).toMatchObject({
      strDocumentTitle: RECEIPT,
      insertDate: expect.stringMatching(/^2026-06-08/),
      isActive: false,
      IntAccountId: 1,
    });
  });

  // An empty list in answer to the upload counts as a failure too. The sheet is still there
  // afterwards, so Camera can be pressed again; the double press adds just one upload to the
  // failed one.
  test('the camera: cancelled it closes the sheet, a failed upload leaves it open', async () => {
    await openDocuments('salma');
    await tap('UPLOAD');
    cancelNextPhoto();
    await tap('Camera');
    expect([isShown('Camera'), sandbox.received('UploadFile')]).toEqual([false, []]);

    await tap('UPLOAD');
    answer('UploadFile', []);
    await tap('Camera');
    await see('Something went worng.');
    await pressTwice('Camera');
    expect(onView()).toBe('DocUpload');
    expect(camera.mock.lastCall?.[0]).toMatchObject({ cameraType: 'front', allowsEditing: true });
    expect(queries('UploadFile')).toEqual(
      Array(2).fill(
        'accountId=1&tableReferrence=EmployeeDocument&documentTypeId=36&businessUnitId=4&createdBy=1109',
      ),
    );
  });
});

describe('the document form', () => {
  const item = {
    intDocumentId: 7,
    strDocumentTitle: 'Lease',
    intDocCategoryId: 3,
    strDocCategoryName: 'Old papers',
    intOwnerId: OMAR.id,
    strOwnerName: OMAR.name,
    strFileUrl: '55',
    strFileName: 'lease.jpg',
    strInsertBy: '1101',
    strApprovalStatus: 'Approved',
  };
  // The document's account 9 differs from the user's account 1, so that a test can tell which of
  // them is sent.
  const edit: To = [
    'DocUploadFile',
    { item: { ...item, intAccountId: 9, insertDate: '2026-01-01' }, title: 'Edit' },
  ];

  // The first two presses on SAVE send nothing: at first there is no category, and then 'Others'
  // has no name typed yet. Only the last press leads to a request, and that body has no file
  // fields.
  test('sends a typed category with the id 0, and no file when none was picked', async () => {
    await open('salma', ['DocUploadFile', { item: '', title: 'Upload' }]);
    await retype('File Name', 'Lease');
    await tap('SAVE');
    await choose('Category', 'Others');
    await tap('SAVE');
    await retype('Category', 'Housing');
    await pressTwice('SAVE');
    expect(bodies(SAVE)).toEqual([
      {
        intDocumentId: 0,
        strDocumentTitle: 'Lease',
        intDocCategoryId: 0,
        strDocCategoryName: 'Housing',
        intOwnerId: SALMA.id,
        strOwnerName: SALMA.name,
        strApprovalStatus: '',
        isActive: true,
        IntAccountId: 1,
        strInsertBy: '1109',
      },
    ]);
    expect(onView()).toBe(BELOW);
  });

  // The category comes back as 3 and 'Old papers', though 'Housing' was typed. The save goes to
  // the document's account and leaves `insertDate` out, while the categories are asked for under
  // the user's account.
  test("undo returns to the document's own category, and keeps the typed name", async () => {
    await open('salma', edit);
    await retype('File Name', 'New lease');
    await choose('Category', 'Others');
    await retype('Category', 'Housing');
    await tap('Undo');
    await tap('SAVE');
    expect(bodies(SAVE)).toEqual([
      { ...item, strDocumentTitle: 'New lease', isActive: true, IntAccountId: 9 },
    ]);
    expect(queries('GetDocumentCategoryDDL')).toEqual(['AccountId=1']);
  });

  // The param still says 'Lease', but the form shows the stored title. SAVE reads the list again
  // before it writes: when that fails nothing is sent, and the next time the status decided in
  // between goes along.
  test('starts from what is stored, and sends the status that it has by now', async () => {
    const id = sandbox.play('keep document', 'salma', 'Lease, renamed on another phone');
    const old = { intDocumentId: id, strDocumentTitle: 'Lease', intDocCategoryId: 3 };
    sandbox.play('send document', 'salma', id, ['omar'], { forApproval: true });
    await open('salma', ['DocUploadFile', { item: old, title: 'Edit' }]);
    expect(valueOf('File Name')).toBe('Lease, renamed on another phone');
    sandbox.next({ path: 'GetSelfDocumentList', do: 'fail' });
    await tap('SAVE');
    await see('Something went wrong.');
    expect(bodies(SAVE)).toEqual([]);
    sandbox.play('decide document', 'omar', id, 'Approved');
    await tap('SAVE');
    expect(bodies(SAVE)).toMatchObject([{ strApprovalStatus: 'Approved' }]);
  });

  // The press on SAVE during the upload isn't kept for later: once the upload is released, still
  // nothing has been sent. The failed third upload leaves number 77 in place, which is sent as
  // text.
  test('waits for a picture on its way, and keeps the last one that was stored', async () => {
    await open('salma', edit);
    sandbox.next({ path: 'UploadFile', do: 'stall', held: true });
    fireEvent.press(screen.getByLabelText('Replace the picture'));
    await screen.findByLabelText('Uploading');
    await act(async () => fireEvent.press(screen.getByText('SAVE')));
    await see('Please wait until the document is uploaded.');
    sandbox.release();
    await allAnswered();
    expect(bodies(SAVE)).toEqual([]);

    answer('UploadFile', [{ globalFileUrlId: 77, fileName: 'second.jpg' }]);
    await tap('Replace the picture');
    sandbox.next({ path: 'UploadFile', do: 'fail' });
    await tap('Replace the picture');
    await see('Something went wrong.');
    await tap('SAVE');
    expect(bodies(SAVE)).toMatchObject([{ strFileUrl: '77', strFileName: 'second.jpg' }]);
  });

  // The refusal comes as the body of an ordinary answer, with its keys in either spelling.
  test.each([
    { statusCode: 500, message: 'No room' },
    { StatusCode: 500, Message: 'No room' },
  ])('says the refusal %j, and stays', async (refusal) => {
    await open('salma', ['DocUpload', { image: { globalFileUrlId: 5, fileName: 'a.jpg' } }]);
    await retype('File Name', 'Lease');
    await choose('Category', 'Bill');
    answer(SAVE, refusal);
    await tap('SAVE');
    await see('No room');
    expect(onView()).toBe('DocUpload');
  });
});

describe('sending', () => {
  const BOX = 'Send to (select users)';
  // The owner is a third person, neither sender nor receiver, so a mix-up of the three would show
  // in the body.
  const owned = { intDocumentId: 7, intOwnerId: 1111, strOwnerName: 'Zahid Hasan' };
  const item = { ...owned, dteSharedDate: '2026-03-05T09:00:00' };

  // SEND without a receiver sends nothing. The same person may be picked repeatedly: three chips
  // less the one removed make two equal entries. The note is sent although its field was closed
  // again, and 'Approve Request' alone asks for an approval.
  test.each([
    ['Send', false],
    ['Approve Request', true],
    ['Forward', false],
  ] as const)('"%s" names the owner, each chip and a closed note', async (title, isForApproval) => {
    await open('salma', ['SendOrApproval', { item, title }]);
    await see('Create Date: 05 Mar, 2026');
    await tap('SEND');
    for (const name of [OMAR.name, OMAR.name, OMAR.name]) await pick(BOX, name);
    fireEvent.press(screen.getAllByLabelText('Remove Omar Faruk')[1]!);
    await tap('Add Note');
    await retype('Write Here', 'Soon & signed');
    await tap('Note');
    await see('Soon & signed');
    await pressTwice('SEND');

    const entry = {
      intAutoId: 0,
      intSenderId: SALMA.id,
      strSenderName: SALMA.name,
      intReceiverId: OMAR.id,
      strReceiverName: OMAR.name,
    };
    expect(bodies('SendThisDocument')).toEqual([
      { ...owned, strNote: 'Soon & signed', isForApproval, sendWithList: [entry, entry] },
    ]);
  });

  // Omar is already chosen, yet the leftover 'nadia' holds the sending back until the box is
  // empty.
  test('waits while a further name is typed but not chosen', async () => {
    await open('salma', ['SendOrApproval', { item, title: 'Send' }]);
    await pick(BOX, OMAR.name);
    await retype(BOX, 'nadia');
    await tap('SEND');
    expect(bodies('SendThisDocument')).toEqual([]);
    await retype(BOX, '');
    await tap('SEND');
    expect(bodies('SendThisDocument')).toHaveLength(1);
  });

  // Read as a regular expression, 'd. ali (' would be invalid for its open bracket. The record
  // without a name makes sure that the search gets past such a row.
  test('matches plain text, and hides the note switch meanwhile', async () => {
    answer('QuillmoranAllLanding', [
      { EmployeeName: 'Md. Ali (Jr' },
      { EmployeeName: 'Mdx Ali' },
      {},
    ]);
    await open('salma', ['SendOrApproval', { item, title: 'Send' }]);
    await retype(BOX, 'd. ali (');
    expect(['Md. Ali (Jr', 'Mdx Ali', 'Add Note'].map(isShown)).toEqual([true, false, false]);
  });
});

describe('the inbox', () => {
  async function openInbox() {
    await openDocuments('omar');
    await tap('Inbox');
  }

  // A request offers a decision, a shared document only Forward and Download. After Close, with
  // the next menu request set to fail, the receipt stays hidden; after Back from the details it is
  // on view again.
  test('keeps requests and shares apart, and begins with the requests on return', async () => {
    await openInbox();
    await openMenu(RECEIPT);
    expect(entries()).toEqual(['Approve', 'Reject', 'Forward', 'Download']);
    await tap('Shared With Me');
    await openMenu('জন্ম নিবন্ধন সনদ');
    expect([entries(), isShown(RECEIPT)]).toEqual([['Forward', 'Download'], false]);

    await tap('Forward');
    sandbox.next({ path: MENU, do: 'fail' });
    await tap('Close');
    expect(isShown(RECEIPT)).toBe(false);
    await tap('জন্ম নিবন্ধন সনদ');
    await tap('Back');
    expect(isShown(RECEIPT)).toBe(true);
  });

  // The presses follow each other without waiting for answers. The Approve for 'Visa' comes while
  // its Reject is under way and is dropped, so two requests remain for three presses. Everything
  // is in the query, and the bodies are undefined.
  test('a decision on its way is the only one of its row, and holds up no other', async () => {
    const id = sandbox.play('keep document', 'zahid', 'Visa');
    sandbox.play('send document', 'zahid', id, ['omar'], { forApproval: true });
    await openInbox();
    for (const [title, word] of [
      ['Visa', 'Reject'],
      ['Visa', 'Approve'],
      [RECEIPT, 'Approve'],
    ] as const) {
      fireEvent.press(screen.getByLabelText(`Actions for ${title}`));
      fireEvent.press(screen.getByLabelText(word));
    }
    await allAnswered();
    const sent = sandbox.received('CreateDocumentApproval');
    expect(sent.map(({ body }) => body)).toEqual([undefined, undefined]);
    expect(queries('CreateDocumentApproval')).toContain(
      `EmployeeId=1110&DocumentId=${id}&IntAutoId=${id + 1}&ApprovalStatusId=2`,
    );
    expect(isShown('Pending')).toBe(false);
  });

  // The stored name '../../x.png' ends as '_.._x.png': its slashes have become underscores and the
  // leading dots are gone, so no part of it can act as a folder. The save may come after the menu
  // has closed, hence the wait.
  test("saves a colleague's file inside the Pictures folder", async () => {
    const id = sandbox.play('keep document', 'zahid', 'Visa', 'Identity', '../../x.png');
    sandbox.play('send document', 'zahid', id, ['omar'], { forApproval: true });
    await openInbox();
    await openMenu('Visa');
    await tap('Download');
    expect(entries()).toEqual([]);
    await waitFor(() =>
      expect(saved.mock.calls).toMatchObject([[{ path: '/Pictures/_.._x.png' }]]),
    );
  });
});

// The page is replaced while the details are open. The first Approve only puts the new page on
// view and says so; the second one, given with that page in sight, is sent.
test('a page that was replaced meanwhile is shown before it can be approved', async () => {
  await openDocuments('omar');
  await tap('Inbox');
  await tap(RECEIPT);
  const page = String(sandbox.play('replace page', 'salma', RECEIPT));
  const approve = async () => {
    await tap('More options');
    await tap('Approve');
  };
  await approve();
  await see(/^This has changed meanwhile/);
  // Looks through the rendered tree for a `source` that mentions the new file. For an element
  // without one `JSON.stringify` gives undefined, which the `?.` lets pass.
  const isOnView = screen.root.findAll(({ props }) => JSON.stringify(props.source)?.includes(page));
  expect([isOnView.length > 0, queries('CreateDocumentApproval')]).toEqual([true, []]);
  await approve();
  expect(queries('CreateDocumentApproval')).toHaveLength(1);
});

describe('the details', () => {
  const item = { intOwnerId: SALMA.id, strOwnerName: ' Salma ', insertDate: '2026-01-02' };
  const from = 'inbox-approval';

  // The number at the end counts the entries of the menu, which depend on the role. A status is
  // shown for 'Approval' only, and a blank one as 'Pending'. Without a role the heading is 'Title'
  // and the menu is empty.
  test.each([
    [{ title: 'Application' }, 'Approved', [], 5],
    [{ title: 'View', from }, 'Approved', ['Created By: Salma'], 2],
    [{ title: 'Approval', from }, 'Approved', ['Created By: Salma', 'Approved'], 4],
    [{ title: 'Approval', from }, '', ['Created By: Salma', 'Pending'], 4],
    [{}, '', ['Title'], 0],
  ] as const)('as %j with the status %p show %j', async (role, strApprovalStatus, shown, count) => {
    await open('omar', ['DocDetails', { ...role, item: { ...item, strApprovalStatus } }]);
    expect(['Title', 'Created By: Salma', 'Approved', 'Pending'].filter(isShown)).toEqual(shown);
    await tap('More options');
    expect(entries()).toHaveLength(count);
  });

  // A failed profile still opens the sheet, with 'N/A' in the five facts that have a fallback.
  test.each([
    [false, 0],
    [true, 5],
  ])('tell of the creator; the profile fails: %p', async (fails, missing) => {
    if (fails) sandbox.next({ path: 'EmployeeProfileView', do: 'fail' });
    await open('omar', ['DocDetails', { item, title: 'View', from }]);
    await tap('Creator Info');
    expect([isShown(SALMA.name), screen.queryAllByText('N/A').length]).toEqual([!fails, missing]);
  });

  // Only the ending of the stored name is kept, in its own case. The '.06' of a date is no
  // picture's ending, so 'png' takes its place, as it does for a blank name.
  test.each([
    ['scan.2.JPG', 'file.JPG'],
    ['scan of 10.06', 'file.png'],
    ['', 'file.png'],
  ])('save %p as %p, which a gallery can show', async (stored, name) => {
    sandbox.play('keep document', 'salma', 'Scan', 'Bill', stored);
    await openDocuments('salma');
    await tap('Scan');
    await tap('More options');
    await pressTwice('Download');
    await waitFor(() =>
      expect(saved.mock.calls).toMatchObject([
        [{ path: `/Pictures/${name}`, description: 'file' }],
      ]),
    );
  });

  // The save closes the form and the details beneath it. The two saves at the end are the edit and
  // one deletion, in spite of the double press.
  test('close with their form after an edit, and by themselves after a delete', async () => {
    await openDocuments('salma');
    await tap(RECEIPT);
    await tap('More options');
    await tap('Edit');
    await retype('File Name', 'Course fee');
    await tap('SAVE');
    expect(onView()).toBe('EmpDrawer');

    await tap('Course fee');
    await tap('More options');
    await pressTwice('Delete');
    expect([onView(), isShown('Course fee'), bodies(SAVE).length]).toEqual(['EmpDrawer', false, 2]);
  });

  // With the answer cut off, the app can't know whether the new title was stored. Edit is
  // therefore gone from the menu after going back, while Delete stays.
  test('offer no form with the old values once the answer to a change was lost', async () => {
    await openDocuments('salma');
    await tap(RECEIPT);
    await tap('More options');
    await tap('Edit');
    await retype('File Name', 'Course fee');
    sandbox.next({ path: SAVE, do: 'cut' });
    await tap('SAVE');
    await act(async () => NavigationService.goBack());
    await tap('More options');
    expect([isShown('Delete'), isShown('Edit')]).toEqual([true, false]);
  });
});

test('a routing whose category has a name but no id is saved under that name', async () => {
  const category = { intDocCategoryId: 0, strDocCategoryName: 'Visas' };
  const item = {
    ...category,
    intMinApproverCount: 1,
    docRoutingList: [{ intApproverId: OMAR.id }],
  };
  await open('omar', ['DocRouteCreate', { item, title: 'Document Route Edit' }]);
  await tap('UPDATE');
  expect(bodies('CreateDocumentRouting')).toMatchObject([category]);
});

// While a name is being typed, the number and the button are hidden. The first UPDATE lacks a
// number after the removals, and the one after Undo sends nothing either. In the body the approver
// who stayed keeps his routing id, and the new one has 0.
test('an edited routing keeps its entries, and asks for its number again after a removal', async () => {
  const path = 'CreateDocumentRouting';
  await openDocuments('omar');
  await tap('Doc Routing');
  await tap('Edit Bill');
  await retype('Select Approver', 'sal');
  expect(['Number of approver', 'UPDATE'].some(isShown)).toBe(false);
  await tap('Remove Nadia Karim');
  await tap('Remove Imran Kabir');
  await pick('Select Approver', SALMA.name);
  await tap('UPDATE');
  await choose('Number of approver', '1');
  await choose('Category', 'Others');
  await tap('Undo');
  await tap('UPDATE');
  expect(bodies(path)).toEqual([]);

  await choose('Category', 'Others');
  await retype('Category', 'Invoice');
  await pressTwice('UPDATE');
  expect(bodies(path)).toEqual([
    {
      intAccountId: 1,
      intDocCategoryId: 0,
      strDocCategoryName: 'Invoice',
      intMinApproverCount: 1,
      strInsertBy: '1110',
      docRoutingList: [
        { intRoutingId: expect.any(Number), intApproverId: OMAR.id, strApproverName: OMAR.name },
        { intRoutingId: 0, intApproverId: SALMA.id, strApproverName: SALMA.name },
      ],
    },
  ]);
  // By the entry that was kept, the server has known which routing this replaces.
  expect([isShown('Invoice'), isShown('Bill')]).toEqual([true, false]);
});

// Farida is added on the server while the form is open. The first UPDATE only reports the change.
// The second sends both sides together: Imran stays removed, Farida is kept and Salma is added,
// with the chosen number 3.
test('an approver whom a colleague has added meanwhile stays on the routing', async () => {
  await openDocuments('salma');
  await tap('Doc Routing');
  await tap('Edit Bill');
  await tap('Remove Imran Kabir');
  await pick('Select Approver', SALMA.name);
  sandbox.play('route documents', 'Bill', 2, ['omar', 'nadia', 'imran', 'farida']);
  await choose('Number of approver', '3');
  await tap('UPDATE');
  await see(/^This has changed meanwhile/);
  await tap('UPDATE');
  const names = [OMAR.name, 'Nadia Karim', sandbox.userRecord('farida').strDisplayName, SALMA.name];
  const docRoutingList = names.map((strApproverName) => ({ strApproverName }));
  expect(bodies('CreateDocumentRouting')).toMatchObject([
    { intMinApproverCount: 3, docRoutingList },
  ]);
});

// As with a document, a lost answer leaves open what is stored, so the details offer no Edit after
// going back.
test("a routing's details offer no form with the old values once an answer was lost", async () => {
  await openDocuments('omar');
  await tap('Doc Routing');
  await tap('Bill');
  await tap('Edit');
  sandbox.next({ path: 'CreateDocumentRouting', do: 'cut' });
  await tap('UPDATE');
  await act(async () => NavigationService.goBack());
  expect([onView(), screen.queryAllByLabelText('Edit').length]).toEqual(['DocRouteDetails', 0]);
});
