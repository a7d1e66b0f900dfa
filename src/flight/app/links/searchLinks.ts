import type { HistoryLocation } from '../../../common/createMemoryHistory';
import { removeParameterFromUrl } from '../../../common/queryString';
import { airHistory } from '../../config/airHistory';
import { fillFormFromLink } from '../../listing/search/followUps';
import { callListing } from '../../listing/search/initListing';
import { tellSearchFailed } from '../../listing/tellFailure';
import type { FlightThunk } from '../../store';
import deeplinkClient from './deeplinkClient';
import { openedLinks, redirectTo } from './redirect';

type SearchLinkAnswer = { Errors?: unknown[] | null; RedirectURL?: string | null; SID?: number | string };

const FAILED = '/?redirectfrom=clienthandler&message=';
const PARTS_OF_A_SEARCH = ['d1=', 'r1=', 'dt1=', 'cl='];

async function resolveLink(query: string, signal: AbortSignal): Promise<SearchLinkAnswer | undefined> {
  const { data } = await deeplinkClient().get<SearchLinkAnswer | undefined>(
    `parsedeeplink${query}&timestamp=${Date.now()}`,
    { signal },
  );
  return data;
}

/** Opens the route that a search link leads to; a link that leads nowhere opens the home route. */
export const parseNativeDeeplink =
  (query: string, link = airHistory.location): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const { signal, isLatest } = openedLinks.start();
    let answer: SearchLinkAnswer | undefined;
    try {
      answer = await resolveLink(query, signal);
    } catch {
      // The home route is the way out of every failure.
    }
    if (!isLatest()) return;
    const hasErrors = Boolean(answer?.Errors?.length);
    dispatch(fillFormFromLink(query));
    redirectTo(hasErrors ? undefined : answer?.RedirectURL, link);
    if (airHistory.location.pathname === '/') tellSearchFailed(hasErrors || Boolean(answer?.RedirectURL));
  };

function redirectFromListing(target: string | null | undefined, link: HistoryLocation): void {
  globalThis.CONSOLE_LOG?.('deeplinkseaehc redirect:', link.pathname, link.pathname, target);
  // Whoever has gone on to another page stays there; the listing asks again when it is next shown.
  if (airHistory.location.pathname === link.pathname) redirectTo(target, link);
}

/** Resolves the link by which the listing was opened, and starts the listing for the search that it names. */
export const parseDeeplink =
  (query: string, isRecommended: boolean): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const link = airHistory.location;
    const { search } = link;
    const isWholeSearch = PARTS_OF_A_SEARCH.every((part) => search.toLowerCase().includes(part));
    globalThis.CONSOLE_LOG?.('search parseDeeplink:', search);

    const { signal, isLatest } = openedLinks.start();
    let answer: SearchLinkAnswer | undefined;
    try {
      answer = await resolveLink(removeParameterFromUrl(search, 'tabid'), signal);
    } catch {
      // No answer is told below.
    }
    if (!isLatest()) return;
    if (!answer) {
      globalThis.aiLogger?.log({ Message: `Deeplink Search failed:: ${search}` });
      redirectFromListing(`${FAILED}apierror-parsedeeplink`, link);
      return;
    }
    const { Errors, RedirectURL, SID } = answer;
    if (Errors?.length) {
      redirectFromListing(RedirectURL, link);
      return;
    }
    if (!RedirectURL) {
      redirectFromListing(`${FAILED}noresponse-parsedeeplink`, link);
      return;
    }
    if (RedirectURL.includes('&flightsearch=true')) globalThis.enabledFlightSearch = true;
    const [, extension = ''] = isWholeSearch ? [] : RedirectURL.split(/\?(.*)/s);
    dispatch(callListing(query, isRecommended, SID, extension, RedirectURL));
  };
