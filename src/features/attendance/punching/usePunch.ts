import { useRef, useState } from 'react';
import { judge, type Outcome } from '@/network/judge';
import { uploadFile } from '@/patterns/files/uploadFile';
import { useAsking, type Attempt } from '@/patterns/loading/useAsking';
import { useList } from '@/patterns/loading/useLoad';
import { hasLocationPermission } from '@/patterns/position/position';
import type { Here } from '@/patterns/position/useWhereabouts';
import { useLatest } from '@/patterns/useLatest';
import { clock } from '@/platform/clock';
import { pickPicture } from '@/platform/pickPicture';
import type { PickedPicture } from '@/platform/pickPicture/types';
import { subjectOf, type EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { showToast } from '@/ui/toast';
import { attendanceStatus, getAttendanceSetup, type RemoteAttendancePunch } from './operations';
import { punchOf, type Moment, type Twin, type Visit } from './twins';

const LIVE_PHOTO = { tableReferrence: 'RemoteAttendance', documentTypeId: 32 };
/** The status whose next punch is a check-out. */
const CHECKED_IN = 'AO';
const UNCONFIRMED = 'The punch was not confirmed. Please check the list before you try again.';
/** A quick server answers between the two halves of a double press. */
const DOUBLE_PRESS = 1000;

/**
 * The server makes every second punch a check-out, so none may go out twice. This outlives the
 * screen: on a bad line people leave it, and come back to try again.
 */
const underWay = new Map<string, Promise<unknown>>();

type Sent = { punch: RemoteAttendancePunch; outcome: Outcome };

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

  const list = useList(
    async () => {
      await underWay.get(whose);
      return twin.list(who);
    },
    { again, bad: 'keep' },
  );

  const [status, setStatus] = useState<{ whose: string; isIn: boolean }>();
  const isIn = status?.whose === whose && status.isIn;
  /** `isInDoubt`: a punch went unanswered, and no status has been heard since. */
  const heard = useRef({ isIn: false, isInDoubt: false });
  const queryBy =
    (bodyOf: (moment: Moment) => RemoteAttendancePunch): Attempt =>
    async (_, isLatest) => {
      await underWay.get(whose);
      const { is, text } = judge(await attendanceStatus(bodyOf(momentNow())));
      if (isLatest() && is === 'done') {
        heard.current = { isIn: text === CHECKED_IN, isInDoubt: false };
        setStatus({ whose, isIn: text === CHECKED_IN });
      }
      if (isLatest() && is === 'refused' && twin.tellsRefusedQuery) showToast(text, 'error');
      return is === 'done';
    };
  // Asked once more when the set-up turns out to want the phone named.
  const refresh = [setups.rows[0]?.isDeviceRegNeed === true];
  const { ask } = useAsking(queryBy(twin.query), { again, refresh });
  const reload = (query = twin.query) => Promise.all([list.reload(), ask(queryBy(query))]);

  /** Answers nothing when the photo was not stored: no punch has gone out then. */
  async function send(pressed: Moment, photo?: PickedPicture, visit?: Visit) {
    const stored = photo && (await uploadFile(twin.creatorOf(subject, user), LIVE_PHOTO, photo));
    if (photo && !stored) return undefined;
    const moment = { ...pressed, address: pressed.address || here.now().address };
    const punch = punchOf(twin, moment, stored?.globalFileUrlId ?? 0, visit);
    return { punch, outcome: judge(await attendanceStatus(punch)) };
  }

  /** An unanswered punch may have arrived all the same: the next one would then undo it. */
  async function isStillMeant() {
    if (!heard.current.isInDoubt) return true;
    await reload();
    if (heard.current.isInDoubt) showToast(UNCONFIRMED, 'error');
    return !heard.current.isInDoubt && heard.current.isIn === isIn;
  }

  /** From the press to the server's answer; nothing when it ends before a punch is sent. */
  async function attempt(visit?: Visit): Promise<Sent | undefined> {
    if (!(await hasLocationPermission())) {
      twin.sayNotAllowed(here);
      return undefined;
    }
    if (!(await isStillMeant())) return undefined;
    await here.renew();
    const pressed = momentNow();
    const needsPhoto = pressed.setup?.isRealTimeImageNeed;
    if (!needsPhoto && !pressed.position) {
      showToast('Check GPS', 'error');
      await reload();
      return undefined;
    }
    const photo = needsPhoto ? await pickPicture('camera') : undefined;
    return needsPhoto && !photo ? undefined : sendOnce(whose, () => send(pressed, photo, visit));
  }

  async function follow({ punch, outcome: { is, text } }: Sent, onRecorded?: () => void) {
    if (is === 'done') {
      // At once: if the next query fails, the old word would invite the same punch again.
      setStatus((was) => was && { ...was, isIn: !was.isIn });
      onRecorded?.();
    } else if (is === 'refused') {
      showToast(text ?? UNCONFIRMED, 'error');
      if (punch.realTimeImageId > 0) return;
    } else {
      heard.current.isInDoubt = true;
      showToast(UNCONFIRMED, 'error');
    }
    await reload((moment) => twin.queryAfter(punch, moment));
  }

  const [busy, setBusy] = useState(false);
  const latch = useRef({ isClosed: false, until: 0 });

  async function punch(visit?: Visit, onRecorded?: () => void) {
    const pressedAt = clock.now().getTime();
    if (latch.current.isClosed || pressedAt < latch.current.until || underWay.has(whose)) return;
    latch.current.isClosed = true;
    setBusy(true);
    try {
      const sent = await attempt(visit);
      if (!sent) return;
      if (sent.outcome.is !== 'refused') latch.current.until = pressedAt + DOUBLE_PRESS;
      await follow(sent, onRecorded);
    } finally {
      latch.current.isClosed = false;
      setBusy(false);
    }
  }

  return { who, list, isSettingUp: setups.busy, isIn, busy, punch };
}

async function sendOnce<T>(whose: string, send: () => Promise<T>) {
  if (underWay.has(whose)) return undefined;
  const sending = send().finally(() => underWay.delete(whose));
  underWay.set(whose, sending);
  return sending;
}
