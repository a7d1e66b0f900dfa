import { getParsedData } from './parsedData';

test.each([
  ['[1]', [1]],
  ['', 'none'],
  [null, 'none'],
  ['{', 'none'],
])('the text %s gives %j', (text, value) => expect(getParsedData(text, 'none')).toEqual(value));
