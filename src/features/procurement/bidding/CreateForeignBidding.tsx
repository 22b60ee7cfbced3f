/*
 * Lets a foreign supplier bid on an RFQ, with values kept in a shared draft so that the screen for
 * files and terms can add to them. The RFQ lines, incoterms, shipment modes and currencies load
 * independently, and each fills its part of the form on arrival. A standing bid supplies the
 * starting values. Rates are tied to a currency, so whenever the currency or the standing bid
 * changes, the lines are restated for the currency on show. Saving checks attachments first, then
 * that the lines have loaded, then the typed values.
 */
import { useEffect, useRef } from 'react';
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { asList } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useFilling } from '@/patterns/drafts/formDrafts';
import { useOptions } from '@/patterns/forms/useOptions';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import type { DropDownOption } from '@/ui/fields/options';
import { orText } from '@/ui/format/fallbacks';
import { foreignBid, mistypedForeign, type ForeignBidValues } from '../common/bids/bodies';
import { ForeignBidForm } from '../common/bids/ForeignBidForm';
import { useForeignBidDraft } from '../common/bids/foreignDraft';
import { createQuotationEntry, getModeOfShipmentDDL } from '../common/bids/operations';
import type { QuotationEntry, QuotationLine } from '../common/bids/records';
import { storedFiles } from '../common/files/storedFile';
import { getRfqCurrencyDDL, type CurrencyOption } from '../common/lookUps';
import { getIncotermListDDL } from '../common/rfq';
import { getBiddingItemLines, getStandingBid } from './operations';
import type { BiddingItem, BiddingItemLine } from './records';
import { foreignNews, standingDates, standingForeign, underCurrency } from './standing';

const TITLE = 'Create Foreign Bidding';

/** The only ones under which a supplier may bid. */
const INCOTERMS: unknown[] = [1, 11];

/** Chooses what the standing bid has by name, once its list has come. What was picked stays. */
function useStandingChoice(
  { getValues, setValue }: UseFormReturn<ForeignBidValues>,
  field: 'modeOfShipment' | 'incoterm' | 'currency',
  options: readonly CurrencyOption[] | undefined,
  name: string | undefined,
) {
  // The bid holds only a name, which may match an option's label or its code. Without the Boolean
  // check an empty name could match an option whose code is empty too.
  const choice = options?.find(({ label, code }) => Boolean(name) && [label, code].includes(name));
  // Remembers the value this hook set last, to tell it from one the user picked.
  const own = useRef<DropDownOption['value']>(undefined);
  useEffect(() => {
    const held = getValues(field);
    // Say the hook set 5. If the field still holds 5 when the standing bid turns to 7, it becomes
    // 7; if the user has picked 9 meanwhile, 9 differs from 5 and stays. An empty field is filled
    // in either case.
    if (!choice || (held && held.value !== own.current)) return;
    own.current = choice.value;
    setValue(field, choice);
  }, [choice, field, getValues, setValue]);
}

/**
 * Reads the currency from the first line only, and so treats it as that of the whole bid.
 */
const codeOf = (bid: QuotationEntry | undefined) =>
  orText(asList<QuotationLine>(bid?.quotationList)[0]?.currencyCode);

/** The lines of a bid, as they stand in a form of this currency. */
const linesIn = (code: string, rows: readonly BiddingItemLine[], bid: QuotationEntry | undefined) =>
  underCurrency(standingForeign(rows, bid), codeOf(bid), code);

/**
 * The comparison is strict, so a value that came as the text "11" would be dropped. When rowsOf
 * gives no rows the result stays undefined instead of turning into an empty list.
 */
const getOwnIncoterms = async () =>
  rowsOf(await getIncotermListDDL())?.filter(({ value }) => INCOTERMS.includes(value));

type Params = {
  itemDetailsData: BiddingItem;
  /** The bid that this one replaces. */
  standing?: QuotationEntry;
};

export function CreateForeignBidding({ route }: ScreenProps<Params>) {
  const { itemDetailsData: rfq, standing } = route.params;
  if (!rfq) return <NoRecord title={TITLE} />;
  // Another RFQ gets a fresh form component through the key.
  return <Bid key={rfq.requestForQuotationId} rfq={rfq} standing={standing} />;
}

type Props = { rfq: BiddingItem; standing: QuotationEntry | undefined };

