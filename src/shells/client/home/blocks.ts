import { editionOf } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';
import { ActivityHistory } from '../../cards/ActivityHistory';
import { AllApplicationKyv } from '../../cards/AllApplicationKyv';
import { AllNoticeBoard } from '../../cards/AllNoticeBoard';
import { AllPolicyList } from '../../cards/AllPolicyList';
import { fed } from '../../cards/dashboard';
import { FavEmployee } from '../../cards/FavEmployee';
import type { Block } from '../../cards/HomeBlocks';
import { MyAllLeave } from '../../cards/MyAllLeave';
import { MyManagerList } from '../../cards/MyManagerList';
import { PendingApplication } from '../../cards/PendingApplication';
import {
  CultureCard,
  ManagementInvitation,
  EsgManagementMainIndex,
  InternalReferenceCard,
  OpenDeskCard,
  payslipCard,
  PerformanceMainIndex,
  ShareExchangeCard,
} from '../../cards/promos';
import { TimeCalendar } from '../../cards/TimeCalendar';
import { OfficeTimeLog } from './OfficeTimeLog';
import { Profile } from './Profile';

const isClient = (user: UserInfo) => editionOf(user) === 'client';
const manages = (user: UserInfo) => isClient(user) && Boolean(user.isSupNLMORManagement);

/** Home, from top to bottom. */
export const blocks: Block[] = [
  Profile,
  fed(OfficeTimeLog),
  AllApplicationKyv,
  { Card: OpenDeskCard, when: isClient },
  { Card: InternalReferenceCard, when: isClient },
  { Card: PerformanceMainIndex, when: isClient },
  { Card: EsgManagementMainIndex, when: isClient },
  { Card: ManagementInvitation, when: manages },
  CultureCard,
  ShareExchangeCard,
  fed(MyAllLeave),
  FavEmployee,
  fed(TimeCalendar),
  fed(ActivityHistory),
  fed(MyManagerList),
  AllNoticeBoard,
  fed(PendingApplication),
  AllPolicyList,
  { Card: payslipCard('PayslipDetailsKyv'), when: isClient },
  { Card: payslipCard('PayslipDetails'), when: (user) => !isClient(user) },
];
