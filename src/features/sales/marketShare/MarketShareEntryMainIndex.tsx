/*
 * Lists stored market share for the days chosen in a filter, within the user's own territory.
 * Asking happens through the filter or when the screen regains focus, and the list loads from the
 * asked days, not from what the pickers currently hold. The territory is looked up on its own and
 * reused by the list, which looks it up again if it is not at hand.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useForm } from 'react-hook-form';
import { useAsked } from '@/patterns/forms/filter';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList, useLoad } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateFormater } from '@/ui/format/dates';
import { orNA, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { DaysFilter, type Days } from '../DaysFilter';
import { getOwnTerritory } from '../lookUps';
import { getMarketShareMonths, type DateRange } from './operations';
import { monthOf } from './records';

/**
 * Either day may be missing before a filter is asked for, as when it is given an empty object
 * below.
 */
const rangeOf = ({ fromDate, toDate }: Days): DateRange => ({
  fromDate: dateFormater(fromDate),
  toDate: dateFormater(toDate),
});

export function MarketShareEntryMainIndex() {
  const user = useUser();
  const open = useOpen();
  const form = useForm<Days>();
  const [asked, ask, whenAsked] = useAsked<Days>();

  // The later steps need to tell three results apart: a territory, null for none, and undefined
  // when the lookup gave no list.
  const own = useLoad(() => getOwnTerritory(user, user.intUserId), { bad: 'keep' });

  // What was entered or changed meanwhile belongs on show, for the days that now stand in the filter.
  useFocusEffect(
    useCallback(() => {
      // `getValues` reads the days at the moment of focus without subscribing to them. With either
      // day missing nothing is asked. The callback is memoised because `useFocusEffect` runs again
      // whenever it changes, which would repeat the request on renders.
      const days = form.getValues();
      if (days.fromDate && days.toDate) ask(days);
    }, [form, ask]),
  );
  /** Of the rows on show. The pickers may have moved on since. */
  const dateRange = rangeOf(asked?.filter ?? {});
  /** Asked without a territory, the server answers those of all. */
  async function getOwnMonths() {
    // True when the lookup succeeded and found nothing; that settles the matter, and no second
    // lookup is made.
    const hasNone = own.answered && !own.failed && !own.holds;
    const territory = hasNone ? null : (own.data ?? (await getOwnTerritory(user, user.intUserId)));
    // Undefined means the lookup failed, not that there is no territory. Going on would send no
    // territory and bring up everybody's rows, so the load stops here; null passes on purpose.
    if (territory === undefined) return undefined;
    return getMarketShareMonths(user, territory?.territoryId, dateRange);
  }
  // `whenAsked` ties loading to the filter, so `getOwnMonths` works with the asked range.
  const list = useList(getOwnMonths, whenAsked);

  return (
    <RecordList
      title="Market Share Entry"
      list={list}
      wait="over"
      head={<DaysFilter form={form} onAsk={ask} />}
      card={(row) => (
        <Card
          onPress={() =>
            open(['MarketShareEntryDetails', { territoryId: row.territoryId, dateRange }])
          }
        >
          <CustomTextNew text={monthOf(row)} txtSize={13} lineHight={19} txtColor={COLORS.black} />
          <CustomTextNew text={orNA(row.territoryName)} subTxt txtSize={15} lineHight={22} />
          <CustomTextNew
            text={`Quantity: ${plain(row.quantity)}`}
            subTxt
            txtSize={15}
            lineHight={22}
          />
        </Card>
      )}
      empty={{ from: 'never' }}
      add={['MarketShareEntryCreateEdit']}
    />
  );
}
