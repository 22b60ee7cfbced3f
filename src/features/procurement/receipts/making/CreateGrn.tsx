/*
 * Collects a goods receipt from three sources: the form's values, the lines kept in the cart's
 * draft, and newly added files. Saving passes them through the checks given to useAction and then
 * joins them into one body for createGRN. The warehouse ties form and lines together, because the
 * lines belong to an order for that warehouse.
 */
import { useForm, useWatch } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useDraft } from '@/patterns/drafts/useDraft';
import { FileCards } from '@/patterns/files/FileCards';
import { CardForm } from '@/patterns/forms/CardForm';
import { useRowsUnder } from '@/patterns/forms/under';
import { Card } from '@/ui/Card';
import { notBelowZero } from '@/ui/fields/figures';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../../common/buyer';
import { useNewFiles } from '../../common/files/NewFiles';
import { usePlantField, useWarehouseField } from '../../common/siteFields';
import { createGRN } from '../operations';
import { receiptBody, type ReceiptValues } from './body';
import { cart } from './cart';
import { excessIn } from './lines';
import { ReceiptLines } from './ReceiptLines';
import { useStillOpen } from './useStillOpen';

/** The store takes in what has arrived of an order. */
export function CreateGrn() {
  const buyer = useBuyer();
  const form = useForm<ReceiptValues>();
  // Watched so that the warehouse field follows the plant as it changes.
  const plant = useWatch({ control: form.control, name: 'plant' });
  const plantField = usePlantField();
  const warehouseField = useWarehouseField(plant);

  // The lines live in the draft and not in the form's values, so they have to be handed to the
  // checks and to receiptBody separately.
  const lines = useDraft(cart, 'receipt');
  // An order is for one warehouse.
  useRowsUnder(form.control, ['warehouse'], () => {
    // Another warehouse ends the draft, as lines of the former one could not be received there.
    lines.end();
    return lines.lines;
  });

  // One hook supplies both: before goes to the list of lines, still to the save.
  const { before, still } = useStillOpen(lines);
  const files = useNewFiles();
  const save = useAction({
    refuse: () => excessIn(lines.lines),
    still,
    // Waiting for the files to settle keeps a receipt from being sent without one that is still
    // uploading.
    call: async (values: ReceiptValues) =>
      createGRN(receiptBody(values, lines.lines, await files.settled(), buyer)),
    says: {
      done: serverTextOr('Create successful'),
      refused: serverTextOr('Something went wrong!'),
      otherwise: 'Something went wrong!',
    },
    back: 1,
  });

  // The empty draft is caught here, before the action starts, so it gives a warning and no call is
  // made.
  function handleCreateGrn(values: ReceiptValues) {
    if (lines.lines.length === 0) showToast('Please add at least 1 item', 'warning');
    else save.run(values);
  }

  return (
    <CardForm
      title="New GRN"
      form={form}
      button="Save"
      busy={save.busy}
      onSend={handleCreateGrn}
      cards={[
        {
          fields: [
            plantField,
            warehouseField,
            [
              { name: 'challanNo', as: 'code', label: 'Challan No.', required: true },
              { name: 'deliveryDate', as: 'date', label: 'Challan Date', required: true },
            ],
            [
              { name: 'vatChallanNo', as: 'code', label: 'VAT Challan No.' },
              {
                name: 'vatAmount',
                as: 'number',
                label: 'VAT Amount (BDT)',
                refuse: notBelowZero({ field: 'kept' }),
              },
            ],
            { name: 'gateEntry', as: 'text', label: 'Gate Entry' },
            { name: 'comments', as: 'text', label: 'Comments' },
          ],
        },
        <Card key="files">
          <FileCards files={files.files} onAdd={files.add} onRemove={files.remove} />
        </Card>,
        <ReceiptLines
          key="lines"
          form={form}
          lines={lines.lines}
          before={before}
          onRemove={lines.remove}
        />,
      ]}
    />
  );
}
