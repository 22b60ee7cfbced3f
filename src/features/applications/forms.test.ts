/*
 * Tests the application forms through their descriptions: first values, visible fields, side
 * effects and refusals. `filled` plays the user. It starts from a stored row, or from {} for a new
 * application, applies labelled entries one after the other, and returns the final values with a
 * few questions that can be asked of them. Small helpers build the entries, and each table of
 * cases then checks one rule. The order of entries matters, because one entry can clear or compute
 * what another field holds.
 */
import type { FieldValues } from 'react-hook-form';
import { subjectOf } from '@/session/subject';
import type { ApplicationKind } from '@/patterns/applications/kind';
import type { Edition } from '@/session/edition';
import { nobody } from '@/store/models/user';
import { dateFormater, pickedDay } from '@/ui/format/dates';
import { adjustment } from './adjustment/adjustment';
import { iou } from './iou/iou';
import { leave } from './leave/leave';
import { loan } from './loan/loan';
import { movement } from './movement/movement';
import { overtime } from './overtime/overtime';

type Entry = [label: string, entered: string];

const option = (label: string) => ({ value: 40, label });
const TYPES = ['Casual Leave', 'Sick Leave', 'EARN LEAVE/annual leave', 'Medical Leave'].map(
  option,
);

/** Fills a form in by its labels, without drawing it. */
function filled<Row, Values extends FieldValues>(
  kind: ApplicationKind<Row, Values>,
  edition: Edition,
  row: Row,
  entries: Entry[],
) {
  const filing = { user: nobody, who: subjectOf(undefined, nobody), edition, row };
  let values = kind.form.values(filing);

  // The fields are built anew at each lookup, because the values so far decide which of them
  // exist. Entries that are false or carry `props` are dropped, and an entry that is itself a list
  // of inputs is spread out.
  const inputCalled = (label: string) =>
    kind.form
      .fields({
        ...filing,
        values,
        types: { data: TYPES, busy: false },
        set: () => {},
        document: false,
      })
      .flatMap((field) => (field === false || 'props' in field ? [] : field))
      .find((input) => input.label === label);
  // A choice has either fixed options or loaded ones; for the loaded ones `TYPES` is passed in
  // above.
  function optionsOf(label: string) {
    const input = inputCalled(label);
    return input?.as === 'choice' ? (input.options ?? input.from?.data) : undefined;
  }

  for (const [label, entered] of entries) {
    const input = inputCalled(label);
    const chosen = optionsOf(label)?.find((one) => one.label === entered);
    // A label that is not on show, or an option that is not offered, stops the test here.
    // Otherwise a misspelt case would quietly check a form that was never filled in.
    if (!input || (input.as === 'choice' && !chosen)) throw new Error(`No ${label} ${entered}`);
    values = {
      ...values,
      [input.name]: input.as === 'date' ? pickedDay(entered) : (chosen ?? entered),
    };
    // Runs after the entry itself is stored, so that `sets` works from the new value and may
    // overwrite other fields.
    values = { ...values, ...input.sets?.(values) };
  }
  // These functions look at the form as it stands after the last entry.
  return {
    values,
    shows: (label: string) => inputCalled(label) !== undefined,
    firstOffered: (label: string) => optionsOf(label)?.[0]?.label,
    earliest(label: string) {
      const input = inputCalled(label);
      return input?.as === 'date' ? dateFormater(input.earliest) : undefined;
    },
    refusal: kind.form.refuse?.({ ...filing, values, fileId: 0 }),
  };
}

/**
 * Takes single digits only: days(5, 6) runs from 2026-03-05 to 2026-03-06, while a 10 would be
 * written as "010".
 */
const days = (from: number, to: number): Entry[] => [
  ['From Date', `2026-03-0${from}`],
  ['To Date', `2026-03-0${to}`],
];
const leaveOf = (edition: Edition, type: string, ...entries: Entry[]) =>
  filled(leave, edition, {}, [['Leave Type', type], ...entries]);

// Part of a day can be asked for only when the leave is one day long: from the 5th to the 5th, but
// not to the 6th. The edition decides which field appears, and on zub the leave type has a say
// too.
test.each<[Edition, string, number, string[]]>([
  ['client', 'Casual Leave', 5, []],
  ['shared', 'Casual Leave', 5, ['Leave Length']],
  ['shared', 'Casual Leave', 6, []],
  ['zub', 'Casual Leave', 5, ['Start Time']],
  ['zub', 'Casual Leave', 6, []],
  ['zub', 'Medical Leave', 5, []],
])('on %s, %s from the 5th to the %ith also asks for %p', (edition, type, to, asked) => {
  const { shows } = leaveOf(edition, type, ...days(5, to));
  expect(['Leave Length', 'Half Day Time', 'Start Time'].filter(shows)).toEqual(asked);
});

// The first end on offer lies four hours after the start for casual leave, two for sick leave and
// half an hour for earned leave. Sick leave from 4:30 PM would end at 6:30 PM, and nothing is
// offered.
test.each([
  ['Casual Leave', '9:00 AM', '1:00 PM'],
  ['Casual Leave', '2:00 PM', '6:00 PM'],
  ['Sick Leave', '10:30 AM', '12:30 PM'],
  ['Sick Leave', '4:30 PM', undefined],
  ['EARN LEAVE/annual leave', '9:00 AM', '9:30 AM'],
])('%s from %s ends at %s at the earliest', (type, start, end) => {
  const form = leaveOf('zub', type, ...days(5, 5), ['Start Time', start]);
  expect(form.firstOffered('End Time')).toBe(end);
});

