import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { useForm, type UseFormReturn } from 'react-hook-form';
import { DateDialogBox } from '@/platform/dateDialog';
import { ToastHost } from '../toast';
import { CustomDatePickerNew } from './CustomDatePickerNew';
import { CustomDropDownNew } from './CustomDropDownNew';
import { CustomInputNew } from './CustomInputNew';
import { CustomTimePickerNew } from './CustomTimePickerNew';
import { FigureInput } from './FigureInput';
import { anyText, emptiedUnless, figuresOnly, notBelowZero } from './figures';
import { GuardedInput, type Guard } from './GuardedInput';
import { asColleague, type DropDownOption } from './options';
import { PasswordInput } from './PasswordInput';

type Values = { entry?: string | number | Date | DropDownOption };
type Form = UseFormReturn<Values>;
type Binding = Pick<Form, 'control' | 'setValue'> & { name: 'entry'; label: string };

function drawField(field: (binding: Binding) => ReactNode, entry?: Values['entry']) {
  const drawn = jest.fn<void, [Form]>();
  function OneField() {
    const form = useForm<Values>({ defaultValues: { entry } });
    drawn(form);
    return field({ name: 'entry', label: 'Entry', control: form.control, setValue: form.setValue });
  }
  render(<OneField />);
  const [form] = drawn.mock.lastCall!;
  return { value: () => form.getValues('entry'), check: () => act(() => form.trigger()) };
}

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

  test('takes Bengali digits as numbers, and leaves them alone in a text', () => {
    const number = drawField((binding) => (
      <CustomInputNew {...binding} keyboardType="number-pad" />
    ));
    fireEvent.changeText(field(), '১২৩.৫');
    expect(number.value()).toBe('123.5');
    screen.unmount();

    const text = drawField((binding) => <CustomInputNew {...binding} />);
    fireEvent.changeText(field(), 'বাড়ি ৭');
    expect(text.value()).toBe('বাড়ি ৭');
    screen.unmount();

    const codes = drawField((binding) => <CustomInputNew {...binding} inputMode="numeric" />);
    fireEvent.changeText(field(), '১০১,102');
    expect(codes.value()).toBe('101,102');
  });

  test('loses its red line with the first letter, and its message with the next check', async () => {
    const form = drawField((binding) => <CustomInputNew {...binding} rules={required} />);
    await form.check();
    expect(field()).toHaveStyle(RED_LINE);

    fireEvent.changeText(field(), 'জ্বর');
    expect(form.value()).toBe('জ্বর');
    expect(field()).not.toHaveStyle(RED_LINE);
    expect(screen.getByText('Needed')).toBeOnTheScreen();

    await form.check();
    expect(screen.queryByText('Needed')).toBeNull();
  });

  test("keeps the form's value, a 0 too, when the screen refuses an entry", () => {
    const onChange = jest.fn();
    drawField((binding) => <CustomInputNew {...binding} onChange={onChange} />, 0);
    fireEvent.changeText(field(), '-4');
    expect(onChange).toHaveBeenCalledWith('-4');
    expect(field()).toHaveDisplayValue('0');
  });

  test('hides a password until the eye is pressed, and writes without a setter', () => {
    const form = drawField((binding) => <PasswordInput {...binding} setValue={undefined} />);
    fireEvent.changeText(field(), 'ab&cd');
    expect(field()).toHaveProp('secureTextEntry', true);
    press('Show characters');
    expect(field()).toHaveProp('secureTextEntry', false);
    expect(form.value()).toBe('ab&cd');
  });
});

