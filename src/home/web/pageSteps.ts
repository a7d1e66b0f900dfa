import { logEvent } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';

type Step = {
  /** The page's address contains at least one of these texts. */
  urlParts: readonly string[];
  event: keyof typeof widgetEvents;
  hasQuery?: boolean;
  delay?: number;
};

/** Steps of a booking on the site's pages, for each path of the home screen. The first match counts. */
const steps: Readonly<Record<string, readonly Step[]>> = {
  '/webview/car': [
    { urlParts: ['/cars/list/', '/list/car'], event: 'CarWebViewListingOpened' },
    { urlParts: ['/cars/payment/', '/payment/car'], event: 'CarWebViewDetailsOpened' },
    { urlParts: ['/confirmation'], event: 'CarWebViewConfirmationOpened', delay: 100 },
  ],
  '/webview/hotel': [
    { urlParts: ['/hotel/confirmation'], event: 'HotelsWebViewConfirmationOpened' },
    { urlParts: ['/searchresults', '/hotel/listing'], event: 'HotelsWebViewListingOpened' },
    { urlParts: ['/hotel'], event: 'HotelsWebViewDetailsOpened' },
    { urlParts: ['/secure.booking'], hasQuery: true, event: 'hotelBookLanded' },
    { urlParts: ['/secure.booking'], event: 'HotelsWebViewPaymentOpened' },
    { urlParts: ['/confirmation'], event: 'HotelsWebViewConfirmationOpened' },
  ],
  '/webview/vacation': [
    { urlParts: ['/cars'], event: 'vacationCarListing' },
    { urlParts: ['/flights'], event: 'vacationFlightListing' },
    { urlParts: ['/rooms'], event: 'vacationRoomListing' },
    { urlParts: ['/payment'], event: 'vacationPayment' },
    { urlParts: ['/midscreen'], event: 'vacationPaymentMidscreen' },
    { urlParts: ['/confirmation'], event: 'VacationsWebViewConfirmationOpened' },
    { urlParts: ['/vacationpackages'], event: 'vacationListing' },
  ],
};

/** Logs the booking step that a page belongs to. `address` has to be in lower case. */
export function webViewLogger(path: string, address: string): void {
  const step = steps[path]?.find(
    ({ urlParts, hasQuery }) =>
      urlParts.some((part) => address.includes(part)) && (!hasQuery || address.includes('?')),
  );
  if (!step) return;
  const report = () => logEvent(widgetEvents[step.event]);
  if (step.delay) setTimeout(report, step.delay);
  else report();
}

/** Returns whether the back button goes back within the site instead of leaving the screen. */
export function stepsBackInPage(path: string, address: string, canGoBack: boolean): boolean {
  if (!canGoBack || address.includes('/confirmation')) return false;
  const screen = address.slice(address.lastIndexOf('#') + 1);
  switch (path) {
    case '/webview/car':
      return !/\/list\/car|\/cars\/list/.test(screen);
    case '/webview/hotel':
      return (
        !/\/hotel\/listing|\/searchresults/.test(address) &&
        !/\/vqnap\/hotels\/?$/.test(address.split('?')[0]!)
      );
    case '/webview/vacation':
      return screen !== '/';
    default:
      return false;
  }
}

/** True for the site's own home page, which the app replaces with its home screen. */
export function isSiteHome(address: string): boolean {
  const site = globalThis.URL_PREFIX.toLowerCase();
  const homes = [site, `${site}/`, `${site.replace('m.', 'www.')}/`, `${site.replace('mtest.', 'www.')}/`];
  return homes.includes(address);
}
