import { stillSold } from '../../domain/state/stillSold';
import { fieldsOf, getConfirmationSelector } from '../../domain/state/tripsSelectors';

const ancillary = fieldsOf('AncillaryReducer');
export const getAncillariesSelector = stillSold(
  ancillary('ancillaries'),
  getConfirmationSelector,
  (services, { areAllFlown }) => (areAllFlown ? services.filter(({ Selected }) => Selected) : services),
);
export const getAncillariesLoaderSelector = ancillary('loader');
export const getAncillariesErrorSelector = ancillary('error');
export const getPurchasedAncillariesSelector = ancillary('purchasedAncillaries');
export const getRecommendedAncillariesSelector = stillSold(
  ancillary('recommendedAncillaries'),
  getConfirmationSelector,
  (services, { areAllFlown }) => (areAllFlown ? [] : services),
);
export const getInsuranceStateSelector = stillSold(
  ancillary('insuranceState'),
  getConfirmationSelector,
  (insurance, { areAllFlown }) => (areAllFlown && insurance === 'NOT_PURCHASED' ? 'UNAVAILABLE' : insurance),
);
export const getPropensityReferenceSelector = ancillary('propensityReference');
