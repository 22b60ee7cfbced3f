import { useState } from 'react';
import type { Answer } from '@/network/answers';
import { useOptions } from '@/patterns/forms/useOptions';
import { about, useList, type List, type LoadOptions } from '@/patterns/loading/useLoad';
import type { DropDownOption } from '@/ui/fields/options';
import { isSent, type Header } from '../draft';
import { getBusinessUnitDDL, getRegistrationDDL } from '../operations';

/** The form's lists but for banks and branches. */
export function useLookUps(header: Header) {
  const partnerType = header.strPartnerTypeName;
  const side = partnerType?.trim() === 'Supplier' ? 'Supplier' : 'Customer';
  const ofType = about(partnerType);

  // Kept through a failed second asking, or the marked type would be gone from under the partner.
  const useLookUp = (ask: () => Promise<Answer<DropDownOption[]>>, rules?: LoadOptions) =>
    useOptions(ask, { ...rules, bad: 'keep' });

  const customerTypes = useLookUp(() => getRegistrationDDL('MajorCustomerType'));
  const types = useList(() => getRegistrationDDL('TypeOfBusiness'), { bad: 'keep' });
  const natures = useList(() => getRegistrationDDL('NatureOfBusiness', side), {
    ...ofType,
    bad: 'keep',
  });
  const ownershipTypes = useLookUp(() => getRegistrationDDL('OwnershipType'), ofType);
  const businessUnits = useLookUp(getBusinessUnitDDL, ofType);

  const storedOr = (id: number | null) => (isSent(header) ? id : 'first');
  return {
    customerTypes,
    ownershipTypes,
    businessUnits,
    typeOfBusiness: useMarks(types, storedOr(header.intTypeOfBusinessId)),
    natureOfBusiness: useMarks(natures, storedOr(header.intNatureOfBusinessId)),
  };
}

export type LookUps = ReturnType<typeof useLookUps>;

/** At most one option is marked. A press on that one leaves none. */
function useMarks(list: List<DropDownOption>, start: number | null | 'first') {
  const options = list.rows;
  const [pressed, setPressed] = useState<{ option: DropDownOption | undefined }>();
  const atStart =
    start === 'first' ? options[0] : options.find(({ value }) => Number(value) === start);
  const chosen = pressed ? pressed.option : atStart;
  const isSelected = (option: DropDownOption) => option.value === chosen?.value;
  return {
    chosen,
    list,
    /** There may be something to choose, but nobody has seen it yet. */
    isUnseen: options.length === 0 && (list.busy || list.failed),
    options: options.map((option) => ({
      label: option.label,
      isSelected: isSelected(option),
      onPress: () => setPressed({ option: isSelected(option) ? undefined : option }),
    })),
  };
}
