import type { CarOffer } from '../../screens/booking/offers/carDeal';
import { PREVIEW_LIST_COUNT } from '../hotels/hotelOffers';

/** The cars that the booking's page shows. One without a price is not on offer. */
export const getPreviewCars = (deals: readonly CarOffer[] = []): CarOffer[] =>
  deals
    .filter(({ RateDetailsInRequestedCurrency: rate }) => rate?.CarPrice?.CarRateToDisplay)
    .slice(0, PREVIEW_LIST_COUNT);
