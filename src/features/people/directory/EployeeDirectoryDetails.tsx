/*
 * Shows the contact details of one colleague, taken whole from the route's parameters without a
 * request of its own. The rows for phone and mail can be pressed to call or write.
 */
import { StyleSheet } from 'react-native';
import { asRecord, trimmed } from '@/network/answers';
import { phoneOf } from '@/patterns/colleagues/ColleagueRow';
import { dialCall, writeMail } from '@/patterns/colleagues/reach';
import { Page } from '@/patterns/Page';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import type { ScreenProps } from '@/patterns/screens';
import { orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { Entry, Identity } from '../profile/parts';

type Params = { employeeDetails: EmployeeContactRow | '' };

export function EployeeDirectoryDetails({ route }: ScreenProps<Params>) {
  // The parameter may be an empty string instead of a person; the empty record then lets the page
  // draw with its fallbacks.
  const person = asRecord<EmployeeContactRow>(route.params.employeeDetails) ?? {};
  const { DepartmentName, Phone, Email, presentAddress } = person;
  // The dashes are for display only. `dialCall` and `writeMail` get the raw field, so a missing
  // number leads to the message 'Phone no is empty.' and not to a call to '---'.
  const or = (value: unknown) => orText(value, '---');

  return (
    <Page title="Employee Details" leaves="cross">
      <Lines style={styles.page}>
        <Identity
          photo={person.intProfilePicFileUrlId}
          name={trimmed(person.EmployeeName)}
          lines={[trimmed(person.DesignationName), phoneOf(person)]}
        />
        <Entry icon="business-center" values={[[or(DepartmentName), 'Department']]} />
        <Entry
          icon="call"
          values={[[or(Phone), 'Mobile Number']]}
          onPress={() => dialCall(Phone)}
        />
        <Entry icon="email" values={[[or(Email), 'Email']]} onPress={() => writeMail(Email)} />
        <Entry icon="map" values={[[or(presentAddress), 'Present Address']]} />
      </Lines>
    </Page>
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 16 } });
