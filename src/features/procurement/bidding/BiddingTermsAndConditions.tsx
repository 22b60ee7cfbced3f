/*
 * Shows the terms text from the route under a fixed heading. It loads nothing, so the opener has
 * to supply the text.
 */
import { StyleSheet } from 'react-native';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';

/**
 * The value may be undefined, but the key itself is not optional.
 */
type Props = ScreenProps<{ rfqTermsAndConditions: string | undefined }>;

export const BiddingTermsAndConditions = ({ route }: Props) => (
  <Page title="Notes, Terms & Conditions" contentContainerStyle={styles.page}>
    <CustomTextNew text="TERMS & CONDITIONS" role="heading" subTxt txtSize={13} txtWeight="600" />
    <CustomTextNew text={route.params.rfqTermsAndConditions} txtSize={15} lineHight={23} />
  </Page>
);

const styles = StyleSheet.create({ page: { gap: 8, padding: 16 } });
