import { fieldsOf } from '../../domain/state/tripsSelectors';

const cars = fieldsOf('CarReducer');
export const getCarsSelector = cars('cars');
export const getCarLoaderSelector = cars('carLoader');
export const getCarErrorSelector = cars('carError');
/** Always false, because cars have no variations to load. */
export const getCarVariationLoaderSelector = (): boolean => false;
