import { erpQuillmoranURL, erpUlvoURL, kyvURL, MainURL } from '@/config';
import type { Device } from '@/platform/device/types';
import type { UserInfo } from '@/store/models/user';

/** Whoever a request is sent for: a user's record, or the little that is known during a sign-in. */
export type Sender = Partial<
  Pick<UserInfo, 'strUrl' | 'token' | 'intUserTypeId' | 'intEmployeeId' | 'intRefferenceId'>
>;

export type Defaults = {
  /** Where a call goes that names no root of its own. */
  root: string | undefined;
  /** Bearer and device headers, and the only servers that may see them. */
  credentials: Record<string, string>;
  trustedRoots: string[];
};

const SUPPLIER = 2;

export const tenantRootOf = ({ strUrl }: Sender) => (strUrl ? `${strUrl}/api` : undefined);

/** Worked out for each request, so that nothing has to be set at sign-in or unset at sign-out. */
export function defaultsFor(sender: Sender, device: Device): Defaults {
  const root = tenantRootOf(sender);
  return {
    root,
    credentials: sender.token
      ? { Authorization: `Bearer ${sender.token}`, ...deviceHeaders(sender, device) }
      : {},
    trustedRoots: [MainURL, kyvURL, erpQuillmoranURL, erpUlvoURL, ...(root ? [root] : [])],
  };
}

function deviceHeaders({ intUserTypeId, intEmployeeId, intRefferenceId }: Sender, device: Device) {
  const [label, id] =
    intUserTypeId === SUPPLIER ? [':refId', intRefferenceId] : [':empId', intEmployeeId];
  return {
    'sec-ch-ua': device.id,
    // People name their phones in any script, and one letter that no header may hold fails the call.
    'sec-ch-ua-mobile': device.name.replace(/[^ -~]/g, '?'),
    'sec-ch-ua-platform': `android${device.systemVersion}${label}${id ?? ''}`,
  };
}
