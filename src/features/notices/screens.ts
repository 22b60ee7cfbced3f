export { NoticeDetails } from './NoticeDetails';
