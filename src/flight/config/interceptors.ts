import { createHttpHooks } from '../../common/createHttpHooks';
import { alertDialog } from '../../platform/alertDialog';
import { airHistory } from './airHistory';
import { airStorage } from './airStorage';
import { service } from './appServices';

const WAY_BACK = '/air/clienthandler';
const HOME_AFTER_END = '?SESSIONTIMEOUT=sessiontimeout';
const CHECKOUT_PATHS = ['/review', '/pax', '/seatmap', '/book'];

/** Leads back into the flight flow through the link that the traveller last came by. Several answers may tell of one end. */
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
  const { pathname, search } = airHistory.location;
  if (pathname === WAY_BACK) return;
  if (link) {
    airHistory.push(`${WAY_BACK}?${link}`);
    return;
  }
  if (pathname === '/' && search === HOME_AFTER_END) return;
  airHistory.push(`/${HOME_AFTER_END}`);
  alertDialog('', globalThis.iLn.ListingResources.SearchSessionOver);
}

export const { requestInterceptor, responseInterCeptor, removeAjaxLoader, showHideAnimationLoader } =
  createHttpHooks({ spinner: () => service('spinner'), onSessionExpire: onNativeSessionExpire });

export default { responseInterCeptor, requestInterceptor, removeAjaxLoader };
