/*
 * Collects the criteria of a delivery search and hands them to `onAsk` once all are filled. Areas,
 * ship points and territories come from the parent; the channels are loaded here, since they hang
 * on the area chosen in this form. Each date sets the other, which keeps the range within one
 * month.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { AskRow } from '@/patterns/forms/filter';
import { useOptions, type Choices } from '@/patterns/forms/useOptions';
import { useUser } from '@/session/useUser';
import { _firstDateOfMonth, _lastDateOfMonth } from '@/ui/format/dates';
import { showToast } from '@/ui/toast';
import { getCorrespondingDate, isFilled } from './filter';
import type { DeliveryEntries, DeliveryFilter } from './filter';
import { getChannelsOfArea } from './operations';

/**
 * `isReceived` travels on the option itself, so the request can send the boolean without
 * translating `value`.
 */
const STATUSES = [
  { value: 'received', label: 'Received', isReceived: true },
  { value: 'pending', label: 'Pending', isReceived: false },
];

const choice = { as: 'choice', staysChosen: true } as const;

type Props = Record<'areas' | 'shipPoints' | 'territories', Choices> & {
  onAsk: (filter: DeliveryFilter) => void;
};

export function DeliveryFilters({ areas, shipPoints, territories, onAsk }: Props) {
  const user = useUser();
  // The dates begin as the current month and the other entries as undefined, so a search before
  // those are chosen ends in the toast.
  const form = useForm<DeliveryEntries>({
    defaultValues: { fromDate: _firstDateOfMonth(), toDate: _lastDateOfMonth() },
  });
  // Watched, so that a new area renders again and the loader below asks with the new id.
  const sbu = useWatch({ control: form.control, name: 'sbu' });
  const channels = useOptions(() => getChannelsOfArea(user, sbu?.value), {
    when: 'open',
    under: { sbu },
  });

  // `isFilled` narrows the type as well: `onAsk` gets a filter without gaps. One empty entry is
  // enough to stop the search.
  const search = (entries: DeliveryEntries) =>
    isFilled(entries) ? onAsk(entries) : showToast('Please fill all the fields', 'warning');

  return (
    <View style={styles.filters}>
      <Fields
        form={form}
        fields={[
          [
            { ...choice, name: 'sbu', label: 'SBU', from: areas },
            { ...choice, name: 'distributionChannel', label: 'Dist. Channel', from: channels },
          ],
          [
            { ...choice, name: 'shipPoint', label: 'Ship Point', from: shipPoints },
            { ...choice, name: 'status', label: 'Status', options: STATUSES },
          ],
          [
            {
              name: 'fromDate',
              as: 'date',
              label: 'From Date',
              isImportant: true,
              // A start of 10 June puts the end at 30 June.
              sets: ({ fromDate }) => ({ toDate: getCorrespondingDate(fromDate, 'last') }),
            },
            {
              name: 'toDate',
              as: 'date',
              label: 'To Date',
              // An end of 20 July puts the start at 1 July, even if it stood in June.
              sets: ({ toDate }) => ({ fromDate: getCorrespondingDate(toDate, 'first') }),
            },
          ],
        ]}
      />
      <AskRow
        form={form}
        fields={[{ ...choice, name: 'territory', label: 'Territory', from: territories }]}
        onAsk={search}
      />
    </View>
  );
}

const styles = StyleSheet.create({ filters: { gap: 20, paddingVertical: 10 } });
