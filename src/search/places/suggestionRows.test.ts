import type { SuggestedPlace, SuggestionRow, SuggestKind } from './placeTypes';
import { getHighlightedText, plainText, processSuggestions } from './suggestionRows';

const build = (places: SuggestedPlace[], text = 'new', more = {}) =>
  processSuggestions(places, { text, kind: 'air' as SuggestKind, field: 'TO', anyWhereFlag: false, ...more });

const headers = (rows: SuggestionRow[]) => rows.map(({ HeaderText }) => plainText(HeaderText));
const marked = ({ DisplayText }: SuggestionRow) =>
  typeof DisplayText === 'object' &&
  DisplayText.pieces.filter((piece) => piece.isMarked).map(({ text }) => text);

const airport = (Code: string, more: SuggestedPlace = {}) => ({ Code, Text: Code, Type: 'Airport', ...more });

beforeEach(() => {
  globalThis.FEATURES = {};
});

test('airports of the first city are listed as its children, and nearby places get their own group', () => {
  const rows = build([
    { Code: 'NYC', Text: 'New York, All Airports', Type: 'City', SubText: 'New York' },
    ...['JFK', 'LGA', 'EWR'].map((code) => airport(code, { MCity: 'NYC' })),
    ...['ABE', 'TTN'].map((code) => airport(code, { SubType: 'nearby', SubText: 'Newark' })),
  ]);
  expect(headers(rows)).toEqual(['Matching new', '', '', '', 'Near Newark', '']);
  expect(rows.map(({ isChildLocation }) => Boolean(isChildLocation))).toEqual([
    false,
    true,
    true,
    true,
    false,
    false,
  ]);
  expect(rows.map(({ isNearby }) => Boolean(isNearby))).toEqual([false, true, false, false, true, false]);
  expect(rows[3]).toMatchObject({ SubText: 'New York', order_No: 4 });
  expect(rows[0]!.isAllAirports).toBe(true);
});

test.each<[string, SuggestKind, string]>([
  ['ct', 'air', 'Near Vail'],
  ['PI', 'vacation', 'Airports Closest To Vail Hotels'],
  ['Nickname', 'air', 'Also known as Vail'],
  ['other', 'air', ''],
])('a place with the relation %s gets the right header in a search of type %s', (SubType, kind, header) => {
  expect(headers(build([airport('EGE', { SubType, SubText: 'Vail' })], 'v', { kind }))).toEqual([header]);
});

test('a spelling correction appears once as a header and is highlighted in every row', () => {
  const rows = build(
    ['LHR - London', 'LGW - London', 'LCY - London'].map((Text) => ({ Text, MisspellMatchWord: 'London' })),
    'lodnon',
  );
  expect(headers(rows)).toEqual(['Did you mean London', 'Matching lodnon', '']);
  expect(rows.map(marked)).toEqual([['London'], ['London'], ['London']]);
});

test('a match is highlighted literally and regardless of letter case', () => {
  const pieces = (text: string, word: string) =>
    getHighlightedText(text, word, 'displayTextHighlight').pieces.map((piece) => piece.text);
  expect(pieces('SAN - San Diego', 'san')).toEqual(['', 'SAN', ' - ', 'San', ' Diego']);
  expect(pieces('axb a.b', 'a.b')).toEqual(['axb ', 'a.b', '']);
});

test('an empty result shows a message, and a typed "Anywhere" comes first for flight destinations', () => {
  expect(build([])).toEqual([{ HeaderText: iLn.WidgetResources.NoMatchRetry, isNoResult: true }]);
  globalThis.FEATURES = { isAnyWhereText: true };
  const rows = (more: object) => build([airport('ANY')], 'any', { anyWhereFlag: true, ...more }).length;
  expect([rows({}), rows({ field: 'FROM' }), rows({ kind: 'hotel' })]).toEqual([2, 1, 1]);
});
