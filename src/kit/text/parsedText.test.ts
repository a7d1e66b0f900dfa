import { generateListOfTextsAndLinks } from './parsedText';

const bold = { placeholder: 'bold', type: 'highlighted_text', value: '' } as const;

test.each([
  ['Pay {{currency_amount}} now', ['4 text Pay ', '21 link currency_amount', '27 text  now']],
  ['{{ bold }}', ['0 text ', '8 highlighted_text bold', '10 text ']],
  ['', ['0 text ']],
  ['a {b} c', ['7 text a {b} c']],
  ['Fees {{ apply', ['5 text Fees ', '13 text  apply']],
  ['a}}b', ['1 link a', '4 text b']],
])('%j is split into plain text, links and highlighted text', (text, pieces) => {
  const items = generateListOfTextsAndLinks(text, [bold]);
  expect(
    items.map(({ id, type, payload }) => `${id} ${type} ${payload.text ?? payload.placeholderText}`),
  ).toEqual(pieces);
});
