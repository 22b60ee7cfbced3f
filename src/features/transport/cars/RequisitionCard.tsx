/*
 * Sums up one requisition as a pressable card with its start, trip status, passengers' faces and
 * business unit. It keeps no state and leaves the press to the list that shows it, since the
 * requester's and the approver's list open different screens.
 */
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { Faces } from '@/ui/Faces';
import { dateOr, orNA } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { passengersIn } from '../passengers';
import { getTripStatus, type CarRequisition } from './records';

/**
 * The requisition is required here, unlike in the details: a card is drawn for a row that has
 * already been loaded. Single fields may still be missing and get their fallback.
 */
type Props = { requisition: CarRequisition; onPress: () => void };

/** A requisition in a list: its requester's, or an approver's. */
export const RequisitionCard = ({ requisition, onPress }: Props) => (
  <DocumentCard
    head={
      <View>
        <When icon="calendar-outline" text={`Start date ${dateOr(requisition.dteBookingDate)}`} />
        <When icon="clock-outline" text={`Start Time ${orNA(requisition.strBookingTime)}`} />
      </View>
    }
    status={getTripStatus(requisition.isTripCreated)}
    onPress={onPress}
  >
    <View style={styles.who}>
      <Faces
        photos={passengersIn(requisition.strPersonName).map((one) => one.intEmployeeImageId)}
        size={25}
        countsRest="in green"
      />
      <View style={styles.unit}>
        <CardLine as="title" text={orNA(requisition.strBusinessUnitName)} />
      </View>
    </View>
  </DocumentCard>
);

/**
 * A constant declared below its user works because the card reads it only when drawn, after the
 * whole module has run.
 */
const When = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.when}>
    <Icon name={icon} size={16} color={COLORS.graySubText} />
    <CustomTextNew text={text} txtSize={13} lineHight={20} />
  </View>
);

/**
 * The unit takes the width left beside the faces, so a long name is kept within the row.
 */
const styles = StyleSheet.create({
  when: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 6 },
  unit: { flex: 1 },
});
