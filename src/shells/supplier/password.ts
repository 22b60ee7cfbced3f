import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';

export type Passwords = { newPassword: string; confirmPassword: string };

/** A letter, a digit and one of eight signs, and nothing of any other sort. */
const RULE = /^(?=.*[A-Za-z])(?=.*\d)(?=.*[!@#$%^&*])[A-Za-z\d!@#$%^&*]{4,}$/;

/** What is wrong as seen from one of the two fields, if anything is. */
export function faultOf(field: keyof Passwords, typed: Passwords) {
  if (!RULE.test(typed[field]))
    return 'Password must be at least 4 characters long, contain letters, numbers, and special characters.';
  const differs = typed.confirmPassword !== '' && typed.confirmPassword !== typed.newPassword;
  return differs ? 'Passwords do not match.' : undefined;
}

export const resetSupplierPassword = operation<[login: string | null, password: string]>({
  post: apiEndpoints.SupplierPasswordReset,
  body: (strLoginId, strPassword) => ({ strLoginId, strPassword }),
});
