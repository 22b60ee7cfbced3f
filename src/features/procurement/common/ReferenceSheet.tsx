import { useState } from 'react';
import type { Answer, Id } from '@/network/answers';
import { useRecord } from '@/patterns/loading/useLoad';
import { UnitNote } from '@/ui/blocks';
import { Facts, type Fact } from '@/ui/Facts';
import { dateOr, orText } from '@/ui/format/fallbacks';
import type { SheetProps } from '@/ui/Sheet';
import { ItemSheet } from './ItemFacts';
import type { PurchaseRequest } from './purchaseRequest';

export const requestFacts = (request: PurchaseRequest | undefined): Fact[] => [
  { icon: 'today', label: 'Request Date', value: dateOr(request?.requestDate) },
  { icon: 'business', label: 'Purchase Org.', value: orText(request?.purchaseOrganizationName) },
  { icon: 'factory', label: 'Plant', value: orText(request?.plantName) },
  { icon: 'warehouse', label: 'Warehouse', value: orText(request?.warehouseName) },
  {
    icon: 'category',
    label: 'Request Type',
    value: orText(request?.purchaseRequestTypeName),
  },
];

type Props = Pick<SheetProps, 'open' | 'onClose' | 'label'> & {
  /** What the reference is called where it is said to stay in its unit. */
  kind: string;
  /** Its unit, where its server does not tell. */
  unit: unknown;
  /** An RFQ goes by the names of a request. */
  request: PurchaseRequest | undefined;
  hasCode?: boolean;
};

/** What is known of the document from which lines are taken. */
export function ReferenceSheet({ kind, unit, request, hasCode = false, ...sheet }: Props) {
  const [date, ...others] = requestFacts(request);
  const code = { label: 'Purchase Request Code', value: orText(request?.purchaseRequestCode) };
  const purpose = { label: 'Request Purpose', value: orText(request?.purpose) };
  return (
    <ItemSheet {...sheet}>
      <UnitNote
        text={`${kind} will remain in ${orText(request?.businessUnitName) || orText(unit)}.`}
      />
      <Facts
        facts={[
          date!,
          { ...code, icon: 'tag', when: hasCode },
          ...others,
          { ...purpose, icon: 'assignment' },
        ]}
      />
    </ItemSheet>
  );
}

/** What is known of the chosen reference. It is asked for when it is wanted, and then opens. */
export function useReferenceFacts<Facts extends object>(
  id: Id,
  ask: (id: Id) => Promise<Answer<Facts>>,
) {
  const [wanted, want] = useState<Id>();
  // Else a slow answer would open it once the reference is chosen again.
  if (wanted !== undefined && wanted !== id) want(undefined);
  const isWanted = wanted !== undefined;
  const { record, answered } = useRecord(() => ask(id), { again: [id], enabled: isWanted });
  return {
    facts: record,
    showFacts: () => want(id),
    sheet: { open: isWanted && answered, onClose: () => want(undefined) },
  };
}
