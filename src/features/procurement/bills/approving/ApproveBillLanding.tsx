/*
 * Lists the working unit's bills under two drop-downs, bill type and approval state, and opens the
 * pressed one for approval. Both choices live in one small form; watching them draws the screen
 * again, and a changed choice asks the server for a new list. The bill types are loaded, while the
 * states are fixed here.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { useOptions } from '@/patterns/forms/useOptions';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { dateOr, orText, plain } from '@/ui/format/fallbacks';
import { anyCase, lookUp, type Word } from '@/ui/looks/lookUp';
import { BILL_TYPE, type BillRegister } from '../../common/bills';
import { useBuyer } from '../../common/buyer';
import { getBillRegisterLanding, getBillTypeDDL } from './operations';

/**
 * Each value goes to the server as `approvalType`, so it must not be renumbered to suit the order
 * shown. The first entry is also the one the screen starts with.
 */
const STATES = [
  { value: 0, label: 'All' },
  { value: 2, label: 'Approved' },
  { value: 1, label: 'Pending' },
  { value: 3, label: 'Reject' },
];

/**
 * A complete choice from the start, so the list can be asked for before the bill types have
 * arrived. `plantType` holds the bill type; the same name is used by the watcher and the
 * drop-down.
 */
const START = {
  plantType: { value: BILL_TYPE.invoice, label: 'Supplier Invoice' },
  approvalType: STATES[0]!,
};

/**
 * Whatever is neither pending nor approved, an unknown status included, falls through to the red
 * below.
 */
const knownColour = lookUp(anyCase, { pending: '#EAAA08', approved: '#039855' });
const getApproveBillStatusBgColor = (status: Word) => knownColour(status) ?? '#D92D20';

/** The bills of the working unit, for those who approve them. */
export function ApproveBillLanding() {
  const buyer = useBuyer();
  const { control } = useForm({ defaultValues: START });
  const [type, state] = useWatch({ control, name: ['plantType', 'approvalType'] });
  const types = useOptions(getBillTypeDDL);
  // `again` names the values the request depends on; one left out would leave the old rows
  // standing after it changed.
  const list = useList(() => getBillRegisterLanding(buyer, type.value, state.value), {
    again: [buyer.businessUnitId, type.value, state.value],
  });
  return (
    <RecordList
      title="Approve Bill Landing"
      tabs={
        <View style={styles.choices}>
          <View style={styles.type}>
            <CustomDropDownNew
              name="plantType"
              control={control}
              placholder="Bill Type"
              data={types.data}
              retry={types.retry}
            />
          </View>
          <View style={styles.state}>
            <CustomDropDownNew
              name="approvalType"
              control={control}
              placholder="Approval Type"
              data={STATES}
            />
          </View>
        </View>
      }
      list={list}
      wait="nowhere"
      empty={{ from: 'never' }}
      firstRows={20}
      card={(bill) => <BillCard bill={bill} />}
    />
  );
}

function BillCard({ bill }: { bill: BillRegister }) {
  const open = useOpen();
  // The approved amount travels along because the details screen cannot get it from the bill it
  // loads.
  const { billRegisterId, billStatus, monApproveAmount } = bill;
  const background = getApproveBillStatusBgColor(billStatus);
  return (
    <DocumentCard
      head={<CardLine as="small" text={dateOr(bill.billRegisterDate)} />}
      status={{ text: billStatus, colours: { background } }}
      onPress={() => open(['SingleApproveBillDetails', { billRegisterId, monApproveAmount }])}
    >
      <CardLine as="title" text={bill.partnerName} />
      <CardLine text={`Code: ${orText(bill.billRegisterCode)}`} />
      <CardLine text={`Amount: ${plain(bill.monTotalAmount)} BDT`} />
    </DocumentCard>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingTop: 8 },
  type: { flex: 4 }, // has the longer words
  state: { flex: 3 },
});
