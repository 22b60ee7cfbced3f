export { AttendeOfMeeting } from './AttendeOfMeeting';
