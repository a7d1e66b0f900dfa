import type { AxiosResponse } from 'axios';
import { tryTwice } from '../../../common/tryTwice';
import { alertDialog } from '../../../platform/alertDialog';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { paymentApi } from '../../config/apiClients';
import type { FlightState, FlightThunk } from '../../store';
import { type MidScreenBooking, selectMidScreen } from '../../store/bookingMidScreen';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { contractName } from '../contractNames';
import { getOptionalService, readOptionalServices } from '../extras/optionalServices';
import { addedProtection, addProtection, takeProtection } from '../payment/addedProtection';
import { isLender } from '../payment/lenders';
import { paidBy } from '../payment/sentPurchases';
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

/** Whether the page on show is still about the booking that is waited for, and not about another fare. */
export function isWaitedFor(state: FlightState, { locatorkey, cid }: WaitQuery): boolean {
  const waited = selectMidScreen(state);
  return contractName(locatorkey, cid) === contractName(waited.locatorkey, waited.cid);
}

/** How the booking that is waited for was paid, else what was chosen. */
export const readMethod = (): FlightThunk<Promise<string | null | undefined>> => async (dispatch, getState) =>
  (await dispatch(paidBy(selectMidScreen(getState())))) ??
  getDataFromSessionStorage<string>('selectedPaymentOption');

/** With a new price of the flight, protection may cost more than the button named: it is offered anew. */
const endDearerProtection =
  (price: number): FlightThunk =>
  (dispatch, getState) => {
    const { locatorkey, cid } = selectMidScreen(getState());
    const contract = contractName(locatorkey, cid);
    if (toCents(price) <= toCents(addedProtection(getState, contract) ?? price)) return;
    dispatch(takeProtection(contract));
    dispatch(showAdded(false));
    alertDialog('', globalThis.iLn.PaymentResources.ProtectionDearer);
  };

/**
 * Protection can still be added while the booking runs, unless a lender pays: the loan, or the lender's card, is good
 * for the booked sum alone.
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
    const showInsuranceOnMidScreen = Boolean(insurance) && !isLender(await dispatch(readMethod()));
    dispatch({ type: T.UPDATE_MIDSCREEN_DATA, payload: { bookingData, showInsuranceOnMidScreen } });
    if (insurance) dispatch(endDearerProtection(priceOfService(insurance)));
  };

/** An answer that is late, lost or out of date only costs the offer. */
export const loadOffer =
  (contractLocatorKey: string, xmlId: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const answer = await fetchBookingMidscreenCall({ contractLocatorKey, xmlId });
    const { Message, Data } = answer?.data ?? {};
    const isOffered = Data && (Message === 'INPROGRESS' || Message === 'CHANGEPRICE');
    if (isOffered && isWaitedFor(getState(), { locatorkey: contractLocatorKey, cid: String(xmlId) }))
      await dispatch(offerProtection(Data));
  };

const showAdded = (isInsuranceBookingNextSelected: boolean) => ({
  type: T.UPDATE_INSURANCE_SELECTION,
  payload: { isInsuranceBookingNextSelected, isSkipToastShow: false },
});

/** The wait shows what was added to its own booking, also before a new start of the app. */
export const recallAdded =
  (contract: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(readSentContracts());
    const isAdded = addedProtection(getState, contract) !== undefined;
    if (isAdded !== selectMidScreen(getState()).isInsuranceBookingNextSelected) dispatch(showAdded(isAdded));
  };

/** Adds the protection that is offered while the booking runs, or skips it. Once added it stays. */
export const manageInusrance =
  (isChosen: boolean): FlightThunk =>
  (dispatch, getState) => {
    const { locatorkey, cid, bookingData } = selectMidScreen(getState());
    if (isChosen) {
      dispatch(showAdded(true));
      dispatch(addProtection(contractName(locatorkey, cid), bookingData?.InsuranceCharge ?? 0));
    } else if (!selectMidScreen(getState()).isInsuranceBookingNextSelected) {
      dispatch({ type: T.UPDATE_SKIP_SELECTION, payload: true });
    }
  };
