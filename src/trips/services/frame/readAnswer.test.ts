import { type Reading, readAnswer } from './readAnswer';

const flight = { FromCity: null, Bags: [null, { Price: 5, Fee: null }], Sent: [null, { Fee: null }] };

test.each<[string, Reading | undefined, object]>([
  ['null is absent, in records and lists', undefined, { Bags: [{ Price: 5 }], Sent: [{}] }],
  ['what goes back stays as it came', { untouched: ['Sent'] }, { Bags: [{ Price: 5 }], Sent: flight.Sent }],
  [
    'where single fields go back, lists alone lose their nulls',
    { keepsNull: true, untouched: ['Sent'] },
    { FromCity: null, Bags: [{ Price: 5, Fee: null }], Sent: flight.Sent },
  ],
  [
    'a list that is read by position keeps its places',
    { byPlace: ['Bags'] },
    { Bags: [{}, { Price: 5 }], Sent: [{}] },
  ],
  [
    'a number is its text, a null an empty list',
    { texts: ['Price'], lists: ['FromCity'] },
    { FromCity: [], Bags: [{ Price: '5' }], Sent: [{}] },
  ],
])('%s', (_, reading, read) => {
  expect(readAnswer([flight], reading)).toStrictEqual([read]);
});

test('an answer without null stays the same object', () => {
  const answer = { Flights: [{ Price: 5 }], Text: '' };
  expect(readAnswer(answer)).toBe(answer);
});
