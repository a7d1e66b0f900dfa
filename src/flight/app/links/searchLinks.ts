import type { HistoryLocation } from '../../../common/links/createMemoryHistory';
import { removeParameterFromUrl } from '../../../common/links/queryString';
import { airHistory } from '../../config/airHistory';
import { fillFormFromLink } from '../../listing/search/afterSearch';
import { callListing } from '../../listing/search/initListing';
import type { FlightThunk } from '../../store';
import { isErrorAnswer, showSearchFailure } from '../../ui/showFailure';
import deeplinkClient from './deeplinkClient';
import { openedLinks, redirectTo } from './redirect';

type SearchLinkAnswer = { Errors?: unknown[] | null; RedirectURL?: string | null; SID?: number | string };

const FAILED = '/?redirectfrom=clienthandler&message=';
const PARTS_OF_A_SEARCH = ['d1=', 'r1=', 'dt1=', 'cl='];

type ResolvedLink = { answer?: SearchLinkAnswer; isAnswered: boolean };

/**
 * Resolves a search link. Never rejects. A response from another source, such as a network's sign-in page, has neither
 * errors nor a target and does not count as an answer.
 */
async function resolveLink(query: string, signal: AbortSignal): Promise<ResolvedLink> {
  try {
    const { data: answer } = await deeplinkClient().get<SearchLinkAnswer | undefined>(
      `parsedeeplink${query}&timestamp=${Date.now()}`,
      { signal },
    );
    return { answer, isAnswered: Boolean(answer?.Errors?.length || answer?.RedirectURL) };
  } catch (error) {
    return { isAnswered: isErrorAnswer(error) };
  }
}

/** Opens the route that a search link refers to, or the home route if there is none. */
export const parseNativeDeeplink =
  (query: string, link = airHistory.location): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const { signal, isLatest } = openedLinks.start();
    const { answer, isAnswered } = await resolveLink(query, signal);
    if (!isLatest()) return;
    dispatch(fillFormFromLink(query));
    redirectTo(answer?.Errors?.length ? undefined : answer?.RedirectURL, link);
    if (airHistory.location.pathname === '/') showSearchFailure(isAnswered);
  };

function redirectFromListing(target: string | null | undefined, link: HistoryLocation): void {
  globalThis.CONSOLE_LOG?.('deeplinkseaehc redirect:', link.pathname, link.pathname, target);
  // A traveller who has moved on to another page stays there. The listing tries again when it is shown next.
  if (airHistory.location.pathname === link.pathname) redirectTo(target, link);
}

/**
 * Starts the listing for the search that the service returned, or redirects to a page from which the traveller can
 * continue.
 */
const handleLinkAnswer =
  (
    answer: SearchLinkAnswer | undefined,
    link: HistoryLocation,
    query: string,
    isRecommended: boolean,
  ): FlightThunk =>
  (dispatch) => {
    const { search } = link;
    if (!answer) {
      globalThis.aiLogger?.log({ Message: `Deeplink Search failed:: ${search}` });
      redirectFromListing(`${FAILED}apierror-parsedeeplink`, link);
      return;
    }
    const { Errors, RedirectURL, SID } = answer;
    if (Errors?.length) return redirectFromListing(RedirectURL, link);
    if (!RedirectURL) return redirectFromListing(`${FAILED}noresponse-parsedeeplink`, link);
    if (RedirectURL.includes('&flightsearch=true')) globalThis.enabledFlightSearch = true;
    const isWholeSearch = PARTS_OF_A_SEARCH.every((part) => search.toLowerCase().includes(part));
    const [, redirectQuery = ''] = isWholeSearch ? [] : RedirectURL.split(/\?(.*)/s);
    dispatch(callListing(query, isRecommended, SID, redirectQuery, RedirectURL));
  };

/** Resolves the link that opened the listing, and follows it. Resolves to whether the service answered. */
export const parseDeeplink =
  (query: string, isRecommended: boolean): FlightThunk<Promise<boolean>> =>
  async (dispatch) => {
    const link = airHistory.location;
    globalThis.CONSOLE_LOG?.('search parseDeeplink:', link.search);
    const { signal, isLatest } = openedLinks.start();
    const { answer, isAnswered } = await resolveLink(removeParameterFromUrl(link.search, 'tabid'), signal);
    if (isLatest()) dispatch(handleLinkAnswer(answer, link, query, isRecommended));
    return isAnswered;
  };
