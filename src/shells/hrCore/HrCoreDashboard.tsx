/*
 * Builds the HR Core dashboard from a fixed set of cards and a page frame. Dashboard receives
 * both: it is given the frame as a component, and the frame takes the props meant for the page,
 * among them the reload of the cards. A refresh of the page goes back through that reload and may
 * also ask for a new menu.
 */
import { useFocusEffect } from '@react-navigation/native';
import { pages } from '@/config';
import { Page, type Bar } from '@/patterns/Page';
import { openAddress } from '@/platform/openAddress';
import { isClient } from '@/session/edition';
import { isMenuGranted } from '@/session/refresh';
import { keepUp } from '@/session/useSessionUpkeep';
import { AllApplicationKyv } from '../cards/Applications';
import { fed } from '../cards/dashboard';
import type { FrameProps } from '../cards/Landing';
import { MyAllLeave } from '../cards/MyAllLeave';
import {
  CultureCard,
  ManagementInvitation,
  payslipOfEdition,
  PerformanceMainIndex,
} from '../cards/promos';
import { CountingWaits, WaitSpinner } from '../cards/wait';
import { employeeView } from '../dashboard/blocks';
import { Dashboard } from '../dashboard/Dashboard';
import { DashboardButtons } from '../dashboard/RoleMenu';
import { wantFreshMenu } from '../employee/menuReload';
import { tabPage } from '../ModuleTabs';

/**
 * An invitation is either a bare card or a card with a condition, which may be a fixed value or a
 * function of the user.
 */
const blocks = employeeView({
  applications: AllApplicationKyv,
  invitations: [
    { Card: PerformanceMainIndex, when: isClient },
    CultureCard,
    { Card: ManagementInvitation, when: (user) => Boolean(user.isSupNLMORManagement) },
  ],
  leaves: fed(MyAllLeave),
  payslip: payslipOfEdition,
});

/**
 * CountingWaits has to stay outside Dashboard, because the spinner that the frame pins to the page
 * is rendered inside it.
 */
export function HrCoreDashboardMainIndex() {
  useFocusEffect(keepUp);
  return (
    <CountingWaits>
      <Dashboard Frame={HrCorePage} blocks={blocks} />
    </CountingWaits>
  );
}

function HrCorePage({ apiCall: reloadCards, ...frame }: FrameProps) {
  // The reload is optional and is not awaited, so the cards start loading before the menu check
  // has answered. A fresh menu is wanted only if that check grants it.
  async function refresh() {
    reloadCards?.();
    if (await isMenuGranted()) wantFreshMenu();
  }

  const bar: Bar = {
    elevation: false,
    isSupport: true,
    supportIconPress: () => void openAddress(pages.support),
    components: <DashboardButtons />,
  };
  // Later props win: the frame may replace the title or the bar, but apiCall comes last and is
  // refresh.
  return (
    <Page
      title="HR Core"
      {...tabPage}
      leaves="modules"
      bar={bar}
      pinned={<WaitSpinner />}
      {...frame}
      apiCall={refresh}
    />
  );
}
