import pick from 'lodash/pick';
import { withoutNulls } from '../../../common/http/withoutNulls';
import { logFailure } from '../../../common/safeLog';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { type FlightPrice, flightPrice as noPrice } from '../../store/payment/priceDetails';
import { showFailure } from '../../ui/showFailure';
import { isInCheckout } from '../checkoutRoutes';
import { rememberContract } from '../contractNames';
import { getAncillaryData } from '../extras/loadExtras';
import { selectExtrasDue } from './ledger';
import { updateAdditionalServicePrice } from './lines';
import { isPayable } from './money';

/** Fields that the app keeps from a price record, whichever service sends it. */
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

/** True if a record contains the totals to pay. Discounts and the agency's fee may be negative, but a total may not. */
export const isPrice = (price: Partial<FlightPrice> | null | undefined): boolean =>
  [price?.totalPrice, price?.totalPriceWithDisount].every(isPayable);

/**
 * Returns the record as a complete price that replaces the previous one. Missing fields are reset, for example after a
 * code was removed.
 */
export function readPrice(sent: Partial<FlightPrice>): FlightPrice {
  const received = withoutNulls(pick(sent, serverPriceFields), ['promoCode', 'travelerType']);
  // If the service does not say whether gift cards are accepted, they can be tried, but the field does not mention
  // them.
  return {
    ...noPrice,
    EnableGiftCard: undefined,
    ...received,
    CardFeeList: received.CardFeeList?.filter(Boolean) ?? [],
  };
}

/**
 * Returns an error handler for a price that the traveller requested. The handler tells them that the price was not
 * loaded, unless they have left the fare.
 */
export const createPriceErrorHandler = (): FlightThunk<(error: unknown) => void> => (_dispatch, getState) => {
  const isSameFare = rememberContract(getState);
  return (error) => {
    logFailure('Failed to load the new price', error);
    if (isSameFare() && isInCheckout()) showFailure('', globalThis.iLn.PaymentResources.NewPriceNotLoaded);
  };
};

const applyPrice =
  (price: Partial<FlightPrice>): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: T.UPDATE_SERVERPRICE, payload: readPrice(price) });
    try {
      await dispatch(getAncillaryData());
    } catch (error) {
      // The chosen add-ons are still booked, at their previous prices. Without them, the traveller would accept a total
      // that is too low.
      logFailure('The add-ons were not loaded', error);
      await dispatch(updateAdditionalServicePrice());
    }
  };

/**
 * Stores a new price of the fare, and loads the add-ons available at that price. If `isNewPriceAsked` returns true,
 * adds the extras chosen earlier to the new price that the traveller is asked to accept. Rejects if the record contains
 * no total, and then keeps the previous price.
 */
export const updatePriceDetails =
  (price: Partial<FlightPrice>, isNewPriceAsked = () => false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const hasPrice = isPrice(price);
    if (hasPrice) await dispatch(applyPrice(price));
    if (isNewPriceAsked()) dispatch({ type: T.UPDATE_NEW_PRICE, payload: selectExtrasDue(getState()) });
    if (!hasPrice) throw new Error('The service returned no price');
  };
