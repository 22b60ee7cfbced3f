import { useWatch } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useOptions } from '@/patterns/forms/useOptions';
import { useInTurn } from '@/patterns/loading/useInTurn';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { orText } from '@/ui/format/fallbacks';
import { foreignBid, mistypedForeign, type ForeignBidValues } from '../common/bids/bodies';
import { ForeignBidForm } from '../common/bids/ForeignBidForm';
import { useForeignBidDraft } from '../common/bids/foreignDraft';
import { createQuotationEntry, getModeOfShipmentDDL } from '../common/bids/operations';
import { getRfqCurrencyDDL } from '../common/lookUps';
import { getIncotermListDDL } from '../common/rfq';
import { getBiddingItemLines } from './operations';
import type { BiddingItem } from './records';

const TITLE = 'Create Foreign Bidding';

/** The only ones under which a supplier may bid. */
const INCOTERMS: unknown[] = [1, 11];

const getOwnIncoterms = async () =>
  rowsOf(await getIncotermListDDL())?.filter(({ value }) => INCOTERMS.includes(value));

export function CreateForeignBidding({ route }: ScreenProps<{ itemDetailsData: BiddingItem }>) {
  const rfq = route.params.itemDetailsData;
  return rfq ? <Bid key={rfq.requestForQuotationId} rfq={rfq} /> : <NoRecord title={TITLE} />;
}

function Bid({ rfq }: { rfq: BiddingItem }) {
  const actionBy = useUser().intErpUserId;
  const draft = useForeignBidDraft();
  const { form } = draft;
  const currency = useWatch({ control: form.control, name: 'currency' });

  const inTurn = useInTurn();
  const once = { when: 'open' } as const;
  const incoterms = useOptions(() => inTurn(getOwnIncoterms), once);
  const asked = useLoad(
    async () => rowsOf(await inTurn(() => getBiddingItemLines(rfq, actionBy))),
    once,
  );
  const modes = useOptions(() => inTurn(getModeOfShipmentDDL), once);
  const currencies = useOptions(() => inTurn(getRfqCurrencyDDL), once);
  const lines = asked.data ?? [];

  const send = useAction({
    refuse(typed: ForeignBidValues) {
      if (draft.rows().attachments.length === 0) return 'Please add attachment!';
      if (asked.data) return mistypedForeign(typed);
      if (!asked.busy) void asked.reload();
      return 'The items have not been loaded yet. Please try again.';
    },
    call: (typed: ForeignBidValues) =>
      createQuotationEntry(foreignBid({ ...draft.rows(), lines, typed, actionBy })),
    says: { done: 'Created successfully!', otherwise: 'Something Went Wrong!', tone: 'warning' },
    back: 2,
  });

  return (
    <Page
      title={TITLE}
      isScrollView={false}
      isHeld={send.busy}
      isFloatBottomButton={!send.busy}
      btnText="Save"
      singleFloatBtmBtnPress={() => void form.handleSubmit((typed) => send.run(typed))()}
    >
      <ForeignBidForm
        draft={draft}
        lines={lines}
        currency={orText(currency?.code)}
        modes={modes}
        incoterms={incoterms}
        moreFields={[
          { name: 'currency', as: 'choice', label: 'Currency', required: true, from: currencies },
        ]}
      />
    </Page>
  );
}
