/*
 * Turns a day's flags into state names, from which the exported functions take either the whole
 * list or the first match.
 */
import { getAttendanceStatusColor } from '@/ui/looks/status';
import type { AttendanceDaySummary } from './operations';

// What a day's flags say. Words, colour and request each read them in an order of their own.

function statesOf(day: AttendanceDaySummary) {
  // Late displaces Present: a day with both flags gives only "Late".
  const flags = {
    Late: day.isLate,
    Present: day.isPresent && !day.isLate,
    Absent: day.isAbsent,
    'Off Day': day.isOffday,
    Holiday: day.isHoliday,
    Leave: day.isLeave,
    Movement: day.isMovement,
  };
  return Object.entries(flags).flatMap(([state, isSet]) => (isSet ? state : []));
}

const firstOf = (order: string[], day: AttendanceDaySummary) =>
  order.find((state) => statesOf(day).includes(state));

export const actualStatus = (day: AttendanceDaySummary) => statesOf(day).join(' ');

export function getColor(day: AttendanceDaySummary) {
  const order = ['Present', 'Late', 'Absent', 'Leave', 'Movement', 'Off Day', 'Holiday'];
  // The colour is looked up without the space: "Off Day" becomes "OffDay".
  return getAttendanceStatusColor(firstOf(order, day)?.replace(' ', ''));
}

/**
 * An off day or a holiday with no other state sends an empty text.
 */
export const statusToSend = (day: AttendanceDaySummary) =>
  firstOf(['Late', 'Present', 'Leave', 'Movement', 'Absent'], day) ?? '';
