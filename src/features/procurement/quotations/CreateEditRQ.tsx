/*
 * Creates an RFQ, or edits a stored one when the route has an id. The head lives in the draft's
 * form and the lines, suppliers and files in its rows, which the further screens change too. For
 * an edit, useStoredRfq loads the record and fills the draft with it. Saving runs the form's own
 * rules, then refusalOf, then the action, which waits for uploads and builds the body from values,
 * rows and the stored record. Once the stored RFQ is live, most of the form is locked.
 */
import { useRef } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asRecord, type Id } from '@/network/answers';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useFilling } from '@/patterns/drafts/formDrafts';
import { useUploads } from '@/patterns/files/useUploads';
import { Fields } from '@/patterns/forms/Fields';
import { useRowsUnder } from '@/patterns/forms/under';
import { useOptions } from '@/patterns/forms/useOptions';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { UnitNote } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { _todayDate } from '@/ui/format/dates';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../common/buyer';
import { getIncotermListDDL, getRequestForQuotationDetails } from '../common/rfq';
import type { RequestForQuotation } from '../common/rfq';
import { usePlantField, usePurchaseOrgField, useWarehouseField } from '../common/siteFields';
import { presetCurrency } from '../common/sourcing';
import { useCompletion } from '../common/useCompletion';
import { useOnceMore } from '../common/useOnceMore';
import { rfqBody } from './body';
import { RFQ_TYPES } from './choices';
import {
  isStored,
  useRfqDraft,
  type RfqDraft,
  type RfqFormFile,
  type RfqFormLine,
  type RfqValues,
} from './draft';
import { FilesCard, ItemsCard, OtherInfoCard, RankCard, SuppliersCard } from './formCards';
import { TimelineCard, type Lock } from './formCards';
import { createRequestForQuotation, editRequestForQuotation } from './operations';
import { rowsOf, valuesOf, writtenOf } from './restore';
import { isForeign, isLive, isLocal, refusalOf } from './rules';

/**
 * The key gives each id a form of its own: going from no id to 7 mounts RfqForm anew, so no refs
 * or state of the former RFQ are carried over.
 */
export function CreateEditRQ({ route }: ScreenProps<{ rfqId?: Id } | undefined>) {
  const { rfqId } = route.params;
  return <RfqForm key={rfqId} rfqId={rfqId} />;
}

