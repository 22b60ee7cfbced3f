/*
 * Builds read-only pages for what an order already holds: one for a single line and two for its
 * terms. The data comes whole through the route params, so nothing is loaded here, and a missing
 * line or order still renders, with fallbacks in place of its values. The two terms pages come out
 * of one factory and differ in title, bar and the text for an absent date.
 */
import { StyleSheet } from 'react-native';
import { Page, type Bar } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { cardLook } from '@/ui/Card';
import { Facts } from '@/ui/Facts';
import { dateOr, figure, figureIn, orNA, orText, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { TotalBand } from '@/ui/TotalBand';
import { LinePage } from '../../common/leafPages';
import { givenVatOf } from '../../common/order';
import type { PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';

// One line of an order, and its terms. The approver has routes of his own for both.

type LineParams = { poItemData: PurchaseOrderLine; currencyCode: string | undefined };

export function POOrderItemsDetails({ route }: ScreenProps<LineParams>) {
  const { poItemData: line, currencyCode } = route.params;
  const currency = orText(currencyCode);
  // A given VAT above zero wins over the percentage. A line with 0% and a VAT of 60 reads BDT 60,
  // one with 7.5%, a base VAT of 3 and a VAT of 30 reads 7.5%, and an empty one reads 0%.
  const givenVat = line ? givenVatOf(line) : 0;
  return (
    <LinePage
      title="Order Item Details"
      name={line?.itemName}
      item={line}
      typeLabel="Item-Type:"
      alt="N/A"
      total={<TotalBand texts={[`Item Amount ${currency} ${plain(line?.finalPrice)}`]} />}
      facts={[
        {
          icon: 'sell',
          label: 'Order Quantity',
          value: `${plain(line?.orderQty)} ${orText(line?.uoMname)}`,
        },
        { icon: 'payments', label: 'Base Price', value: `${currency} ${plain(line?.basePrice)}` },
        {
          icon: 'percent',
          label: 'VAT',
          value: givenVat > 0 ? `${currency} ${givenVat}` : `${figure(line?.vatPercentage)}%`,
        },
      ]}
    />
  );
}

/**
 * The same component under a second route name, so a change to the line page shows on both routes.
 */
export const PurchasecOrderItemsDetails = POOrderItemsDetails;

type TermsParams = { poData: PurchaseOrderDetails | undefined };

/**
 * Call this at module level, not while rendering: each call makes a new component type, and React
 * would remount the page for it.
 */
const termsPage = (title: string, noDate: string, bar?: Bar) =>
  function OrderTerms({ route }: ScreenProps<TermsParams>) {
    const order = route.params.poData;
    const figureOf = figureIn(order);
    // An amount without a value comes out as 0 behind the currency code, as in USD 0, while
    // missing texts below read N/A.
    const money = (amount: unknown) => `${orText(order?.currencyCode)} ${figureOf(amount)}`;
    return (
      <Page title={title} bar={bar} contentContainerStyle={styles.page}>
        <Facts
          values="in a column"
          labelShare="40%"
          style={[cardLook, styles.panel]}
          facts={[
            { label: 'Last Shipment Date', value: dateOr(order?.lastShipmentDate, noDate) },
            { label: 'Currency', value: orText(order?.currencyCode) },
            { label: 'Payment Terms', value: orNA(order?.paymentTermsName) },
            { label: 'Cash/Advance (%)', value: `${figureOf(order?.cashOrAdvancePercent)}%` },
            { label: 'Supplier Reference', value: orNA(order?.supplierReference) },
            { label: 'Reference Date', value: dateOr(order?.referenceDate, noDate) },
            { label: 'Freight/Transport', value: money(order?.freight) },
            { label: 'Gross Discount', value: money(order?.grossDiscount) },
            { label: 'Commission', value: money(order?.commission) },
            { label: 'Other-Charge', value: money(order?.othersCharge) },
            { label: 'Lead Time (Days)', value: figureOf(order?.leadDay) },
            { label: 'Other Terms', value: orNA(order?.otherTerms) },
          ]}
        />
      </Page>
    );
  };

export const POOtherInfoDetails = termsPage('PO Other Info Details', 'N/A');

export const PurchaseOrderOtherInfoDetails = termsPage('Order Other Info Details', '', {
  elevation: false,
});

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: 12, backgroundColor: COLORS.bar },
  panel: { paddingVertical: 6 },
});
