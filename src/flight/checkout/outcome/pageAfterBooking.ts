import { alertDialog } from '../../../platform/alertDialog';
import { openPage, redirectToLocation } from '../checkoutRoutes';
import { bookedText } from '../payment/addedProtection';
import { isDeclinedNatively } from '../payment/fetchBookingStatus';
import type { ContractIds } from '../sentContracts';
import type { StatusAnswer, StatusData, WaitQuery } from './statusAnswer';
import { READING_MS } from './waitTimes';

const SOON_MS = 1;

const ownPages = ['confirmation', 'bookingnext', 'crosssell'];

/** Returns the query of the page that takes another card for a booking. */
export const cardPageQuery = (
  { BookingGUID, BookingNumber }: Pick<StatusData, 'BookingGUID' | 'BookingNumber'>,
  { locatorkey, cid }: ContractIds,
): string => `guid=${BookingGUID ?? ''}&bookingNumber=${BookingNumber}&locatorKey=${locatorkey}&cid=${cid}`;

type Ending = { delay: number; open: () => void };

/**
 * The traveller's choices on the wait page. The functions are called only when the next page opens, because a choice
 * can change until then.
 */
type Choice = {
  isCardDeclined: boolean;
  isProtected: boolean;
  takesProtection: () => boolean;
  isSkipped: () => boolean;
};

/** Returns a function that opens the page after a booking, and the delay before it is called. */
export function pageAfterBooking(
  { Data, RedirectURL }: StatusAnswer,
  { locatorkey, cid }: WaitQuery,
  { isCardDeclined, isProtected, takesProtection, isSkipped }: Choice,
): Ending {
  const { BookingGUID: guid, BookingNumber, ...booking } = Data ?? {};
  // No page can show a booking without its id.
  const openHomeWithNotice = () => {
    openPage('/');
    alertDialog('', bookedText(takesProtection()));
  };
  // The card page requests a missing id itself.
  if (!guid && !isCardDeclined) return { delay: 0, open: openHomeWithNotice };
  const openNext = () =>
    openPage(
      '/air/bookingnext',
      `guid=${guid}&isInsuranceSelected=${takesProtection()}&isSkipSelected=${isSkipped()}`,
    );
  const { bookingNextAffirmShow, bookingNextAppleShow, bookingNextVenmoShow } = booking;
  if (guid && (bookingNextAffirmShow || bookingNextAppleShow || bookingNextVenmoShow)) {
    return { delay: SOON_MS, open: openNext };
  }
  if (isCardDeclined) {
    const query = cardPageQuery({ BookingGUID: guid, BookingNumber }, { locatorkey, cid });
    return {
      delay: isDeclinedNatively(Data) ? SOON_MS : READING_MS,
      open: () => openPage('/air/ccdpayment', query),
    };
  }
  const confirmation = `/confirmationnext?guid=${guid}`;
  const redirectTo = (address: string) => ({
    delay: 0,
    open: () => {
      redirectToLocation(address, ownPages);
      if (takesProtection()) alertDialog('', globalThis.iLn.PaymentResources.ProtectionNotBoughtYet);
    },
  });
  if (booking.isFraudReviewBooking) return redirectTo(confirmation);
  // Only the next page can sell the protection that was added on the wait page.
  if (isProtected) return { delay: SOON_MS, open: openNext };
  if (booking.bookingNextShow) return { delay: READING_MS, open: openNext };
  return redirectTo(RedirectURL?.includes('crosssell') ? RedirectURL : confirmation);
}
