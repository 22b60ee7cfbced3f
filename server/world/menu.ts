/** What a person may use. Both menu trees are cut from this one list. */
export type Grant =
  | 'own affairs'
  | 'approving'
  | 'buying'
  | 'receiving'
  | 'approving purchases'
  | 'plant'
  | 'transport'
  | 'selling';

/**
 * An entry without children has an empty `childList`, never a missing one, so a reader can walk
 * the tree without checking for it.
 */
export type MenuItem = { label: string; childList: MenuItem[] };

/** A bare text is an entry for whoever sees its branch. */
type Entry = string | { label: string; for?: Grant[]; entries?: Entry[] };

/**
 * A grant on an inner entry adds to those of the branches around it. "IHB Reg" asks for selling
 * but lies inside branches that open to approving, so it takes both grants to see it. Labels
 * repeat between branches, "Leave" for one, so a label alone does not identify an entry.
 */
const CLIENT_MENU: Entry[] = [
  {
    label: 'HR Core',
    for: ['own affairs'],
    entries: [
      'Leave',
      'Movement',
      'Attendance',
      'Market Visit',
      'Att. Adjust',
      'Location & Device',
      'e-Presence',
      'IOU',
      'Loan',
      'Directory',
      'Meeting',
      'Task',
      'Expense',
    ],
  },
  {
    label: 'Procurement',
    for: ['buying', 'receiving'],
    entries: [
      'Purchase Request',
      { label: 'RFQ', for: ['buying'] },
      { label: 'Quotation & Negotiation', for: ['buying'] },
      { label: 'Comparative Statement', for: ['buying'] },
      { label: 'Purchase Order', for: ['buying'] },
      { label: 'GRN', for: ['receiving'] },
      { label: 'Approve Bill', for: ['approving purchases'] },
      { label: 'Bill Submit', for: ['buying'] },
    ],
  },
  { label: 'Culture', for: ['own affairs'] },
  { label: 'My Tasks', for: ['own affairs'] },
  { label: 'Sales', for: ['selling'] },
  { label: 'Quorvane', for: ['own affairs'] },
  { label: 'CRM', for: ['own affairs'] },
  { label: 'OPEX', for: ['plant'], entries: ['OEE', 'TPM'] },
  { label: 'Wifi Zone Setup', for: ['plant'] },
  { label: 'Transport', for: ['transport'] },
  {
    label: 'Approval',
    for: ['approving', 'approving purchases'],
    entries: [
      {
        label: 'HR Approvals',
        for: ['approving'],
        entries: [
          'Leave',
          'Movement',
          'Overtime',
          'Loan',
          'IOU',
          'IOU Adjust',
          'Remote Att.',
          'e-Presence',
          'Att. Adjust',
          'Market Visit',
          'Expense',
          'Master Location',
        ],
      },
      {
        label: 'Procurement Approvals',
        for: ['approving purchases'],
        entries: ['Purchase Request', 'Purchase Order', 'Comparative Statement'],
      },
      {
        label: 'Other Approvals',
        for: ['approving'],
        entries: ['Transport', 'Trip Expense', { label: 'IHB Reg', for: ['selling'] }],
      },
    ],
  },
];

// The order matters: from "Approval" on, the drawer shows its entries to managers only.
const DRAWER_MENU: Entry[] = [
  { label: 'Dashboard', for: ['own affairs'] },
  {
    label: 'Application',
    for: ['own affairs'],
    entries: [
      'Leave',
      'Movement',
      'Remote Attendance',
      'IOU',
      'Loan',
      'Attendance Adjustment',
      'Location & Device',
      'e-Presence',
      'Expense',
      'Market Visit',
      'IOU Adjustment',
      'Overtime',
      'Location Assign',
    ],
  },
  { label: 'Employee Directory', for: ['own affairs'] },
  {
    label: 'Document Management',
    for: ['own affairs'],
    entries: [
      'My Documents',
      { label: 'Inbox', entries: ['For Approval', 'Shared With Me'] },
      'Doc Routing',
    ],
  },
  { label: 'Approval', for: ['approving'] },
  { label: 'Employee Management', for: ['approving'] },
];

/**
 * Turns bare texts into objects, drops what the grants do not open, then does the same for the
 * children of what is left. One matching grant is enough, and an entry without `for` passes
 * whenever its branch does. A dropped branch takes its whole subtree with it, while a kept branch
 * stays even if no child survives. The order of the list is preserved.
 */
const cut = (entries: Entry[], grants: Grant[]): MenuItem[] =>
  entries
    .map((entry) => (typeof entry === 'string' ? { label: entry } : entry))
    .filter((entry) => entry.for?.some((grant) => grants.includes(grant)) ?? true)
    .map((entry) => ({ label: entry.label, childList: cut(entry.entries ?? [], grants) }));

/**
 * With only the receiving grant the result is one branch, Procurement, holding Purchase Request
 * and GRN. With no grants it is empty, because each top entry names at least one. The tree is
 * built anew on each call, so changing it leaves the constant untouched.
 */
export const clientMenu = (grants: Grant[]) => cut(CLIENT_MENU, grants);
/**
 * With only own affairs this gives four entries, from Dashboard to Document Management. Adding
 * approving appends Approval and Employee Management after them, which keeps the order that the
 * drawer relies on.
 */
export const drawerMenu = (grants: Grant[]) => cut(DRAWER_MENU, grants);
