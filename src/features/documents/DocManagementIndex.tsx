/*
 * Shows the document lists as tabs, labelled by the menu. Without entries the tabs are left out,
 * and the first list still shows.
 */
import { useState } from 'react';
import { labelOf } from '@/patterns/menu/menu';
import { Page, type PageProps } from '@/patterns/Page';
import { Tabs } from '@/ui/Tabs';
import { DocApplicationIndex } from './lists/DocApplicationIndex';
import { DocInboxIndex } from './lists/DocInboxIndex';
import { useDocumentMenu } from './menu';
import { DocRoutingIndex } from './routing/DocRoutingIndex';

/**
 * Chosen by position, not by label: a renamed tab keeps its list, and a fourth one has an empty
 * page.
 */
const CONTENTS = [DocApplicationIndex, DocInboxIndex, DocRoutingIndex];

/**
 * Found by the exact label, so a renamed tab loses its icon.
 */
const ICONS = new Map([
  ['My Documents', 'text-snippet'],
  ['Inbox', 'mail'],
  ['Doc Routing', 'chrome-reader-mode'],
]);

export function DocManagementIndex(page: PageProps) {
  const [position, topTabPress] = useState(0);
  const tabs = useDocumentMenu('open')
    .map(labelOf)
    .map((label, value) => ({ label, value, icon: ICONS.get(label) }));
  const Content = CONTENTS[position];

  return (
    <Page {...page} title="Document Mangement" isScrollView={false}>
      {tabs.length > 0 && <Tabs look="chip" of={tabs} value={position} onChange={topTabPress} />}
      {Content && <Content />}
    </Page>
  );
}
