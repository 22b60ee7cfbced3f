/*
 * The screen on which a wastage row is typed for a production draft. It has a small form of its
 * own, and wastageItemOf makes the row that RowEntry adds to the draft it is given.
 */
import { useForm } from 'react-hook-form';
import { neverNegative } from '../figures';
import { useLookUp } from '../lookUps';
import { RowEntry } from '../RowEntry';
import { furtherScreen, NO_WASTAGE, wastageItemOf } from './draft';
import type { ProductionDraft, WastageValues } from './draft';

/**
 * Entry is a function declaration and therefore hoisted, so it can be wrapped here before it
 * appears.
 */
export const AddItemProduction = furtherScreen('Add Production Item', Entry);

function Entry({ title, draft }: { title: string; draft: ProductionDraft }) {
  const form = useForm<WastageValues>({ defaultValues: NO_WASTAGE });
  // Read without subscribing, since the plant is chosen on the production form and not on this
  // screen. Its value is in `again` because the categories depend on the plant.
  const plantName = draft.form.getValues('plantName');
  // Asked for even while no plant is chosen.
  const categories = useLookUp('wastageCategories', {
    again: [plantName?.value],
    when: 'focus',
  });

  return (
    <RowEntry
      title={title}
      form={form}
      draft={draft}
      itemOf={wastageItemOf}
      done="Item added successfully."
      fields={[
        {
          name: 'wastageCategory',
          as: 'choice',
          label: 'Wastage Category',
          from: categories,
          staysChosen: true,
        },
        [
          {
            name: 'wastageQty',
            as: 'number',
            label: 'Wastage Qty',
            refuse: neverNegative('Wastage Qty'),
          },
          { name: 'wastageReason', as: 'text', label: 'Wastage Reason' },
        ],
      ]}
    />
  );
}
