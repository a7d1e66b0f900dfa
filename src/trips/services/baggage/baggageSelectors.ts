import { bagsStillSold } from '../../domain/offers/flownFlights';
import { stillSold } from '../../domain/state/stillSold';
import { fieldsOf, getConfirmationSelector } from '../../domain/state/tripsSelectors';

const baggage = fieldsOf('BaggageReducer');
export const getBaggageDataSelector = stillSold(
  baggage('baggageData'),
  getConfirmationSelector,
  bagsStillSold,
);
export const getBaggageDataLoaderSelector = baggage('baggageDataLoader');
export const getBaggageDataErrorSelector = baggage('baggageDataError');
export const getBaggageLoggedEventsSelector = baggage('loggedEvents');
export const getSegmentWiseSelectSameBaggageSelector = baggage('selectSameBaggage');