function RfqForm({ rfqId }: { rfqId: Id }) {
  const isEdit = Boolean(rfqId);
  const draft = useRfqDraft();
  const { form } = draft;
  const buyer = useBuyer();
  const employeeId = useUser().intEmployeeId;
  // Watched because the render depends on them: the plant decides which warehouses are offered,
  // the organisation whether an incoterm is asked for.
  const [purchaseOrg, plant] = useWatch({ control: form.control, name: ['purchaseOrg', 'plant'] });

  // Gets the organisation of the latest render, which is still the former one when a new choice is
  // being handled.
  const termsOfAnother = useTermsOfAnother(purchaseOrg);
  const purchaseOrgField = usePurchaseOrgField({ when: 'open' });
  const plantField = usePlantField({ when: 'open' });
  const incoterms = useOptions(getIncotermListDDL, { when: 'open' });
  const { stored, still, load } = useStoredRfq(rfqId, draft);
  const warehouseField = useWarehouseField(plant);
  useCompletion(form, 'warehouse', 'address', warehouseField.from.data);
  useCompletion(form, 'incoterm', 'label', incoterms.data);

  // An RFQ that is stored never lets go of its lines, whatever becomes of its head.
  useRowsUnder(form.control, ['purchaseOrg', 'warehouse', 'rfqType'], () => {
    // The answer is the lines that were taken out, not those that stay. With A stored and B new, A
    // is kept in the draft and B is handed back.
    const lines = draft.rows().withRefSelectedItem;
    const kept = lines.filter(isStored);
    draft.change(() => ({ withRefSelectedItem: kept }));
    return lines.filter((line) => !kept.includes(line));
  });

  // Appends to the attachments as they are when the file arrives, so files that arrive one after
  // another do not overwrite each other.
  const uploads = useUploads((file) =>
    draft.change(({ attachments }) => ({ attachments: [...attachments, { ...file, rowId: 0 }] })),
  );

  const onceMore = useOnceMore();
  const save = useAction({
    ask() {
      // An edit looks at the stored RFQ again, which tells more.
      const text = isEdit ? undefined : onceMore(undefined);
      return text ? { text, word: 'Send' } : undefined;
    },
    changes: () => [{ requestForQuotationId: rfqId }],
    still,
    // Throws before anything is sent if an edit has no stored record, which is the case while it
    // loads and after a failed load.
    async call(values: RfqValues) {
      // Without its record an edit has nothing to change, and must not pass for a new RFQ.
      if (isEdit && !stored) throw new NotSent('Something went wrong!');
      // Must come before the rows are read: a finished upload adds its file to the draft, and a
      // body built earlier would lack it.
      await uploads.settled();
      const body = rfqBody(values, draft.rows(), { ...buyer, employeeId }, stored);
      return isEdit ? editRequestForQuotation(body) : createRequestForQuotation(body);
    },
    says: {
      done: isEdit ? 'Update Successfull' : serverTextOr('Create successful'),
      otherwise: 'Something went wrong!',
    },
    back: 1,
  });

  // handleSubmit lets the values through only if the fields' own rules hold. refusalOf then judges
  // values and rows together, and its first answer stops the save with a toast.
  const handleCreateRFQ = form.handleSubmit((values) => {
    const refusal = refusalOf(values, draft.rows());
    if (refusal) showToast(refusal, 'warning');
    else save.run(values);
  });

  // Judged by the record as stored, not by what is typed, so an entry in the form cannot unlock
  // it.
  const locked = isLive(stored);
  // The cards ask unlessLive before a change: it either carries the change out or only shows the
  // warning.
  const card = { draft, unlessLive: locked ? warn : allow };
  // The stored RFQ is about to replace the form, or the form to close: an entry would be lost.
  const isWaiting = load.busy || save.busy;

  return (
    <Page
      title={isEdit ? 'Update RFQ' : 'New RFQ'}
      form={form}
      isHeld={isWaiting}
      pinned={<LoadingContainer isLoading={isWaiting} />}
      isFloatBottomButton={!save.busy}
      btnText={isEdit ? 'Update' : 'Save'}
      singleFloatBtmBtnPress={() => void handleCreateRFQ()}
    >
      <LoadFailed of={load} asLine text="This RFQ could not be loaded." />
      <View style={styles.page}>
        <UnitNote text={`This Request For Quotation will remain in ${buyer.businessUnitName}.`} />
        <Card>
          <Fields
            form={form}
            fields={[
              { name: 'rfqTitle', as: 'lines', label: 'RFQ Title', required: !locked, locked },
              { ...RFQ_TYPE, locked },
              { ...purchaseOrgField, locked, sets: termsOfAnother },
              { ...plantField, locked },
              { ...warehouseField, locked, sets: addressOf },
              { ...DELIVERY_DATE, earliest: _todayDate() },
              isForeign(purchaseOrg) && { ...INCOTERM, from: incoterms },
            ]}
          />
        </Card>
        <FilesCard {...card} onAdd={() => void uploads.add()} />
        <OtherInfoCard {...card} />
        <TimelineCard draft={draft} />
        <RankCard draft={draft} />
        <ItemsCard {...card} canRemove={!isEdit} />
        <SuppliersCard {...card} />
      </View>
      {save.dialog}
    </Page>
  );
}

/** Once the other information holds an address, it is that of the chosen warehouse. */
const addressOf = ({ deliveryAddress, warehouse }: RfqValues) =>
  deliveryAddress === undefined ? {} : { deliveryAddress: warehouse?.address ?? '' };

/**
 * Another organisation pays in its own currency, and only a local one for the transport. Each keeps what was
 * chosen under it, for the way back.
 */
