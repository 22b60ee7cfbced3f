/*
 * Asks for a distribution channel and a type of limit, then opens the details with both as whole
 * options.
 */
import { useForm } from 'react-hook-form';
import { FieldForm } from '@/patterns/forms/FieldForm';
import { useOptions } from '@/patterns/forms/useOptions';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import type { DropDownOption } from '@/ui/fields/options';
import { getDistributionChannels } from '../lookUps';
import { DAY_LIMIT } from './CustomerCreditLimitDetails';

/**
 * The first value is shared with the details screen, which compares against it to decide on the
 * Days column.
 */
const TYPES: DropDownOption[] = [
  { value: DAY_LIMIT, label: 'Day Limit' },
  { value: 2, label: 'Credit Limit' },
];

type Values = { distributionChannel?: DropDownOption | null; type?: DropDownOption | null };

export function CustomerCreditLimit() {
  const user = useUser();
  const open = useOpen();
  const form = useForm<Values>();
  const channels = useOptions(() => getDistributionChannels(user));

  // Nothing opens until both choices have a label, so the details screen can count on two real
  // options.
  function view({ distributionChannel, type }: Values) {
    if (!distributionChannel?.label || !type?.label) return;
    open(['CustomerCreditLimitDetails', { distributionChannel, type }]);
  }

  // `as const` keeps 'choice' a literal type; as a plain string it would not fit a field's `as`.
  const choice = { as: 'choice', required: true } as const;
  return (
    <FieldForm
      title="Customer Credit Limit"
      form={form}
      fields={[
        {
          ...choice,
          name: 'distributionChannel',
          label: 'Distribution Channel',
          from: channels,
        },
        { ...choice, name: 'type', label: 'Type', options: TYPES },
      ]}
      button="View"
      onSend={view}
    />
  );
}
