import escapeRegExp from 'lodash/escapeRegExp';
import { parameterizedString } from '../../common/text/placeholders';
import type { HighlightedText, PlaceField, SuggestedPlace, SuggestionRow, SuggestKind } from './placeTypes';
import { getRandomKey } from './randomKey';

type Typed = { text: string; kind: SuggestKind; field: PlaceField; anyWhereFlag: boolean };

const texts = () => globalThis.iLn?.WidgetResources;

/** Splits a text into pieces and marks every occurrence of the word, regardless of case. */
export function getHighlightedText(
  text: string | undefined,
  word: string | undefined,
  mark: HighlightedText['mark'],
): HighlightedText {
  const fullText = text ?? '';
  const pieces = word ? fullText.split(new RegExp(`(${escapeRegExp(word)})`, 'gi')) : [fullText];
  return {
    key: getRandomKey(),
    mark,
    pieces: text
      ? pieces.map((piece, index) => ({ key: getRandomKey(), text: piece, isMarked: index % 2 === 1 }))
      : [],
  };
}

export const plainText = (text: string | HighlightedText | undefined): string =>
  typeof text === 'object' ? text.pieces.map((piece) => piece.text).join('') : (text ?? '');

const header = (title: string | undefined, word: string): HighlightedText =>
  getHighlightedText(`${title ?? ''} ${word}`, word, 'headerTextHighlight');

const display = (text: string | undefined, word: string | undefined): HighlightedText =>
  getHighlightedText(text, word, 'displayTextHighlight');

export const anywhereRow = (): SuggestionRow => ({
  Code: 'Any',
  Text: 'Anywhere',
  Type: 'Anywhere',
  isAnywhere: true,
  DisplayText: texts()?.Anywhere,
});

export const noMatchRow = (): SuggestionRow => ({ HeaderText: texts()?.NoMatchRetry, isNoResult: true });

const NEARBY = ['nearby', 'municipal'];
const CLOSEST = ['ct', 'pi', 'ga'];
const OTHER_NAMES = ['nickname', 'oldname', 'fullname', 'on'];

/** Returns the header above places that are related to another place, or undefined if the relation has no text. */
function groupHeader(relation: string, place: string, kind: SuggestKind): HighlightedText | undefined {
  if (CLOSEST.includes(relation) && kind === 'vacation') {
    const title = parameterizedString(texts()?.AirportsNearHotels, place);
    return getHighlightedText(title, place, 'headerTextHighlight');
  }
  if (NEARBY.includes(relation) || CLOSEST.includes(relation)) return header(texts()?.Near, place);
  if (OTHER_NAMES.includes(relation)) return header(texts()?.AlsoKnownAs, place);
  return undefined;
}

/** Returns the places in the order of the response, grouped under headers and with the matching word highlighted. */
export function processLocationLists(places: SuggestedPlace[], typed: Typed): SuggestionRow[] {
  const [first] = places;
  const city = first?.Type === 'City' ? { code: first.Code, name: first.SubText ?? '' } : undefined;
  let group = '';
  let correctedWord: string | undefined;
  let hasMatchingHeader = false;
  let isMisspell = false;
  let highlight: string | undefined;

  const rows = places.map((place, index): SuggestionRow => {
    const isChildLocation =
      Boolean(city?.code) && place.MCity === city?.code && place.SubType !== 'Municipal';
    const SubText = isChildLocation ? city?.name : place.SubText;
    const row: SuggestionRow = {
      ...place,
      SubText,
      isGroupHeaderItem: false,
      isAllAirports: Boolean(place.Text?.includes('All Airports')),
      ...(isChildLocation && { isChildLocation }),
    };
    const word = place.MisspellMatchWord;

    if (place.SubType || isChildLocation) {
      const name = SubText ?? '';
      if (name.toLowerCase() !== group.toLowerCase()) {
        group = name;
        row.HeaderText = groupHeader(place.SubType?.toLowerCase() ?? '', name, typed.kind);
        row.isNearby = true;
      }
    } else if (word && word !== correctedWord) {
      correctedWord = word;
      row.HeaderText = header(texts()?.DidYouMean, word);
      row.isMissSpell = true;
    } else if (!hasMatchingHeader) {
      hasMatchingHeader = true;
      row.HeaderText = header(texts()?.MatchingWith, typed.text);
      row.isMatching = true;
    }

    highlight = word || typed.text || highlight;
    isMisspell ||= Boolean(word);
    return { ...row, DisplayText: display(place.Text, highlight), order_No: index + 1, isMisspell };
  });

  const offersAnywhere =
    globalThis.FEATURES?.isAnyWhereText && typed.anyWhereFlag && typed.field === 'TO' && typed.kind === 'air';
  return offersAnywhere ? [anywhereRow(), ...rows] : rows;
}

export const processAirlineLists = (airlines: SuggestedPlace[], { text }: Typed): SuggestionRow[] =>
  airlines.map((airline, index) => ({
    ...airline,
    ...(index === 0 && { HeaderText: header(texts()?.MatchingWith, text), isMatching: true }),
    DisplayText: display(airline.CodeName, text),
    order_No: index + 1,
    isMisspell: false,
  }));

export function processSuggestions(places: SuggestedPlace[], typed: Typed): SuggestionRow[] {
  if (places.length === 0) return [noMatchRow()];
  return typed.kind === 'airline' ? processAirlineLists(places, typed) : processLocationLists(places, typed);
}
