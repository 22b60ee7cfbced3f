/*
 * Fixes one order for the cards of an employee's dashboard and leaves four gaps in it. A caller
 * fills the gaps through employeeView and gets back one flat list, in which the position of a
 * block is its place on the screen.
 */
import { TimeCalendar } from '@/features/dashboards/public';
import { _todayDateTime } from '@/ui/format/dates';
import { ActivityHistory } from '../cards/ActivityHistory';
import { AllNoticeBoard } from '../cards/AllNoticeBoard';
import { AllPolicyList } from '../cards/AllPolicyList';
import { AttendanceCardWithDetails } from '../cards/AttendanceCard';
import { DashboardFailed, fed } from '../cards/dashboard';
import { FavEmployee } from '../cards/FavEmployee';
import { given, type Block } from '../cards/Landing';
import { MyManagersByName } from '../cards/MyManagerList';
import { PendingApplication } from '../cards/PendingApplication';
import { ProfileCard } from '../cards/ProfileCard';

/**
 * The two arrays are spread into the list, so an empty one leaves no gap and several cards keep
 * their order; applications and leaves take exactly one block.
 */
type Own = { applications: Block; invitations: Block[]; leaves: Block; payslip: Block[] };

/** The employee's view of a dashboard, from top to bottom, around the cards in which the two differ. */
export const employeeView = ({ applications, invitations, leaves, payslip }: Own): Block[] => [
  DashboardFailed,
  fed(ProfileCard),
  fed(AttendanceCardWithDetails),
  applications,
  ...invitations,
  leaves,
  FavEmployee,
  fed(TimeCalendar),
  fed(ActivityHistory),
  fed(MyManagersByName),
  given(AllNoticeBoard, { now: _todayDateTime }),
  fed(PendingApplication),
  given(AllPolicyList, { chevronOpens: true }),
  ...payslip,
];
