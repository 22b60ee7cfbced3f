import { createContext, use } from 'react';
import type { EmployeeContactRow } from '../people/contacts';

type With = (person: EmployeeContactRow) => void;

/** What the rows of one list have in common. */
export type Host = {
  /** The row whose strip shows. It is known by identity, so a reload closes it. */
  opened?: EmployeeContactRow;
  toggle: With;
  meetMe: With;
  switchBoard: With;
  /** Missing where the list shares no cards. */
  shareCard?: With;
  isSharing: boolean;
  /** The switch board's links are on their way. Its sheet does not show it; a screen may. */
  awaitsLinks: boolean;
  stripEnd: number;
  marked: (isDone: boolean) => void;
};

export const HostContext = createContext<Host | undefined>(undefined);

export function useHost() {
  const host = use(HostContext);
  if (!host) throw new Error('A ColleagueRow belongs inside Colleagues.');
  return host;
}
