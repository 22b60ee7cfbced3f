import { tabPage, useLeaveModule } from '../ModuleTabs';

/** What the pages of all HR-core tabs have in common. */
export const useHrCorePage = () => ({
  ...tabPage,
  title: 'HR Core',
  bar: { alterIcon: 'widgets', alterIconPress: useLeaveModule() },
});
