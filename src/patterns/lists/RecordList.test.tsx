import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { RecordList, type Empty } from './RecordList';

test.each<[Empty['from'], string[], string]>([
  ['start', [], 'This list could not be loaded.'],
  ['never', [], 'This list could not be loaded.'],
  ['start', ['Tea'], 'This may not be the latest.'],
])('a failed list that is empty from the %s, with %j, says "%s"', (from, rows, words) => {
  const retry = jest.fn();
  render(
    <NavigationContainer>
      <RecordList
        title="Orders"
        list={{ rows, busy: false, answered: true, failed: true, retry }}
        card={(row) => <CustomTextNew text={row} />}
        empty={{ from }}
      />
    </NavigationContainer>,
  );
  expect(screen.getByText(words)).toBeTruthy();
  expect(screen.queryByText('No data found')).toBeNull();
  expect(screen.queryAllByText('Tea')).toHaveLength(rows.length);
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(retry).toHaveBeenCalledTimes(1);
});
