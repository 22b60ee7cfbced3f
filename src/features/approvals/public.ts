export { Inbox } from './Inbox';
export { getPendingApprovals, totalOf } from './pending';
export { pipelines } from './pipelines';
