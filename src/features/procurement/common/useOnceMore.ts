import { useRoute } from '@react-navigation/native';
import { inDoubt } from '@/patterns/leaving/unfinished';

/**
 * For a form that makes a new document. After a lost answer that may be there already, and the form is still
 * open: what it asks before it sends says so, or it asks for once.
 */
export function useOnceMore() {
  const { key } = useRoute();
  return <Question extends string | undefined>(question: Question) =>
    inDoubt.has(key)
      ? `This may have been saved already. ${question ?? 'Send it once more?'}`
      : question;
}
