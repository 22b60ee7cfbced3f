import { View } from 'react-native';
import { DottedLine, CardLine } from '@/ui/DocumentCard';
import { nameAndId, orNA, plain } from '@/ui/format/fallbacks';
import { getTotalExpense, type TripApprovalRow } from './records';

/** Which trip the bills belong to, and what they come to. */
export const TripFacts = ({ trip }: { trip: TripApprovalRow }) => (
  <View style={{ gap: 2 }}>
    <DottedLine icon="directions-car" facts={[`Vehicle No: ${orNA(trip.strVehicleNo)}`]} />
    <CardLine as="title" text={`Total Expense: ${getTotalExpense(trip)} Taka`} />
    <CardLine text={`Driver: ${nameAndId(trip.strDriverName, trip.intDriverEnroll)}`} />
    <CardLine text={`Trip Code: ${orNA(trip.strTripCode)}`} />
    <CardLine
      as="small"
      text={`Start Mileage: ${plain(trip.numStartMileage) || 'N/A'}. End Mileage: ${plain(trip.numEndMileage) || 'N/A'}`}
    />
  </View>
);
