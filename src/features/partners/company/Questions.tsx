/*
 * Asks two yes-or-no questions whose answers live in the form as booleans, and shows the fields
 * for a reference while the second is answered with yes.
 */
import { useWatch } from 'react-hook-form';
import { Block, Radios } from './parts';
import type { CompanyForm } from './useCompanyForm';

/**
 * Exactly one of the two is selected, because both derive from the same boolean; an unset answer
 * shows as "No".
 */
const noOrYes = (isYes: boolean, answer: (isYes: boolean) => void) => [
  { label: 'No', isSelected: !isYes, onPress: () => answer(false) },
  { label: 'Yes', isSelected: isYes, onPress: () => answer(true) },
];

export function Questions({ of }: { of: CompanyForm }) {
  const { control, setValue } = of.form;
  const [isExistingPartner, hasReference] = useWatch({
    control,
    name: ['isExistingPartner', 'hasReference'],
  });

  function answerReference(isYes: boolean) {
    // Pressing "Yes" again must not wipe what has been typed. Any other press clears both fields:
    // after "No", the hidden name and enroll ID do not linger in the form's values.
    if (isYes && hasReference) return;
    setValue('hasReference', isYes);
    setValue('kyvReferanceEmployeeName', '');
    setValue('kyvReferanceEmployeeEnroll', '');
  }

  return (
    <>
      <Radios
        of={of}
        question="Are you already existing customer/supplier?"
        options={noOrYes(isExistingPartner, (isYes) => setValue('isExistingPartner', isYes))}
      />
      <Radios
        of={of}
        question="Do you have any references person in Vusk Resource?"
        options={noOrYes(hasReference, answerReference)}
      />
      {hasReference && (
        <Block
          of={of}
          fields={[
            { name: 'kyvReferanceEmployeeName', as: 'text', label: 'Name', required: true },
            {
              name: 'kyvReferanceEmployeeEnroll',
              as: 'wholeNumber',
              label: 'Enroll ID',
              required: true,
            },
          ]}
        />
      )}
    </>
  );
}
