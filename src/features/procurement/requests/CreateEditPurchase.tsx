/*
 * Writes a new purchase request or changes a stored one, in a form for the head and a draft cart
 * for the items. With a `prId` the stored request is loaded and copied into both; without one they
 * start without stored data. Adding an item opens the picker with the site and type chosen here,
 * and the picked entry comes back through the cart, not through navigation. Sending goes from a
 * check of the cart to a question, then to the form's validation, and last to `save`, which builds
 * the body from values, lines and stored request.
 */
import { useEffect, useMemo, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useDraft } from '@/patterns/drafts/useDraft';
import { Fields } from '@/patterns/forms/Fields';
import { withNews } from '@/patterns/forms/showNews';
import { useRowsUnder } from '@/patterns/forms/under';
import { useOptions } from '@/patterns/forms/useOptions';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead, UnitNote } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { _todayDate } from '@/ui/format/dates';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../common/buyer';
import { getPurchaseRequestTypeDDL } from '../common/lookUps';
import {
  getPurchaseRequest,
  usePurchaseRequest,
  type PurchaseRequest,
} from '../common/purchaseRequest';
import { nameWith, RequestItems } from '../common/RequestItems';
import { usePlantField, usePurchaseOrgField, useWarehouseField } from '../common/siteFields';
import { useOnceMore } from '../common/useOnceMore';
import { requestBody, valuesOf, type RequestValues } from './body';
import { cart, entriesOf, shownLineOf, typedOf } from './cart';
import { createPurchaseRequest, editPurchaseRequest } from './operations';

/**
 * Must keep the same keys as `EDIT`, because the form reads whichever of the two applies through
 * `mode`. The verb is set into the question that precedes sending.
 */
const NEW = {
  title: 'New Purchase Request',
  button: 'Save & Send',
  verb: 'confirm',
  done: 'Created Successfully',
  send: createPurchaseRequest,
};

const EDIT = {
  title: 'Edit Purchase Request',
  button: 'Update & Send',
  verb: 'update',
  done: 'Updated Successfully',
  send: editPurchaseRequest,
};

/** Another request on the same route starts with a form of its own. */
export function CreateEditPurchase({ route, navigation }: ScreenProps<{ prId?: Id }>) {
  const { prId } = route.params;
  return <RequestForm key={prId} prId={prId} navigation={navigation} />;
}

