import { isAnotherPerson } from '../../common/person';
import { currencyOfSite } from '../config/chosenCurrency';
import { createReducer } from './reducers';
import type { Currency } from './types';

export type CurrencyDetails = { currencies: Currency[] | null; selectedCurrency: Currency };

/** Signed-in user, as returned by the host or the sign-in service. */
export type UserDetails = {
  Email?: string;
  email?: string;
  FirstName?: string;
  LastName?: string;
  /** Id of the member, 0 or more. May be missing although a user is signed in. */
  PersonId?: number;
  Pguid?: string;
  loyaltyData?: { CurrentTierStatus?: string; TotalPoint?: number };
};

export type UserSessionData = { email: string | null };

export const currencyActionTypes = Object.freeze({ UPDATE_CURRENCY: 'UPDATE_CURRENCY' } as const);
export const userActionTypes = Object.freeze({
  LOGIN_USER: 'LOGIN_USER',
  LOGOUT_USER: 'LOGOUT_USER',
} as const);
export const sessionActionTypes = Object.freeze({ UPDATE_USER_EMAIL: 'UPDATE_USER_EMAIL' } as const);

export const { UPDATE_CURRENCY } = currencyActionTypes;
export const { LOGIN_USER, LOGOUT_USER } = userActionTypes;
export const { UPDATE_USER_EMAIL } = sessionActionTypes;

export const currencyInitialState = currencyOfSite();

export const currencyReducer = createReducer<CurrencyDetails>(
  { currencies: null, selectedCurrency: currencyInitialState },
  {
    [UPDATE_CURRENCY]: (state, payload: CurrencyDetails) => {
      globalThis.currencyUpdateCallback?.(payload);
      return { ...state, currencies: payload.currencies, selectedCurrency: payload.selectedCurrency };
    },
  },
);

export const userReducer = createReducer<UserDetails | null>(
  null,
  {
    [LOGIN_USER]: (user, { userLogin }: { userLogin: UserDetails }) =>
      isAnotherPerson(user, userLogin) ? userLogin : { ...user, ...userLogin },
    [LOGOUT_USER]: () => null,
  },
  { payloadOf: (action) => action },
);

export const userSessionReducer = createReducer<UserSessionData>(
  { email: null },
  { [UPDATE_USER_EMAIL]: (state, email: string) => ({ ...state, email }) },
);

type Mounted = {
  userDetails: UserDetails | null;
  currencyDetails: CurrencyDetails;
  userSessionData: UserSessionData;
};

/**
 * True for members of the two highest tiers, who pay less for changes. The tiers have the same names in the services
 * and in the texts.
 */
export function isGoldOrPlatinumUser(
  user: UserDetails | null | undefined,
  { PlatinumTier, Gold }: { PlatinumTier?: string; Gold?: string },
): boolean {
  const tier = user?.loyaltyData?.CurrentTierStatus;
  return Boolean(tier) && (tier === PlatinumTier || tier === Gold);
}

export const selectUser = (state: Pick<Mounted, 'userDetails'>) => state.userDetails;
export const selectIsSignedIn = (state: Pick<Mounted, 'userDetails'>) => Boolean(state.userDetails);
export const selectCurrency = (state: Pick<Mounted, 'currencyDetails'>) =>
  state.currencyDetails.selectedCurrency;
