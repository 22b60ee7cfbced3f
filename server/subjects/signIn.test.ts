/*
 * Tests the ways in and out of a session: password, Google token, mailed code, renewal and change
 * of password. The small helpers send one request each, and the tests tell from the answer of
 * `ask` whether a token still counts. In the refusals here, 401 means that the access token has
 * expired or been replaced, and 406 that the session cannot be renewed or has been ended.
 */
import { sandbox } from '@testing/sandbox';
import { opened, plain, raw, sealed, signedIn, type Client } from '../testing/client';
import { CAST, PASSWORD } from '../world/cast';

type Pair = { accessToken: string; refreshToken: string };

/**
 * The root is part of the address because the same login is accepted at one tenant and refused at
 * another.
 */
const login = (root: string, strLoginId: string, strPassword = PASSWORD) =>
  plain<{ token?: string }>(`${root}/api/AuthApps/Login`, {
    method: 'POST',
    body: JSON.stringify({ strLoginId, strPassword }),
  });
/**
 * Any operation that needs a token would do. This one gives 0 when the token is accepted, and the
 * bare status when it is not.
 */
const ask = (client: Client) => client.get('/Notification/GetNotificationCount');
const refresh = ({ post, user }: Client) =>
  post<Pair>('/Auth/GenerateRefreshToken', {
    accessToken: user.token,
    refreshToken: user.refreshToken,
  });

test('all of the cast sign in at the root that the central server names', async () => {
  for (const { login: id, name } of CAST) {
    const { strUrl } = await plain<{ strUrl: string }>(
      `/central/api/AuthApps/GetUrlByUser?StrLoginId=${id}`,
    );
    // Taking the sandbox's address off leaves the root alone, which shows that the address handed
    // out is one where the login works.
    const user = await login(strUrl.replace(sandbox.url, ''), id);
    expect(user).toMatchObject({ strDisplayName: name, strUrl });
    expect(await ask(signedIn(id, user.token))).toBe(0);
  }
});

test('the root is spelt as the caller spelt the address', async () => {
  const headers = { Host: '127.0.0.1:4000' };
  expect(await plain('/central/api/AuthApps/GetUrlByUser?StrLoginId=salma', { headers })).toEqual({
    strUrl: 'http://127.0.0.1:4000/shared',
  });
});

test.each([
  ['a wrong password', '/client', 'rahim', 'guess'],
  ['an unknown login', '/client', 'nobody', PASSWORD],
  ["another tenant's door", '/shared', 'rahim', PASSWORD],
])('%s gets no token', async (_, root, id, password) => {
  // The three failures must look the same, down to the message.
  expect(await login(root, id, password)).toEqual({ statusCode: 0, message: 'Invalid user' });
});

test('only a token that Google signed opens the door', async () => {
  const [rahim, salma] = await plain<{ idToken: string }[]>('/google/accounts');
  const enter = (token: string) => plain(`/client/api/AuthApps/LoginOAuth2G?token=${token}`);
  // Swaps the last of the token's three dotted parts, the signature, for that of another genuine
  // token. The claims are still rahim's, so only a check of the signature can tell it apart.
  const forged = rahim!.idToken.replace(/[^.]+$/, salma!.idToken.split('.')[2]!);
  expect(await enter(rahim!.idToken)).toMatchObject({ strLoginId: 'rahim' });
  expect(await enter(forged)).toMatchObject({ statusCode: 0 });
});

test('the mailed code is the one answered, and a failure holds nothing to type in', async () => {
  const request = async (to: string) =>
    opened((await raw(`/other/api/Auth/GetLoginOTP?${sealed(`mailAddress=${to}`)}`)).text);
  const answer = await request('mitu@dreswick.example');
  // The code in the answer is compared with the one in the mailbox, since the app checks what is
  // typed against the answer.
  expect(answer).toMatchObject({ message: sandbox.mail('mitu@dreswick.example')[0]!.code });
  expect(await request('nobody@dreswick.example')).not.toHaveProperty('message');
});

describe('tokens', () => {
  test('an expired pair is renewed once', async () => {
    const rahim = signedIn('rahim');
    sandbox.expire('rahim', 'access');
    expect(await ask(rahim)).toBe(401);

    const { accessToken } = await refresh(rahim);
    // The first renewal used up the old pair, so sending it again gives 406.
    expect(await refresh(rahim)).toBe(406);
    // Renewal does not revive the old access token; only the new one is accepted.
    expect([await ask(rahim), await ask(signedIn('rahim', accessToken))]).toEqual([401, 0]);
  });

  test('a dead refresh token renews nothing', async () => {
    const rahim = signedIn('rahim');
    sandbox.expire('rahim', 'refresh');
    expect([await ask(rahim), await refresh(rahim)]).toEqual([401, 406]);
  });

  test('they age as time passes, but not when the clock is set', async () => {
    const rahim = signedIn('rahim');
    // Setting the clock decades ahead leaves the token valid; only `advance` makes it older.
    sandbox.clock('2099-01-01T09:00:00');
    expect(await ask(rahim)).toBe(0);
    sandbox.advance(13 * 60);
    expect(await ask(rahim)).toBe(401);
  });
});

test('a new password needs the old one, and signs the other devices out', async () => {
  const [here, elsewhere] = [signedIn('salma'), signedIn('salma')];
  // The new password travels in a query, so it holds characters that mean something there: an
  // ampersand, a space, a plus and a percent sign.
  const change = (loginId: string, oldPassword: string) =>
    here.get('/Auth/ChangePassword', { loginId, oldPassword, newPassword: 'a&b +100%' });

  expect(await change('salma', 'guess')).toMatchObject({ statusCode: 500 });
  expect(await change('omar', PASSWORD)).toMatchObject({ statusCode: 500 });
  expect(await change('salma', PASSWORD)).toMatchObject({ statusCode: 200 });
  // The device that made the change goes on working, and the other is turned away with 406 rather
  // than 401.
  expect([await ask(here), await ask(elsewhere)]).toEqual([0, 406]);
  expect(await login('/shared', 'salma')).not.toHaveProperty('token');
  expect(await login('/shared', 'salma', 'a&b +100%')).toHaveProperty('token');
});
