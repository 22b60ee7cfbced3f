/*
 * Shows the item configurations stored for the signed-in supplier as a list of cards, read a page
 * at a time. The user and the page number go together to `getSupplierConfigs`, which takes the ids
 * for its query out of the user. The card formats what comes back through fallback helpers, since
 * a row may lack any of its fields. Adding leads to the create form.
 */
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { dateOr, orText, plain } from '@/ui/format/fallbacks';
import { getSupplierConfigs } from './operations';

/** The items that a fuel supplier has set up. */
export function SupplierItemSetupMainIndex() {
  const user = useUser();
  const list = usePagedList((page) => getSupplierConfigs(user, page));
  return (
    <RecordList
      title="Item Setup"
      list={list}
      add={['SupplierItemSetupCreateEdit']}
      card={(item) => (
        <Card style={{ gap: 2 }}>
          <CardLine as="small" text={dateOr(item.dteLastActionDateTime)} />
          <CardLine as="title" text={item.strItemName} />
          <CardLine text={`Rate: BDT ${plain(item.numRate)}`} />
          <CardLine
            text={`Quantity: ${plain(item.numDelieveryCapacity)} ${orText(item.strUomName)}`}
          />
        </Card>
      )}
    />
  );
}
