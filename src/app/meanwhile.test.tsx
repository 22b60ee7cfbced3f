/*
 * Runs one story per case: a user opens a screen and fills it in, the same record changes in the
 * sandbox meanwhile, and the user presses send. `given` sets the scene and hands back where to
 * open, plus the change as a function, which the test holds back until `fill` is done. The first
 * press must send nothing and bring the change on view. Where `sent` is set, pressing again must
 * send one body that fits it, with the other side's change and the user's own input brought
 * together.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, choose, onView, openApp, retype, see, setDay, type } from '@testing/app';
import { scan } from '@testing/phone';
import { card, go, isShown, pick, pickDay, retypeIn, tap, valueOf } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';
import { chooseUnit } from '@/session/workingUnit';

const [MILL, DRESWICK] = [
  { value: 52, label: 'Quistral Cement', sbuId: 352 },
  { value: 4, label: 'Dreswick', sbuId: 304 },
];
const [BALL, ROLLER] = ['Ball Bearing 6205', 'Roller Bearing 22212'];
const HOQUE = 8561;

/** The screen, and what a colleague does while it stands open. */
type Given = [at: To, meanwhile: () => unknown];

/**
 * The functions run in the order `given`, `fill`, the colleague's act, `news`. They are functions
 * because the table is built when the module loads, before `beforeEach` has set the day, and no
 * act may be played earlier than that.
 */
type Case = {
  as: string;
  /**
   * Left out, it is `DRESWICK`.
   */
  unit?: typeof MILL;
  given: () => Given;
  fill: () => Promise<unknown>;
  /**
   * Pressed in this order, and in full again for the second try, so a confirmation is answered
   * both times.
   */
  send: string[];
  /**
   * Selects the requests that `bodies` returns, so calls to other endpoints don't count as
   * something sent.
   */
  path: string;
  /** What is on show of the colleague's work. */
  news: () => unknown;
  /** What the next press sends; nothing where there is nothing left to be sent. */
  sent?: object;
};

/**
 * The entry is played at once because both halves need its id: the screen as a parameter, the
 * colleague as the entry to add to. The 45 minutes wait until the returned function is called.
 */
function lostTime(route: 'CreateEditNFT' | 'NFTDetails'): Given {
  const intNptid = sandbox.play('lose time', 'jamal');
  return [
    [route, { intNptid }],
    () => sandbox.play('lose more time', 'farida', intNptid, 9052, 45),
  ];
}

/**
 * Each line is a pair of item and quantity. The colleague's `[30]` is meant for the first line,
 * which starts at 40 in the cases below.
 */
function anOrder(...lines: [item: number, quantity: number][]): Given {
  const poId = sandbox.play('raise order', 'imran', { lines });
  return [
    ['PurchaseOrderCreate', { poId }],
    () => sandbox.play('correct order', 'farida', poId, [30]),
  ];
}

function aRequest(): Given {
  const prId = sandbox.play('raise request', 'imran');
  return [
    ['CreateEditPurchase', { prId }],
    () => sandbox.play('correct request', 'farida', prId, [30]),
  ];
}

/**
 * `isDraft` is true even where the draft turns final while the form is open: the parameters date
 * from the opening and cannot tell of it.
 */
const reopened = (id: number): To => [
  'CreateProduction',
  { intOeeProdWasteHeaderId: id, isDraft: true },
];
const aDraft = () => sandbox.play('enter production', 'jamal', { isDraft: true });

/**
 * Two lines, so that a bid can be changed in one of them by each side. `org` is what differs
 * between the local bid (11) and the foreign one (12); `sketch` is passed just for the RFQ, which
 * needs its own suppliers and opening.
 */
function raised(org: number, sketch?: { opensIn: number; suppliers: number[] }) {
  const lines: [number, number][] = [
    [5001, 10],
    [5002, 2],
  ];
  const asked = { site: { org }, purpose: 'Overhaul', lines };
  return sandbox.play('raise quotation', 'imran', asked, sketch);
}

/**
 * The key is also the end of the test's title. A case without `sent` stops after the refused
 * press; one with `sent: {}` goes on, as an empty object is truthy, and asks for exactly one
 * request whatever its content.
 */
