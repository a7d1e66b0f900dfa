import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { type HotelAddonData, type HotelRequestObject, selectHotel } from '../../store/hotel';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { isOfContract } from '../contractNames';
import { partnerKeys } from '../price/choiceKeys';
import { updateHotelPrice } from '../price/lines';
import {
  dropRoom,
  HOTEL_LIST_KEY,
  type HotelChoice,
  NO_HOTEL,
  resetHotelList,
  saveHotelList,
  type VerifiedRoom,
} from './hotelChoice';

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

/**
 * Selects a room in place of the previous one. A room without a verified price cannot be booked, so no room is selected
 * then.
 */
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
    void saveInSessionStorage(partnerKeys.hotel, {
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
    const list = await getDataFromSessionStorage<HotelAddonData>(HOTEL_LIST_KEY);
    const chosen = { selectedHotel: hotelID, VQHotelID: hotelID, resortFees, hotelRequestObject, ...amounts };
    dispatch(saveHotelList({ ...list, ...chosen }));
    dispatch({
      type: T.SELECT_HOTEL,
      payload: { PackageID: hotelID, ResortFees: resortFees, TotalPrice, ...amounts },
    });
    await dispatch(updateHotelPrice());
  };

/** A room chosen for another contract is kept. */
export const removeHotel =
  (_reason?: 'user' | 'invalidage'): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const room = await getDataFromSessionStorage<{ locatorkey?: string; cid?: number }>(partnerKeys.hotel);
    if (!isOfContract(room, selectPayment(getState()))) return;
    void saveInSessionStorage(partnerKeys.hotel, null);
    await dispatch(resetHotelList());
    await dispatch(updateHotelPrice());
  };

/** Stores whether the travellers are old enough for the chosen hotel, and removes its room if they are not. */
export const isValidAgeForHotel =
  (isValid: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { selectedHotel } = selectHotel(getState());
    dispatch({ type: T.ISVALIDAGE_HOTEL, payload: isValid });
    if (!isValid && selectedHotel > NO_HOTEL) await dispatch(removeHotel('invalidage'));
  };
