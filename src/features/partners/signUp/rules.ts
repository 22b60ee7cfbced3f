import { validateEmail } from '@/patterns/forms/validateEmail';
import type { Refusal } from '@/ui/fields/GuardedInput';
import type { PartnerSignUpRequest } from '../operations';
import type { PartnerType } from '../PartnerTypeSheet';
import { countryPhoneCode } from './countryPhoneCode';

const BANGLADESH = '880';

/** The list names a country in full; once `chosen`, its code has to do. */
export const DIAL_CODES = countryPhoneCode.map(({ name, dial_code, emoji, code }) => {
  const value = dial_code.slice(1);
  const chosen = { value, label: `${emoji} ${code} ${dial_code}` };
  return { value, label: `${emoji} ${name} [${dial_code}]`, chosen };
});

export const EMPTY = {
  /** The mail address, in spite of its name. */
  mobileNumber: '',
  phoneCode: DIAL_CODES.find(({ value }) => value === BANGLADESH)!.chosen,
  /** The number without its dial code, likewise. */
  mobileNumberWithCode: '',
  password: '',
  confirmPassword: '',
};

export type SignUp = typeof EMPTY;

/** As it is typed. A pasted one may have its leading zero. */
const withoutZero = (number: string) => number.trim().replace(/^0+/, '');

/** A number in Bangladesh is typed without its leading zero, and so has at most ten digits. */
export function refusedNumber(text: string, dialCode: string): Refusal | undefined {
  const isWrong = dialCode === BANGLADESH && (withoutZero(text).length > 10 || Number(text) === 0);
  return isWrong ? { field: 'emptied' } : undefined;
}

/** Signing in cuts off the blanks around login and password, so they must not be stored with any. */
const withoutBlanks = (values: SignUp) => ({
  ...values,
  mobileNumber: values.mobileNumber.trim(),
  mobileNumberWithCode: values.mobileNumberWithCode.trim(),
  password: values.password.trim(),
  confirmPassword: values.confirmPassword.trim(),
});

export function faultOf(values: SignUp) {
  const { mobileNumber: mail, password, confirmPassword } = withoutBlanks(values);
  if (mail && !validateEmail(mail)) return 'Enter valid email';
  return password === confirmPassword ? undefined : 'Password does not match';
}

export function signUpRequest(values: SignUp, type: PartnerType | undefined): PartnerSignUpRequest {
  const {
    mobileNumber: mail,
    phoneCode,
    mobileNumberWithCode: typed,
    password,
  } = withoutBlanks(values);
  const number = phoneCode.value === BANGLADESH ? `0${withoutZero(typed)}` : typed;
  return {
    strMobileNumber: typed ? number : null,
    strPassword: password,
    intPartnerTypeId: type?.partnerTypeId,
    strPartnerTypeName: type?.partnerTypeName,
    strMobileCountryCode: typed ? phoneCode.value : null,
    strLoginEmail: mail || null,
  };
}
