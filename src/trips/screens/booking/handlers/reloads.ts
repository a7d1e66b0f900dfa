import { carSearchCriteria } from '../../../domain/offers/carRecommendation';
import { callCarDeals } from '../../../services/cars/carCalls';
import { notedBooking } from '../../../services/frame/bookingInFront';
import { callHotelRecommendations } from '../../../services/hotels/hotelCalls';
import { callBooking, callConfirmation } from '../../../services/openBooking/openBookingCalls';
import { callSeatMap } from '../../../services/seatMap/seatMapCalls';
import type { PageHost } from './pageHost';

/** The buttons that try again what could not be loaded. */
export const reloadHandlers = ({ page }: PageHost) => ({
  /** Of a booking that failed nothing is left but the note of what was asked for. */
  onReloadTrip: () => callBooking(page().guid || notedBooking()),
  onReloadConfirmation: () => callConfirmation(page().guid, page().portalId),
  onGetSeatMap: () => callSeatMap(page().guid, page().confirmationTrip),
  onReloadHotel: () => callHotelRecommendations(page().booking, page().tripType, page().profileUserId),
  onReloadCar: () => {
    const { booking, ...plan } = page();
    callCarDeals({ ...carSearchCriteria({ ...plan, frontBooking: booking }), tripType: plan.tripType });
  },
});
