import { readFileSync } from 'node:fs';
import type { NavigationContainerRef, NavigationState } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { allAnswered, openApp } from '@testing/app';
import type { RouteName, To } from '@/patterns/screens';
import { NavigationService } from '@/session/NavigationService';
import { routes } from './routes';

const blocks = readFileSync(require.resolve('./routes'), 'utf8').split('\n\n');
const supplierPortal = blocks.find((block) => block.includes(' SupDrawer:'));

/** Farida, of the client edition, has every menu; the other two shells are not hers. */
function userOf(name: RouteName) {
  if (supplierPortal?.includes(` ${name}:`)) return 'ambertide';
  return name === 'EmpDrawer' ? 'omar' : 'farida';
}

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
  await openApp({ as: userOf(name), at: [name] as To });
  await expectItStands();

  const container = containers.mock.lastCall?.[0] as NavigationContainerRef<Record<string, never>>;
  for (const inner of innerScreens(container.getRootState())) {
    await act(async () => container.dispatch({ type: 'NAVIGATE', payload: { name: inner } }));
    await expectItStands();
  }
});
