import { askExperiment } from '../../../common/askExperiment';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { flightHotelApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { type HotelAddonData, type HotelRequestObject, selectHotel } from '../../store/hotel';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { isOfContract } from '../contractNames';
import type { PaymentResponse } from '../payment/paymentAnswer';
import { updateHotelPrice } from '../price/lines';
import { hotelSearchData } from './hotelSearch';

/** The list of hotels with what is chosen from it, and the room that goes with one fare. */
const LIST = 'HotelInPathData';
const ROOM = 'selectedHotel';
const NO_HOTEL = -1;

const nothingChosen: HotelAddonData = {
  selectedHotel: NO_HOTEL,
  VQHotelID: null,
  HotelPolicy: null,
  hotelPolicyInfo: null,
  chekinMessage: null,
  resortFees: 0,
  hotelRequestObject: null,
};

const saveList =
  (list: HotelAddonData): FlightThunk =>
  (dispatch) => {
    void saveInSessionStorage(LIST, list);
    dispatch({ type: T.UPDATE_HOTEL_LIST, payload: list });
  };

const resetList = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const list = await getDataFromSessionStorage<HotelAddonData>(LIST);
  if (list) dispatch(saveList({ ...list, ...nothingChosen }));
};

/** Takes the room out, and out of the price too, which must never hold what is not booked. */
const dropRoom = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const hadRoom = Boolean(await getDataFromSessionStorage(ROOM));
  void saveInSessionStorage(ROOM, null);
  if (hadRoom) await dispatch(updateHotelPrice());
};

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

/** Asks for hotels at the end of the flight. Whatever was chosen for another fare is given up first. */
export const getHotelAddonAvailabilty =
  (answer: object, searchType: string): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(resetList());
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

type RoomPrices = Partial<
  Record<
    'ResortFee' | 'Tax' | 'SubTotal' | 'PayAtProperty' | 'PayNow' | 'SalesTax' | 'ServiceFee' | 'TotalPrice',
    number
  >
>;
type VerifiedRoom = {
  Rating: number;
  HotelInfo?: unknown;
  DTHotelCancelationPolicy?: unknown;
  CheckIn: string;
  CheckOut: string;
  HotelCheckInTime: string;
  HotelCheckOutTime: string;
  RoomPriceVerifiedResponse: {
    HotelRoomsToBook: { RoomContainerReference: { HotelPriceSummary: RoomPrices } }[];
  };
};

/** A room as the hotel component hands it over. */
export type HotelChoice = {
  hotelID: number;
  RoomCode: string;
  RoomName: string;
  RoomRateId?: number | string;
  ImageUrl: string;
  ConversationKey?: string;
  CrossSellItemKey?: string;
  SearchKey?: string;
  additionalFeesLabel?: string;
  ExtraGuestFees?: unknown;
  searchDetails?: {
    NumberOfNights?: number;
    NumberOfRooms?: number;
    NumberOfAdults?: number;
    NumberOfChildren?: number;
  };
  verifyResponse?: { HotelVerifcationResponse?: VerifiedRoom };
};

function roomSummary(choice: HotelChoice, verified: VerifiedRoom): HotelRequestObject {
  const {
    NumberOfNights = 0,
    NumberOfRooms = 0,
    NumberOfAdults = 0,
    NumberOfChildren = 0,
  } = choice.searchDetails ?? {};
  return {
    imageUrl: choice.ImageUrl,
    rating: verified.Rating,
    hotelInfo: verified.HotelInfo,
    hotelCancellationPolicy: verified.DTHotelCancelationPolicy,
    checkIn: verified.CheckIn,
    checkOut: verified.CheckOut,
    CheckInTime: verified.HotelCheckInTime,
    CheckOutTime: verified.HotelCheckOutTime,
    roomCode: choice.RoomCode,
    roomName: choice.RoomName,
    roomDescription: choice.RoomName,
    noofNights: NumberOfNights,
    noofRooms: NumberOfRooms,
    noofAdult: NumberOfAdults,
    noofChild: NumberOfChildren,
  };
}

/** The traveller has chosen a room. One without a verified price cannot be booked, so none is chosen then. */
export const AddHotel =
  (choice: HotelChoice): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { locatorkey, cid } = selectPayment(getState());
    await dispatch(dropRoom());
    const verified = choice.verifyResponse?.HotelVerifcationResponse;
    const [room] = verified?.RoomPriceVerifiedResponse?.HotelRoomsToBook ?? [];
    const price = room?.RoomContainerReference?.HotelPriceSummary;
    if (!verified || !price) return;
    const { hotelID, additionalFeesLabel, ExtraGuestFees } = choice;
    const hotelRequestObject = roomSummary(choice, verified);
    const resortFees = price.ResortFee ?? 0;
    const TotalPrice = price.TotalPrice ?? 0;
    const amounts = {
      additionalFeesLabel,
      ExtraGuestFees,
      BasePrice: price.SubTotal ?? 0,
      Taxes: price.Tax ?? 0,
      PayAtProperty: price.PayAtProperty ?? 0,
      PayNow: price.PayNow ?? 0,
      SalesTax: price.SalesTax ?? 0,
      ServiceFee: price.ServiceFee ?? 0,
    };
    void saveInSessionStorage(ROOM, {
      locatorkey,
      cid,
      hotelID,
      roomCode: choice.RoomCode,
      totalPriceHotel: TotalPrice,
      resortFees,
      ConversationKey: choice.ConversationKey ?? '',
      CrossSellItemKey: choice.CrossSellItemKey,
      hotelDiscount: 0,
      searchkey: choice.SearchKey,
      hotelRequestObject,
      roomRateId: choice.RoomRateId,
    });
    const list = await getDataFromSessionStorage<HotelAddonData>(LIST);
    const chosen = { selectedHotel: hotelID, VQHotelID: hotelID, resortFees, hotelRequestObject, ...amounts };
    dispatch(saveList({ ...list, ...chosen }));
    dispatch({
      type: T.SELECT_HOTEL,
      payload: { PackageID: hotelID, ResortFees: resortFees, TotalPrice, ...amounts },
    });
    await dispatch(updateHotelPrice());
  };

/** Gives the room of the open checkout up; that of another one stays. */
export const removeHotel =
  (_reason?: 'user' | 'invalidage'): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const room = await getDataFromSessionStorage<{ locatorkey?: string; cid?: number }>(ROOM);
    if (!isOfContract(room, selectPayment(getState()))) return;
    void saveInSessionStorage(ROOM, null);
    await dispatch(resetList());
    await dispatch(updateHotelPrice());
  };

/** Some hotels take nobody below an age. */
export const isValidAgeForHotel =
  (isValid: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { selectedHotel } = selectHotel(getState());
    dispatch({ type: T.ISVALIDAGE_HOTEL, payload: isValid });
    if (!isValid && selectedHotel > NO_HOTEL) await dispatch(removeHotel('invalidage'));
  };
