/*
 * Fills the employee's ID card from two sources: name and photo come from the signed-in user, the
 * lines from a profile record that a pull loads again.
 */
import { useOnPull } from '@/patterns/cards/pull';
import { IdCard } from '@/patterns/colleagues/IdCard';
import { useRecord } from '@/patterns/loading/useLoad';
import { getEmployeeSelfDetails } from '@/patterns/people/profile';
import { useUser } from '@/session/useUser';
import { orText } from '@/ui/format/fallbacks';

/** Its texts are loaded ahead, so that it is complete at a gate without reception. */
export function OwnIdCard(layer: { open: boolean; onClose: () => void }) {
  const { intEmployeeId, intProfileImageUrl, strDisplayName } = useUser();
  const { record: profile, reload } = useRecord(() => getEmployeeSelfDetails(intEmployeeId));
  useOnPull(reload);

  // Until the record is there, designation and unit are undefined and the NID line carries the
  // fallback of `orText`.
  const employment = profile?.employeeProfileLandingView;
  const lines = [
    employment?.strDesignation,
    `NID / ID: ${orText(profile?.empEmployeePhotoIdentity?.strNid)}`,
    employment?.strBusinessUnitName,
  ];
  return <IdCard {...layer} photo={intProfileImageUrl} name={strDisplayName} lines={lines} />;
}
