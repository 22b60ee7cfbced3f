/*
 * Lays out the four tabs of the client edition and hands them to the shared `ModuleTabs`.
 */
import { ModuleTabs, type ModuleTab } from '../ModuleTabs';
import { HomeMainIndex } from './home/HomeMainIndex';
import { KyvApprovalMainIndex } from './KyvApprovalMainIndex';
import { HRMoreMainIndex } from './HRMoreMainIndex';
import { ModulesMainIndex } from './services/ModulesMainIndex';

/**
 * `name` and `label` differ for two tabs: 'Module' reads 'Services', and 'Approval' reads
 * 'Approvals'. Without a `label`, the name serves for both.
 */
const tabs: ModuleTab[] = [
  { name: 'Home', icon: 'home', component: HomeMainIndex },
  { name: 'Module', label: 'Services', icon: 'widgets', component: ModulesMainIndex },
  { name: 'Approval', label: 'Approvals', icon: 'calendar-check', component: KyvApprovalMainIndex },
  { name: 'More', icon: 'menu', idleIcon: 'menu', component: HRMoreMainIndex },
];

export const KyvBottomTab = () => <ModuleTabs tabs={tabs} />;
