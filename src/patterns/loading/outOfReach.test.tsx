/*
 * Draws two rows through `RecordList`, takes one out of reach, and collects which presses still
 * get through: before, after, and once a second answer with equal rows is drawn.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { putOutOfReach } from './outOfReach';
import { RecordList } from '../lists/RecordList';

test('a decided row takes no press until a fresh answer, and the others do', () => {
  const open = jest.fn();
  // Each call makes new objects, as rows are dated by identity: the second Tea equals the first,
  // but counts from after the change.
  const answer = () => [{ name: 'Tea' }, { name: 'Rice' }];
  const list = (rows: { name: string }[]) => (
    <NavigationContainer>
      <RecordList
        title="Orders"
        list={{ rows, busy: false, answered: true, failed: false }}
        card={({ name }) => (
          <Card onPress={() => open(name)}>
            <CustomTextNew text={name} />
          </Card>
        )}
      />
    </NavigationContainer>
  );
  const pressAll = () => {
    open.mockClear();
    // `hidden` finds the text also in a row that is hidden from accessibility.
    for (const name of ['Tea', 'Rice']) fireEvent.press(screen.getByText(name, { hidden: true }));
    return open.mock.calls.flat();
  };

  const rows = answer();
  render(list(rows));
  expect(pressAll()).toEqual(['Tea', 'Rice']);
  act(() => putOutOfReach([rows[0]]));
  expect(pressAll()).toEqual(['Rice']);
  screen.rerender(list(answer()));
  expect(pressAll()).toEqual(['Tea', 'Rice']);
});
