import { askExperiment } from '../../../common/askExperiment';
import { readWallClock, writeWallClock } from '../../../common/time/wallClock';
import { decisionApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { readCookie } from '../../webcommon/cookieManager';
import { returnTraveller } from '../../webcommon/personId';
import { currentQuery } from '../checkoutRoutes';
import type { PaymentResponse } from '../payment/paymentResponse';
import { siteType } from './carAddonParams';
import { MARGIN_MS, type Rental, rentalOf, searchBase } from './rentalAroundFlight';

/** Formats the date of an airport's local time, such as "2/21/2025". */
export const FormatDateString = (clock: Date): string => writeWallClock(clock, 'm/d/yyyy');

/** Formats the time of day of an airport's local time in the traveller's language. */
export const changeTimeFormat = (clock: Date): string =>
  clock.toLocaleTimeString(globalThis.appSettings.selectedLanguage || 'en-US', {
    timeZone: 'UTC',
    hour: '2-digit',
    minute: '2-digit',
  });

function writeTime(time: string, offset: number): string {
  const clock = readWallClock(time);
  if (!clock) return '';
  const moved = new Date(clock.getTime() + offset);
  return `${FormatDateString(moved)} ${changeTimeFormat(moved)}`;
}

const searchDetail = (rental: Rental, { Criteria, PaxData }: PaymentResponse) => ({
  ...searchBase(rental),
  DropoffLocationComponent: rental.dropOff.DepartureAirport,
  DropOffDateTime: writeTime(rental.dropOff.departDate, -MARGIN_MS),
  pickupLocationComponent: rental.pickUp.ArrivalAirport,
  PickupDateTime: writeTime(rental.pickUp.arrivalDate, MARGIN_MS),
  FlightTripType: Criteria?.tripType ?? 1,
  TravellerCount: PaxData?.travelers?.length ?? 1,
  dealsByCarTypeCategory: true,
  propensityScore: '-1',
});

/**
 * Requests data for the car offer of a web page (`decisionData` in `carAddonParams`). Only for signed-in visitors in an
 * experiment. Not used by the phone's checkout.
 */
export const callDecisionAPI =
  (answer: PaymentResponse): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const rental = rentalOf(answer.ContractDetail?.trips);
    if (!rental) return;
    const personGuid = returnTraveller(readCookie('ZUVedoravad')) ?? '';
    const { locatorkey, cid } = currentQuery();
    const body = {
      isUserSignedIn: personGuid !== '',
      personGuid,
      locatorKey: `${locatorkey}-${cid}`,
      applicationId: String(siteType()),
      anonymousId: readCookie('uid'),
      portalId: String(globalThis.appSettings.portalId),
      carSearchDetail: searchDetail(rental, answer),
    };
    let payload: unknown;
    if (readCookie('X-SessionToken') && (await askExperiment('callDecisionApi', 'false')) === 'true') {
      const { data } = await decisionApi().post('v1/TripAttach/getcardata', JSON.stringify(body));
      payload = data;
    }
    dispatch({ type: T.UPDATE_DECISION_DATA, payload });
  };
