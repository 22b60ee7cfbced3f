import type { To } from '@/patterns/screens';
import type { SupplierStatement } from '../records';

/** What the local terms screen is opened with. */
export type LocalTerms = Pick<SupplierStatement, 'termsAndConditions' | 'attachmentList'> & {
  supplierData: Pick<
    SupplierStatement,
    | 'businessPartnerId'
    | 'businessPartnerName'
    | 'rank'
    | 'totalAmount'
    | 'currencyCode'
    | 'contactNumber'
    | 'email'
  >;
};

export function termsOf(bidder: SupplierStatement): LocalTerms {
  const { businessPartnerId, businessPartnerName, rank, totalAmount, currencyCode } = bidder;
  return {
    supplierData: {
      businessPartnerId,
      businessPartnerName,
      rank,
      totalAmount,
      currencyCode,
      contactNumber: bidder.contactNumber,
      email: bidder.email,
    },
    termsAndConditions: bidder.termsAndConditions,
    attachmentList: bidder.attachmentList,
  };
}

/** The way to a local bidder's terms and files, from any record that tells of its bid. */
export const localTerms = (bidder: SupplierStatement = {}): To => [
  'TermsConditionAndAttachment',
  termsOf(bidder),
];

/** The same for a foreign bidder, whose record goes whole. */
export const foreignTerms = (bidder: SupplierStatement = {}): To => [
  'TermsConditionAndAttachmentForeign',
  bidder,
];