const cases: Record<string, Case> = {
  'an entry of lost time': {
    as: 'jamal',
    unit: MILL,
    given: () => lostTime('CreateEditNFT'),
    // The 20 typed here must come last in the body: 45 is the colleague's row and 30 the one that
    // neither side adds, so the rows read 30, 45, 20.
    async fill() {
      await tap('Add Time');
      await pick('Category', 'Waiting for Material');
      await type('Loss Time (Minute)', '20');
      await tap('Add');
    },
    send: ['Update'],
    path: 'CreateNPTEntry',
    news: () => isShown('Loss Time: 45'),
    sent: { row: [30, 45, 20].map((minutes) => ({ intLossTimeInMinutes: minutes })) },
  },
  'an entry of lost time that is to be deleted': {
    as: 'jamal',
    unit: MILL,
    // The same entry and the same act as above, but with nothing to type, so `fill` just waits.
    // The added 45 minutes must be on view before a second press may delete them.
    given: () => lostTime('NFTDetails'),
    fill: allAnswered,
    send: ['Delete', 'CONFIRM'],
    path: 'DeleteNPTById',
    news: () => isShown('45 minute loss time'),
    sent: {},
  },
  'a draft of production': {
    as: 'jamal',
    unit: MILL,
    // The two sides change different fields: the colleague sets the good quantity to 700, `fill`
    // the actual output to 900. The second press must carry both figures.
    given() {
      const id = aDraft();
      const facts = { good: 700, waste: [] };
      return [reopened(id), () => sandbox.play('correct production', 'farida', id, facts)];
    },
    fill: () => retype('Actual Output (Qty)', '900'),
    send: ['Update Draft'],
    path: 'OeeProductionWasteEntry',
    news: () => valueOf('Good Production (Qty)') === '700',
    sent: {
      oeeHeader: { numActualOutputQuantity: 900, numGoodOutputQuantity: 700 },
      oeeRows: [],
    },
  },
  'a draft that is final by now': {
    as: 'jamal',
    unit: MILL,
    given() {
      const id = aDraft();
      const isDraft = false;
      return [reopened(id), () => sandbox.play('correct production', 'farida', id, { isDraft })];
    },
    fill: () => retype('Actual Output (Qty)', '900'),
    send: ['Delete'],
    path: 'DeleteOeeProductionId',
    // The typed 900 must survive the refusal, although the button for saving the draft is gone.
    news: () => !isShown('Update Draft') && valueOf('Actual Output (Qty)') === '900',
  },
  'a car requisition that is declined by now': {
    as: 'nadia',
    // The decision is played for the same login that has the screen open, so the change to be
    // noticed comes from the user's own account. Once it is declined, the button must go, which
    // leaves nothing to press twice.
    given() {
      const id = sandbox.play('request car', 'rahim');
      return [
        ['StandbyReqApprovalDetails', { intBookingId: id, supperviserOrAdminStatus: 'Supervisor' }],
        () => sandbox.play('decide car', 'nadia', id, 'declined'),
      ];
    },
    fill: allAnswered,
    send: ['Approved', 'Confirm'],
    path: 'TripRequisitionApprove',
    news: () => !isShown('Approved'),
  },
  'a local bid': {
    as: 'ambertide',
    // Rates follow the lines of `raised`, ball first. Meanwhile they go from 12 and 100 to 11 and
    // 0, with a discount of 50, while `fill` sets the roller to 90. The untouched ball takes the
    // new 11, the typed 90 wins over the 0, and the discount comes along.
    given() {
      const rfq = raised(11);
      sandbox.play('bid', 'ambertide', rfq, { rates: [12, 100] });
      return [
        ['RfqBiddingIndex'],
        () => sandbox.play('bid', 'ambertide', rfq, { rates: [11, 0], discount: 50 }),
      ];
    },
    async fill() {
      await retypeIn(ROLLER, 'Unit Rate(BDT)', '90');
    },
    send: ['Submit'],
    path: 'CreateQuotationEntry',
    news: () => card(BALL).getByLabelText('Unit Rate(BDT)').props.value === '11',
    sent: { grossDiscount: 50, quotationList: [{ rate: 11 }, { rate: 90 }] },
  },
  'a foreign bid': {
    as: 'tindervale',
    // Here a rate is keyed by port, with one record per line. Meanwhile the ball goes from 21.5 to
    // 19 and the shipment becomes 'By Air'; the roller's 9 is replaced by the typed 6. The body
    // must hold 19, 6 and the new mode.
    given() {
      const rfq = raised(12);
      const rates = (ball: number): Record<string, number>[] => [
        { Singapore: ball },
        { Salalah: 9 },
      ];
      sandbox.play('bid', 'tindervale', rfq, { rates: rates(21.5) });
      return [
        ['RfqBiddingIndex'],
        () =>
          sandbox.play('bid', 'tindervale', rfq, {
            rates: rates(19),
            shipment: { mode: 'By Air' },
          }),
      ];
    },
    fill: () => retypeIn(ROLLER, 'Rate (USD)', '6'),
    send: ['Save'],
    path: 'CreateQuotationEntry',
    news: () => card(BALL).getByLabelText('Rate (USD)').props.value === '19',
    sent: {
      modeOfShipment: 'By Air',
      quotationList: [{ portList: [{ rate: 19 }] }, { portList: [{ rate: 6 }] }],
    },
  },
  'an order': {
    as: 'imran',
    // The colleague's 30 replaces the 40, and the user removes the roller's line. `toMatchObject`
    // compares the length of arrays, so the single expected row also proves that the removed line
    // does not come back.
    given: () => anOrder([5001, 40], [5002, 12]),
    async fill() {
      await pick('General Ledger', 'Stores & Spares');
      await tap(`Remove ${ROLLER}`);
      await retype('Pay After MRR(Day)', '9');
    },
    send: ['Update Order', 'CONFIRM'],
    path: 'EditStandardPurchaseOrder',
    news: () => isShown(/30/),
    sent: { objHeaderDTO: { paymentDaysAfterDelivery: 9 }, objRowListDTO: [{ orderQty: 30 }] },
  },
  'a line of an order that is changed here, too': {
    as: 'imran',
    // Both sides change the one line: the colleague from 40 to 30, `fill` to 35 by adding the same
    // item again. The user's own figure wins, so 35 is shown and sent in a single row, and 30 must
    // not appear.
    given: () => anOrder([5001, 40]),
    async fill() {
      await pick('General Ledger', 'Stores & Spares');
      await tap('Add Item Without Reference');
      await pick('Item', BALL!);
      await retype('Quantity', '35');
      await tap('Add Item');
    },
    send: ['Update Order', 'CONFIRM'],
    path: 'EditStandardPurchaseOrder',
    news: () => isShown(/35/) && !isShown(/30/),
    sent: { objRowListDTO: [{ orderQty: 35 }] },
  },
  'a purchase request': {
    as: 'imran',
    given: aRequest,
    // The 25 belongs to a line that neither side touches; it has to be sent along with the
    // colleague's 30.
    fill: () => tap(/^Remove Roller/),
    send: ['Update & Send', 'CONFIRM'],
    path: 'EditPurchaseRequest',
    news: () => isShown(/30/),
    sent: { rowList: [{ requestQuantity: 30 }, { requestQuantity: 25 }] },
  },
  'a line of a request that is changed here, too': {
    as: 'imran',
    given: aRequest,
    // The line is replaced by removing it and adding it afresh with 35, which must win over the
    // colleague's 30. `arrayContaining` leaves the other rows and the place of the new one open.
    async fill() {
      await tap(/^Remove Ball/);
      await tap('Add Item');
      await pick('Item Type', 'Spare Parts');
      await pick('Item Category', 'Mechanical');
      await pick('Item Sub Category', 'Bearings & Belts');
      await choose('Item', /^Ball/, 'ball');
      await type('Request Quantity', '35');
      await type('Item Purpose', 'Kiln');
      await tap('Add');
    },
    send: ['Update & Send', 'CONFIRM'],
    path: 'EditPurchaseRequest',
    news: () => isShown(/35/) && !isShown(/30/),
    sent: { rowList: expect.arrayContaining([expect.objectContaining({ requestQuantity: 35 })]) },
  },
  'an RFQ that is live by now': {
    as: 'imran',
    // Nobody acts here: the clock alone moves on, by 1500, and that makes the RFQ live.
    given() {
      const rfqId = raised(11, { opensIn: 1, suppliers: [4001, 4002, 4003, 4004] });
      return [['CreateEditRQ', { rfqId }], () => sandbox.advance(25 * 60)];
    },
    // Of these two changes just the end date is expected to last. The removed supplier must be
    // back on view and all four ids are sent, while 2026-06-25 is kept.
    async fill() {
      await tap('Remove Ambertide & Sons');
      await pickDay('End Date', '2026-06-25');
    },
    send: ['Update'],
    path: 'EditRequestForQuotation',
    news: () => isShown('Ambertide & Sons'),
    sent: {
      partnerList: [4001, 4002, 4003, 4004].map((id) => ({ businessPartnerId: id })),
      validTillDate: expect.stringMatching(/^2026-06-25/),
    },
  },
  'deliveries for a truck': {
    as: 'lanternway',
    // One of the two deliveries goes to the truck meanwhile, so one card remains. The button must
    // be gone too, hence no second press.
    given() {
      const truck = sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
      const ids = [1, 2].map(() => sandbox.play('deliver goods', HOQUE));
      return [['TransportDeliveryMainIndex'], () => sandbox.play('assign truck', truck, ids[0]!)];
    },
    async fill() {
      // Both cards match the pattern, and `getByText` would throw on two matches, so the first of
      // the list is taken.
      await act(async () => fireEvent.press(screen.getAllByText(/^CODE: DC-/)[0]!));
      await go('All', 'Pending');
      await pick('Vehicle No', 'TA 11-0001');
    },
    send: ['Save'],
    path: 'AssignSupplierToDelivery',
    news: () => screen.getAllByText(/^CODE: DC-/).length === 1 && !isShown('Save'),
  },
  'a request for a truck': {
    as: 'lanternway',
    // Once the truck is assigned the form has lost its subject, so the user must be back on the
    // list, with no request left to create from.
    given() {
      const truck = sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
      const id = sandbox.play('deliver goods', HOQUE);
      sandbox.play('request truck', 'lanternway', id);
      return [['VehicleRequestMainIndex'], () => sandbox.play('assign truck', truck, id)];
    },
    fill: () => pick('Vehicle', 'TA 11-0001'),
    send: ['Save'],
    path: 'ConfirmVehicle',
    news: () => onView() === 'VehicleRequestMainIndex' && !isShown('Create'),
  },
  'the load of a truck': {
    as: 'rafiq',
    // The inner act makes the delivery and its id goes to the outer one, which puts it on the
    // truck. 100 is loaded before the screen opens and 300 meanwhile, so the total on view must
    // become 400.00.
    given() {
      const truck = sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
      const deliver = (quantity: number) =>
        sandbox.play(
          'assign truck',
          truck,
          sandbox.play('deliver goods', HOQUE, { items: [{ good: 8541, quantity }] }),
        );
      deliver(100);
      return [['LoadingPointMainIndex'], () => deliver(300)];
    },
    fill: () => pick('TLM', 'TLM -3'),
    send: ['Completed', 'CONFIRM'],
    path: 'CompletePacker',
    news: () => isShown('400.00'),
    sent: {},
  },
};

