/*
 * Says which approval screen each menu label opens, and defines the HR and procurement approval
 * menus. Both menus lie under the same top-level item, and each knows only its own table. The
 * combined table joins the two and adds labels that neither menu has.
 */
import { pipelines } from '@/features/approvals/public';
import type { Label, LabelTable, Menu } from '@/patterns/menu/menu';

/** The top-level item that holds every group of approvals. */
export const APPROVAL: Label = { exactly: 'Approval' };

/**
 * Each pipeline gives one row keyed by its tile, so a pipeline with tile Leave becomes the label
 * Leave with that icon and route. Were two pipelines to share a tile, the later would replace the
 * earlier.
 */
const ofHr: LabelTable = Object.fromEntries(
  pipelines.map(({ tile, icon, to }) => [tile, { icon, to }]),
);

const ofProcurement: LabelTable = {
  'Purchase Request': { icon: 'add-shopping-cart', to: ['PurchaseRequestApproveIndex'] },
  'Purchase Order': { icon: 'fact-check', to: ['PurchaseOrderApproveIndex'] },
  'Comparative Statement': { icon: 'fact-check', to: ['ComparatiStatementApprovalIndex'] },
};

export const approvalRouteByLabel: LabelTable = {
  ...ofHr,
  ...ofProcurement,
  Separation: { icon: 'upcoming', says: { text: 'Upcoming...', type: 'warning' } },
  Transport: { icon: 'directions-car', to: ['StandbyReqApprovalMain'] },
  'Trip Expense': { icon: 'receipt-long', to: ['TripExpenseApprovalMain'] },
  'IHB Reg': { icon: 'app-registration', to: ['IhApprovalLanding'] },
};

export const hrApprovalsMenu: Menu = {
  tree: 'client',
  path: [APPROVAL, { exactly: 'HR Approvals' }],
  to: ofHr,
};

export const procurementApprovalsMenu: Menu = {
  tree: 'client',
  path: [APPROVAL, { exactly: 'Procurement Approvals' }],
  missing: 'keep',
  to: ofProcurement,
};
