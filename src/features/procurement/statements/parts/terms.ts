import type { To } from '@/patterns/screens';
import type { SupplierStatement } from '../records';

/** What the local terms screen is opened with. */
export type LocalTerms = Pick<SupplierStatement, 'termsAndConditions' | 'attachmentList'> & {
  supplierData: Pick<
    SupplierStatement,
    'businessPartnerId' | 'businessPartnerName' | 'rank' | 'totalAmount' | 'contactNumber' | 'email'
  >;
};

/** The way to a local bidder's terms and files, from any record that tells of its bid. */
export function localTerms(bidder: SupplierStatement = {}): To {
  const { businessPartnerId, businessPartnerName, rank, totalAmount, contactNumber, email } =
    bidder;
  const params: LocalTerms = {
    supplierData: {
      businessPartnerId,
      businessPartnerName,
      rank,
      totalAmount,
      contactNumber,
      email,
    },
    termsAndConditions: bidder.termsAndConditions,
    attachmentList: bidder.attachmentList,
  };
  return ['TermsConditionAndAttachment', params];
}

/** The same for a foreign bidder, whose record goes whole. */
export const foreignTerms = (bidder: SupplierStatement = {}): To => [
  'TermsConditionAndAttachmentForeign',
  bidder,
];
