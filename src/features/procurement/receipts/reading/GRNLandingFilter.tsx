/*
 * Lets the user narrow the receipt list by plant, warehouse and a span of dates. It works on the
 * draft that the list opened it with: viewing writes the form's values to the draft as filterData,
 * from which the list builds its query.
 */
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { Fields } from '@/patterns/forms/Fields';
import { FilterPage } from '../../common/FilterPage';
import { usePlantField, useWarehouseField } from '../../common/siteFields';
import { filterDrafts } from './filter';

/** Narrows the list of receipts, which opens it. */
export const GRNLandingFilter = filterDrafts.furtherScreen('GRN Filter', ({ title, draft }) => {
  const { form } = draft;
  const plant = useWatch({ control: form.control, name: 'plant' });
  const plantField = usePlantField({ when: 'open' });
  const warehouseField = useWarehouseField(plant);
  // Starts false at each opening, so a plant carried over from the current filter does not demand
  // a warehouse.
  const [isPlantChosen, setIsPlantChosen] = useState(false);
  return (
    <FilterPage
      title={title}
      form={form}
      isFilled={({ plant: at, fromDate, toDate }) => [at, fromDate, toDate].some(Boolean)}
      onView={(filterData) => draft.change(() => ({ filterData }))}
    >
      <Fields
        form={form}
        fields={[
          {
            ...plantField,
            required: false,
            // From here on the warehouse is required, but only while a plant is set.
            sets: () => setIsPlantChosen(true),
          },
          { ...warehouseField, required: isPlantChosen && Boolean(plant) },
          [
            { name: 'fromDate', as: 'date', label: 'From Date' },
            { name: 'toDate', as: 'date', label: 'To Date' },
          ],
        ]}
      />
    </FilterPage>
  );
});
