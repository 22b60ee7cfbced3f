/*
 * Tests the profile screens by opening the whole app on one of them, against a sandbox server that
 * records each request. A test first queues an unusual answer where it needs one, then presses and
 * types as a user would, and at last checks what is shown and what was sent. Only the platform's
 * edges are mocked: view capture, sharing, the image picker and the Android permission. Queued
 * answers are used up in order, so they must be set before the press that is to meet them.
 */
import { allAnswered, BELOW, choose, onView, openApp, see, tapOnly, type } from '@testing/app';
import { isShown, queries, tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { PermissionsAndroid } from 'react-native';
import type { To } from '@/patterns/screens';
import { shareLink, sharePicture } from '@/platform/share';
import { rootStore } from '@/store/RootStore';

// Capturing always yields the same file name, so no real view has to be drawn to a picture.
jest.mock('@/platform/capture', () => ({ captureView: async () => 'file:///card.jpg' }));
jest.mock('@/platform/share', () => ({ sharePicture: jest.fn(), shareLink: jest.fn() }));
jest.mock('expo-image-picker');
/**
 * The mock is fetched by name so that a test can check the options with which the camera was
 * opened.
 */
const { launchCameraAsync } = jest.requireMock<{ launchCameraAsync: jest.Mock }>(
  'expo-image-picker',
);
jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('granted');

// Clears the recorded calls but keeps the mocks' implementations, so the permission granted above
// holds in every test. Resetting the mocks instead would drop it.
beforeEach(() => jest.clearAllMocks());

/**
 * Opened without dashboard data, so what the opener should have known is absent in the tests that
 * use this.
 */
const PROFILE: To = ['EmpolyeeSelfDetails', { empDashboardData: undefined }];

/**
 * Waits until the requests are answered, so that a test doesn't judge a page that is still
 * loading.
 */
async function open(at: To = PROFILE, as = 'rahim') {
  await openApp({ as, at });
  await allAnswered();
}

/**
 * Holds for the next request to the path only; the one after it gets the sandbox's usual answer
 * again.
 */
const answers = (path: string, answer: unknown) => sandbox.next({ path, do: 'answer', answer });

/** Presses a button whose picture goes to `path`. */
async function sendPicture(button: string, path: string) {
  // Counted before the press, so that an earlier upload to the same path can't satisfy the wait.
  const before = sandbox.received(path).length;
  await tap(button);
  await waitFor(() => expect(sandbox.received(path)).toHaveLength(before + 1));
  await allAnswered();
}

describe('the own profile', () => {
  test('has no card, links or job outside the client edition', async () => {
    await open(PROFILE, 'salma');
    // The list mixes texts that must show with texts that must not; the filter leaves those on
    // show, and one comparison checks both.
    const texts = ['Salma Begum', 'Dotted Supervisor', 'Virtual Card', 'Add', 'Skills'];
    expect(texts.filter(isShown)).toEqual(['Salma Begum', 'Dotted Supervisor']);
  });

  test('leaves blank what the opener did not know of service and managers', async () => {
    await open();
    // Only the calendar and the two dates.
    expect(screen.getAllByText('N/A')).toHaveLength(3);
  });

  test.each([
    [[5, 2], 5, true],
    [[2, 5], 5, false],
    [[3], 3, false],
  ])('of roles with %j duties shows %d, and a link to all: %p', async (counts, shown, hasLink) => {
    // All roles share the code 'R', so the heading must say 1 even where there are two roles.
    const jobDescriptions = counts.map((length) => ({
      roleCode: 'R',
      jobDescriptionRows: Array.from({ length }, () => ({ jobDescription: 'A duty' })),
    }));
    // With only the age filled in, the specification must still number it 4.
    answers('JobDescription', { jobDescriptions, jobSpecifications: [{ age: '30' }] });
    await open();
    expect(screen.getAllByText('A duty')).toHaveLength(shown);
    expect(isShown('View All Job Description')).toBe(hasLink);
    expect([isShown(/position is 1$/), isShown('4. 30')]).toEqual([true, true]);
  });

  test('takes a round photo from the front camera, and gives it to the whole app', async () => {
    const path = 'UploadProfilePicture';
    await open();
    const old = rootStore.user.intProfileImageUrl;
    // An empty list holds no uploaded file, so the app must report a failure and leave the user's
    // photo alone.
    answers(path, []);
    await tap('Change photo');
    await sendPicture('File', path);
    await see(/was not uploaded/);
    expect(rootStore.user.intProfileImageUrl).toBe(old);

    await tap('Change photo');
    await sendPicture('Camera', path);
    expect(launchCameraAsync).toHaveBeenCalledWith(
      expect.objectContaining({ cameraType: 'front', allowsEditing: true, shape: 'oval' }),
    );
    // The second upload is the one from the camera; the first, from the file, had the empty
    // answer.
    expect(sandbox.received(path)[1]?.upload).toMatchObject({
      part: 'files',
      name: 'RahimUddin.jpg',
    });
    expect(queries(path)[1]).toBe(
      'accountId=1&employeeId=1101&tableReferrence=EmployeePhotoIdentity&documentTypeId=1&businessUnitId=4&createdBy=1101',
    );
    expect(rootStore.user.intProfileImageUrl).toBe(sandbox.userRecord('rahim').intProfileImageUrl);
    // The profile was asked for once on opening and once after the upload that worked. The failed
    // one must not add a third.
    expect([isShown('Profile uploaded successfully.'), queries('ProfileView').length]).toEqual([
      true,
      2,
    ]);
  });

  test('ends with the photo that was picked last, however slow the one before', async () => {
    const path = 'UploadProfilePicture';
    await open();
    // Holds the first upload open, so that the second photo is picked while the first is still on
    // its way.
    sandbox.next({ path, do: 'stall', held: true });
    for (const button of ['File', 'Camera']) {
      await tapOnly('Change photo');
      await tapOnly(button);
      // The count stays at 1 in both rounds: the second photo waits for the first instead of
      // overtaking it. Only after the release does it become 2.
      await waitFor(() => expect(sandbox.received(path)).toHaveLength(1));
    }
    sandbox.release();
    await waitFor(() => expect(sandbox.received(path)).toHaveLength(2));
    await allAnswered();
    expect(rootStore.user.intProfileImageUrl).toBe(sandbox.userRecord('rahim').intProfileImageUrl);
  });
});

describe('the own card', () => {
  test('opens no share sheet without a link, and asks for one again', async () => {
    // Three refusals meet the request on opening and those of the first two presses. The third
    // press is the fourth request, and gets a link.
    sandbox.next({ path: 'SendContact', do: 'refuse', times: 3 });
    await open();
    await tap('Send my Contact');
    await tap('Send my Business Card');
    expect(shareLink).not.toHaveBeenCalled();
    expect(sharePicture).not.toHaveBeenCalled();
    await tap('Send my Contact');
    expect(shareLink).toHaveBeenCalledWith(`${sandbox.url}/pages/card?employee=1101`);
  });

  test('stands a link that is too long for a QR code', async () => {
    // The address has more than 4000 characters, beyond the 2953 bytes that the largest QR code
    // can hold. The card must draw all the same.
    answers('SendContact', { sharingLink: `https://card.example/${'a'.repeat(4000)}` });
    await open();
    expect(isShown('Virtual Card')).toBe(true);
  });

  test('is no picture for somebody without a phone', async () => {
    // Hidden elements are searched too, so the check also covers a card that is drawn out of
    // sight.
    await open(PROFILE, 'staff5');
    await tap('Send my Business Card');
    expect(
      screen.queryByText('staff5@dreswick.example', { includeHiddenElements: true }),
    ).toBeNull();
    expect(screen.getByLabelText('Download Business Card')).toBeDisabled();
  });
});

describe('a paper card', () => {
  const [OCR, SAVE] = ['visiting_card_ocr', 'CreateEmployeeVisitingCardData'];
  // Each call captures a card and waits for the reader's answer, so the dialog can be checked
  // right after it.
  const read = () => sendPicture('Capture Business Card', OCR);

  test('goes to the reader without a token, and stays on show until it is saved', async () => {
    await open();
    await read();
    expect(sandbox.received(OCR)[0]?.headers).toMatchObject({ accept: 'application/json' });
    // The reader must not get the user's token, so the header has to be absent and not merely
    // empty.
    expect(sandbox.received(OCR)[0]?.headers.authorization).toBeUndefined();

    await tap('Customer');
    // Fails the first save only. The dialog has to keep the card, since the second press on Save
    // sends it without another reading.
    sandbox.next({ path: SAVE, do: 'fail' });
    await tap('Save');
    expect(isShown('Something Went Wrong!')).toBe(true);
    await tap('Save');
    expect([isShown('Saved Successfully'), isShown('Visiting Card')]).toEqual([true, false]);
    // Comparing the entries as a list also fixes the order of the keys, which comparing objects
    // would not. The index is 1 because the failed save was recorded first.
    expect(Object.entries(bodies(SAVE)[1] as object)).toEqual([
      ['intEmployeeId', 1101],
      ['intCreatedBy', 1101],
      ['strUserType', 'customer'],
      ['strAddress', '44 Harbour Lane, Chattogram'],
      ['strCompany', 'Ambertide & Sons'],
      ['strContact', '01811223344'],
      ['strDesignation', 'Key Account Manager'],
      ['strEmail', 'kamrul@ambertide.example'],
      ['strName', 'Kamrul Ahsan'],
      ['strOtherContact', '02-55001122'],
    ]);
    // A second card starts with the user type that was chosen for the first.
    await read();
    expect(screen.getByLabelText('Customer')).toBeChecked();
  });

  test('without a name opens nothing, and without a number is not saved', async () => {
    await open();
    sandbox.play('layCard', 'without a name');
    await read();
    // Neither a dialog nor an alert appears: a card without a name ends the reading quietly.
    expect([isShown('Visiting Card'), screen.queryByRole('alert')]).toEqual([false, null]);
    // The empty contact list is what stops the save. The other numbers are joined for display but
    // don't count as the contact.
    answers(OCR, { name: 'Kamrul', contact: [], other_contact: ['1', '2'] });
    await read();
    await tap('Save');
    expect([isShown('Other Contact: 1, 2'), bodies(SAVE)]).toEqual([true, []]);
  });
});

describe('skills', () => {
  const path = 'SaveEmployeeEmployeeSkills';

  test('one is added only with a level, kept when refused, and sent once', async () => {
    await open(['EmployeeAddEditSkill']);
    await type('Name', 'Chess');
    await choose('Skill Category', 'Leadership');
    await type('Description', 'Club champion');
    // The second press takes the level off again, so Add finds none chosen and sends nothing.
    await tap('Expert');
    await tap('Expert');
    await tap('Add');
    expect([isShown('Please Select Proficiency Levels'), bodies(path)]).toEqual([true, []]);

    await tap('Beginner');
    sandbox.next({ path, do: 'refuse' });
    await tap('Add');
    expect([isShown('Something went wrong!'), onView()]).toEqual([true, 'EmployeeAddEditSkill']);

    // Both buttons are pressed within one act, before the screen can draw itself as busy. Only one
    // of the two may send.
    await act(async () => {
      fireEvent.press(screen.getByLabelText('Add & New'));
      fireEvent.press(screen.getByLabelText('Add'));
    });
    await allAnswered();
    const chess = {
      skillid: 0,
      strSkillName: 'Chess',
      skillCategoryID: 295,
      description: 'Club champion',
      employeeID: 1101,
      proficiencyLevel: 'Beginner',
      isActive: true,
    };
    // Two bodies in all: the refused one and a single one from the double press. They are equal,
    // which shows that the refusal kept the form.
    expect(bodies(path)).toEqual([chess, chess]);
    // Add & New was pressed first and so decides the ending: the form stays open with the name
    // emptied, but the level stays chosen.
    expect(screen.getByLabelText('Name')).toHaveDisplayValue('');
    expect(screen.getByLabelText('Beginner')).toBeChecked();
  });

  test('the bin deletes its own row without a question, and tells of a failure', async () => {
    await open(['EmpolyeeSkills']);
    // The failure applies to the first press only, so the row survives that one and goes with the
    // second, while its neighbours stay.
    sandbox.next({ path, do: 'fail' });
    await tap('Delete VAT returns');
    expect(isShown('Something went wrong.')).toBe(true);
    await tap('Delete VAT returns');
    const texts = ['Bookkeeping', 'VAT returns', 'Spreadsheets', 'Deleted successfully!'];
    expect(texts.map(isShown)).toEqual([true, false, true, true]);
  });
});

test.each([
  ['SwitchBoard', 'SwitchBoard'],
  ['Blog', 'SocialMedia'],
])('a link titled %p is saved as %p, after a refusal that keeps it', async (name, remarks) => {
  const path = 'UpdateEmployeeProfile';
  await open(['EmployeeAddLink']);
  await choose('Title', name);
  await type('Link', 'rahim.example');
  // Carries both spellings of the message. The capital StatusCode must lead to the capital
  // Message, so 'Not today' is shown and not 'Internal'.
  answers(path, { StatusCode: 500, message: 'Internal', Message: 'Not today' });
  await tap('Save');
  expect(isShown('Not today')).toBe(true);
  await tap('Save');
  expect([isShown('Link saved successfully'), onView()]).toEqual([true, BELOW]);
  // The second body is the one that was accepted; it still holds the title and address typed
  // before the refusal.
  expect(bodies(path)[1]).toEqual({
    partType: 'SwitchBoardCreateAndUpdate',
    employeeId: 1101,
    insertByEmpId: 1101,
    name,
    description: 'rahim.example',
    remarks,
  });
});
