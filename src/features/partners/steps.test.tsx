/*
 * Walks a partner through signing up, the status check and the national ID by pressing and typing
 * on the real screens, while a sandbox plays the server. Trouble is queued with `sandbox.next`
 * before the press that sends the request, and an answer that is `held` waits for
 * `sandbox.release`. What went out is read back from `bodies` and `sandbox.received`, and what was
 * kept from the draft and the root store. The later groups build on the earlier steps: the
 * national ID needs a registered partner whose status check has led there.
 */
import { act, fireEvent, screen, waitFor, userEvent } from '@testing-library/react-native';
import { allAnswered, onView, openLogin, see, tapOnly, type } from '@testing/app';
import { go, isShown, pickDay, tap, valueOf } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import { PermissionsAndroid } from 'react-native';
import { rootStore } from '@/store/RootStore';
import { readDraft, signOutPartner } from './draft';
import { registerPartner } from './operations';

/**
 * Pieces of request paths, which serve both to queue trouble and to look up what was sent.
 */
const [CHECK, TOKEN, UPDATE] = ['StatusCheck', 'LoginForPartner', 'PartnerRegistrationUpdate'];
/**
 * Answers for the system's dialog, which no test can press. Its last call is read below for the
 * title it was asked with.
 */
const permission = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('granted');

/**
 * Leaves it to the caller to say where NEXT should lead, as that depends on the user and on the
 * trouble queued before.
 */
async function checkStatus(user: string, password = 'quillmoran') {
  openLogin();
  await tap(/Check Status/);
  await type('User', user);
  await type('Password', password);
  await tap('NEXT');
}

/**
 * Goes past the form and its rules straight to the operation, so a password keeps the blanks that
 * `signUpRequest` would cut off.
 */
const register = (strPassword: string) =>
  registerPartner({
    strLoginEmail: 'a@b.co',
    strPassword,
    intPartnerTypeId: 1,
    strPartnerTypeName: 'Supplier',
    strMobileNumber: null,
    strMobileCountryCode: null,
  });

describe('signing up', () => {
  // Ends just before NEXT, so that a test can queue its trouble first. The partner type is picked
  // as Customer and then changed to Supplier, so a request with the old type would show.
  async function fillIn(mail: string, confirmed = 'Jute') {
    openLogin();
    await go(/ ?Register$/, 'Customer', 'Change Business Partner Type');
    fireEvent.press(screen.getAllByText('Supplier').at(-1)!);
    await tap("Let's Started");
    await type('Email', mail);
    await type('Password', 'Jute');
    await type('Confirm Password', confirmed);
  }

  // The first press registers and then hangs in the held check, with the success message already
  // on show. The second press falls into that gap and must send nothing.
  test('goes once, as the type picked last, however often it is pressed on the way', async () => {
    await fillIn('a@b.co');
    sandbox.next({ path: CHECK, do: 'stall', held: true });
    await tapOnly('NEXT');
    await see('Created successfully!');
    await tapOnly('NEXT');
    await waitFor(() => expect(bodies(CHECK)).toHaveLength(1));
    sandbox.release();
    await allAnswered();
    // Registration, status check and token, in this order. `toMatchObject` also compares the
    // length of a list, so a second registration would fail here.
    expect(bodies('Partner')).toMatchObject([
      { intPartnerTypeId: 1, strPartnerTypeName: 'Supplier', strLoginEmail: 'a@b.co' },
      { strMobileNumber: 'a@b.co', strPassword: 'Jute', intPartnerTypeId: 0 },
      { strLoginId: 'a@b.co', strPassword: 'Jute' },
    ]);
    // The mail address has come along to the status check, and one step back from there is the
    // login, not the form that was just sent.
    expect(screen.getByLabelText('User')).toHaveDisplayValue('a@b.co');
    await tap('Back');
    expect(onView()).toBe('Login');
  });

  // A lost answer doesn't tell whether the partner was stored, so the check decides. With both
  // unanswered the page stays and says so; the queued troubles are used up by then, and the second
  // press gets through.
  test.each([
    ['its answer is lost', [{ path: 'Registration', do: 'cut' }], 1],
    ['the check after it fails', [{ path: CHECK, do: 'dead' }], 1],
    [
      'neither is answered, and he presses again',
      [
        { path: 'Registration', do: 'cut' },
        { path: CHECK, do: 'dead' },
      ],
      2,
    ],
  ] as const)('leads on to the status check when %s', async (_, troubles, presses) => {
    await fillIn('a@b.co');
    troubles.forEach((trouble) => sandbox.next(trouble));
    await tap('NEXT');
    if (presses > 1) {
      await see(/^No answer from the server. You may be registered/);
      await tap('NEXT');
    }
    // No password is typed on this page, so the NEXT below gets on to the national ID only if the
    // password was handed over with the login.
    expect([onView(), valueOf('User')]).toEqual(['CustomerRegLogin', 'a@b.co']);
    await tap('NEXT');
    expect(onView()).toBe('CustomerRegNID');
  });

  // The last column counts the requests. The second row has two faults, and the mail address is
  // named because `faultOf` looks at it before the passwords. In the third, "jute" and "Jute"
  // differ by their case alone. The fourth passes these rules and is turned down by the server,
  // hence its one request.
  test.each([
    ['', 'Jute', undefined, 0],
    ['a@b.c', 'jute', 'Enter valid email', 0],
    ['a@b.co', 'jute', 'Password does not match', 0],
    ['NEW@partner.example', 'Jute', 'This email is already registered', 1],
  ])('as %p, confirmed by %p, stays and says %p', async (mail, confirmed, words, sent) => {
    await fillIn(mail, confirmed);
    await tap('NEXT');
    if (words) await see(words);
    expect(bodies('Partner')).toHaveLength(sent);
    expect(screen.getByLabelText('Confirm Password')).toHaveDisplayValue(confirmed);
  });
});

