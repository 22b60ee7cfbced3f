export { marketAttendancePunchList, remoteAttendancePunchListDetails } from './punching/operations';
export type { RemoteAttendancePunchListRow } from './punching/operations';
export { PlaceText, PunchTime, VisitedCompany } from './punching/PunchParts';
export { LocationSyncCard } from './sync/LocationSyncCard';
export { getLocationSyncConfig } from './sync/operations';
