import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { orText } from '@/ui/format/fallbacks';
import type { RequestForQuotation } from '../common/rfq';
import { inclusionOf } from './choices';

export function OtherInfoDetails({ route }: ScreenProps<{ rfqDetails?: RequestForQuotation }>) {
  const rfq = route.params.rfqDetails;
  return (
    <Page title="RFQ Other Info Details">
      <Facts
        values="beside"
        style={styles.facts}
        facts={[
          { label: 'Currency', value: orText(rfq?.currencyCode) },
          { label: 'Payment Terms', value: orText(rfq?.paymentTerms) },
          { label: 'Delivery Address', value: orText(rfq?.deliveryAddress) },
          { label: 'Transport Cost', value: inclusionOf(rfq?.isTransportCostInclude).label },
          { label: 'VAT/AIT', value: inclusionOf(rfq?.isVatAitInclude).label },
          { label: 'TDS', value: inclusionOf(rfq?.isTdsInclude).label },
          { label: 'VDS', value: inclusionOf(rfq?.isVdsInclude).label },
        ]}
      />
      <Band />
      <View style={styles.terms}>
        <BlockHead title="TERMS & CONDITION" />
        <CustomTextNew text={orText(rfq?.termsAndConditions)} lineHight={21} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  facts: { paddingHorizontal: 16, paddingVertical: 6 },
  terms: { gap: 8, padding: 16 },
});
