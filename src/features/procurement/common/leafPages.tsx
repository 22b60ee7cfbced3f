/*
 * Lays out three pages from what they are handed; they load nothing and hold no state. The line
 * and the supplier share one frame, a head with the name in large type inside the page's margins,
 * while the terms are a table of facts with a block of text under it. Missing values are worded by
 * `orText` or by functions of the caller, so the same page can speak differently for an RFQ and
 * for an order.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts, type Fact } from '@/ui/Facts';
import { orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { BlockHead } from '@/ui/blocks';
import { ItemFacts, type ItemClass, type TypeLabel } from './ItemFacts';
import { PageBlock } from './PageBlock';
import type { RequestForQuotation } from './rfq';

// The pages to which the view of an RFQ or an order leads: one line, one supplier, the terms.

type LineProps = {
  title: string;
  /**
   * The key is required though the value may be undefined: a caller has to say so when there is no
   * name.
   */
  name: string | undefined;
  item: ItemClass | undefined;
  typeLabel: TypeLabel;
  /** Stands for a missing name, and for what is missing in the grey box. */
  alt?: string;
  /** Stands between the grey box and the facts. */
  total?: ReactNode;
  /**
   * `alt` does not reach these. A caller words a missing value before handing it in.
   */
  facts: readonly Fact[];
  /**
   * Drawn last, under the facts and within the same side margins.
   */
  children?: ReactNode;
};

export const LinePage = ({ title, name, item, typeLabel, alt, total, ...more }: LineProps) => (
  <Page title={title} contentContainerStyle={styles.page}>
    <View style={styles.head}>
      <CustomTextNew text={orText(name, alt)} txtStyle={styles.name} />
      <ItemFacts item={item} typeLabel={typeLabel} alt={alt} />
      {total}
    </View>
    <Facts facts={more.facts} />
    {more.children}
  </Page>
);

/**
 * Unlike the name, `address` is shown just as it comes, so the caller must have joined its parts
 * and worded a missing one.
 */
type SupplierProps = { title: string; name: string | undefined; address: string };

export const SupplierPage = ({ title, name, address }: SupplierProps) => (
  <Page title={title} contentContainerStyle={styles.page}>
    <View style={styles.head}>
      <CustomTextNew text={orText(name)} txtStyle={styles.name} />
      <CustomTextNew text={address} txtStyle={styles.address} />
    </View>
  </Page>
);

type TermsProps = {
  /**
   * While it is undefined the page is drawn all the same, with every label in place and a fallback
   * for each value.
   */
  rfq: RequestForQuotation | undefined;
  /** The word for a flag, which may be missing. */
  inclusion: (flag: unknown) => string;
  values: 'beside' | 'in a column';
};

/**
 * The page gets no margins of its own here, so the facts bring their 16 at each side. Adding
 * `styles.page` too would indent them by 32. `inclusion` is called for all four flags, also with
 * undefined, and must return a text then.
 */
export const TermsPage = ({ rfq, inclusion, values }: TermsProps) => (
  <Page title="RFQ Other Info Details">
    <Facts
      values={values}
      style={styles.facts}
      facts={[
        { label: 'Currency', value: orText(rfq?.currencyCode) },
        { label: 'Payment Terms', value: orText(rfq?.paymentTerms) },
        { label: 'Delivery Address', value: orText(rfq?.deliveryAddress) },
        { label: 'Transport Cost', value: inclusion(rfq?.isTransportCostInclude) },
        { label: 'VAT/AIT', value: inclusion(rfq?.isVatAitInclude) },
        { label: 'TDS', value: inclusion(rfq?.isTdsInclude) },
        { label: 'VDS', value: inclusion(rfq?.isVdsInclude) },
      ]}
    />
    <PageBlock>
      <BlockHead title="TERMS & CONDITION" />
      <CustomTextNew text={orText(rfq?.termsAndConditions)} lineHight={21} />
    </PageBlock>
  </Page>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 16 },
  head: { gap: 12, marginBottom: 6 },
  name: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  address: {
    padding: 12,
    borderRadius: 8,
    backgroundColor: COLORS.newGray,
    fontSize: 14,
    lineHeight: 20,
  },
  facts: { paddingHorizontal: 16, paddingVertical: 6 },
});
