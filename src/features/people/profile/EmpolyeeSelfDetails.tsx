/*
 * Shows the signed-in user's own profile as one page of sections. Four loads bring the sharing
 * link, the profile record, the job and the skills, while working time, service and managers come
 * in through the route. The photo and card-reading hooks each hold their own state, which is
 * handed on to the button, the card and the dialog that need it. The client edition adds the
 * reference, the virtual card and the job sections.
 */
import { StyleSheet, View } from 'react-native';
import type { EmployeeDashboard } from '@/features/dashboards/public';
import { getJdLandData } from '@/features/performance/public';
import { askSharingLink } from '@/patterns/colleagues/operations';
import { useList, useLoad, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { getEmployeeSelfDetails } from '@/patterns/people/profile';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { ReadCardDialog } from '../card/ReadCardDialog';
import { useCardReading } from '../card/useCardReading';
import { VirtualCard } from '../card/VirtualCard';
import { getEmployeeSkillLandingData } from '../skills/operations';
import { JobSections } from './JobSections';
import { Identity } from './parts';
import { PhotoButton } from './PhotoButton';
import {
  ActivityHistory,
  Administration,
  BankInformation,
  MyManager,
  Personal,
  TimeCalendar,
} from './sections';
import { usePhotoChange } from './usePhotoChange';

/**
 * An opener that has no dashboard data passes undefined; the page then falls back on the sections'
 * own words for what it doesn't know.
 */
type Params = { empDashboardData: EmployeeDashboard | undefined };

/** The own profile. Working time, service and managers are the opener's, and are never asked again. */
export function EmpolyeeSelfDetails({ route }: ScreenProps<Params>) {
  const user = useUser();
  const id = user.intEmployeeId;
  const isClient = editionOf(user) === 'client';

  // The user is the refresh key, so a changed user record loads the link, the profile and the job
  // anew. Without an id there is nobody to ask about, hence the condition.
  const withUser = { refresh: [user], enabled: id !== null };
  const link = useLoad(() => askSharingLink(id), withUser);
  const profile = useRecord(() => getEmployeeSelfDetails(id), withUser);
  const job = useRecord(() => getJdLandData(id), withUser);
  const skills = useList(() => getEmployeeSkillLandingData(id));
  // Its newPhoto goes before the image id of the record, so a new photo shows without waiting for
  // the profile to load again.
  const photo = usePhotoChange();
  // The card starts a reading through `read`, and the dialog at the foot of the page gets the same
  // state by the spread. Both must share this one call, or the dialog would never learn of the
  // reading.
  const reading = useCardReading();

  // The link, the job and the skills are left out: the page doesn't wait for them, and their
  // sections draw with what there is so far.
  const busy = profile.busy || photo.busy || reading.busy;
  // Empty objects stand in until the data is there, so the sections can read fields without checks
  // and show their fallback words.
  const view = profile.record?.employeeProfileLandingView ?? {};
  const day = route.params.empDashboardData?.employeeDashboardViewModel ?? {};

  return (
    <Page title="Profile" pinned={<LoadingContainer isLoading={busy} size="large" />}>
      <Personal view={view} noBirthday="N/A">
        <Identity
          photo={photo.newPhoto ?? view.intEmployeeImageUrlId}
          onPhoto={<PhotoButton {...photo} />}
          name={view.strEmployeeName}
          lines={[view.strDesignation]}
        >
          {isClient && <Reference id={view.strReferenceId} />}
        </Identity>
      </Personal>
      {isClient && <VirtualCard view={view} link={link.data} onCapture={reading.read} />}
      <BankInformation bank={profile.record?.empEmployeeBankDetail} />
      <TimeCalendar day={day} />
      <ActivityHistory day={day} absent="" />
      {isClient && <JobSections job={job.record} skills={skills.rows} />}
      <MyManager day={day} absent="" />
      <Administration view={view} />
      <ReadCardDialog {...reading} busy={busy} />
    </Page>
  );
}

/**
 * Sits under the name in the client edition. The button opens the link form whether or not there
 * is an id to show.
 */
function Reference({ id }: { id: unknown }) {
  const open = useOpen();
  return (
    <View style={styles.reference}>
      <CustomTextNew text={orText(id)} subTxt lineHight={20} />
      <Box
        aria-label="Add link"
        hitSlop={8}
        onPress={() => open(['EmployeeAddLink'])}
        style={styles.add}
      >
        <Icon name="link" size={16} color={COLORS.white} />
        <CustomTextNew text="Add" txtColor={COLORS.white} txtSize={13} txtWeight="600" />
      </Box>
    </View>
  );
}

const styles = StyleSheet.create({
  reference: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 10,
    marginTop: 2,
  },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 28,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: COLORS.primary,
  },
});
