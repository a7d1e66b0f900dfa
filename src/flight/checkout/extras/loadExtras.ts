import type { AxiosResponse } from 'axios';
import { memoizeRequest } from '../../../common/http/memoizeRequest';
import { logFailure } from '../../../common/safeLog';
import { readCookie } from '../../../common/storage/deviceCookies';
import { daysBetween, readDate } from '../../../common/time/dates';
import { additionalServicesApi } from '../../config/apiClients';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import { sendTimeEvent, setTimer } from '../../config/helpers/userSegments';
import type { FlightState, FlightThunk } from '../../store';
import { selectAirContext } from '../../store/airContext';
import {
  selectContract,
  selectPayment,
  selectPaymentMethods,
  selectPriceDetails,
} from '../../store/payment/paymentSelectors';
import type { OptionalService } from '../../store/payment/records';
import type { Contract, ContractFlight, ContractTrip, Criteria } from '../../store/types';
import { rememberBrand } from '../contractNames';
import { selectLedger } from '../price/ledger';
import { updateAdditionalServicePrice } from '../price/lines';
import { toAmount } from '../price/money';
import { priceState, trackRepricing } from '../price/priceState';
import { updateOptionalServices } from './newOffers';
import { getOptionalService, readOptionalServices, type ServiceList } from './optionalServices';
import { propensityRecord } from './propensity';
import { engineNumber } from './sdkContract';

type ServicesAnswer = AxiosResponse<{ OptionalServices?: OptionalService[] } | null>;
type Outcome = { answer: ServicesAnswer } | { failure: unknown };

/** Sends identical requests only once. The outcome, even a failure, is reused until `renewOffers` clears it. */
const requestServicesOnce = memoizeRequest(
  async (request: string): Promise<Outcome> => {
    setTimer('paymentADSTimer');
    try {
      const answer: ServicesAnswer = await additionalServicesApi().post('/GetAdditionalServices', request, {
        checkAppVer: true,
      });
      sendTimeEvent('paymentADSTimer', 'additional_services_api_time', 'additional_services_loaded');
      return { answer };
    } catch (failure) {
      return { failure };
    }
  },
  (request) => request,
);

export async function getAdditionalServices(request: string): Promise<ServicesAnswer> {
  const outcome = await requestServicesOnce(request);
  if ('failure' in outcome) throw outcome.failure;
  return outcome.answer;
}

const legOf = (flight: ContractFlight, { ValidatingCarrier }: Contract) => ({
  departureAirport: flight.DepartureAirport,
  arrivalAirport: flight.ArrivalAirport,
  departureCountry: flight.DepartureCountryCode,
  arrivalCountry: flight.ArrivalCountryCode,
  arrivalState: flight.ArrivalState,
  departureState: flight.DepartureState,
  departureDateTime: flight.departDate,
  arrivalDateTime: flight.arrivalDate,
  airlineCode: flight.AirlineCode,
  flightNumber: flight.FlightNumber,
  class: flight.ClassOfService,
  cabin: flight.Cabin,
  brandName: flight.CurrentBrandName,
  brandId: flight.BrandId,
  fareBasis: flight.FareBasis,
  operatingAirline: flight.OperatedBy,
  validatingcarrier: ValidatingCarrier,
});

/** The flights before and after a technical stop become one leg, because passengers do not change planes there. */
function tripOf({ ListOfFlight, TotalDuration, stops }: ContractTrip, contract: Contract) {
  const legs: ReturnType<typeof legOf>[] = [];
  ListOfFlight.forEach((flight, index) => {
    const leg = legOf(flight, contract);
    const before = ListOfFlight[index - 1]?.IsTechnicalStop ? legs.pop() : undefined;
    const { arrivalAirport, arrivalCountry, arrivalDateTime } = leg;
    legs.push(before ? { ...before, arrivalAirport, arrivalCountry, arrivalDateTime } : leg);
  });
  return { flight: legs, duration: TotalDuration, stops };
}

const ONE_WAY = 1;
const MULTI_CITY = 4;

/** In calendar days, including the first and the last one. */
function tripDays(criteria: Criteria | null, contract: Contract | null): number {
  const tripType = criteria?.tripType ?? ONE_WAY;
  if (tripType === ONE_WAY) return 1;
  const days =
    tripType < MULTI_CITY
      ? contract?.trips.map(({ ListOfFlight }) => ListOfFlight[0]?.departDate)
      : criteria?.flights.map(({ flightDate }) => flightDate);
  return days?.length ? daysBetween(readDate(days[0]), readDate(days.at(-1))) + 1 : 1;
}

