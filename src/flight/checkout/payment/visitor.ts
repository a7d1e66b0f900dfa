import { readCookie } from '../../../common/deviceCookies';
import { describeFailure } from '../../../common/safeLog';
import { addAttribute, quietly } from '../../analytics/logEvent';
import { saveInSessionStorage } from '../../config/airStorage';
import { flightHotelApi } from '../../config/apiClients';
import { updateProfileSettings } from '../../config/helpers/portalRules';
import type { FlightThunk } from '../../store';
import { selectUser } from '../../store/session';
import { updateLoyaltyPoints } from '../price/points/memberPoints';
import type { PaymentResponse } from './paymentAnswer';

/** Reads the signed-in user's points anew; the checkout goes on without them. */
export const updateUserDetails = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!((selectUser(getState())?.PersonId ?? -1) > -1)) return;
  try {
    updateProfileSettings();
    void saveInSessionStorage('pagerefereshed', false);
    globalThis.sessionToken = (await readCookie('X-SessionToken')) ?? undefined;
    if (globalThis.sessionToken) await dispatch(updateLoyaltyPoints());
  } catch {
    // The points known before stay.
  }
};

const ROUND_TRIP = 2;
const OPEN_JAW = 3;

/** Asks whether a hotel can be offered between the flights; resolves with the HTTP answer, or false. */
export async function IsEligibleForCrosssell({ Criteria, ContractDetail }: PaymentResponse) {
  const [out, back] = ContractDetail?.trips ?? [];
  const { tripType = 0, numTravelers } = Criteria ?? {};
  const isOffered = globalThis.torvikSetting.ApplicationSettings.ShowHotelInPath;
  if (!isOffered || (tripType !== ROUND_TRIP && tripType !== OPEN_JAW)) return false;
  try {
    const arrival = out!.ListOfFlight.at(-1)!;
    const request = {
      OpaqueType: ContractDetail!.OpaqueType,
      TripType: tripType,
      NumberOfAdults: numTravelers!.adults,
      NumberOfSeniors: numTravelers!.seniors,
      NumberOfChildren: numTravelers!.children,
      DepartureDate: arrival.arrivalDate,
      ReturnDate: back!.ListOfFlight[0]!.departDate,
      DestinationAirportCode: arrival.ArrivalAirport,
    };
    return await flightHotelApi().post<boolean>('ValidateAvailability', JSON.stringify(request));
  } catch (error) {
    globalThis.CONSOLE_LOG?.('error in Hotel ValidateAvailability : ', describeFailure(error));
    return false;
  }
}

export const trackingEvent = ({ Airlines, ContractDetail }: PaymentResponse): void =>
  quietly(() => {
    addAttribute('airline', Airlines);
    const trips = ContractDetail!.trips.map(({ isNearByDestination, stops }) => ({
      isNearByDestination,
      stops,
    }));
    addAttribute('trip_details', trips);
  });

const STEP = 50;
const HIGHEST = 3000;

/** 120 gives "100 - 150"; an amount on the border belongs to the range below it. */
export function priceRange(amount: number): string {
  if (amount > HIGHEST) return 'More-than-3000';
  const above = amount % STEP === 0 ? amount : (Math.floor(amount / STEP) + 1) * STEP;
  return `${above - STEP} - ${above}`;
}
