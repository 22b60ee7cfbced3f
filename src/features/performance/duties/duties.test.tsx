/*
 * Runs the four duty screens against the sandbox and checks the exact bodies they send. The main
 * concern is that one change carries the duty's other marks along unchanged, also when presses
 * come quickly, a load fails or a save is refused. The last group does the same for reports, where
 * ticked reasons and the comment travel as one list.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, type } from '@testing/app';
import { go, isShown, openScreen, queries, tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';
import type { JdData } from './operations';

/**
 * `SAVE` and `LOAD` pick out requests by path, both to line up an answer and to read what was
 * sent.
 */
const SAVE = 'SaveEmployeeJobDescriptionReact';
const LOAD = 'EmployeeJobDescriptionDetails';

/** As the opener may have held it for a while: its marks must not be used. */
const jdData: JdData = {
  roleID: 401,
  jd: { jdId: 412, jobDescription: 'Prepare the monthly report', reaction: 'dislike' },
};

/**
 * The marks the server holds for duty 412, as a save has to send them. Each test spreads its one
 * change over these.
 */
const marks = {
  jid: 412,
  reaction: '',
  employeeID: 1101,
  isBookmark: false,
  eisenhowerMatrix: 'Schedule',
  responsibilityMatrix: 'Responsible',
};

const open = (...at: To) => openScreen('rahim', ...at);

test('a duty of the list takes one mark at a time, and the others go along', async () => {
  await open('JobDescriptionIndex');
  // Takes the second duty on the list.
  const report = (name: string) => screen.getAllByLabelText(name)[1]!;
  // Both presses fall into one `act`, so the star is pressed before the like has been saved. Only
  // the like may be sent.
  await act(async () => {
    fireEvent.press(report('Like'));
    fireEvent.press(report('Add star'));
  });
  await allAnswered();
  for (const name of ['Dislike', 'Add star']) {
    await act(async () => fireEvent.press(report(name)));
    await allAnswered();
  }
  // Taking back a reaction sends an empty one, while the star set just before stays true.
  await tap('Take back dislike');
  const disliked = { ...marks, reaction: 'dislike' };
  expect(bodies(SAVE)).toEqual([
    { ...marks, reaction: 'like' },
    disliked,
    { ...disliked, isBookmark: true },
    { ...marks, isBookmark: true },
  ]);
  // `toEqual` ignores the order of keys, so the order is compared on its own.
  expect(Object.keys(bodies(SAVE)[0] as object)).toEqual(Object.keys(marks));

  sandbox.next({ path: SAVE, do: 'refuse' });
  await tap('Remove star');
  // A refused save must leave the star as it was.
  expect([isShown('Try again'), screen.getAllByLabelText('Remove star').length]).toEqual([true, 1]);
});

test('nothing is saved before the duty has loaded, but it is loaded again', async () => {
  // Only the first load fails. The press below triggers a second one, which succeeds.
  sandbox.next({ path: LOAD, do: 'fail' });
  await open('JobDescriptionDetails', { jdData });
  expect([isShown('Prepare the monthly report'), screen.getAllByText('N/A').length]).toEqual([
    true,
    9,
  ]);
  await tap('Dislike');
  expect([isShown('Try again'), isShown('JR-101'), bodies(SAVE)]).toEqual([true, true, []]);
  await tap('Dislike');
  // The duty in the route already says 'dislike'. Had that been used, this press would have taken
  // the dislike back instead of setting it.
  expect(bodies(SAVE)).toEqual([{ ...marks, reaction: 'dislike' }]);
  expect(queries(LOAD)[0]).toBe('employeeId=1101&empRoleId=401&jdId=412');
});

