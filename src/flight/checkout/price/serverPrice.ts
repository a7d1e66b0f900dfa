import pick from 'lodash/pick';
import { logFailure } from '../../../common/safeLog';
import { withoutNulls } from '../../../common/withoutNulls';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { type FlightPrice, flightPrice as noPrice } from '../../store/payment/priceDetails';
import { tellFailure } from '../../ui/tellFailure';
import { isInCheckout } from '../checkoutRoutes';
import { noteContract } from '../contractNames';
import { getAncillaryData } from '../extras/loadExtras';
import { selectExtrasDue } from './ledger';
import { updateAdditionalServicePrice } from './lines';
import { isPayable } from './money';

/** What the app keeps of a price record, whichever service sends it. */
const serverPriceFields = [
  'flightCost',
  'agencyFee',
  'basePrice',
  'tax',
  'discount',
  'promoDiscount',
  'couponlocatorKey',
  'giftCardAmount',
  'giftCardCode',
  'giftCardMessage',
  'promoCode',
  'CSfValue',
  'numberOfTraveller',
  'priceBreakUp',
  'CardFeeList',
  'providerCurrency',
  'conversionRatio',
  'totalBundleUpsellFees',
  'totalPremiumServiceFee',
  'EnablePromoCode',
  'EnableGiftCard',
  'ListingAvgPriceWithoutAncillary',
  'FlightDetailsPriceWithoutAncillary',
  'StrikeFlightDetailsPriceWithoutAncillary',
  'IsHaveFee',
  'totalPrice',
  'totalPriceWithDisount',
  'DunvellMemberFee',
] as const satisfies readonly (keyof FlightPrice)[];

/** Whether a record tells what is to be paid. Discounts and the agency's fee may be below zero, a total may not. */
export const isPrice = (price: Partial<FlightPrice> | null | undefined): boolean =>
  [price?.totalPrice, price?.totalPriceWithDisount].every(isPayable);

/** A price as it replaces the one before: what is not told of it is nothing, such as a code that was taken off. */
export function readPrice(sent: Partial<FlightPrice>): FlightPrice {
  const told = withoutNulls(pick(sent, serverPriceFields), ['promoCode', 'travelerType']);
  // Where nobody tells whether gift cards are taken, they are tried, but not asked for.
  return {
    ...noPrice,
    EnableGiftCard: undefined,
    ...told,
    CardFeeList: told.CardFeeList?.filter(Boolean) ?? [],
  };
}

/** For a traveller who asks for another price: what tells him that it did not come, unless he has left the fare by then. */
export const tellPriceNotLoaded = (): FlightThunk<(error: unknown) => void> => (_dispatch, getState) => {
  const isSameFare = noteContract(getState);
  return (error) => {
    logFailure('The new price was not taken in', error);
    if (isSameFare() && isInCheckout()) tellFailure('', globalThis.iLn.PaymentResources.NewPriceNotLoaded);
  };
};

const takePrice =
  (price: Partial<FlightPrice>): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: T.UPDATE_SERVERPRICE, payload: readPrice(price) });
    try {
      await dispatch(getAncillaryData());
    } catch (error) {
      // What was chosen is still booked, at the prices known before. Without it the traveller would accept too low a sum.
      logFailure('The add-ons were not loaded', error);
      await dispatch(updateAdditionalServicePrice());
    }
  };

/**
 * Takes in a new price of the fare, and what can be bought beside it at that price. While `isNewPriceAsked` says so, the price
 * that the traveller is asked to accept is completed by what was chosen before. Rejects when no price is told; the one before
 * stays.
 */
export const updatePriceDetails =
  (price: Partial<FlightPrice>, isNewPriceAsked = () => false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isTold = isPrice(price);
    if (isTold) await dispatch(takePrice(price));
    if (isNewPriceAsked()) dispatch({ type: T.UPDATE_NEW_PRICE, payload: selectExtrasDue(getState()) });
    if (!isTold) throw new Error('The service told no price');
  };
