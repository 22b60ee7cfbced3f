/*
 * Plays a quotation through its two approval stages and checks what the supplier ambertide sees
 * afterwards. Each test starts from a closed RFQ with two bids and makes a comparative statement
 * for it; nadia approves first and farida second. The first group picks one winner for the RFQ,
 * while the second splits an item between two suppliers and edits the granted figures.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

let rfq: number;

beforeEach(() => {
  sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' });
  rfq = sandbox.play('raise quotation', 'imran', { lines: [[5001, 10]] });
  // ambertide asks 420 and partner 4004 asks 410, so ambertide is the dearer one.
  sandbox.play('bid', 'ambertide', rfq, { rates: [420] });
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [410] });
  sandbox.play('close bidding', rfq);
});

/** The tab of ambertide's list in which the RFQ stands, and whether its first stage is reached. */
async function standing() {
  const supplier = signedIn('ambertide');
  // The expected arrays have a single status before the flag, so an RFQ that stood in two tabs, or
  // in none, would fail the comparison.
  const tabs = await Promise.all(
    [1, 2, 3].map((statusTypeId) =>
      supplier.get<{ status: string }[]>('/QuotationAndNegotiation/GetRFQBiddingLanding', {
        statusTypeId,
      }),
    ),
  );
  const { supplyTrackingStatus } = await supplier.get<{
    supplyTrackingStatus: { isConfirmed: boolean };
  }>('/RequestForQuotation/GetP2PSupplyChainTracking', {
    type: 'Request For Quotation',
    transactionId: rfq,
  });
  return [...tabs.flat().map(({ status }) => status), supplyTrackingStatus.isConfirmed];
}

async function approveFor(login: string, partner: number) {
  const approver = signedIn(login);
  const [pending] = await approver.get<{ approvalId: number }[]>(
    '/Approval/GetPendingApprovalList',
    {
      businessUnitId: 4,
      erpUserId: sandbox.userRecord(login).intErpUserId,
      type: 'Request For Quotation',
    },
  );
  const [landing] = await approver.get<
    { partnerList: { businessPartnerId: number; partnerRfqid: number }[] }[]
  >('/Approval/GetCSApprovalLanding', { businessUnitId: 4, requestForQuotationId: rfq });
  // A partner without a bid is missing from partnerList, so supplierId becomes undefined.
  const supplierId = landing!.partnerList.find(
    (one) => one.businessPartnerId === partner,
  )?.partnerRfqid;
  return approver.post('/Approval/CommonApproved', {
    businessUnitId: 4,
    transactionType: 'Request For Quotation',
    approvedList: [{ approvalId: pending!.approvalId, reffId: rfq, supplierId, isApprove: true }],
  });
}

// The third case gives ambertide no place at all, and the last tick still makes it win.
test.each([
  [[4001, 4004], 4001, ['Win', true]],
  [[4001, 4004], 4004, ['Lost', false]],
  [[4004], 4001, ['Win', true]],
])(
  'with the places %j and a last tick for %p, ambertide stands at %j',
  async (places, last, expected) => {
    sandbox.play('make statement', 'imran', rfq, { places });
    // Partner 4005 made no bid, so this must be refused and leave the step waiting for nadia's
    // valid tick on the next line.
    expect(await approveFor('nadia', 4005)).toMatchObject({ statusCode: 500 });
    await approveFor('nadia', 4004);
    expect(await standing()).toEqual(['Applied', false]);
    await approveFor('farida', last);
    expect(await standing()).toEqual(expected);
  },
);

describe('an item-wise statement', () => {
  beforeEach(() => sandbox.play('make statement', 'imran', rfq, { split: [{ 4001: 4, 4004: 6 }] }));

  /** Changes what ambertide is granted. */
  async function edit(login: string, change: object) {
    const { selectedSupplierList } = await signedIn('nadia').get<{
      selectedSupplierList: object[];
    }>('/Approval/GetItemWiseCSApprovalDetails', { requestForQuotationId: rfq, itemId: 5001 });
    // Starts from the granted 4 at 420, so each case differs from that by its one change.
    const row = { ...selectedSupplierList[1], approvedQuantity: 4, approvedRate: 420, ...change };
    return signedIn(login).post('/ComparativeStatement/EditComparativeStatement', {
      requestForquotationId: rfq,
      itemList: [row],
    });
  }

  // With 6 at the other supplier, 5 here would make 11 against the 10 asked for; 421 is above the
  // bid of 420.
  test.each([
    ['farida', {}, /waits for Nadia/],
    ['nadia', { approvedQuantity: 5 }, /than the RFQ asks for/],
    ['nadia', { approvedRate: 421 }, /only be lowered/],
    ['nadia', { vatPercentage: -1 }, /below 0/],
  ])('refuses %s the change %j', async (login, change, reason) => {
    expect(await edit(login, change)).toMatchObject({ message: expect.stringMatching(reason) });
  });

  test('is lost by who is granted nothing; the other keeps what the purchaser gave', async () => {
    await edit('nadia', { approvedQuantity: 0 });
    sandbox.play('approve document', rfq);
    expect(await standing()).toEqual(['Lost', false]);
    // Taken stays at 4 + 6 = 10, the purchaser's split, while approved drops to 0 + 6 = 6 from one
    // supplier.
    expect(
      await signedIn('imran').get('/ComparativeStatement/GetCSInfoDetails', {
        requestForQuotationId: rfq,
      }),
    ).toMatchObject({
      itemDataList: [
        { totalTakenQuantity: 10, totalApprovedQuantity: 6, totalApprovedSupplier: 1 },
      ],
    });
    expect(await edit('farida', {})).toMatchObject({ statusCode: 500 });
  });
});
