/*
 * Leads from the scan of a card to the completion of the load that belongs to it. The `card` state
 * steers everything: undefined shows the scanner, and a value makes `useRecord` fetch the challan
 * from which head and rows are taken. Completing runs through `useAction`, which asks for
 * confirmation and reads the load again before `completePacker` is called. Closing clears the card
 * and so returns to the scanner.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asList, isRecord } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { Fields } from '@/patterns/forms/Fields';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import type { DropDownOption } from '@/ui/fields/options';
import { Rule } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { NoData } from '@/ui/NoData';
import { ScanPane } from '@/ui/ScanPane';
import { COLORS } from '@/ui/theme';
import { ChallanHead, ChallanTables } from './Challan';
import { completePacker, getChallan, type ChallanRow } from './operations';

/**
 * The options run from "TLM -1" to "TLM -6"; the bare number is what gets sent.
 */
const TLMS = [1, 2, 3, 4, 5, 6].map((value) => ({ value, label: `TLM -${value}` }));

type Values = { tlmData?: DropDownOption | null };

/** Staff scan a vehicle's card, look at its load, and send it off as loaded. */
export function LoadingPointMainIndex() {
  const { intErpUserId } = useUser();
  // Only undefined means that no card has been read; an empty text would count as a card.
  const [card, setCard] = useState<string>();
  const isScanning = card === undefined;
  // Nothing is asked for while scanning, and a new card starts a new reading. The answer for a
  // card closed early must not appear under the next one.
  const { record, ...load } = useRecord(() => getChallan(card), {
    again: [card],
    enabled: !isScanning,
  });
  const { busy } = load;
  // A missing or malformed header becomes an empty object, so it has no delivery code and the page
  // shows that there is no data instead of breaking.
  const head = isRecord(record?.objHeader) ? record.objHeader : {};
  const rows = asList<ChallanRow>(record?.objRow);

  // Kept from one card to the next.
  const form = useForm<Values>();
  // `still` compares the record on show with a fresh reading. If they differ, nothing is sent and
  // the new load is shown, so nobody confirms goods they have not seen.
  const complete = useAction({
    ask: { text: 'Are you sure want to complete this?', word: 'Confirm' },
    // More may have been put on the vehicle since the scan.
    still: { shown: () => record, read: (shown) => getChallan(shown), show: load.reload },
    // Both arguments come from `run`, in this order, so the call uses the card for which the
    // button was pressed. The card's number itself is sent to identify the shipment.
    call: (shown: string, tlm: number) => completePacker(shown, intErpUserId, tlm),
    isRepeatable: true,
    says: {
      done: serverTextOr('Successfully Completed!'),
      otherwise: serverTextOr('Try again!'),
      tone: 'warning',
    },
    // A completed load must not stay on show, where it could be taken for an open one.
    after: () => setCard(undefined),
    back: 1,
  });

  // Three states follow: scanning, a card without a delivery code, and a load. Only an `isLoaded`
  // of exactly true hides the choice and the button; a missing flag still offers them. The form
  // submits only once a TLM is chosen, so `Number` gets a real value.
  return (
    <Page
      title="Delivery Challan Status"
      // While a load is being completed, no other card can take its place.
      bar={{
        components: !isScanning && !complete.busy && (
          <CustomButtonNew
            btnText="Close"
            bgColor={COLORS.statusBar}
            onBtnPress={() => setCard(undefined)}
            btnstyle={styles.close}
          />
        ),
      }}
      pinned={<LoadingContainer isLoading={busy || complete.busy} />}
      isScrollView={!isScanning}
      isHeld={complete.busy}
    >
      <LoadFailed of={load} text="The load could not be read." />
      {isScanning ? (
        <ScanPane vibrates onRead={setCard} />
      ) : !head.deliveryCode ? (
        !load.failed && <NoData />
      ) : (
        <View style={styles.page}>
          <ChallanHead head={head} />
          {head.isLoaded !== true && (
            <>
              <Fields
                form={form}
                fields={[
                  { name: 'tlmData', as: 'choice', label: 'TLM', required: true, options: TLMS },
                ]}
              />
              <CustomButtonNew
                btnText="Completed"
                // The same card may have another load by now.
                disabled={busy || complete.busy}
                onBtnPress={() =>
                  void form.handleSubmit(({ tlmData }) =>
                    complete.run(card, Number(tlmData?.value)),
                  )()
                }
                btnstyle={styles.completed}
              />
            </>
          )}
          <Rule />
          {rows.length > 0 && <ChallanTables rows={rows} />}
        </View>
      )}
      {complete.dialog}
    </Page>
  );
}

const styles = StyleSheet.create({
  close: { marginRight: 10, paddingVertical: 5 },
  page: { gap: 16, padding: 16 },
  completed: { width: '90%', alignSelf: 'center' },
});
