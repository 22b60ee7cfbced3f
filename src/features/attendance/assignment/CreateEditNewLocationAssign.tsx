import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import type { EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { orText } from '@/ui/format/fallbacks';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { PersonRow } from '@/ui/PersonRow';
import { PlaceLines } from '../places/cards';
import { OfficeList } from './OfficeList';
import { isAssigned, officesIn, placeOf, saveAssignment } from './operations';
import type { AssignableLocationRow, EmployeeLocationAssignment } from './operations';

type Params = { locationAssignData?: EmployeeLocationAssignment; profileData?: EmployeeActingData };

export function CreateEditNewLocationAssign({ route }: ScreenProps<Params>) {
  const user = useUser();
  const [assignment] = useState(route.params.locationAssignData);
  const employee = assignment?.employeeInfo;
  const offices = officesIn(assignment);
  const [ticks, setTicks] = useState(() => offices.map(isAssigned));

  const applying = useAction({
    changes: () => [assignment],
    call: () =>
      saveAssignment({
        intEmployeeId: employee?.intEmployeeBasicInfoId,
        intAccountId: employee?.intAccountId,
        strEmployeeName: employee?.strEmployeeName,
        intActionBy: user.intEmployeeId,
        listLocations: offices.map((row, at) => ({
          masterLocationId: row.intMasterLocationId,
          isCreate: ticks[at] === true,
        })),
      }),
    isRepeatable: true,
    says: serverWords,
    back: 1,
  });

  const line = (office: AssignableLocationRow, at: number) => (
    <Choice
      role="checkbox"
      mark="box"
      label={orText(office.locationName)}
      isChosen={ticks[at] === true}
      disabled={orText(office.strStatus).toLowerCase() === 'process'}
      onPress={() => setTicks((all) => all.map((was, one) => (one === at ? !was : was)))}
      style={styles.row}
    >
      <PlaceLines {...placeOf(office)} />
    </Choice>
  );

  return (
    <Page
      title="New Location Assign"
      isFloatBottomButton={offices.length > 0}
      btnText="Apply"
      singleFloatBtmBtnPress={applying.run}
      isScrollView={false}
      isHeld={applying.busy}
      style={styles.page}
    >
      <PersonRow
        photo={employee?.intEmployeeImageUrlId}
        name={employee?.strEmployeeName}
        lines={[orText(employee?.strDesignation), orText(employee?.strEmployeeCode)]}
        style={styles.employee}
      />
      {offices.length > 0 && (
        <Card style={styles.card}>
          <OfficeList offices={offices} line={line} />
        </Card>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingBottom: BUTTONS_REACH },
  employee: { paddingTop: 16, paddingBottom: 6 },
  card: { flexShrink: 1, padding: 0 },
  row: { gap: 12, paddingVertical: 12 },
});
