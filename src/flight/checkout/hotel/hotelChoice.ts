import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import type { HotelAddonData } from '../../store/hotel';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { partnerKeys } from '../price/choiceKeys';
import { updateHotelPrice } from '../price/lines';

/** Session key of the hotel list, including the choice from it. */
export const HOTEL_LIST_KEY = 'HotelInPathData';
export const NO_HOTEL = -1;

const nothingChosen: HotelAddonData = {
  selectedHotel: NO_HOTEL,
  VQHotelID: null,
  HotelPolicy: null,
  hotelPolicyInfo: null,
  chekinMessage: null,
  resortFees: 0,
  hotelRequestObject: null,
};

export const saveHotelList =
  (list: HotelAddonData): FlightThunk =>
  (dispatch) => {
    void saveInSessionStorage(HOTEL_LIST_KEY, list);
    dispatch({ type: T.UPDATE_HOTEL_LIST, payload: list });
  };

export const resetHotelList = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const list = await getDataFromSessionStorage<HotelAddonData>(HOTEL_LIST_KEY);
  if (list) dispatch(saveHotelList({ ...list, ...nothingChosen }));
};

/** Removes the chosen room, also from the price, which must never include what is not booked. */
export const dropRoom = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const hadRoom = Boolean(await getDataFromSessionStorage(partnerKeys.hotel));
  void saveInSessionStorage(partnerKeys.hotel, null);
  if (hadRoom) await dispatch(updateHotelPrice());
};

type RoomPrices = Partial<
  Record<
    'ResortFee' | 'Tax' | 'SubTotal' | 'PayAtProperty' | 'PayNow' | 'SalesTax' | 'ServiceFee' | 'TotalPrice',
    number
  >
>;
export type VerifiedRoom = {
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

/** Room as received from the hotel component. */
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
