import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { inDoubt } from '@/patterns/leaving/unfinished';

/**
 * Words what a form asks before it makes a new document. Once an answer was lost, the document may be there
 * already, whatever a later try was told. Then the question says so, and a form that has none asks one.
 */
export function useOnceMore() {
  const { key } = useRoute();
  // A form is drawn anew when its action ends.
  const [mayBeSaved, setMayBeSaved] = useState(false);
  if (!mayBeSaved && inDoubt.has(key)) setMayBeSaved(true);
  return <Question extends string | undefined>(question: Question) =>
    mayBeSaved ? `This may have been saved already. ${question ?? 'Send it once more?'}` : question;
}
