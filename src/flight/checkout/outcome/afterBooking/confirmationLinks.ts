import { wholeAddress } from '../../../../common/links/outsideAddress';
import { isTrustedPage } from '../../../../kit/redirection/webDomains';
import { airHistory } from '../../../config/airHistory';
import { getAppClient, openInBrowser } from './webPages';

declare global {
  /** Read by the host: name of the last screen, such as "changemytrip". */
  var lastScreenName: string | undefined;
  var isFromConfirmation: boolean | undefined;
}

/** Opens a page of the site inside the app. The query of the route is the full URL of that page. */
const openPageWith = (pathname: string, address: string) =>
  airHistory.push({ pathname, search: `?${address}` });

const withOwnNumbers = (address: string) =>
  address
    .replace(/AppClient=[1-9]/g, `AppClient=${getAppClient()}`)
    .replace(/PortalID=[1-9]{3}/g, `PortalID=${globalThis.PORTAL_ID}`);

/** Follows a link of the confirmation page. Only pages that the app trusts open inside it. */
export function checkChangeMyTripRoute(written: string): void {
  const address = wholeAddress(written);
  if (!address) return;
  const link = address.toLowerCase();
  const isOwn = isTrustedPage(address);
  const change = isOwn && ['/changemytrip', '/managemytrip'].find((path) => link.includes(path));
  if (change) {
    if (globalThis.torvikSetting.VersionSettings.Codes?.includes('changemytrip_link')) {
      openInBrowser(address);
      return;
    }
    openPageWith(change, withOwnNumbers(address));
    globalThis.lastScreenName = 'changemytrip';
    return;
  }
  const isSearch = link.includes('/remotesearch');
  const product =
    isOwn &&
    isSearch &&
    ['hotel', 'car'].find((name) => link.includes(`lst=${name === 'car' ? 'car' : 'htl'}`));
  if (product) {
    openPageWith(`/webview/${product}`, address);
    globalThis.isFromConfirmation = true;
  } else if (address.includes('confirmation') || address.includes('bookingnext')) {
    const isExtra = link.includes('postbooking') && (link.includes('baggage') || link.includes('seatmap'));
    if (isSearch && isExtra) openInBrowser(address);
  } else openInBrowser(address);
}
