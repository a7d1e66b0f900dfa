import type { AnswerShape } from '../../common/answerShape';
import { latestOnly } from '../../common/latestOnly';
import { withoutNulls } from '../../common/withoutNulls';
import { autoSuggestApi } from '../../flight/config/apiClients';
import { get } from '../client/widgetClient';
import type { ProductType, SuggestCallback, SuggestedPlace } from './placeTypes';

type SuggestAnswer = { status: number; data?: { Location?: SuggestedPlace[] } | null };

const DEFAULT_CULTURE = 'en-us';

/** Without a place the services answer an empty or no list. */
const question = { shape: [{ Location: 'array' }, { Location: 'null' }] satisfies AnswerShape };
type Question = typeof question & { signal?: AbortSignal };

/** The answer to an older text is of no use, and waiting for it would hold up the next one. */
const questions = latestOnly();

/** A new client of the location suggest service, for one request. */
export const createSuggestClient = autoSuggestApi;

const settings = () => globalThis.torvikSetting;

const paths: Record<ProductType, (text: string) => string> = {
  AIR: (text) =>
    `AutoSuggest/${(globalThis.appSettings.selectedLanguage || DEFAULT_CULTURE).toLowerCase()}/${text}`,
  HOTEL: (text) => `HotelSuggest/HOTEL/ALL/${text}`,
  DYNAMIC_PACKAGE: (text) => `Vacation/DYNAMIC_PACKAGE/ALL/${text}`,
  CAR: (text) => `json/AutoSuggest/CAR/ALL/${text}`,
};

export const fetchAirSuggestions = (text: string, asked: Question = question): Promise<SuggestAnswer> =>
  createSuggestClient().get(
    `AutoSuggest/${globalThis.appSettings.pixelCulture}/${encodeURIComponent(text)}`,
    asked,
  );

const fetchCarSuggestions = (text: string, asked: Question): Promise<SuggestAnswer | undefined> =>
  get(
    {
      name: 'quorvelV2',
      url: `/AutoSuggest?productType_=CAR&searchText_=${encodeURIComponent(text)}`,
    },
    {
      ...asked,
      headers: {
        'X-API-Key': settings()?.ApplicationSettings?.QuorvelApiKey,
        BookingSource: '0',
        portalid: settings()?.ApplicationSettings?.PortalId ?? globalThis.appSettings.portalId,
      },
    },
  );

/** The way to the suggestions of a product, and whether an answer without places is one to show. */
function roadTo(type: ProductType) {
  if (type === 'AIR' && settings()?.NativeSettings?.EnableAutoSuggestAir) {
    return { ask: fetchAirSuggestions, showsNoMatch: true };
  }
  if (type === 'CAR' && !settings()?.VersionSettings?.Codes?.includes('car_sugg')) {
    return { ask: fetchCarSuggestions, showsNoMatch: true };
  }
  const ask = (text: string, asked: Question): Promise<SuggestAnswer> =>
    createSuggestClient().get(paths[type](encodeURIComponent(text)), asked);
  return { ask, showsNoMatch: false };
}

/** A number in one of these, such as a postal code, is a text all the same. */
const TEXTS = ['Code', 'Text', 'SubText', 'SubType', 'MisspellMatchWord'];

/** The places that can be shown and chosen: a flight is searched for by the code of its airport. */
const readPlaces = (type: ProductType, sent: SuggestedPlace[] | null | undefined) =>
  withoutNulls(sent, TEXTS)
    ?.map((place: SuggestedPlace | null) => ({ ...place, Text: place?.Text || place?.Code }))
    .filter(({ Code, Text }) => (type === 'AIR' ? Code : Text));

/**
 * Asks for the places that match a text. The callback hears of the places with their text, or of a failure without
 * one; some services have nothing to tell when no place matches. A newer question ends an older one, whose callback
 * hears nothing more.
 */
export async function getSuggestions(
  type: ProductType,
  text: string,
  callback: SuggestCallback,
): Promise<void> {
  const { ask, showsNoMatch } = roadTo(type);
  const { signal, isLatest } = questions.start();
  let answer: SuggestAnswer | undefined;
  try {
    answer = await ask(text, { ...question, signal });
  } catch {
    // Told to the caller below, as a failure of the widget client is.
  }
  if (!isLatest()) return;
  if (!answer) {
    callback([]);
    return;
  }
  const places = readPlaces(type, answer.data?.Location);
  if (showsNoMatch ? answer.status === 200 : places?.length) callback(places, text);
}
