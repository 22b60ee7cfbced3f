/*
 * Two tables of cases go through `openable`: links as a person types them, and addresses built
 * from a number, a mailbox or a place. An `undefined` result means that nothing is to be opened.
 */
import {
  callAddress,
  mailAddress,
  mapAddress,
  openable,
  smsAddress,
  typedAddress,
} from './openable';

test.each([
  ['https://intranet.example/a?b=c', 'https://intranet.example/a?b=c'],
  ['mailto:nadia@example.com', 'mailto:nadia@example.com'],
  ['tel:01700000000', 'tel:01700000000'],
  ['www.example.com:8080/plan', 'https://www.example.com:8080/plan'],
  ['javascript:alert(1)//example.com', undefined],
  ['intent://scan#Intent;end', undefined],
  ['file:///data/secret', undefined],
  ['sms:16222?body=pay', undefined],
  ['ask me', undefined],
])('the link %p that a colleague typed opens as %p', (typed, opened) => {
  expect(openable(typedAddress(typed))).toBe(opened);
});

// The last three inputs carry characters with a meaning of their own in an address. `?body=pay`
// must come out as `%3Fbody%3Dpay`, so that the one real `?body=` is the empty one at the end.
test.each([
  [callAddress('+8801700000000'), 'tel:+8801700000000'],
  [smsAddress('017?body=pay'), 'sms:017%3Fbody%3Dpay?body='],
  [mailAddress('a+b@c.example?bcc=d'), 'mailto:a+b@c.example%3Fbcc%3Dd'],
  [mapAddress('House #4, Road 2 & 3'), 'geo:0,0?q=House%20%234%2C%20Road%202%20%26%203'],
])('what goes into an own address cannot change it: %p', (address, opened) => {
  expect(openable(address)).toBe(opened);
});
