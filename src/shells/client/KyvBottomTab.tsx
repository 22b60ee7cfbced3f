import { ModuleTabs, type ModuleTab } from '../ModuleTabs';
import { HomeMainIndex } from './home/HomeMainIndex';

// oxfmt-ignore
const tabs: ModuleTab[] = [
  { name: 'Home', icons: ['home', 'home-outline'], component: HomeMainIndex },
];

export const KyvBottomTab = () => <ModuleTabs tabs={tabs} />;
