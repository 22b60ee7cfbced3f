/*
 * Renders the boxes, texts, icons and the screen container, and checks what comes out: which of
 * several styles wins, when something is a button, and what is drawn for odd input. Layout,
 * keyboard and pull events are sent by hand, since no real window is there to cause them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, RefreshControl, StyleSheet, Text } from 'react-native';
import { Column } from './Column';
import { ContainerNew } from './ContainerNew';
import { CustomTextNew } from './CustomTextNew';
import { Icon } from './Icon';
import { Row } from './Row';
import { COLORS } from './theme';

// Runs after a failed test too, so that the fake timers of the pull test do not reach the next
// one.
afterEach(() => jest.useRealTimers());

describe('which style wins', () => {
  // Width, padding and direction clash with what a card row sets, `alignSelf` with what a column
  // sets. The row sets no gap, so its 3 comes through.
  const own = {
    width: 10,
    padding: 1,
    flexDirection: 'column',
    alignSelf: 'center',
    gap: 3,
  } as const;

  test.each([
    [
      "a row's settings and card look over its own style",
      <Row key="" testID="it" isCard rowStyle={own} />,
      { width: '100%', padding: 16, flexDirection: 'row', gap: 3 },
    ],
    [
      "a column's alignment over its own style, which keeps a width that nothing else sets",
      <Column key="" testID="it" colStyle={own} />,
      { width: 10, alignSelf: 'flex-start' },
    ],
  ])('%s', (_, element, style) => {
    render(element);
    expect(StyleSheet.flatten(screen.getByTestId('it').props.style)).toMatchObject(style);
  });

  // `toEqual`, unlike `toMatchObject` above, also fails on a setting left over, such as the card's
  // padding of 16.
  test.each([
    ['style of a row', <Row key="" testID="it" isCard style={{ gap: 1 }} />, { gap: 1 }],
    ['style of a column', <Column key="" testID="it" isEmpty style={{ gap: 1 }} />, { gap: 1 }],
    [
      'style of a text',
      <CustomTextNew key="" testID="it" text="a" style={{ gap: 1 }} />,
      { gap: 1 },
    ],
    [
      'txtStyle',
      <CustomTextNew
        key=""
        testID="it"
        text="a"
        txtColor="red"
        txtSize={9}
        txtStyle={{ gap: 1 }}
      />,
      { color: COLORS.textNewColor, gap: 1 },
    ],
  ])('%s replaces the settings', (_, element, style) => {
    render(element);
    expect(StyleSheet.flatten(screen.getByTestId('it').props.style)).toEqual(style);
  });

  // The button sets `bottom` and the colour itself, so 0 and red lose; the width of 92% clashes
  // with nothing and stays.
  test("the floating button's place and colour over the screen's style, which can only add", () => {
    const style = { width: '92%', bottom: 0, backgroundColor: 'red' } as const;
    render(<ContainerNew isFloatBottomButton singleFloatBtmBtnStyle={style} />);
    expect(screen.getByRole('button', { name: 'Add' })).toHaveStyle({
      width: '92%',
      bottom: 60,
      backgroundColor: COLORS.primary,
    });
  });
});

// `screen` follows the latest `render`, so the button that is pressed belongs to the second box.
test.each([Row, Column])('a box is a button only with isPressOn off', (Box) => {
  const onCardPress = jest.fn();
  render(<Box onCardPress={onCardPress} />);
  expect(screen.queryByRole('button')).toBeNull();
  render(<Box onCardPress={onCardPress} isPressOn={false} />);
  fireEvent.press(screen.getByRole('button'));
  expect(onCardPress).toHaveBeenCalledTimes(1);
});

// The number 0 draws nothing, not even the icons, while the string '0' is a text like others.
// Blanks around a text are cut off, and `rightIcon` comes before the text.
test.each([
  [0, []],
  ['0', ['right', '0', 'lef']],
  [' Rahim ', ['right', 'Rahim', 'lef']],
])('the text %p draws %p', (text, drawn) => {
  render(<CustomTextNew text={text} rightIcon={<Text>right</Text>} lefIcon={<Text>lef</Text>} />);
  expect(screen.queryAllByText(/./).map(({ children }) => children[0])).toEqual(drawn);
});

// Every plain object inherits a `constructor`, so a careless table lookup would find one; the name
// has to end as a bullet without a font family.
test.each([
  ['luggage', 'material'],
  ['questioncircleo', 'material'],
  ['qrcode-scan', 'community'],
  ['constructor', undefined],
])('the icon %p comes from the set %p', (name, fontFamily) => {
  render(<Icon name={name} />);
  const glyph = screen.getByText(fontFamily ? /[^•]/ : '•', { includeHiddenElements: true });
  expect(StyleSheet.flatten<{ fontFamily?: string }>(glyph.props.style).fontFamily).toBe(
    fontFamily,
  );
});

test('the bottom buttons make way for the keyboard', () => {
  render(<ContainerNew isFloatBottomButton isBottomDoubleButton />);
  act(() => DeviceEventEmitter.emit('keyboardDidShow', {}));
  expect(screen.queryAllByRole('button')).toHaveLength(0);
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(screen.queryAllByRole('button')).toHaveLength(3);
});

test('a floating button stands over the footer', () => {
  render(<ContainerNew isFloatBottomButton footer={<Text>Total</Text>} />);
  const footer = screen.getByText('Total').parent!;
  // Hands in the height that a real layout would measure: a footer of 80 puts the button at 92,
  // which leaves 12 between them.
  fireEvent(footer, 'layout', { nativeEvent: { layout: { height: 80 } } });
  expect(screen.getByRole('button', { name: 'Add' })).toHaveStyle({ bottom: 92 });
});

test('a pull reloads after half a second, and its spinner does not wait for the answer', () => {
  jest.useFakeTimers();
  const steps: unknown[] = [];
  // The promise never settles, so the final `false` cannot have waited for it. Its executor runs
  // at the call, which puts 'reload' into the steps at that moment.
  const apiCall = () => new Promise(() => steps.push('reload'));
  render(<ContainerNew setRefresh={(on) => steps.push(on)} apiCall={apiCall} />);
  fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
  jest.advanceTimersByTime(499);
  expect(steps).toEqual([true]);
  jest.advanceTimersByTime(1);
  expect(steps).toEqual([true, 'reload', false]);
});

// The second case is an array that holds an empty object; the outer brackets are the table's row.
// React throws when it is given a plain object to draw, so the component has to sort these out
// first.
test.each([[{ name: 'Tea' }], [[{}]]])('a text draws nothing for the record %j', (record) => {
  render(<CustomTextNew text={record as never} />);
  expect(screen.toJSON()).toBeNull();
});
