import { carSearchCriteria } from '../../../domain/offers/carRecommendation';
import { callCarDeals } from '../../../services/cars/carCalls';
import { openedBookingGuid } from '../../../services/frame/bookingInFront';
import { callHotelRecommendations } from '../../../services/hotels/hotelCalls';
import { callBooking, callConfirmation } from '../../../services/openBooking/openBookingCalls';
import { callSeatMap } from '../../../services/seatMap/seatMapCalls';
import type { PageHost } from './pageHost';

export const reloadHandlers = ({ page }: PageHost) => ({
  /** If the booking failed to load, only the requested guid is known. */
  onReloadTrip: () => callBooking(page().guid || openedBookingGuid()),
  onReloadConfirmation: () => callConfirmation(page().guid, page().portalId),
  onGetSeatMap: () => callSeatMap(page().guid, page().confirmationTrip),
  onReloadHotel: () => callHotelRecommendations(page().booking, page().tripType, page().profileUserId),
  onReloadCar: () => {
    const { booking, ...plan } = page();
    callCarDeals({ ...carSearchCriteria({ ...plan, frontBooking: booking }), tripType: plan.tripType });
  },
});
