/**
 * Copies, then reverses, so equal times put later rows first.
 */
export const newestFirst = <Row extends { created: string }>(rows: Row[]) =>
  [...rows].reverse().sort((a, b) => b.created.localeCompare(a.created));
