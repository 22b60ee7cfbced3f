import { asList } from '@/network/answers';
import { judge } from '@/network/judge';
import { askRenewal } from '@/network/renewal';
import { clock } from '@/platform/clock';
import { onLineChange } from '@/platform/connection';
import { notifications } from '@/platform/notifications';
import { plainStore } from '@/platform/plainStore';
import { push } from '@/platform/push';
import type { UserInfo } from '@/store/models/user';
import { rootStore } from '@/store/RootStore';
import { whoIsIn } from '@/store/whoIsIn';
import {
  createFCMToken,
  deleteDeviceFCM,
  deleteDeviceIdForMultipleId,
  getPushNotificationDeviceId,
  type PushDeviceRegistration,
} from './operations';

/** The push token that was last seen on this device. */
const KEPT = 'fcmtoken';

/** The push token that the server is known to hold for the signed-in user. */
let confirmed: string | undefined;

let lastJob = Promise.resolve();

// One user's removal names the same device as the next one's registration, so neither may overtake
// the other. Failures are told to nobody: the next showing of a shell tries again.
const inTurn = (job: () => Promise<void>) => (lastJob = lastJob.then(job).catch(() => {}));

/** Done when the server has been told all that was begun so far. */
export const pushSettled = () => lastJob;

/** Sees to it that this device gets the signed-in employee's messages, and nobody else's. */
export async function registerForPush() {
  const asker = whoIsIn();
  if (!asker || !(await notifications.requestPermission().catch(() => false))) return;
  const isStillIn = () => whoIsIn() === asker;

  await inTurn(async () => {
    const token = await push.token();
    if (!token || token === confirmed || !isStillIn()) return;

    const kept = plainStore.get(KEPT);
    if (kept && kept !== token) {
      const isRemoved = judge(await deleteDeviceFCM(kept)).is === 'done';
      if (!isRemoved || !isStillIn()) return;
    }
    plainStore.set(KEPT, token);

    if ((await claimDevice(token, isStillIn)) && isStillIn()) confirmed = token;
  });
}

/**
 * Answers whether the server now holds this device for this employee alone. It stops where the
 * employee leaves, or the rest would go out with the next one's token.
 */
async function claimDevice(token: string, isStillIn: () => boolean) {
  const { intEmployeeId } = rootStore.user;
  const answer = await getPushNotificationDeviceId(token);
  if (!Array.isArray(answer) || !isStillIn()) return false;
  const holders = asList<PushDeviceRegistration>(answer)
    .filter((row) => row.strDeviceId === token)
    .map((row) => row.intEmployeeId);

  const isHeld = holders.includes(intEmployeeId) || (await register(token, isStillIn));
  if (!isStillIn()) return false;
  if (holders.every((holder) => holder === intEmployeeId)) return isHeld;
  const dropped = await deleteDeviceIdForMultipleId(token, intEmployeeId);
  return isHeld && judge(dropped).is === 'done';
}

async function register(token: string, isStillIn: () => boolean) {
  const { intEmployeeId } = rootStore.user;
  if (intEmployeeId === null || intEmployeeId === 0) return true; // messages go to employees only
  const registration = {
    intId: 0,
    intEmployeeId,
    strDeviceId: token,
    dteCreatedAt: clock.serverNow().toISOString(),
    isActive: true,
  };
  const send = async () => judge(await createFCMToken(registration)).is === 'done';
  return (await send()) || (isStillIn() && send());
}

/** False once somebody has signed out here, whatever the servers have heard of it. */
export const isRegistered = () => plainStore.get(KEPT) !== undefined;

/** Stops the messages of a user who is leaving. Call it before the stores are emptied. */
export function unregisterFromPush(user: UserInfo) {
  const kept = plainStore.get(KEPT);
  confirmed = undefined;

  async function remove() {
    const current = await push.token().catch(() => undefined);
    const token = kept ?? current;
    if (!token) return true;

    const first = await deleteDeviceIdForMultipleId.as(user)(token, user.intEmployeeId);
    // With an expired access token the removal would be refused, and the messages would go on.
    const leaving = first === 401 ? { ...user, ...(await askRenewal(user)).tokens } : user;
    const answer = await deleteDeviceFCM.as(leaving)(token);
    if (current && current !== token) await deleteDeviceFCM.as(leaving)(current);
    return judge(answer).is !== 'none';
  }

  return inTurn(async () => {
    if (user.token && !(await remove())) tryLater(remove);
  });
}

/** The removal that the servers have not heard of. It takes the old user's token, so no restart keeps it. */
let removal: (() => Promise<void>) | undefined;

function tryLater(remove: () => Promise<boolean>) {
  const stop = onLineChange((isBack) => {
    if (isBack) void removal?.();
  });
  removal = () => {
    stop();
    removal = undefined;
    return inTurn(async () => {
      // Whoever is in by now has the phone registered anew, and everybody else removed.
      if (!whoIsIn() && !(await remove())) tryLater(remove);
    });
  };
}

/** For a message that shows that the servers still know the phone. */
export const removeAgain = async () => removal?.();
