import { validateEmail } from '@/patterns/forms/validateEmail';
import { latinDigits, type Refusal } from '@/ui/fields/figures';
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

const TEN_DIGITS = 'A mobile number has ten digits after +880';

const withoutGaps = (number: string) => number.replace(/[\s-]/g, '');

/** A number in Bangladesh, which people also type with its zero, the country's code, blanks or dashes. */
const ownDigits = (number: string) => withoutGaps(number).replace(/^(\+?880)?0*/, '');

/** A foreign number, which may be typed with its code, too. Only a plus tells that from further digits. */
function foreignDigits(number: string) {
  const digits = withoutGaps(number);
  const codes = DIAL_CODES.map(({ value }) => `+${value}`).filter((code) =>
    digits.startsWith(code),
  );
  return digits.slice(Math.max(0, ...codes.map((code) => code.length)));
}

/** A login as it was stored, however its number is typed. */
export function loginIdOf(typed: string) {
  const login = latinDigits(typed.trim());
  const number = withoutGaps(login);
  if (/^(\+?880|0)+1\d{9}$/.test(number)) return `0${ownDigits(login)}`;
  return /^\+?\d+$/.test(number) ? foreignDigits(login) : login;
}

/** Refuses one with too many digits, and zeros alone. */
export function refusedNumber(text: string, dialCode: string): Refusal | undefined {
  const isWrong =
    dialCode === BANGLADESH && (ownDigits(text).length > 10 || /^0+$/.test(text.trim()));
  return isWrong ? { field: 'emptied', say: TEN_DIGITS, tone: 'warning' } : undefined;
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
  const { mobileNumber: mail, mobileNumberWithCode: number, ...others } = withoutBlanks(values);
  const { phoneCode, password, confirmPassword } = others;
  if (mail && !validateEmail(mail)) return 'Enter valid email';
  if (number && phoneCode.value === BANGLADESH && !/^\d{10}$/.test(ownDigits(number)))
    return TEN_DIGITS;
  return password === confirmPassword ? undefined : 'Password does not match';
}

export function signUpRequest(values: SignUp, type: PartnerType | undefined): PartnerSignUpRequest {
  const {
    mobileNumber: mail,
    phoneCode,
    mobileNumberWithCode: typed,
    password,
  } = withoutBlanks(values);
  const number = phoneCode.value === BANGLADESH ? `0${ownDigits(typed)}` : foreignDigits(typed);
  return {
    strMobileNumber: typed ? number : null,
    strPassword: password,
    intPartnerTypeId: type?.partnerTypeId,
    strPartnerTypeName: type?.partnerTypeName,
    strMobileCountryCode: typed ? phoneCode.value : null,
    strLoginEmail: mail || null,
  };
}
