import { commonInitialState } from '../frame/commonState';
import { createTripsReducer } from '../frame/createTripsReducer';
import { PurchaseActionTypes as types } from './purchaseActions';

export type PurchaseState = {
  /** The answers of all purchases of the last press. */
  purchaseResult?: Partial<
    Record<'baggageResponse' | 'ancillaryResponse' | 'seatBookResponse' | 'tripAddResponse', unknown>
  >;
  purchaseLoader: boolean;
  purchaseError?: string;
};

const outcome = (changes: Partial<PurchaseState>): PurchaseState => ({
  purchaseResult: undefined,
  purchaseLoader: false,
  purchaseError: undefined,
  ...changes,
});

export const PurchaseReducer = createTripsReducer<PurchaseState>(
  { ...commonInitialState, ...outcome({}) },
  {
    [types.PURCHASE_FROM_CART_REQUEST]: () => outcome({ purchaseLoader: true }),
    [types.PURCHASE_FROM_CART_SUCCESS]: (purchaseResult) => outcome({ purchaseResult }),
    [types.PURCHASE_FROM_CART_FAILED]: ({ error }) => outcome({ purchaseError: error }),
  },
);
