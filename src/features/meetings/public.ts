export { getMeetingAgendaDetails } from './operations';
export { partsOf, type MeetingDetailsRecord } from './records';
