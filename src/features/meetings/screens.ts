export { AttendeOfMeeting } from './attendees/AttendeOfMeeting';
