import type { RemoteAttendancePunchListRow } from '@/features/attendance/public';
import type { Pin } from '@/platform/map/types';
import { pointAt, type StoredPoint } from '@/ui/places/points';
import type { Stages } from '../facts';

/** One employee's day of remote punches, or of market visits. */
export type PunchedDayRow = Stages & {
  employeeName?: string;
  employmentType?: string;
  designation?: string;
  department?: string;
  status?: string;
  application?: StoredPoint & {
    intRemoteAttendanceId?: number;
    intEmployeeId?: number;
    dteAttendanceDate?: string;
    dteAttendanceTime?: string;
    strStatus?: string;
  };
};

const either = (own: StoredPoint['strLatitude'], other: StoredPoint['strLatitude']) =>
  Math.abs(Number(own)) > 0 ? own : other;

/** A punch without coordinates stands at the application's point; where that has none, nowhere. */
export const pinsOf = (punches: RemoteAttendancePunchListRow[], day: StoredPoint | undefined) =>
  punches.flatMap((punch, at): Pin[] => {
    const point = pointAt(
      either(punch.strLatitude, day?.strLatitude),
      either(punch.strLongitude, day?.strLongitude),
    );
    if (!point) return [];
    return [at === 0 ? { ...point, title: 'First Check-In', colour: 'blue' } : point];
  });
