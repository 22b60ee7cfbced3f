/*
 * Mounts one field at a time in a real react-hook-form form and compares two sides of it: what the
 * screen shows and what the form holds. `drawField` builds that form, gives the field its binding,
 * and returns a reader for the value and a trigger for validation. The tests then type, paste,
 * press or fire native events, and look at both sides again. Fields are found by the one label
 * "Entry", so a test that draws a second field has to unmount the first. Refusals of figures are
 * read from the toast host drawn beside the field.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { leaveField, paste, retype, type } from '@testing/typing';
import type { ReactNode } from 'react';
import { useForm, type UseFormReturn } from 'react-hook-form';
import { DateDialogBox } from '@/platform/dateDialog';
import { ToastHost } from '../toast';
import { CustomDatePickerNew } from './CustomDatePickerNew';
import { CustomDropDownNew } from './CustomDropDownNew';
import { CustomInputNew } from './CustomInputNew';
import { CustomTimePickerNew } from './CustomTimePickerNew';
import { FigureInput } from './FigureInput';
import { emptiedUnless, isQuantity, notAbove, notBelowZero } from './figures';
import type { Guard } from './figures';
import { asColleague, type DropDownOption } from './options';
import { PasswordInput } from './PasswordInput';

/**
 * One entry type covers what the various fields write: text, a number, a date or a whole drop-down
 * record.
 */
type Values = { entry?: string | number | Date | DropDownOption };
type Form = UseFormReturn<Values>;
type Binding = Pick<Form, 'control' | 'setValue'> & { name: 'entry'; label: string };

/**
 * The form is created inside a component because `useForm` is a hook; the mock carries it out to
 * the test. Leaving out `entry` starts the field at undefined, which a required rule counts as
 * missing.
 */
function drawField(field: (binding: Binding) => ReactNode, entry?: Values['entry']) {
  const drawn = jest.fn<void, [Form]>();
  function OneField() {
    const form = useForm<Values>({ defaultValues: { entry } });
    drawn(form);
    return field({ name: 'entry', label: 'Entry', control: form.control, setValue: form.setValue });
  }
  render(<OneField />);
  const [form] = drawn.mock.lastCall!;
  // `getValues` asks the form at the moment of the call, so `value()` sees later edits although
  // `form` was taken from the first drawing. `trigger` updates error state, hence the `act`.
  return { value: () => form.getValues('entry'), check: () => act(() => form.trigger()) };
}

/**
 * A function, not a stored element: each call searches the current screen, also after an unmount
 * and a new drawing.
 */
const field = () => screen.getByLabelText('Entry');
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const required = { required: 'Needed' };
const RED_LINE = { borderBottomColor: 'red' };

describe('the text field', () => {
  test('offers a decimal point for numbers, and lets selected text show through', () => {
    drawField((binding) => <CustomInputNew {...binding} keyboardType="number-pad" />);
    expect(field().props).toMatchObject({
      keyboardType: 'decimal-pad',
      cursorColor: 'black',
      selectionColor: '#00000040',
    });
  });

  test('takes Bengali digits as numbers, and leaves them alone in a text', async () => {
    const number = drawField((binding) => (
      <CustomInputNew {...binding} keyboardType="number-pad" />
    ));
    await type('Entry', '১২৩.৫');
    expect(number.value()).toBe('123.5');
    screen.unmount();

    const text = drawField((binding) => <CustomInputNew {...binding} />);
    await type('Entry', 'বাড়ি ৭');
    expect(text.value()).toBe('বাড়ি ৭');
    screen.unmount();

    // The comma has to survive here. `asFigures` would take "101,102" for one grouped number and
    // give "101102", so a list of codes may have its digits translated but not its separators
    // removed.
    const codes = drawField((binding) => <CustomInputNew {...binding} inputMode="numeric" />);
    await type('Entry', '১০১,102');
    expect(codes.value()).toBe('101,102');
  });

  test('loses its red line with the first letter, and its message with the next check', async () => {
    const form = drawField((binding) => <CustomInputNew {...binding} rules={required} />);
    await form.check();
    expect(field()).toHaveStyle(RED_LINE);

    // `isMissing` needs an empty value as well as an error, so the first letter ends the red line.
    // The setter does not validate, so the error and its message stay until `check` runs again.
    await type('Entry', 'জ্বর');
    expect(form.value()).toBe('জ্বর');
    expect(field()).not.toHaveStyle(RED_LINE);
    expect(screen.getByText('Needed')).toBeOnTheScreen();

    await form.check();
    expect(screen.queryByText('Needed')).toBeNull();
  });

  // `onChange` gets the entry in place of the form, and this mock writes nothing back, which
  // amounts to a refusal. The display must then return to the form's 0, and show it as "0" and not
  // as an empty field.
  test("keeps the form's value, a 0 too, when the screen refuses an entry", async () => {
    const onChange = jest.fn();
    drawField((binding) => <CustomInputNew {...binding} onChange={onChange} />, 0);
    await paste('Entry', '-4');
    expect(onChange).toHaveBeenCalledWith('-4');
    expect(field()).toHaveDisplayValue('0');
  });

  test('hides a password until the eye is pressed, and writes without a setter', async () => {
    // Overrides the setter from the binding, so the entry can reach the form only through
    // `control`.
    const form = drawField((binding) => <PasswordInput {...binding} setValue={undefined} />);
    await type('Entry', 'ab&cd');
    expect(field()).toHaveProp('secureTextEntry', true);
    press('Show characters');
    expect(field()).toHaveProp('secureTextEntry', false);
    expect(form.value()).toBe('ab&cd');
  });
});

