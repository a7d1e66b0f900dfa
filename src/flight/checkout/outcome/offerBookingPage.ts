import { currentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { openPage } from '../checkoutRoutes';

export type BookingPageOffer = {
  /** Site of the booking. No other site can open its pages. */
  site: number;
  isSameTraveller: () => boolean;
  title?: string;
  text: string;
  button?: string;
  page: [pathname: string, query: string];
  /** Returns the message to show on any other site, in the language used there. */
  otherSiteText: () => string;
};

/** Offers to open the page where a booking continues. The traveller may be on any other page. */
export function offerBookingPage({
  site,
  isSameTraveller,
  title = '',
  text,
  button,
  page,
  otherSiteText,
}: BookingPageOffer): void {
  if (site !== currentPortal()) {
    alertDialog(title, otherSiteText());
    return;
  }
  const [pathname, query] = page;
  const open = () => {
    // Another traveller may have signed in since the question appeared, or the host may have switched to another site.
    if (!isSameTraveller()) return;
    if (site !== currentPortal()) alertDialog(title, otherSiteText());
    else if (globalThis.pushAirHistory) globalThis.pushAirHistory({ pathname, search: `?${query}` });
    else openPage(pathname, query);
  };
  const { Continue, NotNow } = globalThis.iLn.PaymentResources;
  alertDialog(title, text, [
    { text: NotNow, style: 'cancel' },
    { text: button ?? Continue, onPress: open },
  ]);
}
