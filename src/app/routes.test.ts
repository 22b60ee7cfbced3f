import type { NavigationContainerRef, NavigationState } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { allAnswered, openApp } from '@testing/app';
import type { RouteName, To } from '@/patterns/screens';
import { NavigationService } from '@/session/NavigationService';
import { routes } from './routes';

/** Who opens a route that is not for farida, an employee of the client edition with every menu. */
const OPENED_BY: Partial<Record<RouteName, string>> = {
  EmpDrawer: 'omar',
  SupDrawer: 'ambertide',
};

const containers = jest.spyOn(NavigationService, 'setTopLevelNavigator');

/** The tabs and drawer screens inside the route on view, outer ones first. */
function innerScreens(state?: NavigationState): string[] {
  const inner = state?.routes[state.index]?.state as NavigationState | undefined;
  return inner ? [...inner.routeNames, ...innerScreens(inner)] : [];
}

async function expectItStands() {
  await allAnswered();
  // What a screen throws is on the console as well, and fails the test with its stack.
  expect(screen.queryByText('This screen could not be opened.')).toBeNull();
}

test.each(Object.keys(routes) as RouteName[])('%s opens without parameters', async (name) => {
  await openApp({ as: OPENED_BY[name] ?? 'farida', at: [name] as To });
  await expectItStands();

  const container = containers.mock.lastCall?.[0] as NavigationContainerRef<Record<string, never>>;
  for (const inner of innerScreens(container.getRootState())) {
    await act(async () => container.dispatch({ type: 'NAVIGATE', payload: { name: inner } }));
    await expectItStands();
  }
});
