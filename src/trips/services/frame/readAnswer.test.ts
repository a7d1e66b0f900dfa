import { type Reading, readAnswer } from './readAnswer';

const flight = { FromCity: null, Bags: [null, { Price: 5, Fee: null }], Sent: [null, { Fee: null }] };

test.each<[string, Reading | undefined, object]>([
  ['they are removed from records and lists', undefined, { Bags: [{ Price: 5 }], Sent: [{}] }],
  [
    'fields that are sent back stay unchanged',
    { untouched: ['Sent'] },
    { Bags: [{ Price: 5 }], Sent: flight.Sent },
  ],
  [
    'they are removed only from lists if single fields are sent back',
    { keepsNull: true, untouched: ['Sent'] },
    { FromCity: null, Bags: [{ Price: 5, Fee: null }], Sent: flight.Sent },
  ],
  [
    'a list that is read by position keeps its length',
    { indexedLists: ['Bags'] },
    { Bags: [{}, { Price: 5 }], Sent: [{}] },
  ],
  [
    'a number becomes text, and null an empty list',
    { texts: ['Price'], lists: ['FromCity'] },
    { FromCity: [], Bags: [{ Price: '5' }], Sent: [{}] },
  ],
])('reading null values in a response: %s', (_, reading, read) => {
  expect(readAnswer([flight], reading)).toStrictEqual([read]);
});

test('a response without null values is returned as the same object', () => {
  const answer = { Flights: [{ Price: 5 }], Text: '' };
  expect(readAnswer(answer)).toBe(answer);
});
