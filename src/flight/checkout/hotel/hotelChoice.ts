import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import type { HotelAddonData } from '../../store/hotel';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { partnerKeys } from '../price/choiceKeys';
import { updateHotelPrice } from '../price/lines';

/** The list of hotels with what is chosen from it. */
export const LIST = 'HotelInPathData';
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

export const saveList =
  (list: HotelAddonData): FlightThunk =>
  (dispatch) => {
    void saveInSessionStorage(LIST, list);
    dispatch({ type: T.UPDATE_HOTEL_LIST, payload: list });
  };

export const resetList = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const list = await getDataFromSessionStorage<HotelAddonData>(LIST);
  if (list) dispatch(saveList({ ...list, ...nothingChosen }));
};

/** Takes the room out, and out of the price too, which must never hold what is not booked. */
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
