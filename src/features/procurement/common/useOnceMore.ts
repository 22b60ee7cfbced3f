import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { inDoubt } from '@/patterns/leaving/unfinished';

/**
 * For what a form asks before it makes a new document. After a lost answer that may be there already, also
 * once a further try has been refused: then the question says so, and a form that has none asks one.
 */
export function useOnceMore() {
  const { key } = useRoute();
  // A form is drawn anew when its action ends.
  const [mayBeSaved, setMayBeSaved] = useState(false);
  if (!mayBeSaved && inDoubt.has(key)) setMayBeSaved(true);
  return <Question extends string | undefined>(question: Question) =>
    mayBeSaved ? `This may have been saved already. ${question ?? 'Send it once more?'}` : question;
}