function flightRecord(state: FlightState, services: ServiceList) {
  const { engine, criteria, airlines } = selectPayment(state);
  const { flightPrice } = selectPriceDetails(state);
  const { basePrice, tax, agencyFee, CSfValue, flightCost, discount } = flightPrice;
  const contract = selectContract(state);
  const { flight } = selectLedger(state);
  const insurance = getOptionalService(services, 'Insurance');
  const insuranceamount = insurance?.Selected ? insurance.TotalAmount : 0;
  return {
    vendorId: engineNumber(engine),
    tripType: criteria?.tripType,
    flightClass: criteria?.seatClass,
    trips: contract?.trips.map((trip) => tripOf(trip, contract)) ?? [],
    bookingPrice: toAmount(flight),
    tripDays: tripDays(criteria, contract),
    airlineNames: airlines,
    priceBreakUp: flightPrice.priceBreakUp,
    couponAmount: flightPrice.promoDiscount,
    ticketPrice: toAmount(basePrice + tax - (agencyFee > 0 ? 0 : CSfValue)),
    csfValue: agencyFee > 0 ? agencyFee : CSfValue,
    currencyCode: globalThis.appSettings.selectedCurrency?.code ?? 'USD',
    insuranceamount,
    nonInsuranceAmount: toAmount(flight - insuranceamount - flightCost),
    discount,
  };
}

/** The visitor cookie looks like "VQUserId=12&ProfileUserId=…". */
const cookiePart = (cookie: string | null, name: string): string =>
  cookie?.split(`${name}=`)[1]?.split('&')[0] ?? '';

async function servicesRequest(state: FlightState) {
  const services = await readOptionalServices(state);
  const visitor = await readCookie('ZUVedoravad');
  const uid = await readCookie('uid');
  const { billingInfo } = selectPaymentMethods(state);
  const { criteria, EnabledOptionalServices, locatorkey } = selectPayment(state);
  const personGuid = cookiePart(visitor, 'ProfileUserId').replaceAll('"', '') || null;
  return {
    billingCountry: billingInfo?.country,
    billingState: billingInfo?.state,
    portalId: globalThis.PORTAL_ID,
    isDomestic: !criteria?.isInternationalSearch,
    userID: Number.parseInt(cookiePart(visitor, 'VQUserId') || '-1', 10),
    UID: uid,
    applicationId: getPortalAndDevice().isDesktop ? 0 : 1,
    affiliateCode: selectAirContext(state).affiliateId,
    flightRequest: flightRecord(state, services),
    optionalServiceList: EnabledOptionalServices,
    PremiumServiceFee: selectPriceDetails(state).flightPrice.totalPremiumServiceFee || 0,
    getPropensity: globalThis.torvikSetting.ApplicationSettings.EnablePersonalizationOnAds
      ? propensityRecord(state, { uid, personGuid })
      : {},
    LocatorKey: locatorkey ?? '',
  };
}

/**
 * Sequence numbers of the last request sent and of the one whose response is shown. A response never replaces that of a
 * later request.
 */
let lastSent = 0;
let lastShown = 0;

const loadAncillaryData = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  // Once the booking has been sent, no more extras are sold with it, even if the billing address changes.
  if (getState().airPayment.sent) return;
  // A fare without a price gets no offers. Extras chosen earlier are still booked, so they stay in the price.
  if (!selectPriceDetails(getState()).flightPrice?.flightCost)
    return dispatch(updateAdditionalServicePrice());
  const isSameBrand = rememberBrand(getState);
  const requestNumber = ++lastSent;
  const pricing = priceState(getState);
  const request = await servicesRequest(getState());
  const { data } = await getAdditionalServices(JSON.stringify(request)).catch((error) => {
    if (isSameBrand() && requestNumber > lastShown) pricing.areOffersOld = true;
    throw error;
  });
  if (!isSameBrand() || requestNumber < lastShown) return;
  lastShown = requestNumber;
  // A response without offers, such as an HTML error page, contains no current prices either.
  pricing.areOffersOld = !data?.OptionalServices;
  // If a later request brought no offers, these are still the newest, even if they are for a previous address.
  const isNewest = () => requestNumber === lastShown || pricing.areOffersOld;
  if (data?.OptionalServices) await dispatch(updateOptionalServices(data.OptionalServices, isNewest));
  else await dispatch(updateAdditionalServicePrice());
};

/**
 * Loads the extras on sale with the fare at its current price, for the billing country and state. The response also
 * prices the chosen extras, so a press on the book button waits for it.
 */
export const getAncillaryData = (): FlightThunk<Promise<void>> => (dispatch, getState) =>
  trackRepricing(getState, dispatch(loadAncillaryData()));

/**
 * Requests the prices of the chosen extras again if the last request did not return them. If that fails too, these
 * extras keep their known prices.
 */
export const renewOffers = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!priceState(getState).areOffersOld || !selectLedger(getState()).services) return;
  requestServicesOnce.clear();
  await dispatch(getAncillaryData()).catch((error) =>
    logFailure('Failed to update the prices of the add-ons', error),
  );
};
