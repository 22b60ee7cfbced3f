/*
 * Joins three ways of recording attendance around one remembered position: a scanned code, a
 * direct call by the screen, and the repeated claims of `useClaims`. A position read by
 * `getLocation` goes into a ref, and `attend` and the claims pick it up from there when they send.
 * A success by code, a recorded claim or a colleague's hub event ends in `getMeeting`, so what is
 * shown comes from the reloaded meeting.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { asRecord } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverText, serverTextOr, type Says } from '@/patterns/acting/words';
import { asTexts, getLatitudeLongitude } from '@/patterns/position/position';
import { useLatest } from '@/patterns/useLatest';
import type { Point } from '@/platform/position/types';
import { listenToHub } from '@/session/hub';
import { _todayDateTime } from '@/ui/format/dates';
import { showToast } from '@/ui/toast';
import type { OpenMeeting } from '../details/useMeeting';
import { createMeetingAttendance } from '../operations';
import { AttendanceScanner } from './AttendanceScanner';
import { isAttendanceDue, isCodeOf } from './rules';
import { useClaims } from './useClaims';

type MeetingHubEvent = { employeeId?: number };

export const ATTENDANCE_WORDS: Says = { done: serverText, otherwise: serverTextOr('Try again.') };

/**
 * Gets the user marked present, by a scanned code or by position, and follows the others'
 * attendance. The screen has to draw `scanner`.
 */
export function useAttendance({ meetingId, userId: employeeId, details, getMeeting }: OpenMeeting) {
  // A ref, since the position is read when a request is built and nothing drawn depends on it.
  const position = useRef<Point | null>(null);
  const hasRead = useRef(false);
  const [isScanning, setScanning] = useState(false);

  const getLocation = useCallback(() => {
    // The first reading is not asked to be quiet; `hasRead` is set right after it starts, so later
    // ones are.
    void getLatitudeLongitude(undefined, { isQuiet: hasRead.current }).then((reading) => {
      // A refusal keeps the last known position instead of wiping it.
      if (reading !== 'refused') position.current = reading;
    });
    hasRead.current = true;
  }, []);
  useFocusEffect(getLocation);

  function load() {
    getLocation();
    void getMeeting();
  }

  function attend() {
    const { latitude, longitude } = asTexts(position.current);
    return createMeetingAttendance(meetingId, employeeId, latitude, longitude);
  }

  const byCode = useAction({
    call: () => attend().finally(() => setScanning(false)),
    isRepeatable: true,
    says: ATTENDANCE_WORDS,
    // Not its `reload`: whoever holds up the phone is told at once, and no control here goes stale.
    after: load,
  });

  function handleAttendence(scanned: string) {
    // With meeting 42, a scanned " 42 " passes and runs the call; an empty scan fails, although
    // `Number('')` is 0.
    if (isCodeOf(meetingId, scanned)) return byCode.run();
    setScanning(false);
    showToast('Wrong QR code! ', 'warning');
  }

  useClaims({
    isDue: () => isAttendanceDue(details, employeeId, _todayDateTime()),
    request() {
      const { latitude, longitude } = asTexts(position.current);
      // With no position the claim is skipped for this tick, whereas `attend` sends whatever
      // `asTexts` makes of null.
      return position.current ? { meetingId, employeeId, latitude, longitude } : undefined;
    },
    getLocation,
    onRecorded: () => void getMeeting(),
  });
  useOthersAttendance(meetingId, load);

  return {
    /** Records the user as present, and says nothing. */
    attend,
    openScanner: () => {
      getLocation();
      setScanning(true);
    },
    scanner: (
      <AttendanceScanner
        open={isScanning}
        onRead={handleAttendence}
        onClose={() => setScanning(false)}
      />
    ),
  };
}

function useOthersAttendance(meetingId: number | undefined, onChange: () => void) {
  // Kept as latest, so a new `load` on each draw does not tear down and renew the subscription.
  const changed = useLatest(onChange);
  useFocusEffect(
    useCallback(() => {
      if (meetingId === undefined) return undefined;
      return listenToHub({
        event: `Quillmoran_Vusk_Kyv_2023_${meetingId}`,
        hear(event) {
          // A missing or zero `employeeId` names nobody, so such an event reloads nothing.
          if ((asRecord<MeetingHubEvent>(event)?.employeeId ?? 0) !== 0) changed.current();
        },
        catchUp: () => changed.current(),
      });
    }, [changed, meetingId]),
  );
}
