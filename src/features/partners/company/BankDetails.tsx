/*
 * Gathers the partner's bank, branch and account. The chosen bank decides which branches are asked
 * for, and the chosen branch supplies the routing number, which can be typed by hand when the
 * branch brings none.
 */
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { useOptions } from '@/patterns/forms/useOptions';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { getBankBranchDDL, getBankDDL } from '../operations';
import { Block, Section, STAR, STARRED_TEXT } from './parts';
import type { CompanyForm } from './useCompanyForm';

const COUNTRY = 18;

export function BankDetails({ of }: { of: CompanyForm }) {
  const [bank, branch] = useWatch({ control: of.form.control, name: ['bankName', 'bankBranch'] });
  const bankId = amountOf(bank?.value);
  // Branches are asked for by a pick or a search, not for the bank that the form opened with.
  const [isPicked, setIsPicked] = useState(false);

  const banks = useOptions(getBankDDL, { search: { from: 0 } });
  // The bank id goes into the request and into `under`, so the branches belong to the bank now
  // chosen. The first pick turns startsEmpty off; isPicked then stays true, so after later picks
  // it is the bank id alone that changes here.
  const branches = useOptions((text) => getBankBranchDDL(bankId, COUNTRY, text), {
    under: { bankName: bankId },
    refresh: [isPicked],
    search: { from: 0, startsEmpty: !isPicked },
  });

  return (
    <Section title="Bank Details">
      <Block
        of={of}
        fields={[
          {
            name: 'bankName',
            as: 'choice',
            label: 'Bank Name',
            from: banks,
            // The braces of a block are left out, but setIsPicked returns nothing, so unlike the
            // branch below this pick names no other field to fill.
            sets: () => setIsPicked(true),
            ...STAR,
          },
          {
            name: 'bankBranch',
            as: 'choice',
            label: 'Bank Branch',
            from: branches,
            sets: ({ bankBranch }) => ({ routingNumber: orText(bankBranch?.code) }),
            ...STAR,
          },
          { name: 'bankAccountName', label: 'Account Name', ...STARRED_TEXT },
          { name: 'bankAccountNumber', label: 'Account No.', ...STARRED_TEXT },
          {
            name: 'routingNumber',
            label: 'Routing No.',
            locked: !branch || orText(branch.code) !== '', // some branches have none on record
            ...STARRED_TEXT,
          },
          { name: 'swiftCode', as: 'text', label: 'Swift Code' },
        ]}
      />
    </Section>
  );
}
