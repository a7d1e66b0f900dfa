/*
 * Builds the body of the request that buys the extras in a transaction's cart. The cart supplies
 * the chosen categories and the trips state supplies the offer, so both must be filled before the
 * call. Each category is looked up in the offer for its product ids and prices. The bundle flag is
 * worked out once and returned beside the body, so the caller and the request agree on it.
 */
import { encodeRecord } from '../../../common/http/encodeRecord';
import type { MaybeTransactionId } from '../records/confirmationTrip';
import { getTripAddExtrasDetailsSelector } from '../state/tripsSelectors';
import { tripsState } from '../state/tripsState';
import { ANCILLARY_BOOKING_MEDIUM, PaymentTypeSelection } from '../vocabulary/payments';
import { checkIfTripAddBundleSelected, getTripAddItemsFromCartList } from './tripAddCart';
import { getTripAddCategoryDetails } from './tripAddOffer';

export function getTripAddBundleForPurchaseRequest(id?: MaybeTransactionId, paxIds?: readonly string[]) {
  const offer = getTripAddExtrasDetailsSelector(tripsState());
  return {
    BundleId: offer?.BundleId,
    IsBundle: checkIfTripAddBundleSelected(id, offer),
    Products: getTripAddItemsFromCartList(id).map(({ tripAddCategory }) => {
      const product = getTripAddCategoryDetails(offer, tripAddCategory);
      return {
        ProductId: product.ProductId,
        ProductCategory: product.ProductCategory,
        ProductName: product.ProductName,
        Pricing: product.Pricing,
        BundlePricing: product.BundledPricing,
        TotalProductPrice: product.TotalPrice,
        TotalProductBundlePrice: product.TotalBundlePrice,
        Quantity: 1,
        PaxIds: paxIds,
      };
    }),
  };
}

type TripAddPurchase = {
  transactionId?: MaybeTransactionId;
  engineId?: number;
  paxIds?: readonly string[];
};

/**
 * Returns the body of the purchase request, with card details only for a new card, and whether it buys the whole
 * bundle.
 */
export function getTripAddPurchaseRequestBody(
  paymentType: number | string | undefined,
  newCard: object | null | undefined,
  amount: number | undefined,
  purchase?: TripAddPurchase | null,
) {
  const { transactionId, engineId, paxIds } = purchase ?? {};
  const Bundles = getTripAddBundleForPurchaseRequest(transactionId, paxIds);
  const requestBody = {
    TransactionId: transactionId,
    RequestSource: ANCILLARY_BOOKING_MEDIUM.SERVICE_MODE_PAGE,
    Engine: engineId,
    Bundles,
  };
  // The payment type may arrive as text: "2" counts as a new card just like 2, while undefined
  // becomes NaN and matches no type.
  const isNewCard = Number(paymentType) === PaymentTypeSelection.NEW_CARD;
  // `Amount` follows the spread so that it replaces an amount already in the card record. A null
  // or undefined card spreads to nothing, which leaves `Amount` as the only field.
  return {
    requestBody: isNewCard
      ? { ...requestBody, CCDetails: encodeRecord({ ...newCard, Amount: amount }) }
      : requestBody,
    purchasedAsBundle: Bundles.IsBundle,
  };
}
