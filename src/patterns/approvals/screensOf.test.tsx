/*
 * Runs the screens that `screensOf` makes inside a real navigator, against a sandbox that is told
 * its answers by path and records what it receives. One test follows a decision from the list to
 * the body of its request, the other takes the back key through a selection. Both set up the
 * answers and the user before they render.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';
import { press, see } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { rootStore } from '@/store/RootStore';
import type { ApprovalKind } from './kind';
import { screensOf } from './screensOf';

type Place = { id: number; name: string };

/** As unlike a leave as an approval gets: nobody's own, with its own id field and its own piece. */
const place: ApprovalKind<Place> = {
  paths: { list: '/Places/Waiting', decision: '/Places/Decide' },
  filter: () => ({ applicationStatus: 'pending' }),
  idOf: (row) => row.id,
  idField: 'locationId',
  list: {
    title: 'Places',
    // Has no `what`, so the card takes these lines as they are. The tests find the row by this
    // text.
    card: ({ name }) => ({ name, lines: ['North'] }),
  },
  details: {
    route: 'AssignedLocationApprovalDetails',
    title: 'Place',
    Below: ({ row }) => <Text>Map of {row.name}</Text>,
  },
};

const Stack = createNativeStackNavigator();

test.each<[string, ApprovalKind<Place>]>([
  ['never asks', place],
  [
    'asks in its list only',
    { ...place, noun: 'Place', details: { ...place.details, asks: false } },
  ],
])('a kind that %s is decided by one press on its details', async (_, kind) => {
  const [List, Details] = screensOf(kind, 'place');
  const answer = { listData: [{ id: 7, name: 'Depot' }] };
  // One answer for each of the three list requests that are awaited below.
  sandbox.next({ path: kind.paths.list, do: 'answer', answer, times: 3 });
  sandbox.next({ path: kind.paths.decision, do: 'answer', answer: 'Approved' });
  rootStore.userInfoSave(sandbox.userRecord('nadia'));
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="list" component={List as never} />
        <Stack.Screen name={kind.details.route} component={Details as never} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

  fireEvent.press(await see('North'));
  await see('Map of Depot');
  // No dialog is answered after this press, so a kind that asked a question here would send
  // nothing and fail the test.
  await press('Approve');
  await waitFor(() => expect(sandbox.received(kind.paths.list)).toHaveLength(3));
  // Lets the last load finish, so that nothing is still running when the requests are examined.
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());

  const sent = sandbox.received(kind.paths.decision).map(({ body }) => body);
  // The outer array holds the requests, the inner one the decisions in a request: exactly one of
  // each was sent.
  expect(sent).toMatchObject([[{ locationId: 7, isReject: false }]]);
  // `toMatchObject` lets extra fields pass, so the absence of the usual id needs its own check.
  expect(sent).not.toHaveProperty('0.0.applicationId');
});

test('the back key ends a selection, and only then closes the list', async () => {
  // Without `choose` the rows have no long press, and no selection could begin.
  const list = { ...place.list, choose: 'count' as const };
  const [List] = screensOf({ ...place, list }, 'place');
  const answer = { listData: [{ id: 7, name: 'Depot' }] };
  sandbox.next({ path: place.paths.list, do: 'answer', answer });
  rootStore.userInfoSave(sandbox.userRecord('nadia'));
  // The list starts on top of another screen, so that the back key has somewhere to go.
  const routes = [{ name: 'below' }, { name: 'list' }];
  render(
    <NavigationContainer initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="below">{() => <Text>Menu</Text>}</Stack.Screen>
        <Stack.Screen name="list" component={List as never} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const pressBackKey = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));

  fireEvent(await see('North'), 'longPress');
  await see('Approve');
  await pressBackKey();
  // "Approve" stands only in the selection bar, so its absence shows that the selection has ended.
  expect(screen.queryByText('Approve')).toBeNull();
  await see('North');
  await pressBackKey();
  expect(screen.queryByText('North')).toBeNull();
  // Ending the selection by the back key did not load the list again.
  expect(sandbox.received(place.paths.list)).toHaveLength(1);
});
