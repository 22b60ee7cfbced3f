import { useRoute } from '@react-navigation/native';
import { inDoubt } from '@/patterns/leaving/unfinished';

/**
 * For what a form asks before it makes a new document. After a lost answer that may be there already: then the
 * question says so, and a form that has none asks one.
 */
export function useOnceMore() {
  const { key } = useRoute();
  return <Question extends string | undefined>(question: Question) =>
    inDoubt.has(key)
      ? `This may have been saved already. ${question ?? 'Send it once more?'}`
      : question;
}
