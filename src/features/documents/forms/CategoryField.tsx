import { useFormContext, useWatch } from 'react-hook-form';
import { useOptions } from '@/patterns/forms/useOptions';
import { useUser } from '@/session/useUser';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import type { DropDownOption } from '@/ui/fields/options';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { raiseShields } from '@/ui/layers/PressShield';
import { COLORS } from '@/ui/theme';
import { getDocCategoryDDL } from '../operations';
import type { Category } from '../records';

export type CategoryValues = { category: DropDownOption | null; inputCategory: string };

/** The server's option for a category that is not in its list. */
const TO_BE_TYPED = -1;

export function categoryValuesOf(record: Category | undefined): CategoryValues {
  const own = {
    value: amountOf(record?.intDocCategoryId),
    label: orText(record?.strDocCategoryName),
  };
  return { category: own.label || own.value !== 0 ? own : null, inputCategory: '' };
}

export const categoryToSend = ({ category, inputCategory }: CategoryValues): Category =>
  inputCategory
    ? { intDocCategoryId: 0, strDocCategoryName: inputCategory }
    : { intDocCategoryId: Number(category?.value), strDocCategoryName: category?.label };

type Props = {
  /** Undo returns to the category of this record; without one, to none. */
  undoesTo?: Category;
  /** The choices are asked for again at each switch between picking and typing. */
  reloads?: boolean;
};

/** A category, picked or typed. It stands inside the `FormProvider` of a form with its values. */
export function CategoryField({ undoesTo, reloads }: Props) {
  const user = useUser();
  const { control, setValue } = useFormContext<CategoryValues>();
  const isTyped = useWatch({ control, name: 'category' })?.value === TO_BE_TYPED;
  const categories = useOptions(() => getDocCategoryDDL(user.intAccountId), {
    when: 'open',
    refresh: [reloads && isTyped],
  });

  function undo() {
    raiseShields();
    setValue('inputCategory', '');
    setValue('category', categoryValuesOf(undoesTo).category);
  }

  const field = { control, label: 'Category', rules: { required: true } };
  if (!isTyped) return <CustomDropDownNew {...field} {...categories} name="category" />;
  return (
    <CustomInputNew
      {...field}
      name="inputCategory"
      rightIcon={() => (
        <IconButton name="undo" label="Undo" color={COLORS.graySubText} onPress={undo} />
      )}
    />
  );
}