test('the matrix starts empty, and keeps the stored mark of a group without a choice', async () => {
  await open('JobDescriptitonMatrix', { jdData });
  // The second press on 'Delegate' clears the choice, so Save finds nothing to send.
  await go('Delegate', 'Delegate', 'Save');
  expect([isShown('Please Select Eisenhower or Responsibility matrix'), bodies(SAVE)]).toEqual([
    true,
    [],
  ]);
  await tap('Inform After');
  sandbox.next({ path: SAVE, do: 'fail' });
  await tap('Save');
  expect([isShown('Try again'), onView()]).toEqual([true, 'JobDescriptitonMatrix']);
  await tap('Save');
  expect([isShown('Saved successfully'), onView()]).toEqual([true, BELOW]);
  // The second body is the one that was accepted. 'Schedule' is still in it, although no priority
  // was chosen.
  expect(bodies(SAVE)[1]).toEqual({ ...marks, responsibilityMatrix: 'Inform After' });
});

test('the matrix takes no other choice while one is sent', async () => {
  await open('JobDescriptitonMatrix', { jdData });
  await tap('Delegate');
  // `held` keeps the answer back until `release`, so 'Do First' is pressed while the save is still
  // waiting.
  sandbox.next({ path: SAVE, do: 'fail', held: true });
  for (const name of ['Save', 'Do First'])
    await act(async () => fireEvent.press(screen.getByText(name)));
  sandbox.release();
  await allAnswered();
  expect(screen.getByRole('radio', { name: 'Delegate' })).toBeChecked();
});

describe('a report', () => {
  const SEND = 'SaveEmployeeReportAgainstJD';
  // One line as the server gets it. The comment has `reportId` 0, and `autoId` 0 stands for a line
  // not stored before.
  const line = (reportId: number, report: string) => ({
    autoId: 0,
    employeeId: 1101,
    empRoleId: 401,
    jdId: 412,
    reportId,
    report,
  });

  test('needs a reason, is kept when refused, and comes back to be changed', async () => {
    await open('ReportJobDescription', { jdData });
    expect(isShown('Prepare the monthly report')).toBe(true);
    await type('Add Any Comments', 'Twice!');
    await tap('Submit');
    // A comment without a ticked reason is not sent.
    expect([isShown('Please Select at least one report'), bodies(SEND)]).toEqual([true, []]);

    await go('It appears twice', 'It is out of date');
    sandbox.next({ path: SEND, do: 'fail' });
    await tap('Submit');
    expect([isShown('Try again'), onView()]).toEqual([true, 'ReportJobDescription']);
    // The ticks and the comment outlive the failed attempt, so a second press sends them without
    // any new input.
    await tap('Submit');
    expect([isShown('Report submitted successfully'), onView()]).toEqual([true, BELOW]);
    // Reasons come first, in the order of the list, and the comment last.
    const sent = [line(3, 'It appears twice'), line(5, 'It is out of date'), line(0, 'Twice!')];
    expect(bodies(SEND).at(-1)).toEqual(sent);
    expect(Object.keys((bodies(SEND).at(-1) as object[])[0]!)).toEqual(Object.keys(sent[0]!));
  });

  test('of before is filled in, and what is unticked is left out', async () => {
    // The comment's line comes first in the answer, to show that it is found by its id and not by
    // its place.
    sandbox.next({
      path: 'GetReportListAgainstJD',
      do: 'answer',
      answer: [
        { ...line(0, 'Twice!'), autoId: 77 },
        { ...line(3, 'It appears twice'), autoId: 78, isCheck: true },
        { ...line(5, 'It is out of date'), autoId: 79, isCheck: true },
      ],
    });
    await open('ReportJobDescription', { jdData });
    expect(screen.getByLabelText('Add Any Comments')).toHaveDisplayValue('Twice!');
    // This reason was stored as ticked, so one press unticks it.
    await go('It is out of date', 'Submit');
    // The remaining lines keep their stored ids 78 and 77, and `isCheck` is not sent along.
    expect(bodies(SEND)).toEqual([
      [
        { ...line(3, 'It appears twice'), autoId: 78 },
        { ...line(0, 'Twice!'), autoId: 77 },
      ],
    ]);
  });
});
