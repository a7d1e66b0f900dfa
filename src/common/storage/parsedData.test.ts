import { getParsedData } from './parsedData';

test.each([
  ['[1]', [1]],
  ['', 'none'],
  [null, 'none'],
  ['{', 'none'],
])('the JSON text %s is parsed as %j', (text, value) => expect(getParsedData(text, 'none')).toEqual(value));
