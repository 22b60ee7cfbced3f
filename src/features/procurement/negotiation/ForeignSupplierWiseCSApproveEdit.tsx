import { useForm } from 'react-hook-form';
import type { Id } from '@/network/answers';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { showToast } from '@/ui/toast';
import type { ForeignBidValues } from '../common/bids/bodies';
import { ForeignLines } from '../common/bids/ForeignBidForm';
import { DOLLAR } from '../common/lookUps';
import { useLastBid } from './onBehalf';

// A bid from here would have neither ports nor terms, and would replace the supplier's real one.
const sayNotSaved = () => showToast('Nothing was saved: a bid cannot be changed here.', 'warning');

/** The lines of a foreign supplier's last bid. No screen leads here. */
export function ForeignSupplierWiseCSApproveEdit({
  route,
}: ScreenProps<{ requestForQuotationId: Id; partnerRfqId: Id }>) {
  const { rows } = useLastBid(route.params.requestForQuotationId, route.params.partnerRfqId);
  const form = useForm<ForeignBidValues>();
  return (
    <Page
      title="Foreign CS"
      isScrollView={false}
      isFloatBottomButton
      btnText="Save"
      singleFloatBtmBtnPress={sayNotSaved}
    >
      <ForeignLines form={form} lines={rows} currency={DOLLAR.code} />
    </Page>
  );
}
