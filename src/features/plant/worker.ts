import { useBuyer } from '@/features/procurement/public';
import { useUser } from '@/session/useUser';

/** Who is on shift, and in which unit: what nearly every call of the plant begins with. */
export function useWorker() {
  const { accountId, erpUserId, businessUnitId } = useBuyer();
  const { intEmployeeId: employeeId, strDisplayName: name } = useUser();
  return { accountId, erpUserId, businessUnitId, employeeId, name };
}

export type Worker = ReturnType<typeof useWorker>;
