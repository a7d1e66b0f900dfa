import { latestOnly } from '../../common/async/latestOnly';
import type { AnswerShape } from '../../common/http/answerShape';
import { withoutNulls } from '../../common/http/withoutNulls';
import { autoSuggestApi } from '../../flight/config/apiClients';
import { get } from '../client/widgetClient';
import type { ProductType, SuggestCallback, SuggestedPlace } from './placeTypes';

type SuggestAnswer = { status: number; data?: { Location?: SuggestedPlace[] } | null };

const DEFAULT_CULTURE = 'en-us';

/** If no place matches, the services return an empty list or null. */
const requestOptions = { shape: [{ Location: 'array' }, { Location: 'null' }] satisfies AnswerShape };
type RequestOptions = typeof requestOptions & { signal?: AbortSignal };

/** A new request cancels the previous one, whose suggestions are outdated and would delay the new ones. */
const requests = latestOnly();

/** Creates a client of the location suggest service for a single request. */
export const createSuggestClient = autoSuggestApi;

const settings = () => globalThis.torvikSetting;

const paths: Record<ProductType, (text: string) => string> = {
  AIR: (text) =>
    `AutoSuggest/${(globalThis.appSettings.selectedLanguage || DEFAULT_CULTURE).toLowerCase()}/${text}`,
  HOTEL: (text) => `HotelSuggest/HOTEL/ALL/${text}`,
  DYNAMIC_PACKAGE: (text) => `Vacation/DYNAMIC_PACKAGE/ALL/${text}`,
  CAR: (text) => `json/AutoSuggest/CAR/ALL/${text}`,
};

export const fetchAirSuggestions = (
  text: string,
  options: RequestOptions = requestOptions,
): Promise<SuggestAnswer> =>
  createSuggestClient().get(
    `AutoSuggest/${globalThis.appSettings.pixelCulture}/${encodeURIComponent(text)}`,
    options,
  );

const fetchCarSuggestions = (text: string, options: RequestOptions): Promise<SuggestAnswer | undefined> =>
  get(
    {
      name: 'quorvelV2',
      url: `/AutoSuggest?productType_=CAR&searchText_=${encodeURIComponent(text)}`,
    },
    {
      ...options,
      headers: {
        'X-API-Key': settings()?.ApplicationSettings?.QuorvelApiKey,
        BookingSource: '0',
        portalid: settings()?.ApplicationSettings?.PortalId ?? globalThis.appSettings.portalId,
      },
    },
  );

/**
 * Returns the request for a product's suggestions, and whether a response without places is passed on to the caller.
 */
function getSuggestionRequest(type: ProductType) {
  if (type === 'AIR' && settings()?.NativeSettings?.EnableAutoSuggestAir) {
    return { ask: fetchAirSuggestions, showsNoMatch: true };
  }
  if (type === 'CAR' && !settings()?.VersionSettings?.Codes?.includes('car_sugg')) {
    return { ask: fetchCarSuggestions, showsNoMatch: true };
  }
  const ask = (text: string, options: RequestOptions): Promise<SuggestAnswer> =>
    createSuggestClient().get(paths[type](encodeURIComponent(text)), options);
  return { ask, showsNoMatch: false };
}

/** Fields that are always text, even if the service sends a number such as a postal code. */
const TEXTS = ['Code', 'Text', 'SubText', 'SubType', 'MisspellMatchWord'];

/**
 * Returns the places that can be shown and chosen. A flight search needs the code of a place, other searches its text.
 */
const readPlaces = (type: ProductType, sent: SuggestedPlace[] | null | undefined) =>
  withoutNulls(sent, TEXTS)
    ?.map((place: SuggestedPlace | null) => ({ ...place, Text: place?.Text || place?.Code }))
    .filter(({ Code, Text }) => (type === 'AIR' ? Code : Text));

/**
 * Requests the places that match a text. The callback gets the places with that text or, after a failure, an empty list
 * without it. For some services, the callback is not called if nothing matches. A newer request cancels an older one,
 * whose callback is then never called.
 */
export async function getSuggestions(
  type: ProductType,
  text: string,
  callback: SuggestCallback,
): Promise<void> {
  const { ask, showsNoMatch } = getSuggestionRequest(type);
  const { signal, isLatest } = requests.start();
  let answer: SuggestAnswer | undefined;
  try {
    answer = await ask(text, { ...requestOptions, signal });
  } catch {
    // Handled below, like a failure of the widget client, which returns undefined.
  }
  if (!isLatest()) return;
  if (!answer) {
    callback([]);
    return;
  }
  const places = readPlaces(type, answer.data?.Location);
  if (showsNoMatch ? answer.status === 200 : places?.length) callback(places, text);
}