function RequestForm({ prId, navigation }: { prId: Id } & Pick<ScreenProps, 'navigation'>) {
  // An absent id and an id of 0 both mean a new request.
  const isEdit = Boolean(prId);
  const mode = isEdit ? EDIT : NEW;
  const buyer = useBuyer();
  const form = useForm<RequestValues>();
  const [isAsking, setAsking] = useState(false);
  const onceMore = useOnceMore();

  const types = useOptions(getPurchaseRequestTypeDDL, {
    refresh: [buyer.businessUnitId],
  });
  const purchaseOrg = usePurchaseOrgField();
  const plant = usePlantField();
  // The plant is watched, not read once, so that the warehouse field is set up again whenever
  // another plant is chosen.
  const warehouse = useWarehouseField(useWatch({ control: form.control, name: 'plant' }));

  const { request: loaded, ...load } = usePurchaseRequest(prId, { when: 'open' });
  const [news, setNews] = useState<PurchaseRequest>();
  // A copy that was reread during a save takes the place of the one loaded at first. The ids that
  // are sent and the lines that are compared both follow from it.
  const stored = news ?? loaded;
  // Memoised so that the draft is handed a new array only when the stored request itself changes,
  // not on each keystroke.
  const storedLines = useMemo(() => entriesOf(asList(stored?.rowList)), [stored]);
  const { lines, put, remove, end } = useDraft(cart, 'request', { stored: storedLines });
  // Hangs on `loaded` and not on `stored`: when a save brings in a newer copy, the head that is on
  // screen must not be reset by it. For a new request nothing arrives and the form is left alone.
  useEffect(() => {
    if (!loaded) return;
    form.reset(valuesOf(loaded));
    entriesOf(asList(loaded.rowList)).forEach(put);
  }, [form, put, loaded]);
  // Each type has a list of items of its own. Of another site the same ones can be asked for.
  useRowsUnder(form.control, ['requestType'], () => {
    end();
    return lines;
  });

  const save = useAction({
    changes: () => [{ purchaseRequestId: stored?.purchaseRequestId }],
    still: {
      shown: () => stored,
      read: () => getPurchaseRequest(buyer.businessUnitId, prId),
      // Boils a request down to what a user can change of its lines, such as "7,5,spare" for 5 of
      // item 7 with the purpose "spare". A line that differs merely in its approved quantity
      // therefore yields the same text.
      counts: (request: PurchaseRequest) => entriesOf(asList(request.rowList)).map(typedOf),
      show([now]: PurchaseRequest[]) {
        // Three versions meet here: the lines on screen, the stored ones they started from, and
        // the ones the server has now. The middle one is needed to tell an own change from
        // somebody else's.
        const merged = withNews(lines, storedLines, entriesOf(asList(now?.rowList)), typedOf);
        end();
        // Of an item that both have changed, the own line comes last and counts.
        new Map(merged.map((line) => [line.id, line])).forEach((line) => put(line));
        // Makes the newer copy the base for the next comparison and the next body. Without it the
        // same differences would turn up again.
        setNews(now);
      },
    },
    // `stored` supplies the request's id and code; left out, the body would carry id 0, as for a
    // new request.
    call: (values: RequestValues) => mode.send(requestBody(values, lines, buyer, stored)),
    isRepeatable: isEdit,
    says: { done: mode.done, otherwise: serverTextOr('Something went wrong!') },
    back: 1,
  });

  function addItem() {
    // These are the form's current values. Inside this function they hide the field settings of
    // the same names declared above.
    const { requestDate, purchaseOrg, plant, warehouse, requestType, requestPurpose } =
      form.getValues();
    // A new request needs its date and purpose before items can be added. A stored one is let
    // through without them, because its head is locked and a gap there could not be filled. Site
    // and type are demanded in both cases, as the item search is given them.
    const isDescribed = Boolean(stored) || (requestDate !== undefined && Boolean(requestPurpose));
    if (!(isDescribed && purchaseOrg && plant && warehouse && requestType))
      return showToast('Please fill up required fields first', 'warning');
    // The chosen options are handed over whole: `requestTypeId` holds the option with value and
    // label, not a bare id.
    navigation.navigate('AddItemForPurchase', {
      prInfo: {
        plantId: plant,
        warehouseId: warehouse,
        prOrgId: purchaseOrg,
        requestTypeId: requestType,
      },
    });
  }

  // Checks just the cart. The head's required fields are validated after the question is
  // confirmed, by `handleSubmit`, so an incomplete form can still get as far as the question.
  function askToSend() {
    if (lines.length === 0) showToast('Please select some item first', 'warning');
    else setAsking(true);
  }

  // Only the items of a stored request can change, also where something is missing in its head.
  const head = { required: !stored, locked: isEdit };
  return (
    <Page
      title={mode.title}
      pinned={<LoadingContainer isLoading={load.busy} />}
      form={form}
      isHeld={save.busy}
      isFloatBottomButton={!save.busy}
      btnText={mode.button}
      singleFloatBtmBtnPress={askToSend}
    >
      <LoadFailed of={load} asLine text="This request could not be loaded." />
      <View style={styles.page}>
        <UnitNote text={`This purchase request will remain in ${buyer.businessUnitName}.`} />
        <Card>
          <Fields
            form={form}
            fields={[
              [
                {
                  name: 'requestDate',
                  as: 'date',
                  label: 'Required Date',
                  earliest: _todayDate(),
                  ...head,
                },
                { ...purchaseOrg, ...head, grow: 1.35 },
              ],
              { ...plant, ...head },
              { ...warehouse, ...head },
              { name: 'requestType', as: 'choice', label: 'Request Type', from: types, ...head },
              { name: 'requestPurpose', as: 'lines', label: 'Request Purpose', ...head },
            ]}
          />
        </Card>
        <Card>
          <BlockHead
            title="Request Item"
            hint='Please click the "Add Item" button to include an item in your purchase request.'
            action={{ text: 'Add Item', icon: 'plus', onPress: addItem }}
          />
          <RequestItems
            lines={lines.map(shownLineOf)}
            nameOf={nameWith('itemCode')}
            quantityLabel="Quantity: "
            onRemove={(at) => remove(lines[at]!)}
          />
        </Card>
      </View>
      <CustomModalNew
        isModalShow={isAsking}
        setIsModalShow={setAsking}
        modalText={onceMore(
          `Are you sure, you want to ${mode.verb} this purchase request ? Total item is ${lines.length}.`,
        )}
        onPressCallApi={() => form.handleSubmit((values) => save.run(values))()}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 32 },
});