describe('the guarded field', () => {
  const refuse: Guard = (text) => {
    if (Number(text) < 0) return { field: 'emptied' };
    return Number(text) > 10 ? { field: 'kept', say: 'Too many', tone: 'warning' } : undefined;
  };

  test.each([
    ['9.', '9.', false],
    ['', '', false],
    ['12', '1', true],
    ['-1', '', false],
  ])('typing %p over "1" leaves %p', (typed, left, isSaid) => {
    const form = drawField(
      (binding) => (
        <>
          <GuardedInput {...binding} refuse={refuse} />
          <ToastHost />
        </>
      ),
      '1',
    );
    fireEvent.changeText(field(), typed);
    expect(form.value()).toBe(left);
    expect(field()).toHaveDisplayValue(left);
    expect(screen.queryByTestId('toast-warning') !== null).toBe(isSaid);
  });

  const below2000 = emptiedUnless((text) => Number(text) > 0 && Number(text) < 2000);

  test.each([
    ['12 000', figuresOnly, '12000'],
    ['12,000', figuresOnly, '12000'],
    ['1,200', below2000, '1200'],
    ['.05', below2000, '.05'],
    ['2000', below2000, ''],
  ])('letter by letter, %p ends as the number meant', (typed, guard, left) => {
    const form = drawField((binding) => <GuardedInput {...binding} refuse={guard} />, '');
    for (const letter of typed) {
      fireEvent.changeText(field(), (field().props.value as string) + letter);
    }
    expect(form.value()).toBe(left);
  });

  test.each([
    ['12,500', undefined, '12500'],
    ['1,25,000.50', undefined, '125000.50'],
    ['১২,৫০০', undefined, '12500'],
    ['7,5', undefined, ''],
    ['-4', notBelowZero({ field: 'kept' }), ''],
    ['-', notBelowZero({ field: 'emptied' }), ''],
    ['7,5', notBelowZero({ field: 'kept' }, anyText), '7,5'],
    ['1000,000', anyText, '1000000'],
  ])('pasted whole into a field for a number, %p ends as it is meant', (text, guard, left) => {
    const form = drawField((binding) => <FigureInput {...binding} refuse={guard} />, '');
    fireEvent.changeText(field(), text);
    expect(form.value()).toBe(left);
  });

  test('a "-" that is kept out leaves the way free for the digits', () => {
    const guard = notBelowZero({ field: 'kept' });
    const form = drawField((binding) => <FigureInput {...binding} refuse={guard} />, '');
    for (const letter of '-45') {
      fireEvent.changeText(field(), (field().props.value as string) + letter);
    }
    expect(form.value()).toBe('45');
  });

  test('never hands a refused text to the screen', () => {
    const onChange = jest.fn();
    drawField((binding) => <GuardedInput {...binding} refuse={refuse} onChange={onChange} />);
    for (const text of ['4', '-4']) fireEvent.changeText(field(), text);
    expect(onChange.mock.calls).toEqual([['4'], ['']]);
  });

  test('is missing once it has been emptied', async () => {
    const form = drawField(
      (binding) => <GuardedInput {...binding} rules={required} refuse={refuse} />,
      '4',
    );
    fireEvent.changeText(field(), '-4');
    await form.check();
    expect(field()).toHaveStyle(RED_LINE);
  });
});

describe('the drop-down', () => {
  test('writes the whole record, closes, and drops its complaint at once', async () => {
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
    expect(screen.queryByText(unit.label)).toBeNull();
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
    expect(form.value()).toMatchObject({ value: 8, label: 'Mohammad Shafiqul Islam' });
    expect(screen.getByText('Mohammad Shafiqul... [8] Executive')).toBeOnTheScreen();
  });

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
  const offered = { day: '2026-03-04', min: '2026-03-02', max: '4050-02-01' };
  expect(screen.UNSAFE_getByType(DateDialogBox).props).toMatchObject(offered);

  fireEvent(field(), 'pick', '2026-03-05');
  expect(form.value()).toEqual(new Date('2026-03-05T00:00:00Z'));
  expect(screen.getByText('05 Mar, 2026')).toBeOnTheScreen();
});

test('a time is written with AM or PM', () => {
  const form = drawField((binding) => <CustomTimePickerNew {...binding} />);
  fireEvent(field(), 'pick', '15:30');
  expect(form.value()).toBe('3:30 PM');
});
