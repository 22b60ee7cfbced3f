/*
 * Renders a whole list screen in a navigation container, with its load given as a plain object,
 * and reads what it says where rows are missing or stale. The first table covers loads that
 * failed, the second lists that were answered without rows.
 */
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
  // `getByRole` throws on two matches, so this also shows that the failure is told in one place,
  // not above the rows and in the empty list at once.
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(retry).toHaveBeenCalledTimes(1);
});

const shows = <CustomTextNew text="Create the first!" />;

// The text is trimmed first, so " tee " is quoted as "tee". A search displaces `shows`, but a list
// without `shows` keeps its default words.
test.each<[string, Empty, string, string]>([
  ['an empty list', { shows }, '', 'Create the first!'],
  ['a filtered list', { shows, isNarrowed: true }, '', 'Nothing found with this filter'],
  ['a searched list', { shows }, ' tee ', 'Nothing found for "tee"'],
  ['a searched list without words of its own', {}, 'tee', 'No data found'],
])('%s says what it knows', (_, empty, inputText, words) => {
  const search = { isSearch: true, inputText, setIsSearch: jest.fn(), setInputText: jest.fn() };
  render(
    <NavigationContainer>
      <RecordList
        title="Orders"
        list={{ rows: [], busy: false, answered: true, failed: false }}
        card={() => <CustomTextNew text="Tea" />}
        empty={empty}
        search={search}
      />
    </NavigationContainer>,
  );
  expect(screen.getByText(words)).toBeTruthy();
  expect(screen.queryAllByText('Create the first!')).toHaveLength(words.startsWith('C') ? 1 : 0);
});
