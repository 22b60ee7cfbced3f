import { about, useRecord } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { employeeJobDescriptionDetails, type JdData } from './operations';

/** A duty as it stands on the server. The opener's may be older. */
export function useDuty(jdData: Partial<JdData> | undefined) {
  const { intEmployeeId } = useUser();
  return useRecord(
    () => employeeJobDescriptionDetails(intEmployeeId, jdData),
    about(intEmployeeId, jdData?.jd?.jdId),
  );
}
