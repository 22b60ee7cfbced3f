/*
 * Shows one car requisition with its progress, supervisor, driver and journey, and lets the person
 * who booked it delete it. Two loads run one after the other: the booking comes first, by the id
 * from the route, and names the driver whose details are then asked for. The page is drawn from
 * the start, with fallbacks wherever a record has not arrived, under a loading mark that stays
 * until neither load is busy.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { nameAndId, orNA, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { Journey, Progress, StateBadge } from './Journey';
import {
  deleteStuffBusBookingById,
  getDriverBasicInfoById,
  getStuffBusBookingById,
} from './operations';
import { getTripStatus } from './records';

export function CarRequisitionDetails({ route }: ScreenProps<{ intBookingId: Id }>) {
  const { intBookingId } = route.params;
  const { intEmployeeId } = useUser();
  // `record` is undefined until the booking is there, which is why the page below reads it with
  // `?.`. The rest of the result goes to `LoadFailed` and the loading mark.
  const { record: requisition, ...load } = useRecord(
    () => getStuffBusBookingById(intBookingId),
    about(intBookingId),
  );
  const driverId = requisition?.intDriverBy;
  // Held back until the booking is known, since the driver's id comes from it. Both ids are listed
  // in `again`: another booking, or another driver on the same one, calls for a new load, and the
  // driver on show would otherwise be the previous one.
  const driver = useRecord(() => getDriverBasicInfoById(driverId), {
    again: [intBookingId, driverId],
    enabled: requisition !== undefined,
  });

  // `call` takes no argument, so whatever the icon's press hands to `run` plays no part: the
  // booking deleted is the one from the route. Success leads one screen back, as this one would
  // show a record that is gone.
  const remove = useAction({
    decides: () => [{ intBookingId }],
    call: () => deleteStuffBusBookingById(intBookingId),
    says: { done: 'Deleted successfully', otherwise: 'Something Went Wrong!', tone: 'warning' },
    back: 1,
  });
  // Only the person who booked gets the delete icon, and only while `isAdminApproved` is not true;
  // false and a missing value both still allow it.
  const isOwn = requisition?.intBookingBy === intEmployeeId;
  // Once the administrator has agreed, a driver is on the way.
  const canDelete = isOwn && requisition.isAdminApproved !== true;

  return (
    <Page
      title="Requisition Details"
      bar={canDelete ? { deleteIcon: 'delete-outline', deleteIconPress: remove.run } : undefined}
      pinned={<LoadingContainer isLoading={load.busy || driver.busy} />}
    >
      <LoadFailed of={load} text="This could not be loaded." />
      <View style={styles.block}>
        <Progress requisition={requisition} />
        <PersonRow
          photo={requisition?.superVisorPhotoId}
          name={`Requisition ${getTripStatus(requisition?.isTripCreated).text}`}
          lines={[
            <CustomTextNew
              key="name"
              text={nameAndId(requisition?.superviserName, requisition?.intSupervisorId)}
            />,
            orNA(requisition?.superviserDesignation),
          ]}
          right={<Phone />}
        />
      </View>
      <Band />
      <View style={styles.block}>
        <View style={styles.head}>
          <View style={styles.grow}>
            <BlockHead title="Assigned Driver" />
          </View>
          <StateBadge requisition={requisition} />
        </View>
        <PersonRow
          photo={driver.record?.photoId}
          name={orNA(driver.record?.strDriverName)}
          lines={[
            orText(driver.record?.driverId),
            <Text key="plate" style={styles.plate}>
              Car license plate <Text style={styles.number}>{orNA(requisition?.strVehicleNo)}</Text>
            </Text>,
          ]}
          right={<Phone />}
        />
      </View>
      <Band />
      <Journey requisition={requisition} />
    </Page>
  );
}

/** A mark only: no answer here knows a number. */
const Phone = () => <Icon name="phone" size={20} color={COLORS.lightGray} />;

const styles = StyleSheet.create({
  block: { gap: 14, paddingHorizontal: 16, paddingVertical: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  plate: { color: COLORS.textNewColor, fontSize: 13, lineHeight: 20 },
  number: { fontWeight: '700' },
});
