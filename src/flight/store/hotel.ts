import { paymentActionTypes as T } from './payment/paymentActionTypes';
import type { ServiceRecord } from './payment/records';
import { createReducer, setField, takeFields } from './reducers';

/** Details of the chosen room for the flight pages. */
export type HotelRequestObject = {
  imageUrl: string;
  rating: number;
  hotelInfo: unknown;
  hotelCancellationPolicy: unknown;
  checkIn: string;
  checkOut: string;
  CheckInTime: string;
  CheckOutTime: string;
  roomCode: string;
  roomName: string;
  roomDescription: string;
  noofNights: number;
  noofRooms: number;
  noofAdult: number;
  noofChild: number;
};

export type HotelPrices = {
  BasePrice: number;
  Taxes: number;
  PayAtProperty: number;
  PayNow: number;
  SalesTax: number;
  ServiceFee: number;
};

/** Hotels offered with the flight. The session entry "HotelInPathData" holds the same record. */
export type HotelAddonData = Partial<HotelPrices> & {
  /** Id of the chosen hotel, or -1 if none is chosen. */
  selectedHotel?: number;
  VQHotelID?: number | string | null;
  HotelPolicy?: { RoomCancelPolicy?: unknown; [more: string]: unknown } | null;
  hotelPolicyInfo?: unknown;
  chekinMessage?: string | null;
  resortFees?: number;
  additionalFeesLabel?: string;
  ExtraGuestFees?: unknown;
  hotelRequestObject?: HotelRequestObject | null;
  hotels?: { Packages?: unknown[]; SearchDetails?: ServiceRecord };
};

export type HotelAddon = HotelPrices & {
  IsShowHotel: boolean;
  IsShowCrossSellHotel: boolean;
  hotelsData: HotelAddonData | null;
  selectedHotel: number;
  isValidAge: boolean;
  hotelRequestObject?: HotelRequestObject | null;
  IsAddon: boolean;
  SearchKey: string;
  checkinMessage?: string;
  hotelPolicyInfo?: unknown;
};

const NO_HOTEL = -1;

export const initialState: HotelAddon = {
  IsShowHotel: false,
  IsShowCrossSellHotel: false,
  hotelsData: null,
  selectedHotel: NO_HOTEL,
  isValidAge: true,
  hotelRequestObject: null,
  Taxes: 0,
  BasePrice: 0,
  PayAtProperty: 0,
  PayNow: 0,
  SalesTax: 0,
  ServiceFee: 0,
  IsAddon: false,
  SearchKey: '',
};

type HotelChoice = { PackageID: number; chekinMessage?: string; Policy?: unknown };

export const hotelReducer = createReducer<HotelAddon>(
  initialState,
  {
    [T.UPDATE_HOTEL_LIST]: (state, payload: HotelAddonData | null | undefined) => ({
      ...state,
      hotelsData: payload ?? null,
      selectedHotel: payload?.selectedHotel ?? NO_HOTEL,
      hotelRequestObject: payload?.hotelRequestObject,
    }),
    [T.SELECT_HOTEL]: (state, { PackageID, chekinMessage, Policy }: HotelChoice) => ({
      ...state,
      selectedHotel: PackageID,
      checkinMessage: chekinMessage,
      hotelPolicyInfo: Policy,
      hotelsData: { ...state.hotelsData, selectedHotel: PackageID },
    }),
    [T.ISVALIDAGE_HOTEL]: setField('isValidAge'),
    [T.UPDATE_HOTEL_ADDON]: takeFields('IsAddon', 'SearchKey'),
  },
  { comparesContent: true },
);

export const selectHotel = (state: { hotel: HotelAddon }) => state.hotel;
