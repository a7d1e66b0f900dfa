import { alertDialog } from '../../../platform/alertDialog';
import type { BookingMidScreenData } from '../../store/bookingMidScreen';
import { openPage, redirectToLocation } from '../checkoutRoutes';
import { isDeclinedNatively } from '../payment/fetchBookingStatus';
import type { ContractIds } from '../payment/sentBookings';
import type { StatusAnswer, StatusData, WaitQuery } from './statusAnswer';
import { READING_MS } from './waitTimes';

const SOON_MS = 1;

const ownPages = ['confirmation', 'bookingnext', 'crosssell'];

/** The page that takes another card for a booking. */
export const cardPageQuery = (
  { BookingGUID, BookingNumber }: Pick<StatusData, 'BookingGUID' | 'BookingNumber'>,
  { locatorkey, cid }: ContractIds,
): string => `guid=${BookingGUID}&bookingNumber=${BookingNumber}&locatorKey=${locatorkey}&cid=${cid}`;

type Ending = { delay: number; open: () => void };

/** No page can show a booking without its id. */
function tellOfBooking(): void {
  openPage('/');
  alertDialog('', globalThis.iLn.PaymentResources.BookedWithoutPage);
}

/** The page that follows a booking, and when. */
export function pageAfterBooking(
  { Data, RedirectURL }: StatusAnswer,
  { locatorkey, cid }: WaitQuery,
  { isCardDeclined, choice }: { isCardDeclined: boolean; choice: () => BookingMidScreenData },
): Ending {
  const { BookingGUID: guid, BookingNumber, ...booking } = Data ?? {};
  if (!guid) return { delay: 0, open: tellOfBooking };
  const openNext = () => {
    const { isInsuranceBookingNextSelected, isSkipToastShow } = choice();
    const flags = `&isInsuranceSelected=${isInsuranceBookingNextSelected}&isSkipSelected=${isSkipToastShow}`;
    openPage('/air/bookingnext', `guid=${guid}${flags}`);
  };
  if (booking.bookingNextAffirmShow || booking.bookingNextAppleShow || booking.bookingNextVenmoShow) {
    return { delay: SOON_MS, open: openNext };
  }
  if (isCardDeclined) {
    const query = cardPageQuery({ BookingGUID: guid, BookingNumber }, { locatorkey, cid });
    return {
      delay: isDeclinedNatively(Data) ? SOON_MS : READING_MS,
      open: () => openPage('/air/ccdpayment', query),
    };
  }
  // The next page alone can sell the protection that was added during the wait.
  if (choice().isInsuranceBookingNextSelected) return { delay: SOON_MS, open: openNext };
  const confirmation = `/confirmationnext?guid=${guid}`;
  const follow = (address: string) => ({ delay: 0, open: () => redirectToLocation(address, ownPages) });
  if (booking.isFraudReviewBooking) return follow(confirmation);
  if (booking.bookingNextShow) return { delay: READING_MS, open: openNext };
  return follow(RedirectURL?.includes('crosssell') ? RedirectURL : confirmation);
}
