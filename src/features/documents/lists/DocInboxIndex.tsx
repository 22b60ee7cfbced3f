import { useState } from 'react';
import { rowsOf } from '@/patterns/loading/useLoad';
import { childrenOf, labelOf } from '@/patterns/menu/menu';
import type { MenuTreeItem } from '@/session/operations';
import { useUser } from '@/session/useUser';
import { Rule } from '@/ui/Lines';
import { Tabs } from '@/ui/Tabs';
import { useDocumentMenu } from '../menu';
import { getDocumentInbox } from '../operations';
import { DocumentList, useDocuments } from './DocumentList';

/** The first sub-tab lists what the user is asked to approve; any other, what was only shared. */
export function DocInboxIndex() {
  const [, inbox] = useDocumentMenu('focus');
  const tabs = (inbox ? childrenOf(inbox) : []).map((tab, value) => ({
    label: labelOf(tab),
    value,
  }));
  // A choice lasts as long as the menu in which it was made: each new one begins with its first tab.
  const [chosen, choose] = useState<{ of?: MenuTreeItem; at: number }>({ at: 0 });
  const position = chosen.of === inbox ? chosen.at : 0;

  return (
    <>
      {tabs.length > 0 ? (
        <Tabs
          look="light"
          of={tabs}
          value={position}
          onChange={(at) => choose({ of: inbox, at })}
        />
      ) : (
        <Rule />
      )}
      <DocInboxApproval title={position === 0 ? 'Approval' : 'View'} />
    </>
  );
}

function DocInboxApproval({ title }: { title: 'Approval' | 'View' }) {
  const user = useUser();
  const documents = useDocuments(title, async () => {
    const rows = rowsOf(await getDocumentInbox(user.intEmployeeId));
    return rows?.filter((row) => Boolean(row.isForApproval) === (title === 'Approval'));
  });
  return <DocumentList {...documents} onTapBeside={documents.reload} />;
}
