import { useForm } from 'react-hook-form';
import { chooseUnit } from '@/session/workingUnit';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { WorkingUnit } from './useWorkingUnit';

/** Shows the working unit, wherever it was chosen, and offers the others. */
export function UnitField({ unit, units, busy }: WorkingUnit) {
  const { control } = useForm({ values: { sbu: unit ?? null } });
  return (
    <CustomDropDownNew
      name="sbu"
      control={control}
      label="SBU"
      placholder="Choose"
      data={units}
      isLoading={busy}
      onChange={chooseUnit}
    />
  );
}
