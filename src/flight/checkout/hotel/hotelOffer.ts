import { askExperiment } from '../../../common/askExperiment';
import { describeFailure, logFailure } from '../../../common/safeLog';
import { flightHotelApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { PaymentResponse } from '../payment/paymentResponse';
import { dropRoom, NO_HOTEL, resetHotelList } from './hotelChoice';
import { hotelSearchData } from './hotelSearch';

const ROUND_TRIP = 2;
const OPEN_JAW = 3;

/**
 * Checks whether a hotel can be offered between the outbound and the return flight. Resolves to the HTTP response, or
 * to false.
 */
async function IsEligibleForCrosssell({ Criteria, ContractDetail }: PaymentResponse) {
  const [outbound, inbound] = ContractDetail?.trips ?? [];
  const { tripType = 0, numTravelers } = Criteria ?? {};
  const isOffered = globalThis.torvikSetting.ApplicationSettings.ShowHotelInPath;
  if (!isOffered || (tripType !== ROUND_TRIP && tripType !== OPEN_JAW)) return false;
  try {
    const arrival = outbound!.ListOfFlight.at(-1)!;
    const request = {
      OpaqueType: ContractDetail!.OpaqueType,
      TripType: tripType,
      NumberOfAdults: numTravelers!.adults,
      NumberOfSeniors: numTravelers!.seniors,
      NumberOfChildren: numTravelers!.children,
      DepartureDate: arrival.arrivalDate,
      ReturnDate: inbound!.ListOfFlight[0]!.departDate,
      DestinationAirportCode: arrival.ArrivalAirport,
    };
    return await flightHotelApi().post<boolean>('ValidateAvailability', JSON.stringify(request));
  } catch (error) {
    globalThis.CONSOLE_LOG?.('error in Hotel ValidateAvailability : ', describeFailure(error));
    return false;
  }
}

const createAvailabilityRequest = (answer: PaymentResponse, SearchType: string) => {
  const contract = answer.ContractDetail!;
  return {
    Data: hotelSearchData({
      contract,
      criteria: answer.Criteria,
      LocatorKey: contract.ContractLocatorKey,
      CID: String(contract.XmlId),
      Airline: answer.Airlines?.[0],
      Engine: answer.Engine,
      bookingSource: SearchType === 'VacationInPath' ? '0' : '1',
    }),
    SearchType,
  };
};

type Availability = { Data?: { Packages?: unknown[] | null; SearchDetails?: { SearchKey?: string } } | null };

/** Removes the chosen hotel, then requests hotels at the destination if an experiment allows it. */
export const getHotelAddonAvailabilty =
  (answer: object, searchType: string): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(resetHotelList());
    dispatch({ type: T.SELECT_HOTEL, payload: { PackageID: NO_HOTEL, chekinMessage: '', Policy: null } });
    await dispatch(dropRoom());
    const request = createAvailabilityRequest(answer as PaymentResponse, searchType);
    let found: Availability['Data'];
    if ((await askExperiment('showhoteladdonpath', 'false')) === 'true') {
      const options = { checkAppVer: true };
      const { data } = await flightHotelApi().post<Availability>(
        'Availability',
        JSON.stringify(request),
        options,
      );
      found = data?.Data;
    }
    const IsAddon = Boolean(found?.Packages?.length);
    const SearchKey = (IsAddon && found?.SearchDetails?.SearchKey) || '';
    dispatch({ type: T.UPDATE_HOTEL_ADDON, payload: { IsAddon, SearchKey } });
  };

const HOTEL_DELAY_MS = 100;

/** Delayed, so that the page can render first. */
export const checkHotel =
  (answer: PaymentResponse): FlightThunk =>
  (dispatch) => {
    setTimeout(async () => {
      dispatch({ type: T.UPDATE_HOTEL_ADDON, payload: { IsAddon: false, SearchKey: '' } });
      const eligibility = await IsEligibleForCrosssell(answer);
      if (eligibility && eligibility.data === true) {
        const offerRequest = dispatch(getHotelAddonAvailabilty(answer, 'CrossSellInPath'));
        offerRequest.catch((error) => logFailure('Failed to load the hotel offer', error));
      }
    }, HOTEL_DELAY_MS);
  };
