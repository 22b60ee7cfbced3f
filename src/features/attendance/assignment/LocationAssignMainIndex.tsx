/*
 * Lists the offices assigned to one employee and leads to the form that changes them. A single
 * loaded record feeds both views: the list keeps only the assigned rows, while the layer behind
 * the info icon shows all offices. The same record is handed on to the form, so it must be recent
 * when the form opens.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { useIsOutOfReach } from '@/patterns/loading/outOfReach';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import type { EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { IconButton } from '@/ui/IconButton';
import { dialogLook } from '@/ui/layers/Dialog';
import { Layer } from '@/ui/layers/Layer';
import { COLORS } from '@/ui/theme';
import { PlaceCard, PlaceLines } from '../places/cards';
import { OfficeList } from './OfficeList';
import { getAssignment, isAssigned, officesIn, placeOf } from './operations';

export function LocationAssignMainIndex({
  route,
}: ScreenProps<{ employeeData: EmployeeActingData }>) {
  const { employeeData } = route.params;
  const employeeId = employeeData?.EmployeeId;
  const user = useUser();
  const open = useOpen();
  const [showsAll, showAll] = useState(false);
  // The reading depends on the employee, who is therefore named in about; the remaining load state
  // goes straight to the list.
  const { record, ...load } = useRecord(
    () => getAssignment(user.intAccountId, employeeId),
    about(employeeId),
  );
  // Without a record this is meant to be an empty list, so the filter and the layer need no check
  // of their own.
  const offices = officesIn(record);
  // From an assignment that has changed since, the form would write the old ticks back.
  const isOutOfReach = useIsOutOfReach(record);
  const close = () => showAll(false);

  // The form does not load an assignment when it opens but starts from this record. For that
  // reason the add button is withheld while the record is out of reach.
  function assign() {
    open([
      'CreateEditNewLocationAssign',
      { locationAssignData: record, profileData: employeeData },
    ]);
  }

  return (
    <RecordList
      title="Location Assign"
      bar={{ infoIconPress: () => showAll(true) }}
      list={{ ...load, rows: offices.filter(isAssigned) }}
      card={(row) => <PlaceCard {...placeOf(row)} status={row.strStatus} />}
      empty={{ from: 'start' }}
      add={isOutOfReach ? undefined : assign}
    >
      <Layer open={showsAll} onClose={close} label="All Locations" style={dialogLook.backdrop}>
        <View style={[dialogLook.box, styles.box]}>
          <View style={styles.head}>
            <CustomTextNew text="All Locations" role="heading" txtStyle={styles.title} />
            <IconButton name="close" label="Close" onPress={close} />
          </View>
          <OfficeList
            offices={offices}
            line={(office) => (
              <View style={styles.row}>
                <PlaceLines {...placeOf(office)} />
              </View>
            )}
          />
        </View>
      </Layer>
    </RecordList>
  );
}

/**
 * The height limit makes a long list of offices scroll inside the box, with the heading and the
 * close button staying in view.
 */
const styles = StyleSheet.create({
  box: { maxHeight: '75%' },
  head: { flexDirection: 'row', alignItems: 'center', padding: 6, paddingLeft: 16 },
  title: { flex: 1, color: COLORS.textNewBold, fontSize: 18, fontWeight: '600' },
  row: { paddingVertical: 12 },
});
