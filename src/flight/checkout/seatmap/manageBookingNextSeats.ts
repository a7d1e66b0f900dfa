import { needsSeat } from '../../../common/seats/needsSeat';
import { addAttribute, logEvent, logGA4Event } from '../../analytics/logEvent';
import { analyticsEvents } from '../../analytics/siteFlightEvents';
import { airHistory } from '../../config/airHistory';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { flightSeatApi, postBookingSeatApi } from '../../config/apiClients';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectSeatMap } from '../../store/payment/paymentSelectors';
import type { GenericSeatChoice, SeatSelection } from '../../store/payment/seatRecords';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { currentQuery } from '../checkoutRoutes';
import { seatKeysOf } from '../price/choiceKeys';
import { sumOf } from '../price/money';
import type { GenericSeat, SeatSegmentInfo } from '../price/preBookingSeats';
import { isAtBookingNext, isAtConfirmationSeatMap } from './pagesAfterBooking';
import { getSourceName } from './siteSeats';

/** Seats of one flight, as sent when they are bought after the booking. */
export type SegmentSeatList = SeatSegmentInfo & {
  SeatList: (SeatSelection | GenericSeat)[];
  SegmentOrder: number;
  Currency?: string;
};

type SavedKinds = {
  isGenericSeatSelectionAllowed?: boolean;
  genericSeatmapSelection?: GenericSeatChoice[];
  seatPriceSummary?: { EsaTotal?: number };
};

const WAIT_MS = 120_000;

const notBought = (seats: readonly SeatSelection[]) =>
  seats.filter(({ BookedOnPayment }) => !BookedOnPayment);
const toSentSeats = (seats: readonly SeatSelection[]) =>
  seats.map((seat) => ({ ...seat, RowNumber: String(seat.RowNumber) }));

export function redirectToLocation(path: string): void {
  airHistory.push(path);
}

/**
 * Returns the seats that an external seat map has left in the session. Rejects if there are none, or if the references
 * of a flight are missing.
 */
export const getBookRequest =
  (guid: string): FlightThunk<Promise<SegmentSeatList[]>> =>
  async () => {
    const keys = seatKeysOf(guid);
    const [info, chosen, kinds] = await Promise.all([
      getDataFromSessionStorage<SeatSegmentInfo[]>(keys.info),
      getDataFromSessionStorage<SeatSelection[][]>(keys.chosen),
      getDataFromSessionStorage<SavedKinds>(keys.outsideGeneric),
    ]);
    if (!chosen) throw new Error('The session contains no selected seats');
    return chosen.map((list, SegmentOrder) => {
      const flight = info?.[SegmentOrder];
      if (!flight) throw new Error(`The seat map data of flight ${SegmentOrder} is missing`);
      const seats = notBought(list);
      const isKindChosen =
        kinds?.isGenericSeatSelectionAllowed &&
        kinds.genericSeatmapSelection?.some(({ segmentId }) => segmentId === SegmentOrder);
      return {
        SeatList: toSentSeats(seats),
        ProcessAncillaryWithPNR: flight.ProcessAncillaryWithPNR,
        ShoppingResponseRefID: flight.ShoppingResponseRefID,
        Currency: globalThis.appSettings.selectedCurrency?.code,
        EsaTotal: isKindChosen
          ? kinds.seatPriceSummary?.EsaTotal
          : seats.find(({ SegmentID }) => SegmentID === SegmentOrder)?.EsaTotal,
        FlightNumber: flight.FlightNumber,
        AirlineCode: flight.AirlineCode,
        SegmentOrder,
      };
    });
  };

const passengersOf = ({ bookingNext }: FlightState) => bookingNext.bookingNextData?.PaxList ?? [];

const sentPassengers = (state: FlightState) =>
  passengersOf(state).map(({ FirstName, LastName, MiddleName, Order, PaxType }) => ({
    FirstName,
    LastName,
    MiddleName,
    PaxId: Order,
    PaxType,
  }));

