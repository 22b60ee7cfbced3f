/*
 * Lets the user tick the offices an employee may use and sends the whole set with Apply. The form
 * starts from the assignment passed in the route and keeps the user's presses apart from it, so a
 * tick is worked out from both at each render. If a newer assignment is read meanwhile, it
 * replaces the old one in state and the presses are laid over it.
 */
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
import { getAssignment, isAssigned, officesIn, placeOf, saveAssignment } from './operations';
import type { AssignableLocationRow, EmployeeLocationAssignment } from './operations';

type Params = { locationAssignData?: EmployeeLocationAssignment; profileData?: EmployeeActingData };

export function CreateEditNewLocationAssign({ route }: ScreenProps<Params>) {
  const user = useUser();
  // The route's value serves only as the start; later versions come in through show below.
  const [assignment, setAssignment] = useState(route.params.locationAssignData);
  const employee = assignment?.employeeInfo;
  const offices = officesIn(assignment);
  // Only what was pressed: all else follows the assignment, which somebody else may change.
  const [pressed, setPressed] = useState<ReadonlyMap<unknown, boolean>>(new Map());
  // A press wins over the assignment, even when it is false, because ?? gives way only to null and
  // undefined. An assigned office that was pressed once holds false and shows unticked; one never
  // pressed follows its strStatus.
  const isTicked = (office: AssignableLocationRow) =>
    pressed.get(office.intMasterLocationId) ?? isAssigned(office);

  const applying = useAction({
    changes: () => [assignment],
    still: {
      // What is on view, how to read it anew, and how to put a newer version in its place.
      shown: () => assignment,
      read: () => getAssignment(user.intAccountId, employee?.intEmployeeBasicInfoId),
      show: ([now]: EmployeeLocationAssignment[]) => setAssignment(now),
    },
    // Sends every office, not just those pressed. With three offices and one ticked, three entries
    // go out, one with isCreate true and two with false.
    call: () =>
      saveAssignment({
        intEmployeeId: employee?.intEmployeeBasicInfoId,
        intAccountId: employee?.intAccountId,
        strEmployeeName: employee?.strEmployeeName,
        intActionBy: user.intEmployeeId,
        listLocations: offices.map((row) => ({
          masterLocationId: row.intMasterLocationId,
          isCreate: isTicked(row),
        })),
      }),
    isRepeatable: true,
    says: serverWords,
    back: 1,
  });

  // An office whose status is process, in whatever case, cannot be pressed, so its tick stays as
  // the assignment has it.
  const line = (office: AssignableLocationRow) => (
    <Choice
      role="checkbox"
      mark="box"
      label={orText(office.locationName)}
      isChosen={isTicked(office)}
      disabled={orText(office.strStatus).toLowerCase() === 'process'}
      onPress={() =>
        setPressed((all) => new Map(all).set(office.intMasterLocationId, !isTicked(office)))
      }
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
