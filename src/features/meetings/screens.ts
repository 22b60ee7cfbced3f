export { AttendeOfMeeting } from './attendees/AttendeOfMeeting';
export { MeetingDetails } from './details/MeetingDetails';
