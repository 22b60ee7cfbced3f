/*
 * Lists suppliers page by page, with a search, and leads from each to its orders. The pages come
 * from `useSearchedPages`, which asks by page number and search text, and its result is spread
 * into the list as it is.
 */
import { RecordList } from '@/patterns/lists/RecordList';
import { useOpen } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { figure, orNA, orText } from '@/ui/format/fallbacks';
import { useBuyer } from '../../common/buyer';
import { useSearchedPages } from '../../common/useLanding';
import { ReceiptCounts } from './cards';
import { getSupplierListForBillAttachment } from './operations';
import type { BillAttachmentSupplier } from './records';

/** The suppliers for which a buyer can submit bills. */
export function BillSubmitAdmin() {
  const { businessUnitId } = useBuyer();
  const open = useOpen();
  // The unit is read inside the callback, so it is also named in the list after it. Mind the
  // order: the callback gets the page first, the request takes it last.
  const landing = useSearchedPages<BillAttachmentSupplier>(
    (pageNo, text) => getSupplierListForBillAttachment(businessUnitId, text, pageNo),
    [businessUnitId],
  );

  // Name and code are joined as "Name[Code]". Here `orText` is used and not `orNA`, so the text
  // made for the next screen has no placeholder of the card in it.
  const openOrders = (supplier: BillAttachmentSupplier) =>
    open([
      'BillSubmitMainIndex',
      {
        supplierId: supplier.businessPartnerId,
        businessPartnerName: `${orText(supplier.businessPartnerName)}[${orText(supplier.businessPartnerCode)}]`,
        contactNumber: supplier.contactNumber,
        email: supplier.email,
      },
    ]);

  return (
    <RecordList
      title="Bill Submit"
      {...landing}
      card={(supplier) => (
        <Card onPress={() => openOrders(supplier)} style={{ gap: 2 }}>
          <CardLine as="title" text={orNA(supplier.businessPartnerName)} />
          <CardLine as="small" text={`${orNA(supplier.contactNumber)}, ${orNA(supplier.email)}`} />
          <CardLine text={`Unsubmitted bill BDT ${figure(supplier.unsubmittedBill)}`} />
          <ReceiptCounts of={supplier} text={figure} />
        </Card>
      )}
    />
  );
}
