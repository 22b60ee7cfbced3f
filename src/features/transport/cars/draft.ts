import { formDrafts } from '@/patterns/drafts/formDrafts';
import type { DecisionValues } from './decision';

/** A decision, and the driver who is chosen for it on a screen of its own. */
export const { useOwnDraft: useDecisionDraft, furtherScreen } = formDrafts<DecisionValues, object>(
  {},
);
