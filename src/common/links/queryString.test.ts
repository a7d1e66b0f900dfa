import { getKeyValQueryString } from './queryString';

test.each([
  ['?tripType=2&IsNS=true', { triptype: '2', isns: 'true' }],
  ['https://pay.example/back?a=1&x_result=ok==', { a: '1', x_result: 'ok==' }],
  ['?', {}],
  ['', {}],
  [null, {}],
])('the query string of %s is parsed into its values', (text, expected) => {
  expect(getKeyValQueryString(text)).toEqual(expected);
});
