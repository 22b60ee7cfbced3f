/*
 * Checks how the bodies that callers receive are understood. Parsed answers go through `judge`
 * together with the kind that is expected, and come out as a verdict with the server's words, if
 * it had any. The readers of data then get bodies that stand for a failure or for nothing, and
 * must find no data in them.
 */
import { asList, asNumber, asRecord } from './answers';
import { judge, type AnswerKind, type Outcome } from './judge';

// An envelope outranks a flag: in `{ status: 1, statusCode: 400 }` the 1 says yes, but 400 is not
// 200, so the verdict is `unclear`. `toEqual` treats a missing `text` like an undefined one.
test.each<[unknown, AnswerKind, Outcome['is'], string?]>([
  [{ statusCode: 200, message: 'Saved' }, 'reply', 'done', 'Saved'],
  [{ statuscode: 200, StatusCode: 0, message: ' ' }, 'reply', 'done', undefined],
  [{ StatusCode: 500, Message: 'No balance' }, 'reply', 'refused', 'No balance'],
  [{ statusCode: 0, message: 'Invalid user' }, 'reply', 'unclear', 'Invalid user'],
  [{ message: { a: 1 } }, 'reply', 'unclear', undefined],
  ['Saved', 'reply', 'unclear', undefined],
  [[{ statusCode: 200 }], 'reply', 'unclear', undefined],
  [{ status: 1 }, 'reply', 'unclear', undefined],
  ['Approved Successfully', 'text', 'done', 'Approved Successfully'],
  ['Approval failed', 'text', 'refused', 'Approval failed'],
  ['Failed to approve', 'text', 'refused', 'Failed to approve'],
  [{ statusCode: 500, message: 'Not yours' }, 'text', 'refused', 'Not yours'],
  [' ', 'text', 'unclear', undefined],
  [{ status: 1 }, 'flag', 'done', undefined],
  [{ status: 0, message: 'Wrong code' }, 'flag', 'refused', 'Wrong code'],
  [{ statusCode: 200 }, 'flag', 'unclear', undefined],
  [{ status: 1, statusCode: 400 }, 'flag', 'unclear', undefined],
  [401, 'text', 'not allowed', undefined],
  [406, 'reply', 'not allowed', undefined],
  [{ status: 200, data: null }, 'reply', 'none', undefined],
  ['', 'text', 'unclear', undefined],
  [undefined, 'flag', 'none', undefined],
])('%j as %s is %s', (answer, as, is, text) => expect(judge(answer, as)).toEqual({ is, text }));

test.each([[401], [406], [''], [undefined], [{ StatusCode: 500 }], [{ status: 200, data: null }]])(
  '%j holds no data of any shape',
  (answer) => {
    expect([asList(answer), asRecord(answer), asNumber(answer)]).toEqual([
      [],
      undefined,
      undefined,
    ]);
  },
);

test('data of the expected shape is handed on', () => {
  expect(asList([{ a: 1 }, null, 7])).toEqual([{ a: 1 }]);
  expect(asRecord({ statusCode: 200, autoId: 3 })).toHaveProperty('autoId', 3);
  // The number 406 is a refusal, but the text '406' is a count: `answerOf` hands on such a count
  // as text.
  expect([0, '406', 'many'].map(asNumber)).toEqual([0, 406, undefined]);
});
