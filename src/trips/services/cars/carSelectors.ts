import { fieldsOf } from '../../domain/state/tripsSelectors';
import { PREVIEW_LIST_COUNT } from '../hotels/hotelOffers';

const cars = fieldsOf('CarReducer');
export const getCarsSelector = cars('cars');
export const getCarLoaderSelector = cars('carLoader');
export const getCarErrorSelector = cars('carError');
/** Cars come without variations, so these are never loading. */
export const getCarVariationLoaderSelector = (): boolean => false;

/** The cars that the booking's page shows. */
export const getPreviewCars = <Car>(deals: readonly Car[] = []): Car[] => deals.slice(0, PREVIEW_LIST_COUNT);
