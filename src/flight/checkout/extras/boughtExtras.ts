import { createSelector } from '@reduxjs/toolkit';
import { rememberPerson } from '../../../common/person';
import type { FlightState, FlightThunk } from '../../store';
import {
  selectContract,
  selectOptionalServices,
  selectPriceDetails,
  selectUpsell,
} from '../../store/payment/paymentSelectors';
import { presentContract } from '../contractNames';
import { selectLedger } from '../price/ledger';
import { titleTextOf } from '../price/panel/extraRowRules';
import { codeState } from '../price/promo/codeState';
import { isCodeShown } from '../price/promo/promoCodeRules';
import { goneExtras } from './goneExtras';

const texts = () => globalThis.iLn.PaymentResources;

/**
 * Returns the id of an extra: the key of its text, which is the same in every language, a promo code, or a name of its
 * own.
 */
const nameOf = (kind: 'text' | 'code' | 'own', what: string | null | undefined) =>
  what ? `${kind}:${what}` : '';
const named = (text: keyof ReturnType<typeof texts>) => nameOf('text', text);

/** Returns the title under which the price details list an extra. `name` is its id from `nameOf`. */
export function titleOf(name: string): string {
  const [kind, what = ''] = name.split(/:(.*)/);
  if (kind === 'code') return `${texts().PromoCodePlaceholder2} ${what}`;
  return kind === 'text' ? String(texts()[what as keyof ReturnType<typeof texts>]) : what;
}

export const SEATS = named('Seats');
export const BAGS = named('Baggage');
export const RENTAL_CAR = named('CarPriceDetails');
export const POINTS = named('KestrovaPoints');
export const TRAVEL_PROTECTION = nameOf('text', titleTextOf('Insurance'));

/** Ids of everything bought with the fare, and of the code and points that lower the price. */
export const selectExtras = createSelector(
  [selectLedger, selectOptionalServices, selectPriceDetails],
  ({ seats, bags, protection, hotel, carNow, carDesk, points }, services, { flightPrice }): string[] => {
    const chosen = services?.filter(({ Selected }) => Selected) ?? [];
    const { couponlocatorKey, promoCode } = flightPrice;
    return [
      seats > 0 ? SEATS : '',
      bags > 0 ? BAGS : '',
      protection > 0 ? nameOf('own', 'Pellmora') : '',
      ...chosen.map(({ ServiceType }) => nameOf('text', titleTextOf(ServiceType))),
      hotel > 0 ? named('HotelPrice') : '',
      carNow + carDesk > 0 ? RENTAL_CAR : '',
      couponlocatorKey ? nameOf('code', promoCode) : '',
      !couponlocatorKey && isCodeShown(flightPrice) ? named('GiftCard') : '',
      points > 0 ? POINTS : '',
    ].filter(Boolean);
  },
);

/**
 * Extras as in `selectExtras`, plus the fare's brands. An upgrade counts as lost unless the next fare has the same
 * brand.
 */
export const selectIncluded = createSelector([selectExtras, selectContract], (extras, contract): string[] => {
  const flights = contract?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  const brands = new Set(flights.flatMap(({ CurrentBrandName }) => CurrentBrandName || []));
  return [...extras, ...[...brands].map((brand) => nameOf('own', brand))];
});

/** A promo code, or a gift card with the email address it was sent to. */
export type UsedCode = {
  code: string;
  email: string | null;
  isSameTraveller: () => boolean;
  /** Last contract on which the code was tried after the fare was replaced. */
  triedOn?: string;
};

/** What was bought with a fare that another fare has replaced. */
export type Bought = {
  names: readonly string[];
  /** Code to carry over to the next fare. Only the traveller who entered it may use it. */
  code: UsedCode | null;
  isSameTraveller?: () => boolean;
  /** Extras that the latest replacement fare came without. Extras removed from that fare later do not count as lost. */
  lost?: { contract: string; names: readonly string[] };
};

export function readBoughtExtras(
  getState: () => FlightState,
  isSameTraveller = rememberPerson(),
  state: FlightState = getState(),
): Bought {
  const { flightPrice } = selectPriceDetails(state);
  const code = flightPrice.couponlocatorKey ? flightPrice.promoCode : flightPrice.giftCardCode;
  const { giftCards } = codeState(getState);
  const isUsed = isCodeShown(flightPrice) && code;
  return {
    names: selectUpsell(state).isFareUpgraded ? selectIncluded(state) : selectExtras(state),
    code: isUsed ? { code, email: giftCards.get(code.toUpperCase()) ?? null, isSameTraveller } : null,
    isSameTraveller,
    lost: undefined,
  };
}

/**
 * Records the chosen bags and seats that are lost when the brand changes, since each brand has its own. Call this
 * before they are removed.
 */
export const recordExtrasLostWithBrand = (): FlightThunk => (_dispatch, getState) => {
  const extrasGone = goneExtras(getState);
  const contract = presentContract(getState());
  const { lost } = extrasGone.lostWithBrand;
  const before = lost?.contract === contract ? lost.names : [];
  const gone = selectExtras(getState()).filter((name) => name === SEATS || name === BAGS);
  const names = [...new Set([...before, ...gone])];
  extrasGone.lostWithBrand = { contract, names, code: null, isSameTraveller: rememberPerson() };
};