/** Adds an entry for each passenger who needs a seat, on flights for which a kind of seat was chosen. */
const withKinds = (lists: SegmentSeatList[], choices: readonly GenericSeatChoice[], state: FlightState) =>
  lists.map((list) => {
    const choice = choices.find(({ segmentId }) => segmentId === list.SegmentOrder);
    if (!choice) return list;
    const { genericSeatNo: GenericSeatNo, genericSeatType: GenericSeatType } = choice;
    const kinds = passengersOf(state)
      .filter(({ PaxType }) => needsSeat(PaxType))
      .map(
        ({ Order }): GenericSeat => ({ PaxId: Order, IsGenericSeat: true, GenericSeatNo, GenericSeatType }),
      );
    return { ...list, SeatList: [...list.SeatList, ...kinds] };
  });

function committedLists(
  state: FlightState,
  seatsOf: (seats: readonly SeatSelection[]) => readonly SeatSelection[],
): SegmentSeatList[] {
  return (selectSeatMap(state).totalSelectedSeats ?? []).map(
    ({ SelectedSeats, FlightDetail }, SegmentOrder) => ({
      SeatList: toSentSeats(seatsOf(SelectedSeats)),
      FlightNumber: FlightDetail.FlightNumber,
      AirlineCode: FlightDetail.AirlineCode,
      SegmentOrder,
    }),
  );
}

function priceOfLists(lists: readonly SegmentSeatList[]): number {
  const seats = lists.flatMap(({ SeatList }) => SeatList as Partial<SeatSelection>[]);
  const fee = lists.filter(({ EsaTotal = 0 }) => EsaTotal > 0).at(-1)?.EsaTotal ?? 0;
  return sumOf(seats, ({ BasePrice = 0, Tax = 0 }) => BasePrice + Tax) + fee;
}

const encoded = (card: unknown) => {
  const bytes = new TextEncoder().encode(JSON.stringify(card));
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
};

type Payment = {
  isNewCard: boolean;
  CCDetails: string;
  DigitalWallet: unknown;
  seats: SegmentSeatList[];
  method: string;
  isApplePay: boolean;
};

/**
 * Reads what both pages after the booking need: whether seats are chosen, which kinds of seats are chosen, and whether
 * they come from an external seat map.
 */
async function readChoices(state: FlightState) {
  const { guid = '', source } = currentQuery();
  const { SeatMapsList, totalSelectedSeats, ...seatMap } = selectSeatMap(state);
  const saved = await getDataFromSessionStorage<SavedKinds>(seatKeysOf(guid).outsideGeneric);
  const { genericSeatmapSelection = [], isGenericSeatSelectionAllowed = false } = saved ?? seatMap;
  return {
    guid,
    headers: { source: getSourceName(source?.toLowerCase()) },
    isKit: state.bookingNext.loadSeatmapSDK,
    hasLists: SeatMapsList.length > 0 && Boolean(totalSelectedSeats?.length),
    hasSeats: Boolean(totalSelectedSeats?.some(({ SelectedSeats }) => SelectedSeats.length)),
    kinds: isGenericSeatSelectionAllowed ? genericSeatmapSelection : [],
    areKindsSold: isGenericSeatSelectionAllowed,
  };
}

