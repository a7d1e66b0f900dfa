import { PREVIEW_LIST_COUNT } from '../hotels/hotelOffers';

/** The cars that the booking's page shows. */
export const getPreviewCars = <Car>(deals: readonly Car[] = []): Car[] => deals.slice(0, PREVIEW_LIST_COUNT);
