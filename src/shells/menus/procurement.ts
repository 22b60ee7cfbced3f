import type { LabelTable, Menu, MenuEntry } from '@/patterns/menu/menu';

const procurementRouteByLabel: LabelTable = {
  'Purchase Request': { icon: 'add-shopping-cart', to: ['PurchaseReqestIndex'] },
  RFQ: { icon: 'receipt-long', to: ['RequestQuotionMainIndex'] },
  'Quotation & Negotiation': { icon: 'post-add', to: ['QuotiationNegotiationMainIndex'] },
  'Comparative Statement': { icon: 'fact-check', to: ['ComparativeStatementIndex'] },
  'Purchase Order': { icon: 'fact-check', to: ['PurchaseOrderIndex'] },
  GRN: { icon: 'shopping-bag', to: ['GrnIndex'] },
  'Approve Bill': { icon: 'receipt', to: ['ApproveBillLanding'] },
  'Bill Submit': { icon: 'receipt-long', to: ['BillSubmitAdmin'] },
};

export const procurementMenu: Menu = {
  tree: 'client',
  path: ['Procurement'],
  missing: 'keep',
  to: procurementRouteByLabel,
  // Blanks around a label cost it its icon, but not its screen.
  look: (label) => (label === label.trim() ? {} : { icon: undefined }),
};

/** The same for everybody: the server's menu has no say in them. */
export const procurementReports: MenuEntry[] = [
  { label: 'Pending PR', icon: 'pending-actions', to: ['PRStatementMainIndex'] },
];
