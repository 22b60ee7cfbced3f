import type { Id } from '@/network/answers';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import { firstId } from '@/session/subject';

type Application = { intEmployeeId?: number | null; intBusinessUnitId?: number | null } | null;

/** What names a member: a list's row, an application that awaits approval, a notification, a push. */
export type MemberRecord = EmployeeContactRow & {
  notificationMaster?: { intEmployeeId?: number | null } | null;
  leaveApplication?: Application;
  movementApplication?: Application;
  empId?: Id;
  businessUnitId?: number | null;
};

export function memberOf(record: MemberRecord) {
  const { notificationMaster, leaveApplication: leave, movementApplication: movement } = record;
  return {
    id: firstId(
      notificationMaster?.intEmployeeId,
      leave?.intEmployeeId,
      movement?.intEmployeeId,
      record.EmployeeId,
      Number(record.empId),
    ),
    /** 0 where the record names none, as those of most approvals. */
    unit:
      firstId(
        record.businessUnitId,
        leave?.intBusinessUnitId,
        movement?.intBusinessUnitId,
        record.intBusinessUnitId,
      ) ?? 0,
  };
}
