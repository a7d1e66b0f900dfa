import { fieldsOf } from '../../domain/state/tripsSelectors';

const baggage = fieldsOf('BaggageReducer');
export const getBaggageDataSelector = baggage('baggageData');
export const getBaggageDataLoaderSelector = baggage('baggageDataLoader');
export const getBaggageDataErrorSelector = baggage('baggageDataError');
export const getBaggageLoggedEventsSelector = baggage('loggedEvents');
export const getSegmentWiseSelectSameBaggageSelector = baggage('selectSameBaggage');
