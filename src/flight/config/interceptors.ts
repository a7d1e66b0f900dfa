import { createHttpHooks } from '../../common/createHttpHooks';
import { airHistory } from './airHistory';
import { airStorage } from './airStorage';
import { service } from './appServices';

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
  airHistory.push(link ? `/air/clienthandler?${link}` : '/?SESSIONTIMEOUT=sessiontimeout');
}

export const { requestInterceptor, responseInterCeptor, removeAjaxLoader, showHideAnimationLoader } =
  createHttpHooks({ spinner: () => service('spinner'), onSessionExpire: onNativeSessionExpire });

export default { responseInterCeptor, requestInterceptor, removeAjaxLoader };
