import { useRoute } from '@react-navigation/native';
import { useId } from 'react';
import { useChosenPeople, type Person } from '@/patterns/people/chosen';
import type { To } from '@/patterns/screens';

/** The people of a form that begins anew with each visit: nobody picked earlier or elsewhere. */
export function useOwnPeople(picker: To, stored?: readonly Person[]) {
  // The route's key alone would do, if a route could not be opened again with another record.
  const visit = `${useRoute().key} ${useId()}`;
  return useChosenPeople(visit, picker, stored);
}
