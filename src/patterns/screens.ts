import { NavigationRouteContext, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { reaction } from 'mobx';
import { use, useCallback } from 'react';
import { whoIsIn } from '@/store/whoIsIn';
import { raiseShields } from '@/ui/layers/PressShield';

type Opened = ReactNavigation.RootParamList;
type Routes = { [Name in keyof Opened]: Opened[Name] };

export type RouteName = keyof Routes;
type RootNavigation = NativeStackNavigationProp<Routes>;

/**
 * What a screen is given. `ScreenProps<{ taskId: number }>` has to be opened with a task's id, and
 * still has to stand its absence: `params` is always a record, but any of its fields may be missing.
 */
export type ScreenProps<Params = undefined> = {
  route: { params: Partial<NonNullable<Params>> };
  navigation: RootNavigation;
  /** Never given. From it the route table learns what openers have to pass. */
  opensWith?: [Params];
};

/** A route with its parameters, as data: `['PDFViewer', { fileId, fileName }]`. */
export type To = {
  [Name in RouteName]: undefined extends Routes[Name]
    ? readonly [Name, Routes[Name]?]
    : readonly [Name, Routes[Name]];
}[RouteName];

export const useRootNavigation = () => useNavigation<RootNavigation>();

/**
 * Asks before work is thrown away, and runs `leave` after a yes. It answers whether there was anything to
 * ask. `after` is what the pressed button does besides; the phone's back key has none.
 */
export type LeaveQuestion = (leave: () => void, after?: () => void) => boolean;

/** Of the screens with these routes' keys: see `useLeaveQuestion`. */
export const leaveQuestions = new Set<readonly [screen: string | undefined, LeaveQuestion]>();

/** Whether one of a screen's questions stands in the way. Its own come before its `Page`'s, as with the back key. */
export const isAskedFirst = (screen: string | undefined, ...way: Parameters<LeaveQuestion>) =>
  [...leaveQuestions].reverse().some(([of, ask]) => of === screen && ask(...way));

/** What is being sent, and from which route's screen. Where leaving that takes a question meanwhile, it `asks`. */
export const underWay = new Set<{ screen?: string; asks?: boolean }>();

/** The screens whose last entry got no answer: it may have been saved. */
export const inDoubt = new Set<string>();

// What somebody leaves behind never ends: see `whileIn`.
reaction(whoIsIn, () => {
  underWay.clear();
  inDoubt.clear();
});

/** Sends what is no `useAction`, so that "Log Out" asks meanwhile. Leaving the screen does not. */
export async function sending<Result>(work: () => Promise<Result>) {
  const mine = {};
  underWay.add(mine);
  try {
    return await work();
  } finally {
    underWay.delete(mine);
  }
}

/** What outlives its screen and was never sent, such as a recording: each tells whether there is any. */
export const unsentWork = new Set<() => boolean>();

export const holdsUnsentWork = () => [...unsentWork].some((holds) => holds());

/** Answers a function by which the app closes this screen, as its work is done: it asks nothing. */
export function useCloseScreen() {
  const navigation = useRootNavigation();
  return () => {
    // A second press finds the screen on its way out, and must not close the one below as well.
    if (!navigation.isFocused()) return;
    raiseShields(); // nor open the drawer, whose button lies where the arrow was
    navigation.goBack();
  };
}

/** For the user's way out: the same, and then `after`. It asks first where something would be lost. */
export function useGoBack(after?: () => void) {
  const navigation = useRootNavigation();
  const close = useCloseScreen();
  const key = use(NavigationRouteContext)?.key;
  return () => {
    if (!navigation.isFocused()) return;
    function leave() {
      close();
      after?.();
    }
    if (!isAskedFirst(key, leave, after)) leave();
  };
}

/** Answers a function that opens a `To`. */
export function useOpen() {
  const navigation = useRootNavigation();
  return useCallback(
    // A `To` has been checked where it was written; its union is too wide to check again.
    (to: To) => (navigation.navigate as (...to: readonly unknown[]) => void)(...to),
    [navigation],
  );
}
