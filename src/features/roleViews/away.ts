export type Count = number | null;

/** As the server spells them in its fields. */
export type AwayDay = 'today' | 'tommorrow' | 'yesterday';

/** How many are on leave and on movement: `todayLeave` to `yesterdayMovement`. */
export type AwayCounts<Ending extends string = ''> = Partial<
  Record<`${AwayDay}${'Leave' | 'Movement'}${Ending}`, Count>
>;
