import type { CarOffer } from '../../screens/booking/offers/carDeal';
import { PREVIEW_LIST_COUNT } from '../hotels/hotelOffers';

export const getPreviewCars = (deals: readonly CarOffer[] = []): CarOffer[] =>
  deals
    .filter(({ RateDetailsInRequestedCurrency: rate }) => rate?.CarPrice?.CarRateToDisplay)
    .slice(0, PREVIEW_LIST_COUNT);
