import { createHttpHooks } from '../../common/createHttpHooks';
import { alertDialog } from '../../platform/alertDialog';
import { airHistory } from './airHistory';
import { airStorage } from './airStorage';
import { service } from './appServices';

const HOME_AFTER_END = '?SESSIONTIMEOUT=sessiontimeout';
const CHECKOUT_PATHS = ['/review', '/pax', '/seatmap', '/book'];

/** Leads back into the flight flow through the link that the traveller last came by. */
async function onNativeSessionExpire(): Promise<void> {
  let link: string | null | undefined;
  try {
    const listingLink = await airStorage.getDataFromLocalStorage<string>('listing_deeplink');
    const paymentLink = await airStorage.getDataFromLocalStorage<string>('payment_deeplink');
    const inCheckout = CHECKOUT_PATHS.some((path) => airHistory.location.pathname.includes(path));
    link = (inCheckout && paymentLink) || listingLink;
  } catch {
    // Without a readable link the search form is the way back.
  }
  if (link) {
    airHistory.push(`/air/clienthandler?${link}`);
    return;
  }
  // Several answers may tell of the same end.
  const { pathname, search } = airHistory.location;
  if (pathname === '/' && search === HOME_AFTER_END) return;
  airHistory.push(`/${HOME_AFTER_END}`);
  alertDialog('', globalThis.iLn.ListingResources.SearchSessionOver);
}

export const { requestInterceptor, responseInterCeptor, removeAjaxLoader, showHideAnimationLoader } =
  createHttpHooks({ spinner: () => service('spinner'), onSessionExpire: onNativeSessionExpire });

export default { responseInterCeptor, requestInterceptor, removeAjaxLoader };
