/*
 * Pins the partner rules as tables of input and expected result: dial codes, phone numbers,
 * logins, days and the papers of a company. The sign-up and login tables belong together, since a
 * partner is found again under the stored form of the number.
 */
import { faultOf } from './company/request';
import { valuesOf } from './company/values';
import { wireDay } from './days';
import { readDraft } from './draft';
import { countryPhoneCode } from './signUp/countryPhoneCode';
import { DIAL_CODES, EMPTY, loginIdOf, refusedNumber, signUpRequest } from './signUp/rules';

test('each country has one dial code, and its flag', () => {
  expect(new Set(countryPhoneCode.map(({ code }) => code)).size).toBe(242);
  // The option's `chosen` must equal the form's initial dial code, so a new form starts on
  // Bangladesh. An entry put in before it shifts the index.
  expect(DIAL_CODES[18]).toMatchObject({ label: '🇧🇩 Bangladesh [+880]', chosen: EMPTY.phoneCode });
  expect(countryPhoneCode.find(({ code }) => code === 'AN')?.emoji).toBe('🇧🇶');
});

// A false row says just that the field is not emptied; another kind of refusal would pass too.
// Under 880, ten digits after the code or the leading zero fit, while '1711 000-4445' has eleven.
test.each([
  ['880', '1712345678', false],
  ['880', '17123456789', true],
  ['880', '01711000000', false],
  ['880', '+8801711000444', false],
  ['880', '88017110004445', true],
  ['880', '1711 000-4445', true],
  ['880', '00', true],
  ['44', '0', false],
  ['44', '07123456789', false],
])('under +%s the number %p empties the field: %p', (code, text, isEmptied) =>
  expect(refusedNumber(text, code)?.field === 'emptied').toBe(isEmptied),
);

// `mobileNumber` holds the mail address. Under 880 the number is sent with one leading zero,
// whether typed with none, one or two. Without a number the dial code is null as well.
test.each([
  ['a@b.co', '880', '', [null, null, 'a@b.co']],
  ['', '880', '1712345678', ['01712345678', '880', null]],
  [' a@b.co ', '880', '01711000000', ['01711000000', '880', 'a@b.co']],
  ['', '880', '001711000000', ['01711000000', '880', null]],
  ['', '880', '+880 1711-000444', ['01711000444', '880', null]],
  ['a@b.co', '44', ' 07123 ', ['07123', '44', 'a@b.co']],
  ['', '65', '8123 45-67', ['81234567', '65', null]],
  ['', '65', '+65 8123 4567', ['81234567', '65', null]],
])('a sign-up as %p, +%s %p', (mobileNumber, value, mobileNumberWithCode, sent) => {
  const values = { ...EMPTY, mobileNumber, mobileNumberWithCode, phoneCode: { value, label: '' } };
  const { strMobileNumber, strMobileCountryCode, strLoginEmail } = signUpRequest(values, undefined);
  expect([strMobileNumber, strMobileCountryCode, strLoginEmail]).toEqual(sent);
});

// No dial code is passed in: '+880 1711 000444' loses its code and gains a zero, but a bare
// '1612345678' stays as typed.
test.each([
  [' a@b.co ', 'a@b.co'],
  ['+8801711000444', '01711000444'],
  ['01711-000 444', '01711000444'],
  ['+880 1711 000444', '01711000444'],
  ['০১৭১১০০০৪৪৪', '01711000444'],
  ['1612345678', '1612345678'],
  ['8123 45-67', '81234567'],
  ['+65 8123 4567', '81234567'],
  ['a-b@c.co', 'a-b@c.co'],
])('the login %p was stored as %p', (typed, stored) => expect(loginIdOf(typed)).toBe(stored));

test.each([
  ['15 Jan 2000', '2000-01-15'],
  [' 5 september 1971', '1971-09-05'],
  ['2000-01-15T00:00:00', '2000-01-15'],
  ['2000-01-15T00:00:00.000Z', '2000-01-15'],
  [new Date('2000-01-15'), '2000-01-15'],
  ['30 Feb 2000', null],
  ['smudged', null],
  [null, null],
])('%p is sent as the day %p', (value, day) =>
  expect(wireDay(value)).toBe(day && `${day}T00:00:00.000Z`),
);

// In the last row the partnership lacks its NID too, yet the area fault is returned, so that one
// takes precedence. A missing business type asks for a BIN, as a limited company does.
test.each([
  ['Partnership', 'bin', 1, 'NID is mandatory'],
  [' Single Proprietorship ', 'nid', 1, undefined],
  ['Private Limited', 'nid', 1, 'BIN is mandatory'],
  [undefined, 'nid', 1, 'BIN is mandatory'],
  [undefined, 'bin', 1, undefined],
  ['Partnership', 'bin', 0, 'Please add business area name!'],
])('a %p with its %s and %d unnamed areas: %p', (label, slot, areas, fault) => {
  const values = valuesOf(readDraft());
  const company = {
    ...values,
    mainBusinessArea: values.mainBusinessArea.slice(0, areas),
    documents: { ...values.documents, [slot]: { globalFileUrlId: 7 } },
    typeOfBusiness: label === undefined ? undefined : { value: 1, label },
    natureOfBusiness: undefined,
  };
  expect(faultOf(company)).toBe(fault);
});
