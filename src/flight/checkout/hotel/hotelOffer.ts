import { describeFailure } from '../../../common/safeLog';
import { flightHotelApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { PaymentResponse } from '../payment/paymentAnswer';
import { getHotelAddonAvailabilty } from './hotelChoice';

const ROUND_TRIP = 2;
const OPEN_JAW = 3;

/** Asks whether a hotel can be offered between the flights; resolves with the HTTP answer, or false. */
async function IsEligibleForCrosssell({ Criteria, ContractDetail }: PaymentResponse) {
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

const HOTEL_DELAY_MS = 100;

/** Offers a hotel beside the flight, once the page has drawn. */
export const checkHotel =
  (answer: PaymentResponse): FlightThunk =>
  (dispatch) => {
    setTimeout(async () => {
      dispatch({ type: T.UPDATE_HOTEL_ADDON, payload: { IsAddon: false, SearchKey: '' } });
      const eligibility = await IsEligibleForCrosssell(answer);
      if (eligibility && eligibility.data === true)
        void dispatch(getHotelAddonAvailabilty(answer, 'CrossSellInPath'));
    }, HOTEL_DELAY_MS);
  };
