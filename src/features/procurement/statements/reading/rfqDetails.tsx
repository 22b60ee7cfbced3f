/*
 * Two thin screens pass the RFQ from their route, plus the few points in which they differ, to one
 * private page. That page turns the RFQ into labelled facts, row lines and link targets, and
 * leaves the drawing to `RfqView`. The foreign screen writes "N/A" for missing values and adds the
 * Incoterm, while the local one shortens addresses.
 */
import { asList } from '@/network/answers';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import type { Fact } from '@/ui/Facts';
import { figureIn, orText, plain, sumOf } from '@/ui/format/fallbacks';
import type { RequestForQuotation, RfqRow } from '../../common/rfq';
import { partnerAddressSubString, rfqFacts, RfqView } from '../../common/RfqView';

// The RFQ behind a statement, as the opener holds it. Neither page asks the server.

type Params = { rfqDetails: RequestForQuotation | undefined };

export const RFQDetailsForCS = ({ route }: ScreenProps<Params>) => (
  <RfqPage
    title="RFQ Details"
    rfq={route.params.rfqDetails}
    addresses={{ address: partnerAddressSubString }}
  />
);

export const RFQDetailsForCSForeign = ({ route: { params } }: ScreenProps<Params>) => (
  <RfqPage
    title="RFQ Details Foreign"
    rfq={params.rfqDetails}
    alt="N/A"
    further={[
      { icon: 'airplanemode-active', label: 'Incoterm', value: params.rfqDetails?.incotermsName },
    ]}
    addresses={{ isBrief: true }}
  />
);

type Props = {
  title: string;
  rfq: RequestForQuotation | undefined;
  /** Stands for a missing value. */
  alt?: string;
  /** Before the totals. */
  further?: Fact[];
  /** How a long one is shortened. */
  addresses: { address?: (whole: string) => string; isBrief?: boolean };
};

function RfqPage({ title, rfq, alt, further = [], addresses }: Props) {
  const facts = rfqFacts(rfq ?? undefined);
  // The row count and the quantity sum both come from this list: rows of 0.1 and 0.2 give "2
  // Items, 0.3 Qty".
  const rows = asList<RfqRow>(rfq?.rowList);
  const figure = figureIn(rfq);
  const totals = {
    icon: 'add-shopping-cart',
    label: 'Total Items & Quantity',
    value: `${figure(rows.length)} Items, ${figure(sumOf(rows.map((row) => row.rfqquantity)))} Qty`,
  };
  // The rank is the one fact that goes to the view without this step, so `alt` never stands in for
  // it.
  const filled = (fact: Fact) => ({ ...fact, value: orText(fact.value, alt) });
  const what = [facts.created, facts.title, facts.code, facts.type, facts.organisation];
  const where = [facts.plant, facts.warehouse, facts.delivery];

  return (
    <Page title={title} bar={{ elevation: false }} isScrollView={false}>
      <RfqView
        rfq={rfq}
        facts={[...what, ...further, totals, ...where].map(filled)}
        otherInfo={{ to: ['RFQOthersInfoDetails', rfq ?? {}] }}
        timeline={[filled(facts.start), filled(facts.end), facts.rank]}
        items={{
          // A missing unit becomes "Pcs" on both screens, whatever `alt` is; a missing description
          // does follow `alt`.
          lines: (row) => [
            `Quantity: ${plain(row.rfqquantity)} ${orText(row.uoMname, 'Pcs')}`,
            `Description: ${orText(row.description, alt)}`,
          ],
          // The item's page gets the whole RFQ along with the item.
          to: (item) => ['RFQItemDetails', { item, quoDetLan: rfq }],
        }}
        suppliers={{ ...addresses, to: (partner) => ['RFQSupplierDetails', partner] }}
      />
    </Page>
  );
}