function Bid({ rfq, standing: given }: Props) {
  const actionBy = useUser().intErpUserId;
  const draft = useForeignBidDraft();
  const { form } = draft;
  // From here on, "standing" is the stored bid that useFilling returns, not necessarily the one
  // from the route.
  const { stored: standing, still } = useFilling(draft, given, (bid) => ({
    values: standingDates(bid),
    rows: { attachments: storedFiles(bid.attachmentList), terms: orText(bid.termsAndConditions) },
  }));
  const currency = useWatch({ control: form.control, name: 'currency' });
  // Read at the moment of the call, so code that runs after a wait sees the latest pick. Until a
  // currency is chosen it falls back to the standing bid's, which lets the lines be filled before
  // the list of currencies has come.
  const shownCode = () => orText(form.getValues('currency')?.code, codeOf(standing));

  const once = { when: 'open' } as const;
  const incoterms = useOptions(getOwnIncoterms, once);
  const asked = useLoad(async () => {
    const rows = rowsOf<BiddingItemLine>(await getBiddingItemLines(rfq, actionBy));
    // Replaces all the lines in the form. When no rows came, what the form holds is left as it is.
    if (rows) form.setValue('lines', linesIn(shownCode(), rows, standing));
    return rows;
  }, once);
  const modes = useOptions(getModeOfShipmentDDL, once);
  const currencies = useOptions(getRfqCurrencyDDL, once);
  const lines = asked.data ?? [];
  // Stays in the standing bid's own currency; the form shows it as the earlier figures.
  const stood = standingForeign(lines, standing);
  // Each field waits for its own list, so the lists may arrive in any order.
  useStandingChoice(form, 'modeOfShipment', modes.data, standing?.modeOfShipment);
  useStandingChoice(form, 'incoterm', incoterms.data, standing?.incotermsName);
  useStandingChoice(form, 'currency', currencies.data, codeOf(standing));

  const send = useAction({
    // A first text returned here stops the save. Without loaded lines there is nothing to match
    // the typed rates to, so the load is started again unless it is already running.
    refuse(typed: ForeignBidValues) {
      if (draft.rows().attachments.length === 0) return 'Please add attachment!';
      if (asked.data) return mistypedForeign(typed);
      if (!asked.busy) void asked.reload();
      return 'The items have not been loaded yet. Please try again.';
    },
    still: {
      ...still,
      read: () => getStandingBid(rfq),
      // Ranks change with every competitor's bid.
      counts: (bid: QuotationEntry) => [
        standingDates(bid),
        [bid.modeOfShipment, bid.incotermsName, bid.termsAndConditions],
        storedFiles(bid.attachmentList),
        codeOf(bid),
        standingForeign(lines, bid),
      ],
      // Brings a newer bid into a form that is being edited. The form's lines, the old bid and the
      // new one are all put under one currency before they are compared, as rates in different
      // currencies would look like changes.
      show(news: QuotationEntry[]) {
        const shown = shownCode();
        // The form's currency becomes that of the new bid, unless another was picked.
        const code = shown === codeOf(standing) ? codeOf(news[0]) : shown;
        const typed = underCurrency(form.getValues('lines'), shown, code);
        const [before, now] = [standing, news[0]].map((bid) => linesIn(code, lines, bid));
        form.setValue('lines', foreignNews(typed, before, now));
        // Runs last, after the currency and lines have been worked out from the form as the user
        // left it.
        still.show(news);
      },
    },
    // Files and terms come from the draft's rows, the rest from the form and the loaded lines.
    call: (typed: ForeignBidValues) =>
      createQuotationEntry(foreignBid({ ...draft.rows(), lines, typed, actionBy })),
    says: {
      done: 'Created successfully!',
      refused: serverTextOr('Something Went Wrong!'),
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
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
        before={{ lines: stood, terms: orText(standing?.termsAndConditions) }}
        moreFields={[
          {
            name: 'currency',
            as: 'choice',
            label: 'Currency',
            required: true,
            from: currencies,
            // In a first bid the rates may be typed before their currency is chosen.
            sets: ({ currency: now, lines: typed }) =>
              codeOf(standing)
                ? { lines: underCurrency(typed, shownCode(), orText(now?.code)) }
                : {},
          },
        ]}
      >
        <LoadFailed of={asked} asLine text="The items could not be loaded." />
      </ForeignBidForm>
    </Page>
  );
}
