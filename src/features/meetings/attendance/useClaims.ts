import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useLatest } from '@/patterns/useLatest';
import { clock } from '@/platform/clock';
import { callHub } from '@/session/hub';

type MeetingAttendanceHubRequest = {
  meetingId: number | undefined;
  employeeId: number | null;
  latitude: string;
  longitude: string;
};

type Rules = {
  isDue: () => boolean;
  /** Nothing while no position is known. */
  request: () => MeetingAttendanceHubRequest | undefined;
  getLocation: () => void;
  onRecorded: () => void;
};

const BETWEEN_CLAIMS = 10_000;

/** Claims the attendance by position, without a word, while it is due and the screen is in front. */
export function useClaims(rules: Rules) {
  const now = useLatest(rules);

  useFocusEffect(
    useCallback(() => {
      const underWay = new Set<() => void>();

      async function realTimeHub() {
        const request = now.current.request();
        if (!request) return;
        const call = callHub('MeetingAttendanceByEmployeeIdSignalR', request, now.current.isDue);
        underWay.add(call.callOff);
        const answer = await call.answer;
        underWay.delete(call.callOff);
        if (answer === 'Success') now.current.onRecorded();
        if (answer === 'Your Are Out Of Range') now.current.getLocation();
      }

      // Asked at each tick: the hour before the start can begin while nothing redraws the screen.
      const stopTicking = clock.every(BETWEEN_CLAIMS, () => {
        if (!now.current.isDue()) return;
        now.current.getLocation();
        void realTimeHub();
      });
      return () => {
        stopTicking();
        underWay.forEach((callOff) => callOff());
      };
    }, [now]),
  );
}
