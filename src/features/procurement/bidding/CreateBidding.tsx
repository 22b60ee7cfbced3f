/*
 * Lets a local supplier type a rate, VAT and description for each RFQ line, plus terms, files and
 * costs, and sends it all as one quotation entry. The form starts from the standing bid if there
 * is one. That bid is kept in state, because a newer one may be read from the server while the
 * form is open; its changes are then merged into the form and it becomes the new basis for
 * comparison. Lines and typed values are matched by index throughout.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { Fields } from '@/patterns/forms/Fields';
import { showNews } from '@/patterns/forms/showNews';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { notBelowZero } from '@/ui/fields/figures';
import { amountOf } from '@/ui/format/fallbacks';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { localBid, mistypedLocal, type LocalBidValues } from '../common/bids/bodies';
import { createQuotationEntry } from '../common/bids/operations';
import type { QuotationEntry } from '../common/bids/records';
import { useSendBid } from '../common/bids/useSendBid';
import { NewFiles, useNewFiles } from '../common/files/NewFiles';
import { storedFiles } from '../common/files/storedFile';
import { LocalLine } from './LocalLine';
import { getStandingBid } from './operations';
import type { BiddingItem, BiddingItemLine } from './records';
import { isInTaka, localFields, paysTransport, standingLocal } from './standing';
import { useRfqSummary } from './useRfqSummary';

type Params = {
  rFQDetailsData: BiddingItemLine[];
  itemDetailsData: BiddingItem;
  /** The bid that this one replaces. */
  standing?: QuotationEntry;
};

/**
 * Shared by both cost fields, so that they refuse negative figures in the same way.
 */
const COST = { as: 'number', refuse: notBelowZero({ field: 'emptied' }) } as const;

/** A local supplier's bid, the first or a lower one, on the lines that its opener has loaded. */
export function CreateBidding({ route }: ScreenProps<Params>) {
  // The order of this list must not change while the form is open: the values typed at index 2
  // belong to lines[2], here, in LocalLine and in the request body.
  const lines = asList<BiddingItemLine>(route.params.rFQDetailsData);
  const rfq = route.params.itemDetailsData ?? {};
  const summary = useRfqSummary(rfq, 'windowToTheMinute');
  const actionBy = useUser().intErpUserId;
  // The route gives only the first value. Later ones come from show below.
  const [standing, setStanding] = useState(route.params.standing);
  // useForm keeps the defaults of its first render, so a later standing bid does not reach the
  // fields through this line; showNews has to bring it in.
  const form = useForm<LocalBidValues>({ defaultValues: standingLocal(lines, standing) });
  const files = useNewFiles(storedFiles(standing?.attachmentList));
  // One rate above zero is enough. Rates of 0 and 12 pass, 0 and 0 do not.
  const hasRates = (typed: LocalBidValues) =>
    lines.some((_, at) => amountOf(typed.lines?.[at]?.rate) > 0);
  // LocalLine takes the earlier rate as a limit in taka, so it is handed on only if the standing
  // bid was in taka. Otherwise the line has no limit.
  const hasEarlierRates = isInTaka(standing);
  // Must be read during render, as react-hook-form tracks only the form state that a render has
  // read.
  const { isDirty } = form.formState;
  // Leaving is questioned only if something was changed and a rate is present; edited terms alone
  // do not count.
  useAsksToLeave(() => isDirty && hasRates(form.getValues()));

  const send = useSendBid<LocalBidValues>({
    hasRates,
    mistyped: mistypedLocal,
    still: {
      shown: () => standing,
      read: () => getStandingBid(rfq),
      // Ranks change with every competitor's bid.
      counts: (bid: QuotationEntry) => [standingLocal(lines, bid), storedFiles(bid.attachmentList)],
      show([now]: QuotationEntry[]) {
        // Old and new bid are laid over the same RFQ lines, so that their fields can be compared
        // one by one.
        const [before, after] = [standing, now].map((bid) =>
          localFields(standingLocal(lines, bid)),
        );
        showNews(form, before!, after!);
        files.showNews(storedFiles(now?.attachmentList));
        // Comes after the comparison and makes the new bid the one that the next comparison starts
        // from.
        setStanding(now);
      },
    },
    async call(typed) {
      // The body needs the finished attachments, so the request is not built before they have
      // settled.
      const attachments = await files.settled();
      return createQuotationEntry(localBid({ lines, typed, attachments, actionBy }));
    },
  });

  const head = (
    <View style={styles.head}>
      <Fields
        form={form}
        fields={[
          {
            name: 'termsAndCondition',
            as: 'lines',
            label: 'Terms and Condition',
            placeholder: 'Write Something',
          },
          <NewFiles key="files" title="Attachment for Supplier" of={files} />,
          paysTransport(lines) && {
            ...COST,
            name: 'transportCost',
            label: 'Transport Cost',
            required: true,
          },
          { ...COST, name: 'grossDiscount', label: 'Gross Discount' },
        ]}
      />
    </View>
  );

  // handleSubmit calls send.save only when the fields pass their validation.
  return (
    <Page
      title="Total Amount"
      bar={summary.bar}
      pinned={<LoadingContainer isLoading={send.busy} />}
      isScrollView={false}
      isHeld={send.busy}
      isFloatBottomButton
      btnText="Submit"
      singleFloatBtmBtnPress={() => void form.handleSubmit(send.save)()}
    >
      <CustomFlatList
        data={lines}
        firstRows={4}
        headerComponent={head}
        contentContainerStyle={styles.list}
        RenderItems={({ item, index }) => (
          <>
            <Band />
            <LocalLine
              form={form}
              at={index}
              line={item}
              earlierRate={hasEarlierRates ? item.rate : undefined}
            />
          </>
        )}
      />
      {summary.sheet}
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: BUTTONS_REACH },
  head: { padding: 16, paddingBottom: 20 },
});
