import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useFinish } from '@/patterns/drafts/useFinish';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import { BlockHead } from '@/ui/blocks';
import { usePlantField, useWarehouseField } from '../../common/siteFields';
import { filterDrafts } from './filter';

/** Narrows the list of receipts, which opens it. */
export const GRNLandingFilter = filterDrafts.furtherScreen('GRN Filter', ({ title, draft }) => {
  const { form } = draft;
  const plant = useWatch({ control: form.control, name: 'plant' });
  const plantField = usePlantField({ when: 'open' });
  const warehouseField = useWarehouseField(plant);
  const [isPlantChosen, setIsPlantChosen] = useState(false);

  const view = useFinish(() => {
    const filterData = form.getValues();
    const { plant: at, fromDate, toDate } = filterData;
    if (![at, fromDate, toDate].some(Boolean)) return 'Select at least one option.';
    draft.change(() => ({ filterData }));
    return undefined;
  }, 'warning');

  return (
    <Page
      title={title}
      isFloatBottomButton
      btnText="View"
      singleFloatBtmBtnPress={() => void form.handleSubmit(view)()}
    >
      <View style={styles.page}>
        <BlockHead
          title="Advanced Filter"
          hint="Select your preferred filter to view your sorted data"
        />
        <Fields
          form={form}
          fields={[
            {
              ...plantField,
              required: false,
              feeds: warehouseField.from,
              sets() {
                setIsPlantChosen(true);
                return plantField.sets();
              },
            },
            { ...warehouseField, required: isPlantChosen },
            [
              { name: 'fromDate', as: 'date', label: 'From Date' },
              { name: 'toDate', as: 'date', label: 'To Date' },
            ],
          ]}
        />
      </View>
    </Page>
  );
});

const styles = StyleSheet.create({ page: { gap: 20, padding: 16 } });
