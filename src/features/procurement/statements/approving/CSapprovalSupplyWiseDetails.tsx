/*
 * Lets an approver tick one bidder of a supplier-wise statement and approve the statement for that
 * bidder. The loaded statement yields two lists: all bidders as rows to choose from, and those
 * holding a place as a strip in the heading. Ticking and opening are separate acts: a tick only
 * sets who will be approved, while a press elsewhere on the row opens that bidder's bid. The
 * purchasing organization decides which bid screen is opened and whether the statement's details
 * can be reached at all.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { useUntilReload } from '@/patterns/loading/useUntilReload';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { BarLink } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateFormater } from '@/ui/format/dates';
import { amountOf, orNA } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { isForeignName } from '../../common/sourcing';
import { ApprovalPage, OnwardLink } from './ApprovalPage';
import { BidderChoice, isPlaced, PlaceStrip } from './bidders';
import type { CSApprovalBidder, CSApprovalLanding } from './records';
import { useUnderApproval, type Pending } from './useUnderApproval';

type Params = Pending & { requestForQuotationId: number | undefined };

/** A supplier-wise statement is approved for one bidder, who need not hold a place. */
export function CSapprovalSupplyWiseDetails({ route: { params } }: ScreenProps<Params>) {
  const { requestForQuotationId: rfqId } = params;
  const open = useOpen();
  const approval = useUnderApproval(rfqId, params);
  const { statement } = approval;
  const { bidders, places } = useBidders(statement);
  // The tick is the bidder object itself, and rows are matched to it by identity. A reload brings
  // new objects, so a tick has meaning only for the list it was made in, which is why it is tied
  // to bidders.
  const [ticked, setTicked] = useUntilReload<CSApprovalBidder | undefined>(bidders, undefined);
  const [highlighted, setHighlighted] = useState<CSApprovalBidder['partnerRfqid']>();
  // Taken from the loaded statement and not from the navigation's params, so it can change once
  // the statement has arrived.
  const isAbroad = isForeignName(statement?.purchaseOrganizationName);

  function openBid(bidder: CSApprovalBidder) {
    // The record spells the id partnerRfqid, but both bid screens are handed partnerRfqId. The
    // foreign one also gets the bidder's fields spread out, while the local one gets the bidder
    // whole as supplierInfo.
    const { partnerRfqid: partnerRfqId, requestForQuotationId } = bidder;
    setHighlighted(highlighted === undefined ? partnerRfqId : undefined);
    open(
      isAbroad
        ? ['SingleSuppliersStatementForeign', { ...bidder, partnerRfqId }]
        : [
            'CSsupplierWiseStatement',
            { rfqId: requestForQuotationId, partnerRfqId, supplierInfo: bidder },
          ],
    );
  }

  function openStatement() {
    // A foreign statement has no such page.
    if (!isAbroad) open(['CSApprovalStatementDetails', { rfqId }]);
  }

  const openChain = () =>
    open([
      'PurchaseRequestApproval',
      { transactionyId: rfqId, fromApplication: 'Request For Quotation', isApprovedBy: false },
    ]);

  function approve() {
    // No tick and a ticked bidder without an id both end as 0, and both are turned away with the
    // same message. Nothing reaches the approval without a bidder's id.
    const supplierId = ticked?.partnerRfqid ?? 0;
    if (supplierId === 0) showToast('Please Select At Least One Supplier', 'error');
    else approval.approve(supplierId);
  }

  return (
    <ApprovalPage
      of={approval}
      bar={{ components: <BarLink text="Approver" onPress={openChain} /> }}
      head={{
        date: dateFormater(statement?.rfqDate),
        status: orNA(statement?.status),
        organizationName: statement?.purchaseOrganizationName,
        sourcingWord: 'Order',
        code: orNA(statement?.requestForQuotationCode),
        title: orNA(statement?.rfqTitle),
        type: (
          <View style={styles.type}>
            <CustomTextNew
              text="Supplier Wises"
              txtColor={COLORS.textNewBold}
              txtSize={15}
              lineHight={22}
            />
            <PlaceStrip of={places} />
            <OnwardLink text="CS Details  >" onPress={openStatement} />
          </View>
        ),
        createdBy: orNA(statement?.createdByName),
        notes: orNA(statement?.approvalNotes),
      }}
      section={{ title: 'Supplier', hint: 'Please select a supplier for Purchase order.' }}
      rows={bidders}
      row={(bidder) => (
        <BidderChoice
          bidder={bidder}
          isTicked={bidder === ticked}
          isHighlighted={highlighted !== undefined && bidder.partnerRfqid === highlighted}
          onTick={() => setTicked(bidder === ticked ? undefined : bidder)}
          onPress={() => openBid(bidder)}
        />
      )}
      onApprove={approve}
    />
  );
}

/** All bidders, and the placed ones by rank. A reload in which none is placed keeps those before. */
function useBidders(statement: CSApprovalLanding | undefined) {
  // The filter makes a new array, so sorting it leaves the order of all bidders as the server sent
  // it. Placed bidders ranked 3, 1 and 2 come out as 1, 2 and 3. The memo matters too: the check
  // below compares arrays by identity, and a fresh one on each render would set state without end.
  const { bidders, placed } = useMemo(() => {
    const all = asList<CSApprovalBidder>(statement?.partnerList);
    const byRank = all.filter(isPlaced).sort((a, b) => amountOf(a.rank) - amountOf(b.rank));
    return { bidders: all, placed: byRank };
  }, [statement]);
  const [places, setPlaces] = useState(placed);
  // Setting state while rendering makes React render again at once, before the strip is drawn with
  // the old list. It settles because places then equals placed. When the statement itself is gone
  // the list is emptied, so places are not carried over from it.
  if (places !== placed && (placed.length > 0 || !statement)) setPlaces(placed);
  return { bidders, places };
}

const styles = StyleSheet.create({ type: { alignSelf: 'stretch' } });
