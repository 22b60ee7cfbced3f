/*
 * Shows the profile of one team member, with tiles that open screens on that member's behalf. Two
 * routes share `MemberProfile` and differ only in the rules they pass: which menu, when to load,
 * where the spinner stands and which extras appear. The member arrives as a route parameter; its
 * id starts three loads, for dashboard, menu and profile. The sections draw from whatever has
 * arrived so far, and the tiles combine the menu with the member's record and profile.
 */
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { getDashboardOf } from '@/features/dashboards/public';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useList, useRecord, type LoadOptions } from '@/patterns/loading/useLoad';
import { branchOf, entriesOf } from '@/patterns/menu/menu';
import { TileGrid } from '@/patterns/menu/TileGrid';
import { Page } from '@/patterns/Page';
import { getEmployeeSelfDetails } from '@/patterns/people/profile';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { getMenuData, getMenuPermissionAPI } from '@/session/operations';
import type { EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { SpinnerRow } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { ArrowLink, Identity, Section } from '../profile/parts';
import {
  ActivityHistory,
  Administration,
  BankInformation,
  ContactInfo,
  MyManager,
  Personal,
  TimeCalendar,
} from '../profile/sections';
import { memberApplicationMenu, memberHrCoreMenu, type ActingMenu } from './actingMenus';
import { memberOf, type MemberRecord } from './member';

type Params = {
  leaveDetails: MemberRecord;
  /** An approver only looks: the tiles take no press. */
  isFromApproval?: boolean;
};

/**
 * What sets the two routes apart. The optional flags count as off when left out.
 */
type Rules = Pick<LoadOptions, 'when'> & {
  menu: ActingMenu;
  spinner: 'top' | 'foot';
  /** The spinner also shows while the menu is asked for. */
  waitsForMenu?: boolean;
  showsPosition?: boolean;
  showsPayslip?: boolean;
};

/**
 * The only route that counts the menu as part of its waiting, with the spinner below the sections.
 */
export const EmpMngAllEmp = ({ route }: ScreenProps<Params>) => (
  <MemberProfile
    {...route.params}
    when="open"
    menu={memberHrCoreMenu}
    spinner="foot"
    waitsForMenu
  />
);

/**
 * Loads on focus, and adds the position line and the payslip card.
 */
export const AllEmployeeDetails = ({ route }: ScreenProps<Params>) => (
  <MemberProfile
    {...route.params}
    when="focus"
    menu={memberApplicationMenu}
    spinner="top"
    showsPosition
    showsPayslip
  />
);

function MemberProfile({ leaveDetails, isFromApproval, menu, ...rules }: Partial<Params> & Rules) {
  const user = useUser();
  // Spreading absent route parameters gives no props, so the record may be missing. The empty
  // object then leads to an undefined id and to `NoRecord`.
  const record = leaveDetails ?? {};
  const { id, unit } = memberOf(record);

  // Shared by the three loads, so they start under the same conditions. Hooks have to run on every
  // render, before the return for a missing id, so it is `enabled` that holds the loads back in
  // that case.
  const asking = { when: rules.when, again: [id], enabled: id !== undefined };
  // The two kinds of menu are asked for by different ids: the 'client' tree by the member's
  // `UserId`, or 0 without one, and the other by the id from `memberOf`.
  const askMenu = () =>
    menu.tree === 'client' ? getMenuData(record.UserId ?? 0) : getMenuPermissionAPI(id);
  const dashboard = useRecord(() => getDashboardOf(user, id, unit), asking);
  const tree = useList(askMenu, asking);
  const profile = useRecord(() => getEmployeeSelfDetails(id), asking);
  if (id === undefined) return <NoRecord title="Profile" />;

  // The menu counts only with `waitsForMenu`; otherwise the spinner may go while the tiles are
  // still to come.
  const busy = dashboard.busy || profile.busy || (rules.waitsForMenu && tree.busy);
  // Empty objects stand in until the answers arrive, so the sections can read their fields without
  // a check.
  const view = profile.record?.employeeProfileLandingView ?? {};
  const day = dashboard.record?.employeeDashboardViewModel ?? {};
  // The screens that are opened read a null as they read a missing field.
  const acting = { ...record, profileData: profile.record } as EmployeeActingData;
  // `menu.to` is a function of the member's data, and its result replaces it in the options for
  // `entriesOf`. This is worked out on each render, so the tiles take up the profile once it is
  // there. Without a matching branch there are no tiles.
  const tiles = entriesOf(branchOf(tree.rows, menu.path) ?? [], { ...menu, to: menu.to(acting) });

  // One `busy` drives both spinners, and `rules.spinner` picks the place. With `showsPosition` the
  // lines are designation, position, code; without it the empty spread leaves no gap between the
  // other two.
  return (
    <Page title="Profile">
      <LoadingContainer isLoading={busy && rules.spinner === 'top'} />
      <Personal view={view} noBirthday="">
        <Identity
          photo={view.intEmployeeImageUrlId}
          name={view.strEmployeeName}
          lines={[
            view.strDesignation,
            ...(rules.showsPosition ? [view.strHrpostionName] : []),
            view.strEmployeeCode,
          ]}
        />
      </Personal>
      <Section title="Employee Application">
        <View style={styles.tiles}>
          <TileGrid entries={tiles} disabled={isFromApproval} />
        </View>
      </Section>
      <ContactInfo view={view} />
      <BankInformation bank={profile.record?.empEmployeeBankDetail} />
      <TimeCalendar day={day} />
      <ActivityHistory day={day} absent="N/A" />
      <MyManager day={day} absent="N/A" />
      <Administration view={view} />
      {busy && rules.spinner === 'foot' && <SpinnerRow isLoading />}
      {rules.showsPayslip && <Payslip empId={id} />}
    </Page>
  );
}

/**
 * Takes the member's id and hands it on as `empId`, so the payslip screen is opened for the member
 * shown and not for the user.
 */
function Payslip({ empId }: { empId: number }) {
  const open = useOpen();
  return (
    <Section>
      <View style={styles.payslip}>
        <View style={styles.badge}>
          <Image
            source={IMAGES.PayslipImage}
            resizeMode="contain"
            aria-hidden
            style={styles.picture}
          />
        </View>
        <View style={styles.texts}>
          <CustomTextNew text="My Payslip" role="heading" txtStyle={styles.title} />
          <ArrowLink
            text="View Payslip"
            onPress={() => open(['PayslipDetailsKyv', { empId }])}
            style={styles.pill}
          />
        </View>
      </View>
    </Section>
  );
}

/**
 * The badge is 44 + 2 × 14 = 72 wide, so a radius of 100 is more than the half of 36 and makes it
 * a circle.
 */
const styles = StyleSheet.create({
  tiles: { marginHorizontal: -16, marginBottom: -8 },
  payslip: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 8 },
  badge: { padding: 14, borderRadius: 100, backgroundColor: COLORS.newGray },
  picture: { width: 44, height: 44 },
  texts: { gap: 6 },
  title: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  pill: {
    minHeight: 36,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: COLORS.primary,
    borderRadius: 18,
  },
});
