import pick from 'lodash/pick';
import { logFailure } from '../../../common/safeLog';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { FlightPrice } from '../../store/payment/priceDetails';
import { getAncillaryData } from '../extras/loadExtras';
import { selectExtrasDue } from './ledger';
import { updateAdditionalServicePrice } from './lines';

/** What the app keeps of a price record, whichever service sends it. */
export const serverPriceFields = [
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

/**
 * Takes in a new price of the fare, and what can be bought beside it at that price. `addToNewPrice` completes the price
 * that the traveller is asked to accept by what was chosen before.
 */
export const updatePriceDetails =
  (price: Partial<FlightPrice>, addToNewPrice = false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch({ type: T.UPDATE_SERVERPRICE, payload: pick(price, serverPriceFields) });
    try {
      await dispatch(getAncillaryData());
    } catch (error) {
      // What was chosen is still booked, at the prices known before. Without it the traveller would accept too low a sum.
      logFailure('The add-ons were not loaded', error);
      await dispatch(updateAdditionalServicePrice());
    }
    if (addToNewPrice) dispatch({ type: T.UPDATE_NEW_PRICE, payload: selectExtrasDue(getState()) });
  };
