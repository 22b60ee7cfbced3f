/*
 * Serves partners who are registering, from sign-up through the saved steps, and the lists they
 * choose from. A partner signs up, signs in with login and password, and then sends each step with
 * a token of their own kind. The wrappers look that token up before a handler runs, and the bank
 * and unit lists take an employee's token as well. The operations are grouped by server, and the
 * registration itself lives in the world.
 */
import { done, failing, matches, option, refused } from '../core/answers';
import type { Fields } from '../core/fields';
import { by } from '../core/operations';
import {
  admit,
  applicantOf,
  findApplicant,
  PARTNER_TYPES,
  ROW_LISTS,
  signUp,
  takeStep,
  type Applicant,
} from '../world/applicants/applicants';
import { BANKS, BRANCHES, CHOICES } from '../world/applicants/choices';
import { ACCOUNT, UNITS } from '../world/organisation';
import { bearerOf } from '../world/tokens';
import { standIn } from './pages';
import { acting, open, tokenOf, type OpenCall, type Subject } from './subject';

/**
 * One text for both sign-in operations, whichever of login and password did not fit.
 */
const UNKNOWN = 'Invalid user or password';
/**
 * The only `CountryId` that yields bank branches; any other gives an empty list.
 */
const BANGLADESH = 18;

/** An operation that also takes the token of a partner who is still registering. */
export const forUserOrApplicant = (handler: (call: OpenCall) => unknown) =>
  open((call) => {
    // The applicant is looked up first, because `bearerOf` answers with a failing status for a
    // token it does not accept. The handler is not told which of the two kinds sent the call.
    const sender = applicantOf(call.world, tokenOf(call)) ?? bearerOf(call.world, tokenOf(call));
    return typeof sender === 'number' ? failing(sender) : handler(call);
  });

/** An operation for partners who are registering. An employee's token is none here. */
const forApplicant = (handler: (call: OpenCall, me: Applicant) => unknown) =>
  open((call) => {
    // `bearerOf` is not tried here, so a token that belongs to no applicant ends in 401, whoever
    // else it may belong to.
    const me = applicantOf(call.world, tokenOf(call));
    return me ? handler(call, me) : failing(401);
  });

/**
 * The saved facts are spread first and the fixed fields after them. If the app once sent
 * `isApproved: true` in a header, the record still says false. The rows of each list follow the
 * same rule, so their registration id is the applicant's own, whatever was stored with them.
 */
const recordOf = ({
  id,
  type,
  mail,
  mobile,
  password,
  stage,
  created,
  facts,
  lists,
}: Applicant) => ({
  header: {
    ...facts,
    intRegistrationId: id,
    intPartnerTypeId: type,
    strPartnerTypeName: PARTNER_TYPES[type],
    // The app signs in again with these two, so this is the login also where it is no number.
    strMobileNumber: mobile || mail,
    strPassword: password,
    intCurrentStageId: stage,
    isApproved: false,
    dteApprovalAt: null,
    isActive: true,
    dteCreatedAt: created,
  },
  ...Object.fromEntries(
    ROW_LISTS.map((name) => [
      name,
      lists[name].map((row) => ({ ...row, intRegistrationId: id, isActive: true })),
    ]),
  ),
});

/** As they came, but for the times, which are kept without their zone. */
const factsOf = (fields: Fields) =>
  Object.fromEntries(
    Object.entries(fields.raw ?? {}).map(([name, value]) => [
      name,
      name.startsWith('dte') ? (fields.time(name) ?? null) : value,
    ]),
  );

/**
 * For `NatureOfBusiness` the exact text "Supplier" picks the suppliers' list; any other `ddlFor`,
 * or none, gets the customers'.
 */
const choices = by<OpenCall>('ddlType', {
  MajorCustomerType: () => CHOICES.customerTypes.map(option),
  TypeOfBusiness: () => CHOICES.businessTypes.map(option),
  OwnershipType: () => CHOICES.ownershipTypes.map(option),
  NatureOfBusiness: ({ query }) =>
    (query.text('ddlFor') === 'Supplier' ? CHOICES.supplierNatures : CHOICES.customerNatures).map(
      option,
    ),
});

const tenant: Subject = {
  'POST /SmartKyv/PartnerRegistration': open(
    acting<OpenCall>(({ world, body }) => {
      signUp(world, {
        type: body.int('intPartnerTypeId'),
        mail: body.text('strLoginEmail'),
        mobile: body.text('strMobileNumber'),
        password: body.text('strPassword'),
      });
      return 'Registration created';
    }),
  ),

  'POST /SmartKyv/PartnerRegistrationStatusCheck': open(({ world, body }) => {
    // This returns the whole record, password included, while the login below hands out what
    // `admit` gives. Both find the partner by the same two values.
    const one = findApplicant(world, body.text('strMobileNumber'), body.text('strPassword'));
    return one ? recordOf(one) : refused(UNKNOWN);
  }),

  'POST /AuthApps/LoginForPartnerRegistration': open(({ world, body }) => {
    const one = findApplicant(world, body.text('strLoginId'), body.text('strPassword'));
    return one ? admit(one) : refused(UNKNOWN);
  }),

  'POST /SmartKyv/PartnerRegistrationUpdate': forApplicant(({ world, body }, me) => {
    const header = body.record('header');
    // The token says who is asking, the header which registration is meant. They must agree before
    // anything is written, or one partner's step could name another's registration.
    if (header.int('intRegistrationId') !== me.id) return refused('This is not your registration');
    // Each name in `ROW_LISTS` is handed over, and header and rows alike go through `factsOf`, so
    // their "dte" fields are stored as times without a zone.
    takeStep(world, me, {
      stage: header.int('intCurrentStageId'),
      facts: factsOf(header),
      lists: Object.fromEntries(ROW_LISTS.map((name) => [name, body.list(name).map(factsOf)])),
    });
    return done('Registration updated');
  }),

  'GET /SmartKyv/PartnerRegistrationDDL': forApplicant(choices),
};

/**
 * Needs rows with a `name`, and compares it with the `SearchTxt` of the query. Banks and branches
 * share it, so a change to the search affects both lists.
 */
const sought = <Row extends { name: string }>(rows: Row[], query: Fields) =>
  rows.filter(({ name }) => matches(query.text('SearchTxt'), name));

const erp: Subject = {
  'GET /domain/BusinessUnitDomain/GetBusinessUnitDDL': forUserOrApplicant(({ query }) =>
    query.int('AccountId') === ACCOUNT.id ? UNITS.map(option) : [],
  ),

  'GET /costmgmt/BankAccount/GETBankDDl': forUserOrApplicant(({ query }) =>
    sought(BANKS, query).map(option),
  ),

  'GET /costmgmt/BankAccount/GETBankBranchDDl': forUserOrApplicant(({ query }) =>
    sought(BRANCHES, query)
      .filter(({ bank }) => bank === query.int('BankId') && query.int('CountryId') === BANGLADESH)
      .map((one) => ({ ...option(one), code: one.code })),
  ),
};

/**
 * This server has no registration data to give, only a page in place of the recruiting service.
 */
const recruit: Subject = {
  'GET /candidateSignUp': standIn(
    'Candidate sign-up',
    'Here those who want to join the group apply to the recruiting service.',
  ),
};

export const applicants = { tenant, erp, recruit };