// From 9:00 AM to 1:30 PM makes 4.5 hours. A reason leaves that alone, a new start drops the end,
// and a new type or day drops the start as well. Only the listed keys are compared.
test.each<[Entry, object]>([
  [['Reason', 'Errand'], { totalHours: '4.5' }],
  [['Start Time', '10:00 AM'], { endTime: null, totalHours: '' }],
  [['Leave Type', 'Sick Leave'], { startTime: null, endTime: null, totalHours: '' }],
  [['To Date', '2026-03-06'], { startTime: null, totalHours: '' }],
  [['From Date', '2026-03-04'], { toDate: '', startTime: null, totalHours: '' }],
])('after 9:00 AM to 1:30 PM, %p leaves %p', (next, left) => {
  const hours: Entry[] = [
    ['Start Time', '9:00 AM'],
    ['End Time', '1:30 PM'],
  ];
  expect(leaveOf('zub', 'Casual Leave', ...days(5, 5), ...hours, next).values).toMatchObject(left);
});

const amount = (text: string): Entry => ['Loan Amount', text];
const count = (text: string): Entry => ['Installment No.', text];
const interest = (text: string): Entry => ['Interest (%)', text];
const stored = { loanAmount: 1200, numberOfInstallment: 12, numberOfInstallmentAmount: 100 };

// Without interest, 1000 over 4 gives 250.00. With 10 percent, 1100 over 8 gives 137.5. A count
// entered after the interest divides the bare amount again. A share below 1, such as 8 over 10,
// leaves the field empty, as does a count of 0.
test.each<[string, object, Entry[]]>([
  ['250.00', {}, [amount('1000'), count('4')]],
  ['', {}, [count('4'), amount('1000')]],
  ['', {}, [amount('8'), count('10')]],
  ['137.5', {}, [amount('1000'), count('8'), interest('10')]],
  ['125', {}, [amount('1000'), count('8'), interest('0')]],
  ['250.00', {}, [amount('1000'), count('8'), interest('10'), count('4')]],
  ['', {}, [amount('1000'), interest('10')]],
  ['', {}, [amount('1000'), count('0'), interest('10')]],
  ['200.00', stored, [amount('2400')]],
  ['200.00', stored, [count('6')]],
  ['', stored, [amount(''), amount('2400')]],
  ['', stored, [amount('24x')]],
])('an instalment is %p for %j after %j', (instalment, row, entries) => {
  expect(filled(loan, 'shared', row, entries).values.amountPerInst).toBe(instalment);
});

const NO_AMOUNT = 'Amount should be positive number.';
const BACKWARDS = 'Invalid date duration';
/**
 * Both days are the 5th unless `to` says otherwise, so the amount alone is under test.
 */
const iouOf = (text: string, to = 5) =>
  filled(iou, 'client', {}, [...days(5, to), ['IOU Amount (BDT)', text]]);
const storedIou = { dteFromDate: '2026-03-05T00:00:00', numIOUAmount: 5 };
const halfDay: Entry[] = [...days(5, 5), ['Leave Length', 'Half Day']];

// The forms are filled in while this table is built, before the first case runs; a case only
// compares the refusal. Undefined means that the form may be sent.
test.each([
  [
    'a half day that grew',
    leaveOf('shared', 'Casual Leave', ...halfDay, ['To Date', '2026-03-06']),
    undefined,
  ],
  [
    'a leave that ends before it starts',
    leaveOf('client', 'Casual Leave', ...days(5, 4)),
    BACKWARDS,
  ],
  ['such a movement', filled(movement, 'client', {}, days(5, 4)), BACKWARDS],
  ['such an IOU', iouOf('5', 4), BACKWARDS],
  [
    'a picked end on the stored first day',
    filled(iou, 'client', storedIou, [['To Date', '2026-03-05']]),
    undefined,
  ],
  ['an IOU of 0', iouOf('0'), undefined],
  ['an IOU below 0', iouOf('-5'), NO_AMOUNT],
  ['an IOU with a comma', iouOf('1,000'), NO_AMOUNT],
  ['an IOU of blanks', iouOf(' '), NO_AMOUNT],
  [
    'no instalments',
    filled(loan, 'client', stored, [count('0'), ['Amount Per Install', '5']]),
    NO_AMOUNT,
  ],
  ['a loan that needs no guarantors', filled(loan, 'client', stored, []), undefined],
  ['overtime in words', filled(overtime, 'client', {}, [['Overtime Hour', 'two']]), NO_AMOUNT],
  ['an adjustment of no day', filled(adjustment, 'client', {}, []), 'Something went wrong.'],
])('refusal of %s', (_, form, refusal) => expect(form.refusal).toBe(refusal));

const storedFrom = '2026-03-05T00:00:00';

// A stored start limits the To Date of a leave. For a movement or an IOU the limit stays empty
// until a start is picked in the form.
test.each([
  ['a stored leave', filled(leave, 'client', { AppliedFromDate: storedFrom }, []), '2026-03-05'],
  ['a stored movement', filled(movement, 'client', { FromDate: storedFrom }, []), ''],
  ['a stored IOU', filled(iou, 'client', storedIou, []), ''],
  ['a movement with a picked start', filled(movement, 'client', {}, days(6, 7)), '2026-03-06'],
  ['an IOU with a picked start', filled(iou, 'client', storedIou, days(6, 7)), '2026-03-06'],
])('the earliest To Date of %s', (_, form, day) => {
  expect(form.earliest('To Date')).toBe(day);
});