/** From a list to the form. */
const WAYS: { [Name in To[0]]?: () => Promise<unknown> } = {
  async TransportDeliveryMainIndex() {
    await pick('SBU', 'Quistral Cement');
    await pick('Dist. Channel', 'Dealer Sales');
    await pick('Ship Point', 'North Works Gate 2');
    await pick('Status', 'Pending');
    await pick('Territory', 'Fatullah');
    await go('Show');
  },
  RfqBiddingIndex: () => go(/^Overhaul/, 'Re-Bidding'),
  VehicleRequestMainIndex: () => go('Create'),
  // The number has to be the one the case registers its truck with. The scan can set off requests
  // of its own, so they are waited for before `fill`.
  async LoadingPointMainIndex() {
    await scan('TA 11-0001');
    await allAnswered();
  },
};

// Runs ahead of `given`, so everything a case plays happens on this day; the end date picked for
// the RFQ lies ten days after it.
beforeEach(() => setDay('2026-06-15T13:00:00', 'nothing yet'));

test.each(Object.keys(cases))(
  'what a colleague has changed of %s is shown first, and then kept',
  async (name) => {
    const { as, unit = DRESWICK, given, fill, send, path, news, sent } = cases[name]!;
    // The first half of the story is played here, before the app opens; `meanwhile` is merely
    // kept.
    const [at, meanwhile] = given();
    await openApp({ as, at, before: () => chooseUnit(unit) });
    await allAnswered();
    // Routes that open on the form itself have no entry in `WAYS`, and `?.` skips them.
    await WAYS[at[0]]?.();
    await fill();
    // Must stand after `fill` and before the press. Played before the opening, the change would
    // already be loaded with the screen, and there would be nothing to refuse.
    meanwhile();
    await go(...send);
    await see(/ changed meanwhile, so nothing was sent/);
    // Both checks sit in one comparison, so a failure shows at once whether something was sent and
    // whether the news was on view. `news` must return exactly `true`.
    expect([bodies(path), news()]).toEqual([[], true]);
    if (!sent) return;
    // The same buttons again, now with the change on view. As the first try sent nothing, `bodies`
    // must hold this one request; fields that `sent` does not name are ignored.
    await go(...send);
    expect(bodies(path)).toMatchObject([sent]);
  },
);