describe('a figure', () => {
  // `refuse` sees the text after each edit, and `proposed` is a figure suggested by the app. The
  // toast host has to be drawn too, or the words of a refusal would appear nowhere.
  const draw = (refuse?: Guard, entry = '', proposed?: string) =>
    drawField(
      (binding) => (
        <>
          <FigureInput {...binding} {...{ refuse, proposed }} rules={required} />
          <ToastHost />
        </>
      ),
      entry,
    );

  // `kept` puts back the text from before the entry and brings its own words; `emptied` clears the
  // field and leaves the words to `unfit`, which quotes the refused text.
  const kept = (limit: number) => notAbove(limit, { field: 'kept', say: 'Too many' });
  const emptied = (limit: number) => emptiedUnless((text) => Number(text) <= limit);

  // Columns: text at the start, keys, guard, text left over, words shown. With a limit of 420.5,
  // "4" and "42" pass, "425" is refused and empties the field, and ".75" arrives within
  // `LATE_KEYS` and is dropped. "1,200" is judged only once its last 0 makes it 1200, as "1,20" is
  // no figure yet. Typing "10" behind "12" gives "121", so 12 comes back. ".0" is not above 0, but
  // `isZero` lets it through on the way to ".05".
  test.each([
    ['', '45', kept(40), '', 'Too many'],
    ['', '41.5', kept(40), '', 'Too many'],
    ['12', '10', kept(40), '12', 'Too many'],
    ['', '40', kept(40), '40', undefined],
    ['', '425.75', emptied(420.5), '', '"425" is too high'],
    ['420.5', '415', emptied(420.5), '', '"420.54" is too high'],
    ['', '1,200', emptied(1000), '', '"1200" is too high'],
    ['', '.5', emptied(0.3), '', '".5" is too high'],
    ['', '.05', emptiedUnless(isQuantity), '.05', undefined],
    ['', '0.05', emptiedUnless(isQuantity), '0.05', undefined],
    ['', '-45', notBelowZero({ field: 'kept' }), '', '"-4" is too low'],
  ])('that begins with %p and is typed on as %p', async (before, keys, guard, left, said) => {
    const form = draw(guard, before);
    await type('Entry', keys);
    expect(form.value()).toBe(left);
    // Comparing the whole list also proves that the late keys raise no second toast.
    const refusals = screen.queryAllByText(/\btoo\b/i).map(({ props }) => props.children);
    expect(refusals).toEqual(said ? [said] : []);

    // A new focus runs `begin`, which resets `endedAt`; otherwise these keys could still count as
    // late ones. The figure .1 fits each guard in the table.
    await retype('Entry', '.1');
    expect(form.value()).toBe('.1');
  });

  // 45 is still above 30, but it is shorter than 450, which was itself refused, so `isShortened`
  // lets it be written. Adding a 1 to the 4 makes 41, which is longer and over the limit, so the 4
  // returns.
  test('above a limit that has sunk meanwhile can be shortened key by key', async () => {
    const form = draw(kept(30), '450');
    for (const left of ['45', '4']) {
      await paste('Entry', left);
      expect(form.value()).toBe(left);
    }
    await type('Entry', '1');
    expect([form.value(), screen.queryByText('Too many')]).toEqual(['4', expect.anything()]);
  });

  // An undefined figure means that the text stays as entered and is named in a message. Groups may
  // have two digits, as in 1,25,000, but the last needs three, so "145,5" is not joined. Typed key
  // by key, "1,000,000" is already "1000" when its second comma comes, and "1000,000" still reads
  // as grouped.
  test.each([
    ['1,200', '1200'],
    ['12 000', '12000'],
    ['1,25,000.50', '125000.50'],
    ['১২,৫০০', '12500'],
    ['1,000,000', '1000000'],
    ['145,5', undefined],
    ['0,125', undefined],
    ['1.2.3', undefined],
    ['4O', undefined],
    ['.', undefined],
  ])('typed or pasted as %p is %p, or is named before it is sent', async (text, figure) => {
    const form = draw();
    // Typing passes through each unfinished text, pasting brings the whole at once; both have to
    // end alike.
    for (const enter of [type, paste]) {
      await retype('Entry', '');
      await enter('Entry', text);
      await form.check();
      expect(form.value()).toBe(figure ?? text);
      expect(screen.queryByText(`"${text}" is not a number`) === null).toBe(figure !== undefined);
    }
  });

  test('is named as the field is left, too, and no longer once it is one', async () => {
    draw();
    await type('Entry', '145,5');
    // No complaint while the cursor is in the field: "145,5" may still become 145,500.
    expect(screen.queryByText(/is not a number/)).toBeNull();
    act(leaveField);
    expect(screen.getByText('"145,5" is not a number')).toBeOnTheScreen();
    expect(field()).toHaveStyle(RED_LINE);
    await retype('Entry', '145.5');
    act(leaveField);
    expect(screen.queryByText(/is not a number/)).toBeNull();
  });

  test('that has to be above 0 may pass a 0 on its way, but not end as one', async () => {
    const form = draw(emptiedUnless(isQuantity), '2000');
    // The focus makes `begin` remember "2000". Without it `useEntry` would not regard the field as
    // being edited.
    fireEvent(field(), 'focus');
    // The 2 is taken away, and a 1 put there.
    for (const text of ['000', '1000']) fireEvent(field(), 'changeText', text);
    expect(form.value()).toBe('1000');

    // A lone 0 is written, but `tooLow` is set while the field has focus. Leaving it runs `end`,
    // which writes the empty text.
    await retype('Entry', '0');
    await form.check();
    expect(screen.getByText('"0" is too low')).toBeOnTheScreen();
    act(leaveField);
    expect(form.value()).toBe('');
  });

  // The 2 takes the place of the proposed 6; added behind it, it would make 62 and be refused.
  // Once the user has typed, further keys are appended, giving 2.5.
  test('that the app proposes is replaced, and one that was typed goes on', async () => {
    const form = draw(kept(6), '6', '6');
    await type('Entry', '2');
    expect(form.value()).toBe('2');
    await type('Entry', '.5');
    expect(form.value()).toBe('2.5');
  });

  test('that was refused is never handed to the screen', async () => {
    const onChange = jest.fn();
    drawField((binding) => <FigureInput {...binding} refuse={emptied(10)} onChange={onChange} />);
    for (const text of ['4', '40']) await paste('Entry', text);
    // The refused 40 reaches the screen as the empty text that replaces it.
    expect(onChange.mock.calls).toEqual([['4'], ['']]);
  });
});

