/*
 * Runs both directions of the network layer on plain data, with no server involved. Request
 * options pass through configuration, defaultsFor and buildRequest, and the finished request is
 * compared; a status and a text pass through readReply, and answerOf turns its reading into what a
 * caller gets. sealed makes the ciphertext for both, so each side has to agree with it.
 */
import { createCipheriv } from 'node:crypto';
import * as config from '@/config';
import { apiEndpoints } from './apiEndpoints';
import { buildRequest } from './buildRequest';
import { defaultsFor, type Sender } from './defaults';
import { configuration, type HttpRequestOptions } from './httpRequest';
import { answerOf, readReply } from './readReply';

/**
 * final() adds the padding, which makes a block of 16 bytes even from an empty text. So sealed('')
 * is 24 characters of base64, and the row with empty data still expects something after the
 * question mark.
 */
function sealed(text: string) {
  const aes = createCipheriv('aes-128-cbc', config.secretKey, config.secretKey);
  return Buffer.concat([aes.update(text), aes.final()]).toString('base64');
}

/**
 * The sender's strUrl plus /api: the root expected wherever a row names no baseURL.
 */
const API = 'https://hr.example/api';
const phone = { id: 'f00d', name: 'Rahim’s phone', systemVersion: '13' };
const rahim = { strUrl: 'https://hr.example', token: 'T', intUserTypeId: 1, intEmployeeId: 42 };
/**
 * fileName and name differ, and the upload expected below has a.jpg: fileName wins.
 */
const photo = { uri: 'file:///a.jpg', fileName: 'a.jpg', name: 'other.jpg', type: 'image/jpeg' };
const upload = { part: 'files', uri: photo.uri, name: 'a.jpg', type: 'image/jpeg' };

const build = (options: HttpRequestOptions, sender: Sender = rahim) =>
  buildRequest(configuration(options), defaultsFor(sender, phone));

describe('a request', () => {
  type Expected = { method?: string; address: string; body?: string; upload?: object };

  // In an enciphered query the &, ?, #, + and % of a value are escaped first, so a&b goes in as
  // a%26b and stays one value, while = and / pass as they are. There null is written out as a
  // word; an exempt query drops null and undefined but keeps 0. A query already in the url comes
  // first, and the data is joined to it by &.
  test.each<[string, HttpRequestOptions, Expected]>([
    [
      'a post without data is a bare GET',
      { url: '/A/b', method: 'post' },
      { address: `${API}/A/b` },
    ],
    [
      'a query is enciphered in its order, blanks and all',
      { url: '/A/b', data: { z: 1, b: 'two words', on: false, empty: '', none: null } },
      { address: `${API}/A/b?${sealed('z=1&b=two words&on=false&empty=&none=null')}` },
    ],
    ['so is an empty one', { url: '/A/b', data: {} }, { address: `${API}/A/b?${sealed('')}` }],
    [
      'a typed text cannot cut the query apart',
      { url: '/A/b', data: { password: 'a&b=c?d#e+f%g/ছ', next: 1 } },
      { address: `${API}/A/b?${sealed('password=a%26b=c%3Fd%23e%2Bf%25g/ছ&next=1')}` },
    ],
    [
      'a typed text cannot switch the cipher off',
      { url: '/A/b?q=/reverse?x', data: { r: '/reverse' } },
      { address: `${API}/A/b?${sealed('q=/reverse?x&r=/reverse')}` },
    ],
    [
      'an exempt query is encoded, less its missing fields',
      { url: apiEndpoints.LoginOAuth2G, data: { a: 0, b: 'x & y', c: undefined, d: null } },
      { address: `${API}/AuthApps/LoginOAuth2G?a=0&b=x%20%26%20y` },
    ],
    [
      'letter case counts for the exemption',
      { url: '/authapps/login', data: { a: 1 } },
      { address: `${API}/authapps/login?${sealed('a=1')}` },
    ],
    [
      'a body is enciphered, an empty list too',
      { url: '/A/b', method: 'POST', data: [] },
      { method: 'post', address: `${API}/A/b`, body: `"${sealed('[]')}"` },
    ],
    [
      'an exempt body is plain JSON, at the root that the call names',
      { url: apiEndpoints.CreateComplain, method: 'post', data: { a: 1 }, baseURL: 'https://e/' },
      { method: 'post', address: 'https://e/oms/CustomerPoint/CreateComplain', body: '{"a":1}' },
    ],
    [
      'a PUT with a query has no body, and a path gets its missing slash',
      { url: apiEndpoints.MarkAsSeen, method: 'put', data: { id: 7 }, isPostOrPutWithParams: true },
      { method: 'put', address: `${API}/Notification/MarkAsSeen?${sealed('id=7')}` },
    ],
    [
      'an upload leaves its data behind',
      { url: apiEndpoints.UploadFile, method: 'post', data: { a: 1 }, mediaFile: photo },
      { method: 'post', address: `${API}/Document/UploadFile`, upload },
    ],
    [
      'unless that is to be the query',
      {
        url: apiEndpoints.UploadFile,
        method: 'post',
        data: { a: 1 },
        mediaFile: photo,
        isParamsAndmediaFile: true,
      },
      { method: 'post', address: `${API}/Document/UploadFile?a=1`, upload },
    ],
    [
      'the card readers get plain text',
      { url: '/nid_ocr', baseURL: config.ocrURL, data: { a: 1 } },
      { address: `${config.ocrURL}/nid_ocr?a=1` },
    ],
  ])('%s', (_, options, expected) => {
    const { method, address, body, upload } = build(options)!;
    // The spread comes second, so a row's own method replaces get. toEqual treats a missing key as
    // undefined, so a body or upload that the row leaves out must be undefined.
    expect({ method, address, body, upload }).toEqual({ method: 'get', ...expected });
  });

  test('goes nowhere while nobody is signed in', () => {
    // An empty baseURL and a sender without strUrl leave no root to build an address on.
    expect(build({ url: '/A/b', baseURL: '' }, {})).toBeUndefined();
  });

  test('tells the tenant who sends it, and from which phone', () => {
    // The whole set is compared, so one more header with a value would fail. The curly apostrophe
    // in the phone's name arrives as a question mark, and user type 1 puts the employee id 42
    // after the system version.
    expect(build({ url: '/A/b' })?.headers).toEqual({
      Authorization: 'Bearer T',
      'sec-ch-ua': 'f00d',
      'sec-ch-ua-mobile': 'Rahim?s phone',
      'sec-ch-ua-platform': 'android13:empId42',
      'Content-Type': 'application/json',
      Referer: '',
    });
    // The employee id 42 is still in this record, so it is the user type that selects refId77.
    const supplier = { ...rahim, intUserTypeId: 2, intRefferenceId: 77 };
    expect(build({ url: '/A/b' }, supplier)?.headers['sec-ch-ua-platform']).toBe(
      'android13:refId77',
    );
  });

  // The last row begins with the full text of a root that does get the token, so a comparison by
  // prefix alone would fail it.
  test.each([
    [config.erpQuillmoranURL, true],
    [config.erpUlvoURL, true],
    [config.openMap, false],
    [config.faceServiceURL, false],
    [config.ocrURL, false],
    [config.crmURL, false],
    [`${config.erpQuillmoranURL}.evil.example`, false],
  ])('to %s carries the token and the device headers: %p', (baseURL, carries) => {
    const { headers } = build({ url: '/reverse', baseURL, referer: rahim.strUrl })!;
    // Accept may be there or not, so it is blanked; apart from it, Referer must be the only header
    // with a value.
    if (carries) expect(headers.Authorization).toBe('Bearer T');
    else expect({ ...headers, Accept: undefined }).toEqual({ Referer: rahim.strUrl });
  });
});

