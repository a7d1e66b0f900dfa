import type { UnknownAction } from 'redux';
import type { Currency } from '../../platform/globals';
import type { CarDealsResponse, CarVerification } from '../carRecords';
import { carActionTypes as T } from './actions';

export type CarOffers = {
  carLoader: boolean;
  cars: CarDealsResponse | null;
  carError: string | null;
  verifyCarLoader: boolean;
  verifyCar: CarVerification | null;
  verifyCarError: string | null;
  /** Why the last verification failed: true if the car is no longer available, false if the request itself failed. */
  isCarGone: boolean;
  /** Id of the last search for cars (`conversationOf`). Each fare has its own. */
  conversationId: string | null;
};

const initialState: CarOffers = {
  carLoader: false,
  cars: null,
  carError: null,
  verifyCarLoader: false,
  verifyCar: null,
  verifyCarError: null,
  isCarGone: false,
  conversationId: null,
};

type Payload = {
  cars?: CarDealsResponse;
  error?: string;
  verifyCar?: CarVerification;
  isCarGone?: boolean;
  conversationId?: string;
  selectedCurrency?: Currency;
};
type CarAction = UnknownAction & { payload?: Payload };

/** Returns the changes of an action, or undefined if it is not about cars. */
function changesOf({ type, payload = {} }: CarAction): Partial<CarOffers> | undefined {
  const { cars = null, error = null, verifyCar = null, isCarGone = false, conversationId = null } = payload;
  const loadEnded = { carLoader: false, verifyCarError: null };
  switch (type) {
    case T.FETCH_CAR_DEALS:
      return { carLoader: true, carError: null, verifyCarError: null, conversationId };
    case T.UPDATE_CAR_DEALS:
      return { ...loadEnded, cars, carError: null };
    case T.FAILED_CAR_DEALS:
      return { ...loadEnded, cars: null, carError: error };
    case T.VERIFY_CAR_DEAL_REQUEST:
      return { verifyCarLoader: true, verifyCarError: null };
    case T.VERIFY_CAR_DEAL_SUCCESS:
      return { verifyCarLoader: false, verifyCar, verifyCarError: null };
    case T.VERIFY_CAR_DEAL_FAILURE:
      return { verifyCarLoader: false, verifyCar: null, verifyCarError: error, isCarGone };
    case T.DROP_CAR_VERIFICATION:
      return { verifyCarLoader: false };
    case T.REMOVE_CAR_DEAL:
      return { verifyCar: null };
    case T.RESET_CARS:
      return initialState;
    default:
      return undefined;
  }
}

function CarReducer(state = initialState, action: CarAction): CarOffers {
  const changes = changesOf(action);
  return changes ? { ...state, ...changes } : state;
}

type CurrencyState = { selectedCurrency: Currency | null };

function CurrencyReducer(
  state: CurrencyState = { selectedCurrency: null },
  action: CarAction,
): CurrencyState {
  if (action.type !== T.SET_SELECTED_CURRENCY) return state;
  return { selectedCurrency: action.payload?.selectedCurrency ?? null };
}

export const rootReducer = { CarReducer, CurrencyReducer };
export type CarState = { CarReducer: CarOffers; CurrencyReducer: CurrencyState };
