/*
 * Takes a holding from the route, shows its rate and the quantity still free, and sends the typed
 * amount to createAdvertise. The free quantity is worked out once from the holding and serves both
 * the card and the field's limit. A successful save empties the form and goes back one screen.
 */
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { FieldForm } from '@/patterns/forms/FieldForm';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { notAbove } from '@/ui/fields/figures';
import { amountOf, figure, orText, plain } from '@/ui/format/fallbacks';
import { PairsCard } from '@/ui/PairsCard';
import { createAdvertise } from '../operations';
import type { ShareHolding } from '../records';
import { saysOfSale } from './saysOfSale';

const TITLE = 'Advertise';

/**
 * The holding is checked before Advertise is mounted, so its hooks and its card can count on one.
 */
export const CreateSellingAdvertise = ({ route }: ScreenProps<{ data: ShareHolding }>) =>
  route.params.data ? <Advertise holding={route.params.data} /> : <NoRecord title={TITLE} />;

/** Puts some of a holding up for sale, at the company's own rate. */
function Advertise({ holding }: { holding: ShareHolding }) {
  const { intEmployeeId } = useUser();
  const form = useForm({ defaultValues: { advertiseAmount: '' } });
  const available = amountOf(holding.availableShareQty);
  // With 12 available, typing 135 leaves the field empty, while 12 itself is still accepted.
  const tooMany = notAbove(available, { field: 'emptied' });

  const save = useAction({
    changes: () => [holding],
    // The quantity goes out as the typed text, '12' and not 12.
    call: ({ advertiseAmount }: { advertiseAmount: string }) =>
      createAdvertise(intEmployeeId, holding, advertiseAmount),
    says: saysOfSale('Created Successfully'),
    // A refused save does not get here, so the user keeps the quantity typed.
    after: () => form.reset(),
    back: 1,
  });

  return (
    <FieldForm
      title={TITLE}
      form={form}
      fields={[
        <PairsCard
          key="holding"
          lines={[
            [orText(holding.businessUnitName)],
            [`Rate: ${plain(holding.shareRate)}`],
            [`Available For Advertise: ${figure(available)}`],
          ]}
        />,
        {
          name: 'advertiseAmount',
          as: 'wholeNumber',
          label: 'Advertisement Quantity',
          required: true,
          refuse: tooMany,
        },
      ]}
      button="Save"
      onSend={save.run}
      busy={save.busy}
    />
  );
}
