/*
 * Decides which cards the home page has, in which order, and for whom. A bare component is shown
 * without a condition here, while `when` ties a card to the signed-in user. Cards wrapped in `fed`
 * take the dashboard record as a prop, as `OfficeTimeLog` does, whereas `Profile` and
 * `LocationSync` read it themselves. Moving an entry moves its card on the screen.
 */
import { TimeCalendar } from '@/features/dashboards/public';
import { isClient } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';
import { ActivityHistory } from '../../cards/ActivityHistory';
import { AllNoticeBoard } from '../../cards/AllNoticeBoard';
import { AllPolicyList } from '../../cards/AllPolicyList';
import { AllApplicationKyv } from '../../cards/Applications';
import { AttendanceCard } from '../../cards/AttendanceCard';
import { fed } from '../../cards/dashboard';
import { FavEmployee } from '../../cards/FavEmployee';
import { given, type Block } from '../../cards/Landing';
import { MealCardWithScan } from '../../cards/mealCounter';
import { MyAllLeave } from '../../cards/MyAllLeave';
import { MyManagerList } from '../../cards/MyManagerList';
import { PendingApplication } from '../../cards/PendingApplication';
import {
  CultureCard,
  ManagementInvitation,
  EsgManagementMainIndex,
  InternalReferenceCard,
  OpenDeskCard,
  payslipOfEdition,
  PerformanceMainIndex,
  ShareExchangeCard,
} from '../../cards/promos';
import { LocationSync } from './LocationSync';
import { OfficeTimeLog } from './OfficeTimeLog';
import { Profile } from './Profile';

/**
 * Users of this unit do not get `LocationSync`. For other units the card still decides by its own
 * settings whether to show.
 */
const UNTRACKED_UNIT = 184;

/**
 * Both must hold: a manager outside the client edition gets no invitation. `Boolean` turns a
 * missing flag into false.
 */
const manages = (user: UserInfo) => isClient(user) && Boolean(user.isSupNLMORManagement);

/** Home, from top to bottom. */
export const blocks: Block[] = [
  Profile,
  { Card: LocationSync, when: (user) => user.intBusinessUnitId !== UNTRACKED_UNIT },
  fed(AttendanceCard),
  fed(OfficeTimeLog),
  AllApplicationKyv,
  { Card: OpenDeskCard, when: isClient },
  { Card: InternalReferenceCard, when: isClient },
  { Card: MealCardWithScan, when: isClient },
  { Card: PerformanceMainIndex, when: isClient },
  { Card: EsgManagementMainIndex, when: isClient },
  { Card: ManagementInvitation, when: manages },
  CultureCard,
  ShareExchangeCard,
  fed(MyAllLeave),
  given(FavEmployee, {
    card: { message: 'Business Card', nameInCapitals: true, shape: 'upright' },
  }),
  fed(TimeCalendar),
  fed(ActivityHistory),
  fed(MyManagerList),
  AllNoticeBoard,
  fed(PendingApplication),
  AllPolicyList,
  ...payslipOfEdition,
];
