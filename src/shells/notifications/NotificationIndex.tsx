/*
 * Shows the user's notifications page by page under age headings, whether opened from the bell or
 * by a pressed push message. Loading also clears the phone's tray and marks the pushed
 * notification as seen. A press on a row opens its screen, marks it as seen and reloads the page
 * that holds it.
 */
import { useMemo, useRef } from 'react';
import {
  completed,
  getAllNotificationByUser,
  idOf,
  markAsSeen,
  type NotificationRecord,
} from '@/features/notifications/public';
import type { Id } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { rowsOf } from '@/patterns/loading/useLoad';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { clock } from '@/platform/clock';
import { cancelAll } from '@/platform/notifications';
import { useUser } from '@/session/useUser';
import { orText } from '@/ui/format/fallbacks';
import { NotificationLine } from './NotificationLine';
import { ageHeadings, notificationRouteByTitle } from './rules';

/** A pressed push message opens the list with its data. */
type Params = { leaveDetails?: { notificationId?: Id } };

/** Presses on one row that lie closer together than this are one. */
const DOUBLE_PRESS = 1000;

export default function NotificationIndex({ route }: ScreenProps<Params>) {
  const user = useUser();
  const open = useOpen();
  const pushed = route.params.leaveDetails?.notificationId;

  const list = usePagedList(
    async (page) => {
      void cancelAll();
      // Marking is awaited before the fetch, so the rows that come back can already show the
      // pushed one as seen.
      if (orText(pushed)) await markAsSeen(user, pushed);
      return rowsOf(await getAllNotificationByUser(user, page))?.map(completed);
    },
    { again: [pushed], keyOf: idOf, bad: 'keep' },
  );
  // The ages are measured when the rows change, not as time passes. The keys are positions in the
  // whole list, the same as the card's at.
  const headings = useMemo(() => ageHeadings(list.rows, clock.serverNow()), [list.rows]);

  const lastPress = useRef<{ id: Id; time: number }>(undefined);

  async function follow(record: NotificationRecord, at: number) {
    const to = notificationRouteByTitle(record);
    if (to) open(to);

    const id = idOf(record);
    const [last, time] = [lastPress.current, clock.moment().getTime()];
    // Only marking and reloading are skipped; the screen was already opened above. A press 400 ms
    // after the last counted one on the same row stops here, one after 1000 ms goes on. A skipped
    // press does not extend the span.
    if (last && last.id === id && time - last.time < DOUBLE_PRESS) return;
    lastPress.current = { id, time };
    if (id !== undefined) await markAsSeen(user, id);
    // Positions start at 0 and pages at 1: with 20 rows to a page, row 45 gives 2 + 1, page 3.
    await list.reloadPage(Math.floor(at / PAGE_SIZE) + 1);
  }

  return (
    <RecordList
      title="Notification"
      list={list}
      look="lines"
      empty={{ text: 'No Data Found', from: 'start' }}
      card={(record, at) => (
        <NotificationLine
          record={record}
          heading={headings.get(at)}
          onPress={() => void follow(record, at)}
        />
      )}
    />
  );
}
