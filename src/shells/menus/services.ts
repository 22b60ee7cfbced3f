import type { LabelTable, Menu } from '@/patterns/menu/menu';
import { APPROVAL } from './approvals';

const serviceRouteByLabel: LabelTable = {
  'HR Core': { to: ['HrCoreBottomTab'] },
  Procurement: { to: ['ProcurementBottomTab'] },
  Culture: { to: ['CultureMainIndex'] },
  'My Tasks': { to: ['TodoMasterMainIndex', { fromService: true }] },
  Sales: { to: ['SalesMainIndex'] },
  Quorvane: { to: ['MettingAgendaMainIndex'] },
  CRM: { to: ['CRMMainIndex'] },
  OPEX: { to: ['OPEXMainIndex'] },
  'Wifi Zone Setup': { to: ['WifiZoneMainIndex'] },
  Transport: { to: ['AllRequistionMainIndex'] },
};

/** The modules: the whole top level, but for the approvals, which have a tab of their own. */
export const servicesMenu: Menu = {
  tree: 'client',
  path: [],
  hide: [APPROVAL],
  to: serviceRouteByLabel,
  other: { says: { text: 'Upcoming feature', type: 'success' } },
};
