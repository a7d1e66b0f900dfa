import type { AxiosResponse } from 'axios';
import { createHttpClient } from '../../../common/http/createHttpClient';
import { createHttpHooks, type SpinnerSwitch } from '../../../common/http/createHttpHooks';
import { createHistoryFacade } from '../../../common/links/createMemoryHistory';
import { createSpinnerRegistry } from '../../../common/records/listeners';
import { createGtmSnippets } from '../createGtmSnippets';
import { getDataFromLocalStorage, getDataFromSessionStorage } from '../helpers/browserStorage';

const CHECKOUT_PATHS = ['/review', '/pax', '/seatmap', '/book', '/payment'];

const { getHistory: _, ...history } = createHistoryFacade();

/** Navigation history of the find-my-booking screens. */
export const myTripsHistory = history;
export const { addHistoryHashEntry, setHistory, pushHistory } = history;

export const myTripsSpinner = createSpinnerRegistry();

/** Returns the loader of the surrounding web page, if the find-my-booking screens are part of one. */
function pageLoader(): SpinnerSwitch | undefined {
  const loader = globalThis.document?.querySelector('.page-loader');
  return loader ? { toggleAnimation: (show) => loader.classList.toggle('ajax-loading', show) } : undefined;
}

const storedLink = (key: string) =>
  getDataFromSessionStorage<string>(key) || getDataFromLocalStorage<string>(key);

/** Reopens the search or the fare that the traveller was viewing on the web site. */
function reopenPage(): void {
  const { origin, pathname } = globalThis.location;
  const site = origin + globalThis.URL_PREFIX;
  const openSoon = (address: string) => setTimeout(() => globalThis.location.assign(address), 300);
  const paymentLink = storedLink('payment_deeplink');
  const listingLink = storedLink('listing_deeplink');
  if (paymentLink && CHECKOUT_PATHS.some((path) => pathname.includes(path))) {
    createGtmSnippets('mytrips').TrackGACommonEvent('SessionTimeOut', 'Payment Page');
    openSoon(`${site}/air/clienthandler?${paymentLink}`);
  } else if (listingLink) {
    openSoon(`${site}/air/listing?${listingLink}`);
  } else {
    globalThis.location.assign(`${site}?SESSIONTIMEOUT=sessiontimeout`);
  }
}

function handleSessionTimeOutEvent({ config, data }: AxiosResponse<{ MachineName?: string }>): void {
  globalThis.Ombrix?.logEvent?.('session_timeout', {
    endTime: new Date(),
    api: config.url,
    server: data.MachineName,
    location: globalThis.location.pathname,
    affiliateId: globalThis.appSettings?.affiliateId,
  });
}

function onSessionExpire(answer: AxiosResponse): void {
  if (globalThis.platform === 'native') {
    // Always uses the original history, which belongs to these screens even if a host sets another one.
    history.default.push({ pathname: '/' });
    return;
  }
  handleSessionTimeOutEvent(answer);
  reopenPage();
}

const hooks = createHttpHooks({ spinner: () => pageLoader() ?? myTripsSpinner, onSessionExpire });

export const { requestInterceptor, responseInterCeptor, removeAjaxLoader, showHideAnimationLoader } = hooks;

/** Creates an HTTP client for full URLs. All of these clients share one count of the requests that show the spinner. */
export const myTripsApi = () =>
  createHttpClient({
    headers: {
      'Content-Type': 'application/json',
      accept: 'application/json, text/plain, */*',
      'accept-language': 'en-GB,en-US;q=0.9,en;q=0.8',
    },
    timeout: 60_000,
    hooks,
  });
