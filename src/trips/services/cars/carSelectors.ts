import { fieldsOf } from '../../domain/state/tripsSelectors';

const cars = fieldsOf('CarReducer');
export const getCarsSelector = cars('cars');
export const getCarLoaderSelector = cars('carLoader');
export const getCarErrorSelector = cars('carError');
/** Cars come without variations, so these are never loading. */
export const getCarVariationLoaderSelector = (): boolean => false;
