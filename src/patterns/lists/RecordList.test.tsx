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

test.each([
  [{}, '', 'Create the first!'],
  [{ isNarrowed: true }, '', 'Nothing found with this filter'],
  [{}, ' tee ', 'Nothing found for "tee"'],
])('an empty list with %j, searched for %j, says "%s"', (narrowed, inputText, words) => {
  const search = { isSearch: true, inputText, setIsSearch: jest.fn(), setInputText: jest.fn() };
  render(
    <NavigationContainer>
      <RecordList
        title="Orders"
        list={{ rows: [], busy: false, answered: true, failed: false }}
        card={() => <CustomTextNew text="Tea" />}
        empty={{ ...narrowed, shows: <CustomTextNew text="Create the first!" /> }}
        search={search}
      />
    </NavigationContainer>,
  );
  expect(screen.getByText(words)).toBeTruthy();
  expect(screen.queryAllByText('Create the first!')).toHaveLength(words.startsWith('C') ? 1 : 0);
});
