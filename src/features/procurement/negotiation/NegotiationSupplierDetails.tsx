/*
 * Lets a purchaser type rates for a local supplier's lines, attach files, and send both in one
 * request. The lines come from the last bid, while the typed values live in one form under the
 * same positions. `linesWith` brings the two together, and both the check for rates and the
 * request use it. The supplier's standing and the attachments sit in the list's header, with one
 * rate card below for each line.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { Band } from '@/ui/Band';
import { orNA, orText } from '@/ui/format/fallbacks';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { attachmentRows, mistypedLocal } from '../common/bids/bodies';
import type { QuotationLine } from '../common/bids/records';
import { useSendBid } from '../common/bids/useSendBid';
import { useBuyer } from '../common/buyer';
import { currencyOf } from '../common/currency';
import { NewFiles, useNewFiles } from '../common/files/NewFiles';
import { ItemFactsSheet, useLineSheet } from '../common/ItemFacts';
import { rateEntry, RateEntryPage, SupplierStanding, useLastBid, type OnBehalf } from './onBehalf';
import { createQuotationAndNegotiation } from './operations';
import { RateCard } from './RateCard';
import { hasApplied, hasRate, negotiationLines, type RateValues } from './rules';

/** A purchaser enters a local supplier's rates. */
export const NegotiationSupplierDetails = rateEntry(LocalRates);

function LocalRates(given: OnBehalf) {
  const supplier = given.negotiationDetails;
  const isApplied = hasApplied(supplier);
  const { erpUserId: actionBy } = useBuyer();
  const last = useLastBid(supplier.requestForQuotationId, supplier.partnerRfqid);
  const { rows: lines, busy } = last;
  // No default values are given, so the rate of the last bid is not put into the field. It is
  // shown on the card as the previous rate, and a new one has to be typed.
  const form = useForm<RateValues>();
  const files = useNewFiles();
  // One sheet serves all cards: a card passes its line to `show`, and `line` is then what the
  // sheet draws. It may be unset, which is why it is read with `?.` below.
  const { line, show, sheet } = useLineSheet<QuotationLine>();

  // The typed values are passed in and not read from the form here, so a save works on exactly the
  // values that were handed to it.
  const linesWith = (typed: RateValues) => negotiationLines({ lines, typed, isApplied, actionBy });
  // Saving and the question before leaving share this test, so the purchaser is asked to confirm
  // when there is a rate that could still be sent.
  const hasRates = (typed: RateValues) => hasRate(linesWith(typed));
  // The form is read inside the callback, at the time of the question. `getValues` does not
  // subscribe to changes, so a value read during render could be out of date.
  useAsksToLeave(() => hasRates(form.getValues()));
  const saving = useSendBid({
    hasRates,
    mistyped: mistypedLocal,
    // The lines are built first, then the files are awaited, and only then is the request made. If
    // `settled` rejects, nothing is sent.
    call: async (typed) =>
      createQuotationAndNegotiation({
        negotiationList: linesWith(typed),
        attachmentList: attachmentRows(await files.settled()),
      }),
  });

  const head = (
    <>
      <SupplierStanding {...given} />
      <View style={styles.files}>
        <NewFiles title="Attachment" of={files} />
      </View>
      <Band />
    </>
  );
  // With no line chosen this reads "0 N/A", so the sheet always has a text to take.
  const quantity = `${orText(line?.rfqquantity, '0')} ${orNA(line?.uoMname)}`;
  // Save passes the form's values on without `handleSubmit`, so checking them rests on `hasRates`
  // and `mistyped` above.
  return (
    <RateEntryPage
      {...given}
      title="Supplier Details"
      isLoading={busy}
      isSaving={saving.busy}
      onSave={() => saving.save(form.getValues())}
    >
      <LoadedList
        list={last}
        firstRows={4}
        headerComponent={head}
        contentContainerStyle={styles.list}
        RenderItems={({ item, index }) => (
          <RateCard
            line={item}
            at={index}
            form={form}
            currency={currencyOf(item, supplier, given.rfqLanding)}
            isApplied={isApplied}
            onShow={show}
          />
        )}
      />
      <ItemFactsSheet
        {...sheet}
        label="Item"
        item={line}
        below={[{ icon: 'label-outline', label: 'RFQ Quantity', value: quantity }]}
      />
    </RateEntryPage>
  );
}

/**
 * The Save button floats over the list. Without `BUTTONS_REACH` as room at the end, the last card
 * could not be scrolled clear of it.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: BUTTONS_REACH + 16 },
  files: { paddingHorizontal: 16, paddingVertical: 12 },
});
