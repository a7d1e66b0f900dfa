import { logEvent } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';

type Step = {
  /** One of these stands in the page's address. */
  parts: readonly string[];
  event: keyof typeof widgetEvents;
  hasQuery?: boolean;
  delay?: number;
};

/** The steps of a booking on the site's pages, for each path of the home screen. The first one that fits counts. */
const steps: Readonly<Record<string, readonly Step[]>> = {
  '/webview/car': [
    { parts: ['/cars/list/', '/list/car'], event: 'CarWebViewListingOpened' },
    { parts: ['/cars/payment/', '/payment/car'], event: 'CarWebViewDetailsOpened' },
    { parts: ['/confirmation'], event: 'CarWebViewConfirmationOpened', delay: 100 },
  ],
  '/webview/hotel': [
    { parts: ['/hotel/confirmation'], event: 'HotelsWebViewConfirmationOpened' },
    { parts: ['/searchresults', '/hotel/listing'], event: 'HotelsWebViewListingOpened' },
    { parts: ['/hotel'], event: 'HotelsWebViewDetailsOpened' },
    { parts: ['/secure.booking'], hasQuery: true, event: 'hotelBookLanded' },
    { parts: ['/secure.booking'], event: 'HotelsWebViewPaymentOpened' },
    { parts: ['/confirmation'], event: 'HotelsWebViewConfirmationOpened' },
  ],
  '/webview/vacation': [
    { parts: ['/cars'], event: 'vacationCarListing' },
    { parts: ['/flights'], event: 'vacationFlightListing' },
    { parts: ['/rooms'], event: 'vacationRoomListing' },
    { parts: ['/payment'], event: 'vacationPayment' },
    { parts: ['/midscreen'], event: 'vacationPaymentMidscreen' },
    { parts: ['/confirmation'], event: 'VacationsWebViewConfirmationOpened' },
    { parts: ['/vacationpackages'], event: 'vacationListing' },
  ],
};

/** Reports the step that a page stands for; its address comes in lower case. */
export function webViewLogger(path: string, address: string): void {
  const step = steps[path]?.find(
    ({ parts, hasQuery }) =>
      parts.some((part) => address.includes(part)) && (!hasQuery || address.includes('?')),
  );
  if (!step) return;
  const report = () => logEvent(widgetEvents[step.event]);
  if (step.delay) setTimeout(report, step.delay);
  else report();
}

/** Whether "back" steps back inside the site. From its first page and from a confirmation it leaves the screen. */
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

/** The site's own home page, which has the app's home screen in its place. */
export function isSiteHome(address: string): boolean {
  const site = globalThis.URL_PREFIX.toLowerCase();
  const homes = [site, `${site}/`, `${site.replace('m.', 'www.')}/`, `${site.replace('mtest.', 'www.')}/`];
  return homes.includes(address);
}
