export { AttendanceDetails, AttendanceLog } from './attendance/AttendanceDetails';