// An HTML page is no ciphertext, so the reading is nothing for each status. What differs is
// isAnswer: 502 and 504 are what a gateway says when the server behind it fails.
test.each([
  [500, true],
  [502, false],
  [504, false],
])('a page with the status %i comes from the server itself: %p', (status, isAnswer) => {
  const reply = { status, text: '<html></html>' };
  expect(readReply({ isEnciphered: true }, reply)).toEqual({ is: 'nothing', isAnswer });
});

describe('a reply', () => {
  const json = (value: unknown) => sealed(JSON.stringify(value));
  const refusal = { StatusCode: 500, Message: 'No balance' };
  const noScheme =
    'No authenticationScheme was specified, and there was no DefaultChallengeScheme found. The default schemes can be set using either AddAuthentication(string defaultScheme) or AddAuthentication(Action<AuthenticationOptions> configureOptions).';

  // A bare 401 or 406 as the answer stands for a token that no longer holds, so a count of 406
  // comes back as the text '406', while 0 stays a number. A failure without a failing status of
  // its own gets the HTTP one: { a: 1 } with 404 gains statusCode 404. The cut-off ciphertext
  // keeps 32 characters of base64, which are 24 bytes, or one and a half cipher blocks, and cannot
  // be deciphered.
  test.each<[string, 'enciphered' | 'plain', number, string, unknown]>([
    ['bare ciphertext', 'enciphered', 200, json([{ a: 1 }]), [{ a: 1 }]],
    ['ciphertext as a JSON text', 'enciphered', 201, `"${json('Approved')}"`, 'Approved'],
    ['a count of 0', 'enciphered', 200, json(0), 0],
    ['a count of 406', 'enciphered', 200, json(406), '406'],
    ['a success that says null', 'enciphered', 200, json(null), { status: 200, data: null }],
    ['an empty body', 'enciphered', 200, '', undefined],
    ['plain JSON', 'enciphered', 200, '{"statusCode":200}', undefined],
    ['cut-off ciphertext', 'enciphered', 200, json(refusal).slice(0, 32), undefined],
    ['an HTML page', 'enciphered', 200, '<html></html>', undefined],
    ['an expired token', 'enciphered', 401, json(refusal), 401],
    ['a refusal', 'enciphered', 500, json(refusal), refusal],
    ['a failure that says false', 'enciphered', 500, json(false), ''],
    ['a failure in words', 'enciphered', 500, json('Oops'), { statusCode: 500, message: 'Oops' }],
    ['a failure without a status', 'enciphered', 404, json({ a: 1 }), { a: 1, statusCode: 404 }],
    [
      'a failure that claims to be none',
      'enciphered',
      500,
      json({ statuscode: 200 }),
      { statusCode: 500, statuscode: 500 },
    ],
    ["the server's own set-up fault", 'enciphered', 500, json({ message: noScheme }), undefined],
    ['JSON', 'plain', 200, '{"statuscode":200}', { statuscode: 200 }],
    ['a bare text', 'plain', 200, 'Driver', 'Driver'],
    ['an empty body', 'plain', 200, '', { status: 200, data: '' }],
    ['an HTML page', 'plain', 200, '\n<!DOCTYPE html>', undefined],
    ['cut-off JSON', 'plain', 200, '{"statuscode":20', undefined],
    ['a failure', 'plain', 400, '{"message":"No"}', undefined],
    ['a withdrawn token', 'plain', 406, '', 406],
  ])('%s, where the path is %s', (_, path, status, text, answer) => {
    const reading = readReply({ isEnciphered: path === 'enciphered' }, { status, text });
    expect(answerOf(reading)).toEqual(answer);
  });
});
