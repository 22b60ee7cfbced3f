export { AttendanceQrCode } from './attendance/AttendanceQrCode';
export { AudioRecord } from './recording/AudioRecord';
export { AttendeOfMeeting } from './attendees/AttendeOfMeeting';
export { MeetingDetails } from './details/MeetingDetails';
