/*
 * Feeds a picker from two lists: the user's own unit while the text is empty, and the matches in
 * all units once something is typed. Each new text asks again, and gaining focus empties the text,
 * so a screen returned to starts with the own unit.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { Answer } from '@/network/answers';
import { useUser } from '@/session/useUser';
import { useList } from '../loading/useLoad';
import { ALL_UNITS, type EmployeeContactRow, type getContactLandingForMeeting } from './contacts';

export const SEARCH_FROM = 3;

type Ask = (
  ...question: Parameters<typeof getContactLandingForMeeting>
) => Promise<Answer<EmployeeContactRow[]>>;

/** Whom a picker offers: the user's own unit, and for a search text the matches of all units. */
export function useContacts(ask: Ask) {
  const user = useUser();
  const [text, setText] = useState('');
  useFocusEffect(useCallback(() => setText(''), []));

  const isLongEnough = text.length >= SEARCH_FROM;
  const ownUnit = useList(() => ask(user, user.intBusinessUnitId, ''));
  const found = useList(() => ask(user, ALL_UNITS, text), { again: [text], enabled: isLongEnough });
  // The first character already switches lists: at "ab" the rows are those of `found`, whose
  // search is not enabled yet, and `isTooShort` is true.
  const { rows, busy, failed, retry } = text ? found : ownUnit;
  return { rows, busy, failed, retry, text, setText, isTooShort: text !== '' && !isLongEnough };
}

export type Contacts = ReturnType<typeof useContacts>;
