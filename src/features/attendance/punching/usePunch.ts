import { useRef, useState } from 'react';
import { judge, type Outcome } from '@/network/judge';
import { uploadFile } from '@/patterns/files/uploadFile';
import { useAsking, type Attempt } from '@/patterns/loading/useAsking';
import { useList } from '@/patterns/loading/useLoad';
import { hasLocationPermission } from '@/patterns/position/position';
import type { Here } from '@/patterns/position/useWhereabouts';
import { useLatest } from '@/patterns/useLatest';
import { hasCameraPermission } from '@/platform/cameraPermission';
import { clock } from '@/platform/clock';
import { pickPicture } from '@/platform/pickPicture';
import { subjectOf, type EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { whileIn } from '@/store/whoIsIn';
import { raiseShields } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';
import { attendanceStatus, getAttendanceSetup, type RemoteAttendancePunch } from './operations';
import type { Moment, Twin, Visit } from './twins';
import { useOnePunch } from './useOnePunch';

const LIVE_PHOTO = { tableReferrence: 'RemoteAttendance', documentTypeId: 32 };
/** The status whose next punch is a check-out. */
const CHECKED_IN = 'AO';
/** Milliseconds after the answer in which a press is still meant for the button's old word. */
const LATE_PRESS = 1000;
/** For so long nobody else is taken to have punched: a manager, or the employee on another phone. */
const STAYS_TRUE = 5000;

const UNCONFIRMED = 'The punch was not confirmed. Please check the list before you try again.';
const NO_LINE = 'The server cannot be reached. Nothing was recorded.';
const NO_CAMERA = 'Allow the camera: a photo is needed.';
const NO_PHOTO = 'The photo could not be sent. Nothing was recorded.';

function warn(text: string): undefined {
  showToast(text, 'error');
}

/** The set-up, the day's punches, whether the next one is a check-out, and the way to make it. */
export function usePunch(twin: Twin, acting: EmployeeActingData | undefined, here: Here) {
  const user = useUser();
  const subject = subjectOf(acting, user);
  const who = twin.whoOf(subject, user);
  const whose = JSON.stringify([twin.isMarket, who.employeeId]);
  const again = [who];

  const setups = useList(() => getAttendanceSetup(who.accountId, who.unitId), { again });
  const setup = useLatest(setups.rows[0]);
  const momentNow = (): Moment => ({ who, setup: setup.current, ...here.now() });

  const onePunch = useOnePunch(whose);
  // List and status wait for an earlier screen's punch: nothing else would tell this one of it.
  const enabled = !onePunch.isFromEarlierScreen;
  const list = useList(() => twin.list(who), { again, enabled, bad: 'keep' });

  const [status, setStatus] = useState<{ whose: string; isIn: boolean }>();
  const isIn = status?.whose === whose && status.isIn;
  const heard = useRef({ whose: '', isIn: false, at: -Infinity });
  function hear(nowIn: boolean) {
    if (nowIn !== heard.current.isIn) raiseShields(); // the word turns under the finger
    heard.current = { whose, isIn: nowIn, at: clock.moment().getTime() };
    setStatus({ whose, isIn: nowIn });
  }
  const queryBy =
    (bodyOf: (moment: Moment) => RemoteAttendancePunch): Attempt =>
    async (_, isLatest) => {
      const { is, text } = judge(await attendanceStatus(bodyOf(momentNow())));
      if (isLatest() && is === 'done') hear(text === CHECKED_IN);
      if (isLatest() && is === 'refused' && twin.tellsRefusedQuery) showToast(text, 'error');
      return is === 'done';
    };
  // Asked once more when the set-up turns out to want the phone named.
  const refresh = [setups.rows[0]?.isDeviceRegNeed === true];
  const { ask } = useAsking(queryBy(twin.query), { again, refresh, enabled });
  const reload = (query = twin.query) => void Promise.all([list.reload(), ask(queryBy(query))]);

  /** `isInDoubt`: it went unanswered, and may have arrived all the same, even late. */
  const lastPunch = useRef({ isInDoubt: false, endedAt: -Infinity });

  /** Whether the punch would do what the button said when it was pressed, and not the opposite. */
  async function isStillMeant(photoId = 0) {
    const { isInDoubt } = lastPunch.current;
    const age = Math.abs(clock.moment().getTime() - heard.current.at);
    if (isInDoubt || heard.current.whose !== whose || age > STAYS_TRUE) {
      const { is, text } = judge(await attendanceStatus(twin.query(momentNow())));
      if (is !== 'done') {
        // A server that answers, but not with the status, must not keep anybody from punching.
        // Nor does one lost answer cost the photo: before it, the status was known.
        if ((is !== 'none' || photoId !== 0) && !isInDoubt) return true;
        warn(isInDoubt ? UNCONFIRMED : NO_LINE);
        return false;
      }
      lastPunch.current.isInDoubt = false;
      hear(text === CHECKED_IN);
    }
    if (heard.current.isIn === isIn) return true;
    lastPunch.current.endedAt = clock.moment().getTime();
    showToast(isIn ? 'Not checked in any more.' : 'Already checked in.', 'warning');
    void list.reload();
    return false;
  }

  /** The stored photo's id. Only backing out of the camera ends the punch without a word. */
  async function livePhoto() {
    if (!(await hasCameraPermission())) return warn(NO_CAMERA);
    const photo = await pickPicture('camera');
    if (!photo) return undefined;
    const stored = await uploadFile(twin.creatorOf(subject, user), LIVE_PHOTO, photo);
    return stored ? stored.globalFileUrlId : warn(NO_PHOTO);
  }

  /** From the press to the punch that is to be sent; nothing when there is none. */
  async function prepare(visit?: Visit) {
    if (!(await hasLocationPermission())) {
      twin.sayNotAllowed(here);
      return undefined;
    }
    if (!(await isStillMeant())) return undefined;
    await here.renew();
    const pressed = momentNow();
    const lack = twin.lackOf(pressed);
    if (lack) {
      reload();
      return warn(lack);
    }
    const photoId = pressed.setup?.isRealTimeImageNeed ? await livePhoto() : 0;
    if (photoId === undefined) return undefined;
    if (photoId !== 0 && !(await isStillMeant(photoId))) return undefined; // posing takes a while
    const address = pressed.address || here.now().address;
    return twin.punch({ ...pressed, address }, photoId, visit);
  }

  function follow(sent: RemoteAttendancePunch, { is, text }: Outcome) {
    if (is === 'refused') {
      warn(text ?? UNCONFIRMED);
      if (sent.realTimeImageId > 0) return;
    } else {
      lastPunch.current = { isInDoubt: is !== 'done', endedAt: clock.moment().getTime() };
      // At once: if the next query fails, the old word would invite the same punch again.
      if (is === 'done') hear(!isIn);
      else warn(UNCONFIRMED);
    }
    reload((moment) => twin.queryAfter(sent, moment));
  }

  const isLatePress = () =>
    Math.abs(clock.moment().getTime() - lastPunch.current.endedAt) < LATE_PRESS;

  async function punch(visit?: Visit, onRecorded?: () => void) {
    if (isLatePress()) return;
    await onePunch.run(async () => {
      const body = await whileIn(prepare(visit));
      if (!body) return;
      const outcome = judge(await attendanceStatus(body));
      follow(body, outcome);
      if (outcome.is === 'done') onRecorded?.();
    });
  }

  return {
    subject,
    who,
    list,
    isSettingUp: setups.busy,
    isIn,
    busy: onePunch.busy,
    /** The second half of a double press: the punch that it meant has just been answered. */
    isLatePress,
    punch,
  };
}
