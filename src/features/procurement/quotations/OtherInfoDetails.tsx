/*
 * Shows the terms of the RFQ that the route hands over, without loading it, and words its
 * inclusion flags by the labels of inclusionOf.
 */
import type { ScreenProps } from '@/patterns/screens';
import { TermsPage } from '../common/leafPages';
import type { RequestForQuotation } from '../common/rfq';
import { inclusionOf } from './choices';

export function OtherInfoDetails({ route }: ScreenProps<{ rfqDetails?: RequestForQuotation }>) {
  return (
    <TermsPage
      rfq={route.params.rfqDetails}
      inclusion={(flag) => inclusionOf(flag).label}
      values="beside"
    />
  );
}