describe('the drop-down', () => {
  test('writes the whole record, closes, and drops its complaint at once', async () => {
    // The label has 33 characters and is shown by its first 30 and three dots. `sbuId` stands for
    // extra data that must reach the form with the pick.
    const unit = { value: 4, label: 'Quillmoran Cement Company Limited', sbuId: 58 };
    const form = drawField((binding) => (
      <CustomDropDownNew {...binding} rules={required} data={[unit]} />
    ));
    await form.check();
    expect(screen.getByText('Needed')).toBeOnTheScreen();

    fireEvent.press(field());
    press(unit.label);
    expect(form.value()).toEqual(unit);
    expect(screen.getByText('Quillmoran Cement Company Limi...')).toBeOnTheScreen();
    // The open list shows the full label, so its absence proves that the list has closed.
    expect(screen.queryByText(unit.label)).toBeNull();
    // No `check` runs in between: unlike in the text field, the pick itself removes the message.
    expect(screen.queryByText('Needed')).toBeNull();
    expect(field()).not.toHaveStyle(RED_LINE);
  });

  test('tells colleagues of one name apart, also once one is chosen', () => {
    const data = [7, 8].map((value) =>
      asColleague({ value, label: 'Mohammad Shafiqul Islam' }, 'Executive'),
    );
    const form = drawField((binding) => <CustomDropDownNew {...binding} data={data} />);
    fireEvent.press(field());
    fireEvent.press(screen.getByText('[8] Executive'));
    // A partial match, because the stored record also carries its `hint`.
    expect(form.value()).toMatchObject({ value: 8, label: 'Mohammad Shafiqul Islam' });
    // Only the name is cut. The hint stays whole, since it alone tells the two apart.
    expect(screen.getByText('Mohammad Shafiqul... [8] Executive')).toBeOnTheScreen();
  });

  test('offers also what has no id', () => {
    // The cast is needed because the type demands a `value`.
    const options = [{ label: 'Unknown' }, { value: 4, label: 'Known' }] as DropDownOption[];
    const form = drawField((binding) => <CustomDropDownNew {...binding} data={options} />);
    fireEvent.press(field());
    press('Unknown');
    expect(form.value()).toEqual({ label: 'Unknown' });
  });

  test.each([undefined, null])('shows no %p in place of a colleague’s id', (value) => {
    const colleague = { value, label: 'Jamal Hossain' } as unknown as DropDownOption;
    // `orText` turns either value into the empty text, so `asColleague` leaves out the brackets
    // and the hint is empty or just "Driver".
    const data = [asColleague(colleague), asColleague(colleague, 'Driver')];
    drawField((binding) => <CustomDropDownNew {...binding} data={data} />);
    fireEvent.press(field());
    expect(screen.getAllByText('Jamal Hossain')).toHaveLength(2);
    expect(screen.getByText('Driver')).toBeOnTheScreen();
    expect(screen.queryByText(/\[/)).toBeNull();
  });

  // An empty list is a result and is announced as one; undefined data makes no such claim.
  test.each([
    [[], true],
    [undefined, false],
  ])('with %p as data says that nothing was found: %p', (data, says) => {
    const form = drawField((binding) => <CustomDropDownNew {...binding} data={data} />);
    fireEvent.press(field());
    expect(screen.queryByText('No Data Found') !== null).toBe(says);
    press('Dismiss');
    expect(screen.queryByLabelText('Choices')).toBeNull();
    expect(form.value()).toBeUndefined();
  });
});

test('a date is offered within its bounds, and written as midnight UTC', () => {
  const form = drawField(
    (binding) => <CustomDatePickerNew {...binding} minimumDate="2026-03-02T23:30:00" />,
    '2026-03-04T00:00:00',
  );
  // The minimum loses its time of day, and a maximum is set although the field was given none.
  const offered = { day: '2026-03-04', min: '2026-03-02', max: '4050-02-01' };
  expect(screen.UNSAFE_getByType(DateDialogBox).props).toMatchObject(offered);

  fireEvent(field(), 'pick', '2026-03-05');
  // The stored moment is the same in any time zone the tests run in.
  expect(form.value()).toEqual(new Date('2026-03-05T00:00:00Z'));
  expect(screen.getByText('05 Mar, 2026')).toBeOnTheScreen();
});

test('a time is written with AM or PM', () => {
  const form = drawField((binding) => <CustomTimePickerNew {...binding} />);
  fireEvent(field(), 'pick', '15:30');
  // The form holds text, not a date: (15 + 11) % 12 + 1 is 3, and an hour from 12 on is PM.
  expect(form.value()).toBe('3:30 PM');
});
