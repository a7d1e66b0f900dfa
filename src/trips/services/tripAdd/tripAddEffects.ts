import { call } from 'redux-saga/effects';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { takeLatest } from '../../../kit/store/guardedRuns';
import type { TripAddProduct } from '../../domain/records/tripAddProducts';
import { TripAddProductCategory } from '../../domain/vocabulary/additionalServices';
import { ANCILLARY_BOOKING_MEDIUM } from '../../domain/vocabulary/payments';
import { createRequestEffect, type EffectInput } from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { ApplicationId } from '../frame/requestSources';
import { withPaidExtras } from '../purchase/paidInOffers';
import { type TripAddAnswer, type TripAddRequest, TripAddExtrasActionTypes as types } from './tripAddActions';

function logOffer(products: readonly TripAddProduct[]): void {
  const has = (...categories: string[]) =>
    products.some(({ ProductCategory }) => categories.includes(ProductCategory ?? ''));
  const { ESIM, SMART_DELAY, FLIGHT_DELAY_PROTECTION } = TripAddProductCategory;
  if (products.length) logEvent(EventNames.TRIP_ADD_EXTRAS_SHOWN);
  if (has(ESIM)) logEvent(EventNames.TRIP_ADD_EXTRAS_ESIM_SHOWN);
  if (has(SMART_DELAY, FLIGHT_DELAY_PROTECTION)) logEvent(EventNames.TRIP_ADD_EXTRAS_SMART_DELAY_SHOWN);
  if (products.length > 1) logEvent(EventNames.TRIP_ADD_EXTRAS_BUY_AS_BUNDLE_SHOWN);
}

const requestOffer = createRequestEffect<TripAddRequest, TripAddAnswer>({
  start: types.FETCH_TRIP_ADD_EXTRAS,
  call: (request) => ({
    method: 'POST',
    url: `${getBaseUrls().ADDITIONAL_SERVICES}/api/AdditionalServices/Ancillary/GetTripAdd`,
    data: {
      ...request,
      IncludeBRBforBaggage: false,
      RequestedSource: ANCILLARY_BOOKING_MEDIUM.SERVICE_MODE_PAGE,
      SourceApp: ApplicationId,
    },
  }),
  error: (error) => logEvent(EventNames.TRIP_ADD_EXTRAS_API_FAILURE, {}, { error }),
  readOptions: { untouched: ['Pricing', 'BundledPricing'] },
  isFailure: ({ response }) => !response?.Offer,
  noAnswerError: 'No Response for Trip Add API',
  done: ({ Offer }, { TransactionGuid }) => {
    const tripAddDetails = withPaidExtras(Offer, TransactionGuid);
    logOffer(tripAddDetails?.Products ?? []);
    return { type: types.UPDATE_TRIP_ADD_EXTRAS, payload: { tripAddDetails } };
  },
  failed: types.FAILED_TRIP_ADD_EXTRAS,
  defaultError: 'Trip Add API failure.',
});

type Action = { type?: string; payload?: EffectInput<TripAddRequest, TripAddAnswer> };

/** The payload of this action already has the form of an `EffectInput`, unlike that of other actions. */
export function* GetTripAddExtras({ payload = {} }: Action) {
  yield call(requestOffer, payload);
}

export function* TripAddExtrasSaga() {
  yield takeLatest(types.GET_TRIP_ADD_EXTRAS, endedBy('RESET_CONFIRMATION', GetTripAddExtras));
}
