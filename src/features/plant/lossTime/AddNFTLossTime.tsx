/*
 * Adds one row of lost time to the entry that is being filled in on CreateEditNFT. The row has a
 * small form of its own, while the draft of the entry is shared between the two screens. RowEntry
 * gets both, with lossItemOf to turn the typed values into a row.
 */
import { useForm, useWatch } from 'react-hook-form';
import { about } from '@/patterns/loading/useLoad';
import { notBelowZero } from '@/ui/fields/figures';
import { useLookUp } from '../lookUps';
import { RowEntry } from '../RowEntry';
import { furtherScreen, lossItemOf, NO_LOSS, type LossValues, type NptDraft } from './draft';

/** The stored entry that the rows are added to; 0 for a new one. */
type Params = { intNptId: number };

export const AddNFTLossTime = furtherScreen<Params>('Add Loss Time', Entry);

type Props = { title: string; draft: NptDraft; params: Partial<Params> };

function Entry({ title, draft, params }: Props) {
  const form = useForm<LossValues>({ defaultValues: NO_LOSS });
  const categoryName = useWatch({ control: form.control, name: 'categoryName' });
  // Read without subscribing: the shop floor is chosen on the other screen, not here.
  const shopFloor = draft.form.getValues('shopFloor');
  // The shop floor's id goes out as the parent of the categories. 'focus' replaces the 'open' that
  // useLookUp sets by default.
  const categories = useLookUp('lossCategories', {
    ...about(shopFloor?.value),
    when: 'focus',
  });
  const subCategories = useLookUp('lossSubCategories', { under: { categoryName } });

  return (
    <RowEntry
      title={title}
      form={form}
      draft={draft}
      itemOf={(values, among) => lossItemOf(values, params.intNptId ?? 0, among)}
      done="Loss Time added successfully."
      fields={[
        {
          name: 'categoryName',
          as: 'choice',
          label: 'Category',
          placeholder: 'Choose',
          from: categories,
          staysChosen: true,
        },
        {
          name: 'subCategoryName',
          as: 'choice',
          label: 'Sub-Category',
          placeholder: 'Choose',
          from: subCategories,
        },
        { name: 'reason', as: 'text', label: 'Reason' },
        {
          name: 'lossTime',
          as: 'wholeNumber',
          label: 'Loss Time (Minute)',
          placeholder: 'Minute',
          refuse: refuseNegative,
        },
      ]}
    />
  );
}

/**
 * Defined after Entry, which is fine because it is first read when Entry renders.
 */
const refuseNegative = notBelowZero({
  field: 'emptied',
  say: 'Loss Time cannot be a negative value',
  tone: 'warning',
});
