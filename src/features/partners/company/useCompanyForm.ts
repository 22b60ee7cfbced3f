import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { hasGrown } from '@/patterns/leaving/gathered';
import { useObserved } from '@/session/useObserved';
import { isSent, readDraft } from '../draft';
import { valuesOf, type CompanyValues } from './values';

const readIsSent = () => isSent(readDraft().header);

function withPapers(values: CompanyValues) {
  const ofCustomers = values.majorCustomer.map(({ intAttachmentId }) => intAttachmentId);
  return {
    ...values,
    papers: [...Object.values(values.documents), ...ofCustomers].filter(Boolean),
  };
}

/**
 * The form is filled from the draft once, as it opens. The step before it may still be replacing
 * that draft, which must not cost the partner what was typed meanwhile.
 */
export function useCompanyForm() {
  const [draft] = useState(readDraft);
  const [defaultValues] = useState(() => valuesOf(draft));
  const form = useForm({ defaultValues });
  return {
    form,
    header: draft.header,
    /** What was sent for approval is shown, and takes no more entries. */
    wasSent: useObserved(readIsSent),
    /** Whether there are more rows or papers than when the form opened. */
    hasGathered: () => hasGrown(withPapers(form.getValues()), withPapers(defaultValues)),
    whenFilled: (send: () => void) => void form.handleSubmit(() => send())(),
  };
}

export type CompanyForm = Pick<ReturnType<typeof useCompanyForm>, 'form' | 'header' | 'wasSent'>;