// 8801711000444 loses its 880, which leaves ten digits, and goes out with a zero in front. The
// other two have eleven and nine digits; `refusedNumber` objects to eleven alone, so nine are
// caught by `faultOf`.
test.each([
  ['8801711000444', '01711000444', undefined],
  ['17110004445', undefined, 'A mobile number has ten digits after +880'],
  ['171100044', undefined, 'A mobile number has ten digits after +880'],
])('the mobile number %p is registered as %p', async (typed, sent, words) => {
  openLogin();
  await go(/ ?Register$/, 'Customer', "Let's Started");
  await type('Moblie No.', typed);
  await type('Password', 'Jute');
  await type('Confirm Password', 'Jute');
  await tap('NEXT');
  if (words) await see(words);
  // Without a request the list is empty and `registered` is undefined, which is what the two
  // refused rows expect.
  const [registered] = bodies('Partner') as { strMobileNumber: string }[];
  expect(registered?.strMobileNumber).toBe(sent);
});

describe('the status check', () => {
  // The first row queues no trouble: there the server itself answers that it doesn't know the
  // user. The other two get no usable answer and so must not blame the password.
  test.each([
    [undefined, 'Invalid user or password'],
    ['dead', 'Something went worg!'],
    [401, 'Something went worg!'],
  ] as const)('that finds nobody (%p) says %p, and keeps no draft', async (trouble, words) => {
    if (trouble !== undefined) sandbox.next({ path: CHECK, do: trouble });
    await checkStatus('new@partner.example', 'wrong');
    await see(words);
    // A token may be asked for only after the check has found somebody.
    expect([onView(), rootStore.customerRegInfo, bodies(TOKEN)]).toEqual([
      'CustomerRegLogin',
      undefined,
      [],
    ]);
  });

  // The check alone decides which page opens. The token is a second request, and its failure
  // leaves null in the draft.
  test('opens the stage even without a token, but does not call that a success', async () => {
    sandbox.next({ path: TOKEN, do: 'fail' });
    await checkStatus('waiting@partner.example');
    expect([onView(), readDraft().token]).toEqual(['CustomerRegProfile', null]);
    expect(isShown('Login successfull!')).toBe(false);
  });

  // NEXT is pressed again with nothing typed in between, so login and password must outlast the
  // sign-out, while the company's name must not.
  test('is offered again after signing out, with the login and without the token', async () => {
    await checkStatus('waiting@partner.example');
    await tap('Log out');
    expect(readDraft()).toMatchObject({ token: null, header: { strCompanyName: null } });
    await tap('NEXT');
    expect(onView()).toBe('CustomerRegProfile');
    expect(sandbox.received().filter(({ headers }) => headers.authorization)).toEqual([]);
  });

  test('shows a password that is being typed, but none that was stored', async () => {
    // A function, since the field has to be looked up afresh after each step.
    const isHidden = () => screen.getByLabelText('Password').props.secureTextEntry;
    openLogin();
    await go(/Check Status/, 'Show characters');
    expect(isHidden()).toBe(false);
    await type('User', 'waiting@partner.example');
    await type('Password', 'quillmoran');
    await go('NEXT', 'Log out');
    expect([isHidden(), screen.queryByLabelText('Show characters')]).toEqual([true, null]);
  });

  // The user is typed with a blank at its end and the password with blanks around it; both stored
  // forms have to let him in.
  test.each(['Jute', ' Jute '])('takes a password that was stored as %p', async (stored) => {
    await register(stored);
    await checkStatus('a@b.co ', ' Jute ');
    expect(onView()).toBe('CustomerRegNID');
  });
});

