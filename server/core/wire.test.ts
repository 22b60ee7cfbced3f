/*
 * Sends requests through the sandbox and checks how they are read and how answers are spelt on the
 * way back. It covers enciphered queries and bodies, refusals on two kinds of server, and the list
 * of requests that found no answer.
 */
import { sandbox } from '@testing/sandbox';
import { opened, plain, raw, sealed, signedIn } from '../testing/client';

const COUNT = '/client/api/Notification/GetNotificationCount';

// Cutting before decoding keeps "%26" inside its value: the second row gives one name, "A & B+C",
// not a further field. "5%" is no valid escape and stays as it came.
test.each([
  ['a=1&b=two words', { a: '1', b: 'two words' }],
  ['&name=A %26 B+C&sum=1=1', { name: 'A & B+C', sum: '1=1' }],
  ['rate=5%&why=ছুটি 😀', { rate: '5%', why: 'ছুটি 😀' }],
  ['', {}],
])('the enciphered query %p is cut first and decoded then', async (query, fields) => {
  await raw(`${COUNT}?${sealed(query)}`, signedIn('rahim'));
  expect(sandbox.received()[0]?.query).toEqual(fields);
});

test.each([
  ['bare', (text: string) => text],
  ['as a JSON string', JSON.stringify],
])('an enciphered body may come %s, and the answer is enciphered', async (_, framed) => {
  const { headers } = signedIn('rahim');
  const body = framed(sealed('{"RECBYEMPLOYEEID":"1102","agenda":"চা"}'));
  const path = '/client/api//Notification/SendMeetMeNotify';
  const { text } = await raw(path, { method: 'POST', headers, body });
  expect(opened(text)).toEqual({ statusCode: 200, message: 'Message sent' });
});

test('each server spells a refusal in its own way', async () => {
  // The default of one would spend the trouble on the first request, so the second server would
  // not refuse.
  sandbox.next({ path: '/Anything', do: 'refuse', text: 'No', times: 2 });
  expect(await plain('/erp2/Anything')).toEqual({ statuscode: 500, message: 'No' });
  expect(await signedIn('zahid').get('/Anything')).toEqual({ statusCode: 500, message: 'No' });
});

// In the second row the path lacks "/api", so "client" stays in it and shows twice in the gap.
test.each([
  ['/ocr/card', 404, 'GET /ocr/card'],
  ['/client/Auth/GetLoginOTP', 404, 'GET /client/client/Auth/GetLoginOTP'],
  [`${COUNT}?employeeId=1101`, 400, 'GetNotificationCount (unreadable as enciphered)'],
  [`/zub/api/Employee/QuillmoranAllLanding?${sealed('tablename=Nope')}`, 404, 'TableName=Nope'],
])('%s is listed as unanswered', async (path, status, gap) => {
  expect((await raw(path, signedIn('rahim'))).status).toBe(status);
  expect(sandbox.unanswered()).toEqual([expect.stringContaining(gap)]);
});