const buyOnBookingNext =
  (payment: Payment): FlightThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { bookingNext } = state;
    const choices = await readChoices(state);
    const { guid, headers, isKit, kinds, areKindsSold } = choices;
    if (!isKit && !(choices.hasLists && choices.hasSeats) && !areKindsSold) {
      if (payment.isNewCard) {
        dispatch({ type: T.UPDATE_SEATMAP_SELECTION_BN, payload: { seatMapSelectedPrice: 0 } });
      }
      return null;
    }
    if (areKindsSold && !kinds.length) return null;

    const lists = isKit ? await dispatch(getBookRequest(guid)) : committedLists(state, (seats) => seats);
    const selectedPrice = payment.isNewCard ? bookingNext.seatMapSelectedPrice : 0;
    addAttribute('seatprice', selectedPrice || priceOfLists(lists));
    addAttribute('isapplepay', payment.isApplePay);
    addAttribute('paymentmethod', payment.method);
    logEvent(analyticsEvents.SeatMapPurchaseOnBookingNext);
    logGA4Event('bookingnext', 'seat_purchased');
    if (kinds.length) logEvent(analyticsEvents.GenericSeatmapPurchasedOnBookingNext);

    const { locatorkey = '', cid } = currentQuery();
    const request = {
      SelectedBrandOrderId: bookingNext.bookingNextData?.SelectedBrandOrderId,
      ContractLocatorKey: locatorkey,
      XmlId: cid ? Number.parseInt(cid, 10) : -1,
      TransactionId: bookingNext.bookingNumber,
      PaxList: sentPassengers(state),
      SeatList: withKinds(payment.isNewCard ? payment.seats : lists, kinds, state),
      AffiliateCode: globalThis.appSettings.affiliateId,
      CCDetails: payment.CCDetails,
      DigitalWallet: payment.DigitalWallet,
      Source: 3,
      IsApplePayBooking: bookingNext.isApplePayBooking === 'true',
    };
    const answer = await flightSeatApi().post('/BookSeats', request, { showLoader: true, headers });
    if (payment.isNewCard) return answer;
    dispatch({ type: T.UPDATE_BOOKINGNEXT_ADS_PURCHASED_LIST, payload: 'seats' });
    return undefined;
  };

const buyOnConfirmation =
  (payment: Payment): FlightThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const state = getState();
    logEvent(analyticsEvents.SeatmapBookRequestOnConfirmation);
    const { guid, headers, isKit, hasLists, kinds } = await readChoices(state);
    if (!isKit && !hasLists) return null;
    const chosen = () => (payment.isNewCard ? payment.seats : committedLists(state, notBought));
    const lists = isKit ? await dispatch(getBookRequest(guid)) : chosen();
    if (kinds.length) logEvent(analyticsEvents.GenericSeatmapPurchasedOnConfirmation);

    const { BookingNumber, IsApplePayBooking } = state.bookingNext.bookingNextData ?? {};
    const request = {
      affiliateCode: globalThis.appSettings.affiliateId,
      SelectedBrandOrderId: 0,
      TransactionId: BookingNumber,
      TransactionGuid: guid,
      isComeFromEmail: false,
      PaxList: sentPassengers(state),
      uid: currentQuery().uid,
      BookSeatList: withKinds(lists, kinds, state),
      CCDetails: payment.CCDetails,
      DigitalWallet: payment.DigitalWallet,
      IsApplePayBooking,
      Source: headers.source,
    };
    const options = { showLoader: true, timeout: WAIT_MS, headers };
    const { data } = await postBookingSeatApi().post('PostBookingBookSeat', request, options);
    if (IsApplePayBooking) addAttribute('paymentmethod', 'applepay');
    if (data) logEvent(analyticsEvents.SeatmapBookedOnConfirmation);
    redirectToLocation(`/confirmationnext?guid=${guid}`);
    return undefined;
  };

/** Buys seats for an existing booking, paid with the card or wallet of that booking or with a new card. */
export const manageBookingNextSeats =
  (
    isNewCard = false,
    cardDetails?: unknown,
    seats: SegmentSeatList[] = [],
    applePay?: unknown,
    paze?: unknown,
  ): FlightThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    const isApplePay = Boolean(applePay) || getState().bookingNext.isApplePayBooking === 'true';
    const card = isNewCard ? 'newcard' : 'existingcard';
    const payment: Payment = {
      isNewCard,
      seats,
      isApplePay,
      CCDetails: isNewCard ? encoded(cardDetails) : '',
      DigitalWallet: applePay ?? paze,
      method: isApplePay ? 'applepay' : paze ? 'paze' : card,
    };
    if (isAtBookingNext()) return dispatch(buyOnBookingNext(payment));
    if (isAtConfirmationSeatMap()) return dispatch(buyOnConfirmation(payment));
    return undefined;
  };
