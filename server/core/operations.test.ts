/*
 * Checks that `join` merges two tables on one path only when both choose by the same field and no
 * case repeats.
 */
import { fieldsOf } from './fields';
import { by, join } from './operations';

const asking = (Table: string) => ({ query: fieldsOf({ Table }), body: fieldsOf({}) });

test('two subjects share a path as different cases, and in no other way', () => {
  const leave = { 'GET /All': by('Table', { Leave: () => 'leave' }) };
  // `table` here and `Table` above count as one field, as `join` compares them in lower case.
  const loan = { 'GET /All': by('table', { Loan: () => 'loan' }) };

  const all = join(leave, loan)['GET /All']!;
  expect([all(asking('Leave')), all(asking('Loan'))]).toEqual(['leave', 'loan']);
  expect(() => join(leave, leave)).toThrow('"Leave" is answered twice');
  expect(() => join(leave, { 'GET /All': () => [] })).toThrow('"GET /All" is answered twice');
});
