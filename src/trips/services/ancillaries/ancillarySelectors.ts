import { fieldsOf } from '../../domain/state/tripsSelectors';

const ancillary = fieldsOf('AncillaryReducer');
export const getAncillariesSelector = ancillary('ancillaries');
export const getAncillariesLoaderSelector = ancillary('loader');
export const getAncillariesErrorSelector = ancillary('error');
export const getPurchasedAncillariesSelector = ancillary('purchasedAncillaries');
export const getRecommendedAncillariesSelector = ancillary('recommendedAncillaries');
export const getInsuranceStateSelector = ancillary('insuranceState');
export const getPropensityReferenceSelector = ancillary('propensityReference');
