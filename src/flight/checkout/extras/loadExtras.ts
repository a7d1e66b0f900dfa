import type { AxiosResponse } from 'axios';
import { daysBetween, readDate } from '../../../common/dates';
import { readCookie } from '../../../common/deviceCookies';
import { memoizeRequest } from '../../../common/memoizeRequest';
import { logFailure } from '../../../common/safeLog';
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
import { noteBrand } from '../contractNames';
import { selectLedger } from '../price/ledger';
import { updateAdditionalServicePrice } from '../price/lines';
import { toAmount } from '../price/money';
import { noteRepricing, priceState } from '../price/priceState';
import { engineNumber } from './kitContract';
import { updateOptionalServices } from './newOffers';
import { getOptionalService, readOptionalServices, type ServiceList } from './optionalServices';
import { propensityRecord } from './propensity';

type ServicesAnswer = AxiosResponse<{ OptionalServices?: OptionalService[] } | null>;
type Outcome = { answer: ServicesAnswer } | { failure: unknown };

/** A failure is remembered too: the same question gets the same answer until price, country or state change. */
const askOnce = memoizeRequest(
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
  const outcome = await askOnce(request);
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

/** A technical stop is no place to change: the flight after it only moves the arrival. */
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

/** Calendar days, the first and the last one included. */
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

/** A value of the visitor cookie, such as "VQUserId=12&ProfileUserId=…". */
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

/** The questions in the order of their asking: an answer never takes the place of one to a later question. */
let lastAsked = 0;
let lastShown = 0;

const loadAncillaryData = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  // Nothing more is sold beside what was sent to be booked, even if another address is billed now.
  if (getState().airPayment.sent) return;
  // Without an offer, what was chosen before is still booked and still counts.
  if (!selectPriceDetails(getState()).flightPrice?.flightCost)
    return dispatch(updateAdditionalServicePrice());
  const isStillAsked = noteBrand(getState);
  const turn = ++lastAsked;
  const pricing = priceState(getState);
  const request = await servicesRequest(getState());
  const { data } = await getAdditionalServices(JSON.stringify(request)).catch((error) => {
    if (isStillAsked() && turn > lastShown) pricing.areOffersOld = true;
    throw error;
  });
  if (!isStillAsked() || turn < lastShown) return;
  lastShown = turn;
  // An error page tells no prices either.
  pricing.areOffersOld = !data?.OptionalServices;
  // Without newer offers these are the newest, also for another address.
  const isNewest = () => turn === lastShown || pricing.areOffersOld;
  if (data?.OptionalServices) await dispatch(updateOptionalServices(data.OptionalServices, isNewest));
  else await dispatch(updateAdditionalServicePrice());
};

/**
 * Asks what can be bought beside the fare at its present price, for the billing country and state. What was chosen gets
 * its price from the answer, so a press on the book button waits for it.
 */
export const getAncillaryData = (): FlightThunk<Promise<void>> => (dispatch, getState) =>
  noteRepricing(getState, dispatch(loadAncillaryData()));

/** Asks once more for prices of chosen add-ons that the service did not tell. Without them those known before hold. */
export const renewOffers = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!priceState(getState).areOffersOld || !selectLedger(getState()).services) return;
  askOnce.clear();
  await dispatch(getAncillaryData()).catch((error) => logFailure('The add-ons keep their prices', error));
};
