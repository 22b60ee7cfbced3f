import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import type { EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { CheckRow } from '@/ui/CheckRow';
import { orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { PlaceLines } from '../places/cards';
import { AS_THE_SERVER_SAYS } from '../words';
import { isAssigned, officesIn, placeOf, saveAssignment } from './operations';
import type { EmployeeLocationAssignment } from './operations';

type Params = { locationAssignData?: EmployeeLocationAssignment; profileData?: EmployeeActingData };

export function CreateEditNewLocationAssign({ route }: ScreenProps<Params>) {
  const user = useUser();
  const [assignment] = useState(route.params.locationAssignData);
  const employee = assignment?.employeeInfo;
  const offices = officesIn(assignment);
  const [ticks, setTicks] = useState(() => offices.map(isAssigned));

  const applying = useAction({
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
    says: AS_THE_SERVER_SAYS,
    back: 1,
  });

  return (
    <Page
      title="New Location Assign"
      isFloatBottomButton={offices.length > 0}
      btnText="Apply"
      singleFloatBtmBtnPress={applying.run}
      contentContainerStyle={styles.page}
    >
      <PersonRow
        photo={employee?.intEmployeeImageUrlId}
        name={employee?.strEmployeeName}
        lines={[orText(employee?.strDesignation), orText(employee?.strEmployeeCode)]}
        style={styles.employee}
      />
      {offices.length > 0 && (
        <Card style={styles.card}>
          <Lines>
            {offices.map((row, at) => (
              <CheckRow
                key={at}
                isTicked={ticks[at] === true}
                disabled={orText(row.strStatus).toLowerCase() === 'process'}
                onChange={(tick) =>
                  setTicks((all) => all.map((was, one) => (one === at ? tick : was)))
                }
                style={styles.row}
              >
                <PlaceLines {...placeOf(row)} />
              </CheckRow>
            ))}
          </Lines>
        </Card>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingBottom: 30 },
  employee: { paddingTop: 16, paddingBottom: 6 },
  card: { paddingVertical: 2 },
  row: { paddingVertical: 12 },
});
