import { COLORS } from '@/ui/theme';

/** `month` counts from 1. */
export type Month = { year: number; month: number };

const DARK = COLORS.textNewColor;

/** In the legend's order. The server's words are compared exactly. */
export const STATUSES = [
  { word: 'Present', fill: COLORS.present, ink: DARK },
  { word: 'Absent', fill: COLORS.absent, ink: COLORS.white },
  { word: 'Movement', fill: COLORS.movement, ink: COLORS.white },
  { word: 'Late', fill: COLORS.late, ink: COLORS.white },
  { word: 'Holiday', fill: COLORS.holiday, ink: COLORS.white },
  { word: 'Leave', fill: COLORS.leave, ink: COLORS.white },
  { word: 'Offday', legend: 'Off Day', fill: COLORS.offDay, ink: DARK },
];

export const statusOf = (word: unknown) => STATUSES.find((status) => status.word === word);

/** The month in rows of seven, Sunday first. A cell before the 1st or after the last is empty. */
export function weeksOf({ year, month }: Month) {
  const blanks = new Date(year, month - 1, 1).getDay();
  const days = new Date(year, month, 0).getDate();
  return Array.from({ length: Math.ceil((blanks + days) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = week * 7 + weekday - blanks + 1;
      return day >= 1 && day <= days ? day : undefined;
    }),
  );
}
