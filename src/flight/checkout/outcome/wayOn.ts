import { presentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { openPage } from '../checkoutRoutes';

export type WayOn = {
  /** The site of the booking: no other one can open its pages. */
  site: number;
  /** Whether the traveller who booked is there. */
  isHere: () => boolean;
  title?: string;
  text: string;
  button?: string;
  page: [pathname: string, query: string];
  /** What is told on another site, in the language that is read there. */
  elsewhere: () => string;
};

/** Offers the page on which a booking goes on, to a traveller who may be on any page. */
export function offerWayOn({ site, isHere, title = '', text, button, page, elsewhere }: WayOn): void {
  if (site !== presentPortal()) {
    alertDialog(title, elsewhere());
    return;
  }
  const [pathname, query] = page;
  const open = () => {
    // Somebody else may have signed in since the question came up, or the host may have opened another site.
    if (!isHere()) return;
    if (site !== presentPortal()) alertDialog(title, elsewhere());
    else if (globalThis.pushAirHistory) globalThis.pushAirHistory({ pathname, search: `?${query}` });
    else openPage(pathname, query);
  };
  const { Continue, NotNow } = globalThis.iLn.PaymentResources;
  alertDialog(title, text, [
    { text: NotNow, style: 'cancel' },
    { text: button ?? Continue, onPress: open },
  ]);
}
