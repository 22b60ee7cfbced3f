import { clock } from '@/platform/clock';
import { notifications } from '@/platform/notifications';
import { push } from '@/platform/push';
import type { PushMessage } from '@/platform/push/types';
import { rootStore } from '@/store/RootStore';
import { whoIsIn } from '@/store/whoIsIn';
import { shellRoute } from '../edition';
import { NavigationService } from '../NavigationService';

type Rules = { wait: number; opens: Record<string, keyof ReactNavigation.RootParamList> };

const AT_LAUNCH: Rules = {
  wait: 3000,
  opens: {
    Default: 'NotificationIndex',
    Leave: 'LeaveNewApprovalDetails',
    Movement: 'MovementNewApprovalDetails',
  },
};

const WHILE_RUNNING: Rules = {
  wait: 1500,
  opens: { ...AT_LAUNCH.opens, FoodCorner: 'CafeteriaManageIndex' },
};

const LOOK_AGAIN = 250;

/**
 * Opens the screen of each pressed notification, also of the one that started the app, but only for
 * the person who was signed in at the press. Answers a function that stops it.
 */
export function followPresses() {
  let callOff = () => {};
  let isStopped = false;

  function follow(message: PushMessage | undefined, { wait, opens }: Rules) {
    const leaveDetails = message?.data;
    const key = leaveDetails?.routeName?.trim() ?? '';
    const route = Object.hasOwn(opens, key) ? opens[key] : undefined;
    const presser = whoIsIn();
    if (!route || !presser || !shellRoute(rootStore.user)) return;

    const open = () => {
      if (whoIsIn() !== presser) return;
      // On a slow start the Loader is still there, and would take the screen away with it.
      const stack = NavigationService.openRoutes();
      if (stack.length === 0 || stack.includes('Loader')) callOff = clock.later(LOOK_AGAIN, open);
      else NavigationService.navigate(route, { leaveDetails });
    };
    callOff(); // the last press wins
    callOff = clock.later(wait, open);
  }

  follow(notifications.takeLaunchPress(), AT_LAUNCH);
  void push.takeLaunchPress().then((message) => isStopped || follow(message, AT_LAUNCH));
  const stops = [notifications, push].map((shower) =>
    shower.onPress((message) => follow(message, WHILE_RUNNING)),
  );
  return () => {
    isStopped = true;
    stops.forEach((stop) => stop());
    callOff();
  };
}
