import type { AxiosResponse } from 'axios';
import { tryTwice } from '../../../common/http/tryTwice';
import { alertDialog } from '../../../platform/alertDialog';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { paymentApi } from '../../config/apiClients';
import type { FlightState, FlightThunk } from '../../store';
import { type MidScreenBooking, selectMidScreen } from '../../store/bookingMidScreen';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { contractName } from '../contractNames';
import { getOptionalService, readOptionalServices } from '../extras/optionalServices';
import { addedProtection, addProtection, clearAddedProtection } from '../payment/addedProtection';
import { isLender } from '../payment/lenders';
import { readSentPaymentMethod } from '../payment/sentPurchases';
import { toCents } from '../price/money';
import { GetAdditionalServiceTotalPrice, priceOfService } from '../price/purchases';
import { readSentContracts } from '../sentContracts';
import type { WaitQuery } from './statusAnswer';

const TIME_OUT = { timeout: 60_000 };

type MidScreenAnswer = { Message?: string; Data?: MidScreenBooking | null };

async function fetchBookingMidscreenCall(
  body: object,
): Promise<AxiosResponse<MidScreenAnswer | null> | undefined> {
  try {
    return await tryTwice(async () => (await paymentApi()).post('/getbookingmidscreendata', body, TIME_OUT));
  } catch {
    return undefined;
  }
}

/**
 * True if the given contract is the one that the wait page was last opened for. Pass `currentQuery()` to check the page
 * that is open now.
 */
export function isWaitedFor(state: FlightState, { locatorkey, cid }: WaitQuery): boolean {
  const waited = selectMidScreen(state);
  return contractName(locatorkey, cid) === contractName(waited.locatorkey, waited.cid);
}

/** Resolves to the payment method of the awaited booking or, if that is unknown, to the selected one. */
export const readPaymentMethod =
  (): FlightThunk<Promise<string | null | undefined>> => async (dispatch, getState) =>
    (await dispatch(readSentPaymentMethod(selectMidScreen(getState())))) ??
    getDataFromSessionStorage<string>('selectedPaymentOption');

/**
 * Removes added protection that has become more expensive than its button said, which can happen when the flight's
 * price changes. It is then offered again.
 */
const removeDearerProtection =
  (price: number): FlightThunk =>
  (dispatch, getState) => {
    const { locatorkey, cid } = selectMidScreen(getState());
    const contract = contractName(locatorkey, cid);
    if (toCents(price) <= toCents(addedProtection(getState, contract) ?? price)) return;
    dispatch(clearAddedProtection(contract));
    dispatch(setProtectionAdded(false));
    alertDialog('', globalThis.iLn.PaymentResources.ProtectionDearer);
  };

/**
 * Offers protection while the booking is being made, unless a lender pays: the loan, or the lender's card, covers only
 * the booked amount.
 */
const offerProtection =
  (booking: MidScreenBooking): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const services = await readOptionalServices(getState());
    const insurance = booking.IsInsuranceAdded ? null : getOptionalService(services, 'Insurance');
    const bookingData = insurance
      ? {
          ...booking,
          InsuranceAmount: insurance.DisplayAmount,
          TotalInsurancePrice: insurance.TotalAmount,
          InsuranceCharge: priceOfService(insurance),
          TotalPriceWithDisount: booking.TotalPriceWithDisount + GetAdditionalServiceTotalPrice(services),
        }
      : booking;
    const showInsuranceOnMidScreen = Boolean(insurance) && !isLender(await dispatch(readPaymentMethod()));
    dispatch({ type: T.UPDATE_MIDSCREEN_DATA, payload: { bookingData, showInsuranceOnMidScreen } });
    if (insurance) dispatch(removeDearerProtection(priceOfService(insurance)));
  };

/** Loads the protection offer for the wait page. If the response is late, lost or outdated, nothing is offered. */
export const loadProtectionOffer =
  (contractLocatorKey: string, xmlId: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const answer = await fetchBookingMidscreenCall({ contractLocatorKey, xmlId });
    const { Message, Data } = answer?.data ?? {};
    const isOffered = Data && (Message === 'INPROGRESS' || Message === 'CHANGEPRICE');
    if (isOffered && isWaitedFor(getState(), { locatorkey: contractLocatorKey, cid: String(xmlId) }))
      await dispatch(offerProtection(Data));
  };

const setProtectionAdded = (isInsuranceBookingNextSelected: boolean) => ({
  type: T.UPDATE_INSURANCE_SELECTION,
  payload: { isInsuranceBookingNextSelected, isSkipToastShow: false },
});

/** Shows on the wait page whether protection was added to its booking, even if that was before an app restart. */
export const restoreAddedProtection =
  (contract: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(readSentContracts());
    const isAdded = addedProtection(getState, contract) !== undefined;
    if (isAdded !== selectMidScreen(getState()).isInsuranceBookingNextSelected)
      dispatch(setProtectionAdded(isAdded));
  };

/** Adds the protection offered while the booking is being made, or skips it. Once added, it cannot be removed. */
export const manageInusrance =
  (isChosen: boolean): FlightThunk =>
  (dispatch, getState) => {
    const { locatorkey, cid, bookingData } = selectMidScreen(getState());
    if (isChosen) {
      dispatch(setProtectionAdded(true));
      dispatch(addProtection(contractName(locatorkey, cid), bookingData?.InsuranceCharge ?? 0));
    } else if (!selectMidScreen(getState()).isInsuranceBookingNextSelected) {
      dispatch({ type: T.UPDATE_SKIP_SELECTION, payload: true });
    }
  };
