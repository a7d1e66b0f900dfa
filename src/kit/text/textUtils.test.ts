import { capitalizeEachWord, capitalizeString, removeExtraSpace, removeTags } from './textUtils';

test.each<[(text?: string) => unknown, string | undefined, unknown]>([
  [capitalizeString, 'nEW yORK', 'New york'],
  [capitalizeString, '', ''],
  [capitalizeString, undefined, undefined],
  [capitalizeEachWord, '  nEW \t yORK ', 'New York'],
  [capitalizeEachWord, 'ANNE-MARIE', 'Anne-marie'],
  [capitalizeEachWord, '   ', ''],
  [capitalizeEachWord, undefined, ''],
  [removeExtraSpace, ' a \t\u00a0 b ', 'a b'],
  [removeExtraSpace, '   ', '   '],
  [removeExtraSpace, undefined, ''],
  [removeTags, '<b>Free</b><br/>', 'Free'],
  [removeTags, 'a < b', 'a '],
  [removeTags, '<>', '<>'],
])('the text helper %o converts %j correctly', (change, text, changed) => expect(change(text)).toBe(changed));