describe('the national ID', () => {
  // Sends one status check already, which the counts further down include.
  beforeEach(async () => {
    await register('quillmoran');
    await checkStatus('a@b.co');
  });

  test('is photographed until it has a number; a smudged date has to be picked', async () => {
    // Permission is asked for before the photo button is pressed.
    expect(permission.mock.lastCall?.[1]?.title).toBe('Camera Permission');
    for (const card of ['unreadable', 'without a number', 'smudged date'] as const) {
      sandbox.play('layIdCard', card);
      await tap('Take NID Photo');
      if (card === 'without a number') await see(/^The card could not be read/);
    }
    // The date stays on show as it was read, but it doesn't count as one: Next sends no update
    // until a day is picked.
    await see('l5 J#n l9B');
    await tap('Next');
    expect([onView(), bodies(UPDATE)]).toEqual(['CustomerRegNID', []]);
    await pickDay('Birth Date', '1988-01-15');
    await tap('Next');
    await see('Updated successfully!');
    expect(bodies(UPDATE)).toMatchObject([
      { header: { strNidNumber: '6452918307', dteDateOfBirth: '1988-01-15T00:00:00.000Z' } },
    ]);
    expect([onView(), readDraft().header.intCurrentStageId]).toEqual(['CustomerRegForm', 2]);
    // After a successful update the page starts empty again, for the number as well as for the
    // smudged date.
    await tap('Back');
    expect([valueOf('NID No.'), isShown('l5 J#n l9B')]).toEqual(['', false]);
  });

  test('stays in the draft when its update fails', async () => {
    sandbox.next({ path: UPDATE, do: 'fail' });
    await go('Take NID Photo', 'Next');
    await see('Something Went Wrong!');
    expect(readDraft().header).toMatchObject({
      strNidNumber: '6452918307',
      strPartnerName: 'Md. Shafiqul Islam',
      dteDateOfBirth: '1988-01-15T00:00:00.000Z',
    });
  });

  // Back is pressed while the update is out, too, and the name is still there to be typed into
  // afterwards. Once the update has failed, the same "!" is accepted.
  test('takes no correction while its update is out, which would not be sent', async () => {
    sandbox.next({ path: UPDATE, do: 'fail', held: true });
    await tap('Take NID Photo');
    await tapOnly('Next');
    await waitFor(() => expect(bodies(UPDATE)).toHaveLength(1));
    await tapOnly('Back');
    const correct = () => userEvent.type(screen.getByLabelText('Full Name'), '!');
    await correct();
    expect(screen.getByLabelText('Full Name')).toHaveDisplayValue('Md. Shafiqul Islam');

    sandbox.release();
    await see('Something Went Wrong!');
    await correct();
    expect(screen.getByLabelText('Full Name')).toHaveDisplayValue('Md. Shafiqul Islam!');
  });

  // Holds the check that follows the update. It is the second one, after that of `beforeEach`, so
  // a count of two means that the update is through and the answer is pending.
  async function nextHeldAtTheCheck(answer?: object) {
    sandbox.next({
      path: CHECK,
      held: true,
      ...(answer ? { do: 'answer', answer } : { do: 'stall' }),
    });
    await tap('Take NID Photo');
    await tapOnly('Next');
    await waitFor(() => expect(bodies(CHECK)).toHaveLength(2));
  }

  test('costs nothing that is typed before it is read back, even with another password', async () => {
    // This header is copied before the photo is taken, so it is older than the draft it comes back
    // to.
    await nextHeldAtTheCheck({ header: { ...readDraft().header, strPassword: 'hashed anew' } });
    await type('Office Address', '3 Mill Road');
    sandbox.release();
    await see('Updated successfully!');
    await allAnswered();
    expect(screen.getByLabelText('Office Address')).toHaveDisplayValue('3 Mill Road');
  });

  test('brings no token back to a partner who has signed out meanwhile', async () => {
    await nextHeldAtTheCheck();
    // The sign-out falls between the request and its answer, which then must not write the token
    // or the registration back. `act` lets the mounted pages take in the change.
    await act(async () => signOutPartner());
    sandbox.release();
    await allAnswered();
    expect(readDraft()).toMatchObject({ token: null, header: { intRegistrationId: null } });
  });

  test("sends the partner's token to its own root and the ERP only, and never an employee's", async () => {
    // An employee is signed in beside the partner, so that his token is there to be sent by
    // mistake.
    await act(async () => rootStore.userInfoSave(sandbox.userRecord('omar')));
    await go('Take NID Photo', 'Skip', 'Add TIN');
    const seen = sandbox.received().map(({ root, headers }) => `${root} ${headers.authorization}`);
    // Pairs of server root and header, without repeats and sorted. "client undefined" comes from
    // the requests made before there was a token.
    expect([...new Set(seen)].sort()).toEqual([
      `client Bearer ${readDraft().token}`,
      'client undefined',
      `erp Bearer ${readDraft().token}`,
      `erp2 Bearer ${readDraft().token}`,
      'ocr undefined',
    ]);
  });

  test('leaves no token for the company form to send after a sign-out', async () => {
    await act(async () => signOutPartner());
    await tap('Skip');
    // The bank list proves that the company form did send a request; otherwise the empty list
    // below would show nothing.
    expect(sandbox.received('GETBankDDl')).toHaveLength(1);
    expect(sandbox.received().filter(({ headers }) => headers.authorization)).toEqual([]);
  });
});
