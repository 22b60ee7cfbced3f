/*
 * Lists the programmes of a chosen range of days, with a way to add one and to open the details of
 * each. The filter form hands its days to ask, the asked filter feeds getMassonBills, and the
 * answer fills the cards. A card passes its whole bill to the details screen.
 */
import { useForm } from 'react-hook-form';
import { useAsked } from '@/patterns/forms/filter';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { dateOr, orNA, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { DaysFilter, type Days } from '../DaysFilter';
import { getMassonBills } from './operations';

/**
 * Approved needs willApproved to be exactly true; false, null and a missing value are all shown as
 * Pending.
 */
const STATUS = {
  approved: { text: 'Approved', colours: { background: COLORS.primary } },
  pending: { text: 'Pending', colours: { background: COLORS.yellow } },
};

export function MasonProgramIndex() {
  const user = useUser();
  const open = useOpen();
  const form = useForm<Days>();
  // asked is empty until the filter is first sent. The loader reads asked!.filter, so it depends
  // on whenAsked holding the load back until then, and the list's empty text waits for the same
  // moment. when stands after the spread so that it wins over a value from whenAsked.
  const [asked, ask, whenAsked] = useAsked<Days>();
  // On a return as well: only the list can tell whether a bill without an answer was stored.
  const list = useList(() => getMassonBills(user, asked!.filter), { ...whenAsked, when: 'focus' });
  return (
    <RecordList
      title="Program Information"
      list={list}
      wait="over"
      head={<DaysFilter form={form} onAsk={ask} />}
      card={(bill) => (
        <DocumentCard
          head={<CardLine as="small" text={dateOr(bill.programDate)} />}
          status={bill.willApproved === true ? STATUS.approved : STATUS.pending}
          onPress={() => open(['MasonProgramDetails', { item: bill }])}
        >
          <CustomTextNew
            text={`Type: ${plain(bill.programTypeName)}, Number: ${plain(bill.massonNumber)}`}
            txtColor={COLORS.black}
            txtWeight="500"
            lineHight={20}
          />
          <CardLine text={`Total Cost: ${plain(bill.totalCost)} BDT`} />
          <CardLine
            as="small"
            text={`Address: ${orNA(bill.address)}, Venue: ${plain(bill.programVenue)}`}
          />
        </DocumentCard>
      )}
      empty={{ text: 'No Data Found', from: asked ? 'first answer' : 'never' }}
      add={['MasonProgramCreate']}
    />
  );
}
