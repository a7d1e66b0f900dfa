import type { HistoryLocation } from '../../../common/createMemoryHistory';
import { removeParameterFromUrl } from '../../../common/queryString';
import { airHistory } from '../../config/airHistory';
import { fillFormFromLink } from '../../listing/search/afterSearch';
import { callListing } from '../../listing/search/initListing';
import type { FlightThunk } from '../../store';
import { isErrorAnswer, tellSearchFailed } from '../../ui/tellFailure';
import deeplinkClient from './deeplinkClient';
import { openedLinks, redirectTo } from './redirect';

type SearchLinkAnswer = { Errors?: unknown[] | null; RedirectURL?: string | null; SID?: number | string };

const FAILED = '/?redirectfrom=clienthandler&message=';
const PARTS_OF_A_SEARCH = ['d1=', 'r1=', 'dt1=', 'cl='];

type ResolvedLink = { answer?: SearchLinkAnswer; isAnswered: boolean };

/** Never rejects. A page of somebody else's, such as that of a network, names neither an error nor a target. */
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

/** Opens the route that a search link leads to; a link that leads nowhere opens the home route. */
export const parseNativeDeeplink =
  (query: string, link = airHistory.location): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const { signal, isLatest } = openedLinks.start();
    const { answer, isAnswered } = await resolveLink(query, signal);
    if (!isLatest()) return;
    dispatch(fillFormFromLink(query));
    redirectTo(answer?.Errors?.length ? undefined : answer?.RedirectURL, link);
    if (airHistory.location.pathname === '/') tellSearchFailed(isAnswered);
  };

function redirectFromListing(target: string | null | undefined, link: HistoryLocation): void {
  globalThis.CONSOLE_LOG?.('deeplinkseaehc redirect:', link.pathname, link.pathname, target);
  // A traveller who has gone on to another page stays there; the listing asks again when it is next shown.
  if (airHistory.location.pathname === link.pathname) redirectTo(target, link);
}

/** Starts the listing for the search that the service has named, or leads to where there is a way on. */
const followAnswer =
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
    const [, extension = ''] = isWholeSearch ? [] : RedirectURL.split(/\?(.*)/s);
    dispatch(callListing(query, isRecommended, SID, extension, RedirectURL));
  };

/** Resolves the link by which the listing was opened, and follows it. Tells whether the service answered. */
export const parseDeeplink =
  (query: string, isRecommended: boolean): FlightThunk<Promise<boolean>> =>
  async (dispatch) => {
    const link = airHistory.location;
    globalThis.CONSOLE_LOG?.('search parseDeeplink:', link.search);
    const { signal, isLatest } = openedLinks.start();
    const { answer, isAnswered } = await resolveLink(removeParameterFromUrl(link.search, 'tabid'), signal);
    if (isLatest()) dispatch(followAnswer(answer, link, query, isRecommended));
    return isAnswered;
  };
