/*
 * Covers both ways of filling: a single value replaces only "%s", so "%s1 bags" with 2 gives "21
 * bags", and "$&" is inserted literally.
 */
import { parameterizedString } from './placeholders';

test.each([
  ['from %s on', ['$&'], 'from $& on'],
  ['%s1 to %s2', ['JFK', 'LHR'], 'JFK to LHR'],
  ['%s1 to %s3', ['JFK', 'LHR'], 'JFK to undefined'],
  ['%s1 bags', [2], '21 bags'],
  ['%s and %s', [['a', 'b']], 'a,b and %s'],
  ['100%s', [], '100%s'],
  [undefined, ['x'], ''],
])('the placeholders of %j are filled with %j', (template, values, text) => {
  expect(parameterizedString(template, ...(values as unknown[]))).toBe(text);
});
