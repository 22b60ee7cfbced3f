import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { useRecord } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import type { EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { IconButton } from '@/ui/IconButton';
import { dialogLook } from '@/ui/layers/Dialog';
import { Layer } from '@/ui/layers/Layer';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { PlaceCard, PlaceLines } from '../places/cards';
import { getAssignment, isAssigned, officesIn, placeOf } from './operations';

export function LocationAssignMainIndex({
  route,
}: ScreenProps<{ employeeData: EmployeeActingData }>) {
  const { employeeData } = route.params;
  const employeeId = employeeData?.EmployeeId;
  const user = useUser();
  const [showsAll, showAll] = useState(false);
  const { record, ...load } = useRecord(() => getAssignment(user.intAccountId, employeeId), {
    again: [employeeId],
    enabled: Boolean(employeeId),
  });
  const offices = officesIn(record);
  const close = () => showAll(false);

  return (
    <RecordList
      title="Location Assign"
      bar={{ infoIconPress: () => showAll(true) }}
      list={{ ...load, rows: offices.filter(isAssigned) }}
      card={(row) => <PlaceCard {...placeOf(row)} status={row.strStatus} />}
      empty={{ from: 'start' }}
      add={[
        'CreateEditNewLocationAssign',
        { locationAssignData: record, profileData: employeeData },
      ]}
    >
      <Layer open={showsAll} onClose={close} label="All Locations" style={dialogLook.backdrop}>
        <View style={[dialogLook.box, styles.box]}>
          <View style={styles.head}>
            <CustomTextNew text="All Locations" role="heading" txtStyle={styles.title} />
            <IconButton name="close" label="Close" onPress={close} />
          </View>
          <ScrollView>
            <Lines style={styles.rows}>
              {offices.map((row, at) => (
                <View key={at} style={styles.row}>
                  <PlaceLines {...placeOf(row)} />
                </View>
              ))}
            </Lines>
          </ScrollView>
        </View>
      </Layer>
    </RecordList>
  );
}

const styles = StyleSheet.create({
  box: { maxHeight: '75%' },
  head: { flexDirection: 'row', alignItems: 'center', padding: 6, paddingLeft: 20 },
  title: { flex: 1, color: COLORS.textNewBold, fontSize: 18, fontWeight: '600' },
  rows: { paddingHorizontal: 20, paddingBottom: 8 },
  row: { paddingVertical: 12 },
});
