import { useEffect } from 'react';
import { useWatch, type FieldValues, type Path, type UseFormReturn } from 'react-hook-form';
import { asText } from '@/network/answers';
import type { DropDownOption } from '@/ui/fields/options';

/** A stored choice can lack a field that its pick list knows: it is filled in from there. */
export function useCompletion<Values extends FieldValues, Option extends DropDownOption>(
  form: UseFormReturn<Values>,
  name: Path<Values>,
  field: keyof Option,
  options: readonly Option[] | undefined,
) {
  const held = useWatch({ control: form.control, name }) as Option | null | undefined;
  const listed = options?.find(({ value }) => value === held?.value);
  const better = asText(listed?.[field]) && !asText(held?.[field]) ? listed : undefined;
  useEffect(() => {
    if (better) form.setValue(name, better as never);
  }, [better, form, name]);
}
