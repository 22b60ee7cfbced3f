import { kyvURL, MainURL } from '@/config';
import type { ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';

/** The user record with its tokens, or a refusal with a status. */
export type LoginAnswer = Partial<UserInfo> & {
  statusCode?: number;
  /** Some tenants' spelling of `isSupNLMORManagement`. */
  isSupNlmorManagement?: number | null;
};

export const getUrlByUser = operation<[loginId: string, password: string], { strUrl?: string }>({
  get: apiEndpoints.AuthAppsGetUrlByUser,
  at: MainURL,
  query: (StrLoginId, StrPassword) => ({ StrLoginId, StrPassword }),
});

export const getUrlByGmail = operation<[mail: string], { url?: string }>({
  get: apiEndpoints.GetUrlByUserGmailId,
  at: kyvURL,
  query: (gmailId) => ({ gmailId }),
});

// The next three go to a tenant before anybody is stored: send them `.as({ strUrl })`.

export const login = operation<[loginId: string, password: string, root: string], LoginAnswer>({
  post: apiEndpoints.AuthAppsLogin,
  body: (strLoginId, strPassword, strUrl) => ({
    strLoginId,
    strPassword,
    intUrlId: 0,
    strUrl,
    intAccountId: 1,
  }),
});

export const loginWithGoogle = operation<[idToken: string], LoginAnswer>({
  get: apiEndpoints.LoginOAuth2G,
  query: (token) => ({ token }),
});

export const getLoginOTP = operation<[mailAddress: string], ServerReply>({
  get: apiEndpoints.GetLoginOTP,
  query: (mailAddress) => ({ mailAddress }),
});
