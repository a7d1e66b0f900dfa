import type { AxiosResponse } from 'axios';
import { logFailure } from '../../../common/safeLog';
import { requestNearestAirport } from '../../../search/client/airportLookups';
import { listingApi, loyaltySigninApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { BillingInfo } from '../../store/payment/records';
import { setHomeAirport } from '../../store/siteActivityActions';
import { updateLmsPhoneNumber } from '../../store/userActivityActions';
import { getPersonGuid } from '../../webcommon/personId';
import { readStoredBilling, saveBillingDataIntoStorage } from '../billing';
import { updateBillingInfo } from '../paymentActions';
import { updateLoyaltyPoints } from '../price/points/pointsEarned';
import { updateTravelerEmail } from './passengerRequests';

/** Sends the visitor's phone number, so that support can call back. */
export const setLmsPhoneNumber =
  (number: string, variation: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { sid } = selectListing(getState());
    const body = { sid, number, variation };
    const { data } = await listingApi().post('setlmsphonenumber', body, { showLoader: true });
    if (data && number) dispatch(updateLmsPhoneNumber(number));
  };

export async function getUserDetailByGuid(): Promise<AxiosResponse | null> {
  const personGuid = await getPersonGuid();
  const address = globalThis.torvikSetting.ProfileSettings.PersonDetaildByGuid;
  if (!personGuid || !address) return null;
  const answer = await loyaltySigninApi().get(address + encodeURIComponent(personGuid), {
    showLoader: false,
  });
  return answer.data ? answer : null;
}

type Contact = { Phone?: string; Email?: string; countryIsdCode?: string; IsDealAlert?: boolean };
type CountryOption = { value: string; code?: string };

/** Fills in the billing form with the visitor's contact details. */
export const updateReviewPaxDetails =
  (contact: Contact, countries: readonly CountryOption[]): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const before = await readStoredBilling();
    const country = countries.find(({ value }) => value === contact.countryIsdCode);
    const billing = {
      ...before,
      billingPhone: contact.Phone || before?.billingPhone,
      email: contact.Email || before?.email,
      country: country?.value,
      countryIsdCode: (contact.Phone && country?.code) || before?.countryIsdCode,
    } as BillingInfo;
    const { Email, IsDealAlert = false } = contact;
    if (Email) dispatch(updateTravelerEmail({ Email, IsDealAlert }));
    saveBillingDataIntoStorage(billing);
    dispatch(updateBillingInfo(billing));
  };

/** Stores the country and city of the airport nearest to the visitor. A failure is only logged. */
export const getGeoLocationDetails = (): FlightThunk<Promise<void>> => async (dispatch) => {
  try {
    const airport = await requestNearestAirport();
    if (!airport) return;
    const { countryCode, cityCode, airportCode } = airport;
    dispatch({ type: T.UPDATE_GEO_LOCATION, payload: { countryCode, cityCode: cityCode || airportCode } });
  } catch (error) {
    logFailure('Location of the visitor could not be determined', error);
  }
};

const AFTER_HOME_MS = 1000;

export const updateHomeAirportData =
  (airport: unknown): FlightThunk =>
  (dispatch) => {
    dispatch(setHomeAirport(airport));
    setTimeout(() => {
      dispatch(updateLoyaltyPoints()).catch((error) => logFailure('The points were not read', error));
    }, AFTER_HOME_MS);
  };