function useTermsOfAnother(before: RfqValues['purchaseOrg']) {
  // Terms by the id of the organisation, with undefined as the key while none is chosen. A ref
  // keeps the map across renders, and writing to it does not cause one.
  const kept = useRef(new Map<unknown, Partial<RfqValues>>());
  return ({ purchaseOrg, ...values }: RfqValues): Partial<RfqValues> => {
    // The same organisation picked again sets nothing, so its terms stay as they are.
    if (purchaseOrg?.value === before?.value) return {};
    const { currency, transportCostProvider, transportAmount } = values;
    // Stored before the lookup, under the organisation being left. Going from 1 to 2 files the
    // terms of 1; going back files those of 2 and finds those of 1 again. An organisation met for
    // the first time gets its preset currency or null, and unless it is local, no transport
    // provider or amount.
    kept.current.set(before?.value, { currency, transportCostProvider, transportAmount });
    return (
      kept.current.get(purchaseOrg?.value) ?? {
        currency: presetCurrency(purchaseOrg?.value) ?? null,
        ...(isLocal(purchaseOrg) ? {} : { transportCostProvider: null, transportAmount: '' }),
      }
    );
  };
}

/**
 * Both have the shape of Lock: this one drops the warning and acts, the next shows the warning and
 * never calls act.
 */
const allow: Lock = (_warning, act) => act();
const warn: Lock = (warning) => showToast(warning, 'warning');

const RFQ_TYPE = {
  name: 'rfqType',
  as: 'choice',
  label: 'RFQ Type',
  required: true,
  options: RFQ_TYPES,
} as const;
const DELIVERY_DATE = {
  name: 'deliveryDate',
  as: 'date',
  label: 'Delivery Date',
  required: true,
} as const;
const INCOTERM = { name: 'incoterm', as: 'choice', label: 'Incoterm' } as const;

/** Reads the RFQ to edit, once, and fills the draft with it. */
function useStoredRfq(rfqId: Id, draft: RfqDraft) {
  async function read() {
    const rfq = asRecord<RequestForQuotation>(await getRequestForQuotationDetails(rfqId));
    // Only a record with a positive id counts. An answer without one gives Number(undefined),
    // which is NaN and not above 0, so it is treated as no RFQ.
    return Number(rfq?.requestForQuotationId) > 0 ? rfq : undefined;
  }
  // A new RFQ has no id and so asks for nothing. What is left after taking out data is the state
  // of the loading, for the page.
  const { data, ...load } = useLoad(read, { when: 'open', enabled: Boolean(rfqId) });
  // The last function names a row, so that a row here can be matched with a stored one. A line
  // with value 12, no request and no id gives "12,0,", the same as a line stored with request 0; a
  // file with only the id 5 gives ",0,5".
  const { stored, still } = useFilling(
    draft,
    data,
    (rfq) => ({ values: valuesOf(rfq), rows: rowsOf(rfq) }),
    ({ value, purchaseRequestId, id }: Partial<RfqFormLine & RfqFormFile>) =>
      // Without reference, a new line has no request, and a stored one the request 0.
      [value, purchaseRequestId ?? 0, id].join(),
  );

  // Takes over what a new look at the stored RFQ has found. An empty list, or an RFQ that is not
  // live, needs nothing beyond still.show.
  function show(news: RequestForQuotation[]) {
    still.show(news);
    const [now] = news;
    if (!now || !isLive(now)) return;
    // Suppliers bid on it: of what was changed here, only what is not locked can still be saved.
    const { deliveryDate, incoterm, isRankVisible, ...typed } = draft.form.getValues();
    // Only these four are picked out of the remaining values, all read before the reset below
    // replaces them. Title, site and the other head fields go back to what is stored.
    const { startDate, startTime, endDate, endTime } = typed;
    const timeline = { startDate, startTime, endDate, endTime };
    // Later spreads win: the stored values come first, then the entries that may still be changed
    // go over them.
    draft.form.reset({ ...valuesOf(now), ...timeline, deliveryDate, incoterm, isRankVisible });
    // Rows have no part that is carried over here: the draft is filled with the stored ones alone.
    draft.fill(rowsOf(now));
  }
  // read, counts and show stand after the spread and so replace those that useFilling gave.
  return { stored, still: { ...still, read, counts: writtenOf, show }, load };
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 40 },
});
