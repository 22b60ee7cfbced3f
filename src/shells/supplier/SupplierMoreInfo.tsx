/*
 * Shows the supplier's profile card above the shared rows for changing the password and logging
 * out. The card is filled from the employee dashboard if the user has an employee record; without
 * an employee name it shows the display name of the session.
 */
import { StyleSheet, View } from 'react-native';
import { getEmployeeDashboard, viewOf } from '@/features/dashboards/public';
import { trimmed } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen } from '@/patterns/screens';
import { registerForPush } from '@/session/push/registration';
import { useUser } from '@/session/useUser';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { profileLooks } from '../cards/OwnProfile';
import { morePage, MoreRows } from '../more/MoreRows';

export default function SupplierMoreInfo() {
  const open = useOpen();
  const user = useUser();
  const dashboard = useRecord(async () => {
    // Both ids are needed for the request, and an id of 0 counts as missing like null does.
    // Without them the load ends with no record and the card rests on the session alone.
    const hasProfile = Boolean(user.intEmployeeId) && Boolean(user.intBusinessUnitId);
    const answer = hasProfile ? await getEmployeeDashboard(user) : undefined;
    // Reached once the dashboard has answered, or at once if it is not asked; a request that
    // throws ends the load before this. Not awaited, so the profile does not wait for the
    // registration.
    void registerForPush();
    return answer;
  });
  const view = viewOf(dashboard.record);
  // The template below prints the type and its comma together: 'Permanent' gives 'Permanent, '
  // before the employee id, and an empty string gives the id alone.
  const employment = trimmed(view.employmentType);

  return (
    <Page title="Supplier Profile" {...morePage}>
      <Panel style={styles.profile}>
        <CustomImageNew imageId={view.employeeProfileUrlId} imgStyle={profileLooks.photo} />
        <View style={profileLooks.texts}>
          <CustomTextNew
            text={orText(view.employeeName, orText(user.strDisplayName))}
            txtStyle={profileLooks.name}
          />
          <CustomTextNew text={user.strLoginId} txtStyle={profileLooks.line} />
          <CustomTextNew
            text={`${employment && `${employment}, `}${orText(view.employeeId)}`}
            txtStyle={profileLooks.line}
          />
        </View>
      </Panel>
      <MoreRows
        changePassword={() => open(['SupplierChangePassword'])}
        update={{ colour: COLORS.blue, arrowColour: COLORS.blue }}
        logsOutByWords
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  profile: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 102 },
});
