import { createSelector } from '@reduxjs/toolkit';
import { rememberPerson } from '../../../common/person';
import type { FlightState, FlightThunk } from '../../store';
import {
  selectContract,
  selectOptionalServices,
  selectPriceDetails,
  selectUpsell,
} from '../../store/payment/paymentSelectors';
import { currentContractName } from '../contractNames';
import { selectLedger } from '../price/ledger';
import { titleKeyOf } from '../price/panel/extraRowRules';
import { codeState } from '../price/promo/codeState';
import { isCodeShown } from '../price/promo/promoCodeRules';
import { lostExtrasState } from './lostExtrasState';

const texts = () => globalThis.iLn.PaymentResources;

/**
 * Returns the id of an extra: its kind, followed by the key of its text (the same in every language), its promo code,
 * or a name that is never translated, such as that of a brand.
 */
const extraId = (kind: 'text' | 'code' | 'own', what: string | null | undefined) =>
  what ? `${kind}:${what}` : '';
const textId = (text: keyof ReturnType<typeof texts>) => extraId('text', text);

/** Returns the title under which the price details list an extra. `name` is its id from `extraId`. */
export function titleOf(name: string): string {
  const [kind, what = ''] = name.split(/:(.*)/);
  if (kind === 'code') return `${texts().PromoCodePlaceholder2} ${what}`;
  return kind === 'text' ? String(texts()[what as keyof ReturnType<typeof texts>]) : what;
}

export const SEATS = textId('Seats');
export const BAGS = textId('Baggage');
export const RENTAL_CAR = textId('CarPriceDetails');
export const POINTS = textId('KestrovaPoints');
export const TRAVEL_PROTECTION = extraId('text', titleKeyOf('Insurance'));

/** Ids of everything bought with the fare, and of the code and points that lower the price. */
export const selectExtras = createSelector(
  [selectLedger, selectOptionalServices, selectPriceDetails],
  ({ seats, bags, protection, hotel, carNow, carDesk, points }, services, { flightPrice }): string[] => {
    const chosen = services?.filter(({ Selected }) => Selected) ?? [];
    const { couponlocatorKey, promoCode } = flightPrice;
    return [
      seats > 0 ? SEATS : '',
      bags > 0 ? BAGS : '',
      protection > 0 ? extraId('own', 'Pellmora') : '',
      ...chosen.map(({ ServiceType }) => extraId('text', titleKeyOf(ServiceType))),
      hotel > 0 ? textId('HotelPrice') : '',
      carNow + carDesk > 0 ? RENTAL_CAR : '',
      couponlocatorKey ? extraId('code', promoCode) : '',
      !couponlocatorKey && isCodeShown(flightPrice) ? textId('GiftCard') : '',
      points > 0 ? POINTS : '',
    ].filter(Boolean);
  },
);

/**
 * Extras as in `selectExtras`, plus the fare's brands. An upgrade counts as lost unless the next fare has the same
 * brand.
 */
export const selectExtrasAndBrands = createSelector(
  [selectExtras, selectContract],
  (extras, contract): string[] => {
    const flights = contract?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
    const brands = new Set(flights.flatMap(({ CurrentBrandName }) => CurrentBrandName || []));
    return [...extras, ...[...brands].map((brand) => extraId('own', brand))];
  },
);

/** A promo code, or a gift card with the email address it was sent to. */
export type UsedCode = {
  code: string;
  email: string | null;
  isSameTraveller: () => boolean;
  /** Last contract on which the code was tried after the fare was replaced. */
  triedOn?: string;
};

/** What was bought with a fare before the fare was replaced, reopened or changed to another brand. */
export type BoughtExtras = {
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
): BoughtExtras {
  const { flightPrice } = selectPriceDetails(state);
  const code = flightPrice.couponlocatorKey ? flightPrice.promoCode : flightPrice.giftCardCode;
  const { giftCards } = codeState(getState);
  const isUsed = isCodeShown(flightPrice) && code;
  return {
    names: selectUpsell(state).isFareUpgraded ? selectExtrasAndBrands(state) : selectExtras(state),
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
  const lostState = lostExtrasState(getState);
  const contract = currentContractName(getState());
  const { lost } = lostState.lostWithBrand;
  const before = lost?.contract === contract ? lost.names : [];
  const newlyLost = selectExtras(getState()).filter((name) => name === SEATS || name === BAGS);
  const names = [...new Set([...before, ...newlyLost])];
  lostState.lostWithBrand = { contract, names, code: null, isSameTraveller: rememberPerson() };
};
