/*
 * Lists leave taken and IOU amounts month by month, from rows the parent has loaded. It opens with
 * the first few, and the link below switches between those and all.
 */
import { useState } from 'react';
import { Panel, PanelLink } from '@/patterns/cards/Panel';
import { MONTHS } from '@/ui/format/dates';
import { amountOf, plain } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { AmountRow, ROWS_SHOWN, yearCaption } from './parts';
import type { MonthLeaveIouRow } from './records';

export function Months({ months = [] }: { months: MonthLeaveIouRow[] | undefined }) {
  const [isCollapsed, setCollapsed] = useState(true);
  // An undefined end makes `slice` take the whole list. `MONTHS` counts from 0 and `monthId` from
  // 1, so month 1 reads place 0.
  return (
    <Panel title="Month Wise Leave Taken & IOU Amount" caption={yearCaption('Calender')}>
      <Lines>
        {months.slice(0, isCollapsed ? ROWS_SHOWN : undefined).map((month, at) => (
          <AmountRow
            key={at}
            title={MONTHS[amountOf(month.monthId) - 1]}
            under={`Leave Taken ${plain(month.leaveCount)}`}
            amount={`৳ ${plain(month.iou)}`}
          />
        ))}
      </Lines>
      <PanelLink
        text={isCollapsed ? 'See All' : 'Collapse'}
        icon={isCollapsed ? 'expand-more' : 'expand-less'}
        onPress={() => setCollapsed(!isCollapsed)}
      />
    </Panel>
  );
}
