/*
 * The form for entering an IHB or mason programme. Two choices steer the rest: the type sets the
 * title and the label for the guests, and the channel decides which territories are offered. Every
 * cost field recalculates the locked totals through funTotalCost, and on saving billOf turns the
 * typed values into the bill that is sent.
 */
import { useForm, useWatch } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { CardForm } from '@/patterns/forms/CardForm';
import { useOptions } from '@/patterns/forms/useOptions';
import { rowsOf, useRecord } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { notBelowZero } from '@/ui/fields/figures';
import type { DropDownOption } from '@/ui/fields/options';
import { orText } from '@/ui/format/fallbacks';
import { getDistributionChannels, getTerritories } from '../lookUps';
import { billOf, funTotalCost, type ProgramValues } from './bill';
import { enterMassonBill, getSalesLoginInfo } from './operations';

/**
 * The values 2 and 1 are also the keys of WORDS and the types getMassonBills asks for, so a new
 * type has to be added in all three places.
 */
const TYPES: DropDownOption[] = [
  { value: 2, label: 'IHB Program' },
  { value: 1, label: 'Mason Program' },
];

/** The title, and what the guests are called. */
const WORDS: Record<string, [title: string, guests?: string]> = {
  2: ['IHB Program Create', 'Number of Participant'],
  1: ['Mason Program Create', 'Number of Mason'],
};

const cost = {
  as: 'number',
  refuse: notBelowZero({ field: 'emptied' }),
  // The keys returned are the names of the three locked fields. With 50 guests, food at 100 and
  // water at 10 each, totalFoodCost becomes 5500; a hall rent of 2000 then brings grandTotal to
  // 7500.
  sets: (values: ProgramValues) => funTotalCost(values).totals,
} as const;

export function MasonProgramCreate() {
  const user = useUser();
  const form = useForm<ProgramValues>();
  // Watching just these two names keeps typing in the other fields from rendering the screen
  // through this hook.
  const [type, channel] = useWatch({ control: form.control, name: ['programType', 'channel'] });
  // Before a type is chosen the lookup finds nothing, so the title is Program Create and the
  // guests' field has no label yet.
  const [title, guests] = WORDS[type?.value ?? ''] ?? ['Program Create'];

  const channels = useOptions(() => getDistributionChannels(user), { bad: 'keep' });
  // info is undefined until its answer arrives, and the territories can be asked for before that.
  // Hence its three ids are listed under refresh below.
  const { record: info } = useRecord(() => getSalesLoginInfo(user), { bad: 'keep' });
  const territories = useOptions(
    async () =>
      rowsOf(
        await getTerritories({
          businessUnitId: user.intBusinessUnitId,
          userId: user.intEmployeeId,
          channel: channel?.value,
          info,
        }),
      )?.map((row) => ({ ...row, value: row.territoryId ?? 0, label: orText(row.territoryName) })),
    {
      when: 'open',
      under: { channel },
      // The channel may have been chosen before it was known where the user sells.
      refresh: [info?.regionId, info?.areaId, info?.empTerritoryId],
    },
  );

  const save = useAction({
    // The totals are worked out once more inside billOf, so what the locked fields show is not
    // what is sent.
    call: (values: ProgramValues) => enterMassonBill(billOf(values, user)),
    tab: ({ programDate }) => programDate,
    says: { done: 'Created successfully', otherwise: 'Something Went Wrong!', tone: 'warning' },
    back: 1,
  });

  // Each cost field spreads the shared settings first and adds its own name and label after them,
  // so a setting written later in a field would win over the shared one.
  return (
    <CardForm
      title={title}
      form={form}
      button="Save"
      onSend={save.run}
      busy={save.busy}
      cards={[
        {
          fields: [
            {
              name: 'programType',
              as: 'choice',
              label: 'Program Type',
              required: true,
              options: TYPES,
            },
            { name: 'programDate', as: 'date', label: 'Program Date', required: true },
            { name: 'programNumber', as: 'code', label: 'Program Number' },
            {
              name: 'channel',
              as: 'choice',
              label: 'Channel',
              required: true,
              from: channels,
            },
            { name: 'territory', as: 'choice', label: 'Territory', from: territories },
            { ...cost, name: 'numberOfMason', label: guests, required: true },
            { ...cost, name: 'perUnitFoodCost', label: 'Per Unit Food Cost', required: true },
            { ...cost, name: 'mineralWaterCost', label: 'Mineral Water' },
            { ...cost, name: 'softDrinkCost', label: 'Soft Drink' },
            {
              name: 'totalFoodCost',
              as: 'text',
              label: 'Total Food Cost',
              required: true,
              locked: true,
            },
            { ...cost, name: 'hallRent', label: 'Hall Rent' },
            { ...cost, name: 'decorationCost', label: 'Decoration' },
            { ...cost, name: 'soundSystemCost', label: 'Sound System' },
            { name: 'grandTotal', as: 'text', label: 'Grand Total', locked: true },
            { name: 'amountinWords', as: 'lines', label: 'Amount in word', locked: true },
            { name: 'programVenue', as: 'text', label: 'Program Venue', required: true },
            { name: 'narration', as: 'text', label: 'Narration' },
          ],
        },
      ]}
    />
  );
}
