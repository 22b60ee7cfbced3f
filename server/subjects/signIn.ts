/*
 * Lets people in and looks after their passwords. The central look-up tells the app at which
 * tenant a login belongs; there the person signs in by password or Google token, and gets a record
 * from `userRecord`. Handlers wrapped in `open` run without a token, while the two that change a
 * password need one and end in `changePassword`.
 */
import { done, failing, refused } from '../core/answers';
import { mailCode } from '../world/mail';
import { findLogin } from '../world/people';
import { lose, rotate, sessionsOf } from '../world/tokens';
import { ownerOfIdToken } from './google';
import { open, tokenOf, type Call, type Subject } from './subject';
import { tenantURL, userRecord } from './userRecord';

/**
 * One answer for several failures, so an unknown login cannot be told from a wrong password at the
 * tenant.
 */
const INVALID = { statusCode: 0, message: 'Invalid user' };

export const tenantLookUp: Subject = {
  // The password is the tenant's to check, which is what lets the app say that it was wrong.
  'GET /AuthApps/GetUrlByUser': open(({ world, query, origin }) => {
    const one = findLogin(world, query.text('StrLoginId'));
    return one ? { strUrl: tenantURL(origin, one) } : INVALID;
  }),
};

/**
 * Checks nothing itself: the callers must first have settled whose login it is and whether the new
 * password is long enough.
 */
function changePassword(call: Call, password: string) {
  const { world, me } = call;
  me.password = password;
  // This device keeps its token: it still has its push registration to take back.
  const elsewhere = sessionsOf(world, me).filter(
    ({ accessToken }) => accessToken !== tokenOf(call),
  );
  // Sessions are picked by access token, so all of this person's are lost except the one that made
  // the call.
  lose(elsewhere, 'everything');
  return done('Password changed successfully');
}

export const signIn: Subject = {
  'POST /AuthApps/Login': open(({ world, root, body, origin }) => {
    const one = findLogin(world, body.text('strLoginId'));
    // An unknown login has no root and so fails the first test; `one` is therefore a person by the
    // time the password is read.
    if (one?.root !== root || one.password !== body.text('strPassword')) return INVALID;
    // The field is taken out of the record first, so that the answer holds one spelling of it and
    // not both.
    const { isSupNLMORManagement, ...record } = userRecord(world, one, origin);
    // Not every tenant spells this field alike.
    if (root === 'shared') return { ...record, isSupNlmorManagement: isSupNLMORManagement };
    return { ...record, isSupNLMORManagement };
  }),

  'GET /AuthApps/GetUrlByUserGmailId': open(({ world, query, origin }) => {
    const one = world.people.find(({ googleMail }) => googleMail === query.text('gmailId'));
    return one ? { url: tenantURL(origin, one) } : INVALID;
  }),

  'GET /AuthApps/LoginOAuth2G': open(({ world, root, query, origin }) => {
    const one = ownerOfIdToken(world, query.text('token'));
    // A genuine token is not enough: its owner must also belong to the tenant at whose root the
    // request came in.
    return one?.root === root ? userRecord(world, one, origin) : INVALID;
  }),

  // The app compares the code itself, so it is the answer's message, and a failure must have none.
  'GET /Auth/GetLoginOTP': open(({ world, query }) => {
    const to = query.text('mailAddress');
    const isKnown = world.people.some(({ mail, googleMail }) => to === mail || to === googleMail);
    return isKnown ? done(mailCode(world, to, 'Your sign-in code')) : { statusCode: 500 };
  }),

  'POST /Auth/GenerateRefreshToken': open(({ world, body }) => {
    const fresh = rotate(world, body.text('accessToken'), body.text('refreshToken'));
    if (!fresh) return failing(406);
    return { accessToken: fresh.accessToken, refreshToken: fresh.refreshToken };
  }),

  'GET /Auth/ChangePassword': (call) => {
    const { world, me, query } = call;
    // Both sides are the same object when the login is the caller's own, so identity is compared
    // and not a name.
    if (findLogin(world, query.text('loginId')) !== me) return refused('This is not your login');
    if (query.text('oldPassword') !== me.password) return refused('Current password is wrong');
    // Six characters are enough and five are refused; the supplier's operation below draws its
    // line at four.
    if (query.text('newPassword').length < 6) return refused('Use at least 6 characters');
    return changePassword(call, query.text('newPassword'));
  },

  'POST /AuthApps/SupplierPasswordReset': (call) => {
    const { world, me, body } = call;
    if (me.type !== 2 || findLogin(world, body.text('strLoginId')) !== me)
      return refused('This is not your login');
    if (body.text('strPassword').length < 4) return refused('Use at least 4 characters');
    return changePassword(call, body.text('strPassword'));
  },
};
