/*
 * Lists the NPT entries of the worker's business unit, loaded page by page. Pressing a card opens
 * the details screen with the entry's id, and the add button leads to the same form that edits an
 * entry, but without an id.
 */
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { ShiftLine } from '../ShiftLine';
import { useWorker } from '../worker';
import { getNPTLanding } from './operations';

export function NFTEntryMainIndex() {
  const open = useOpen();
  const { businessUnitId } = useWorker();
  // The fetch closes over the business unit, so the unit is also named in `again`: pages of one
  // unit must not be continued with those of another.
  const list = usePagedList((page) => getNPTLanding(businessUnitId, page), {
    again: [businessUnitId],
  });
  // A card passes on just the id, because a landing row has no categories or reasons; the details
  // screen reads the full entry itself.
  return (
    <RecordList
      title="NPT Entry List"
      list={list}
      card={(entry) => (
        <Card onPress={() => open(['NFTDetails', { intNptid: entry.intNptid }])}>
          <CardLine as="small" text={`Created ${dateOr(entry.dteCreateDate, 'N/A')}`} />
          <CardLine
            as="title"
            text={`${orText(entry.intLossTimeInMinutes, '0')} minutes loss time`}
          />
          <ShiftLine
            shift={orText(entry.strShiftName)}
            fact={orText(entry.strSubMachineName)}
            machine={orText(entry.strWrokCenterName)}
            isItalic
          />
        </Card>
      )}
      empty={{ from: 'never' }}
      add={['CreateEditNFT']}
    />
  );
}
