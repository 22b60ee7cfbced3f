import { asRecord, asText } from '@/network/answers';

/** The mail address in a Google ID token. It only finds the tenant, which verifies the token. */
export function mailIn(idToken: string) {
  const payload = (idToken.split('.')[1] ?? '').replaceAll('-', '+').replaceAll('_', '/');
  try {
    return asText(asRecord(JSON.parse(atob(payload)))?.email) ?? '';
  } catch {
    return '';
  }
}
