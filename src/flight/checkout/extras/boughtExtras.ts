import { createSelector } from '@reduxjs/toolkit';
import { notePerson } from '../../../common/person';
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

/** What is bought is known by the name of its text, which stays when the language changes, or by a name of its own. */
const nameOf = (kind: 'text' | 'code' | 'own', what: string | null | undefined) =>
  what ? `${kind}:${what}` : '';
const named = (text: keyof ReturnType<typeof texts>) => nameOf('text', text);

/** What the price calls it. */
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

/** The names of what is bought beside the fare, and of the points that pay for it. */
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

/** With the fare's brands: an upgrade is lost unless the next fare comes with the same. */
export const selectIncluded = createSelector([selectExtras, selectContract], (extras, contract): string[] => {
  const flights = contract?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  const brands = new Set(flights.flatMap(({ CurrentBrandName }) => CurrentBrandName || []));
  return [...extras, ...[...brands].map((brand) => nameOf('own', brand))];
});

/** A promo code, or a gift card with the address that it was sent to. */
export type UsedCode = {
  code: string;
  email: string | null;
  isHere: () => boolean;
  /** The last contract that it was carried over to. */
  triedOn?: string;
};

/** What was bought beside a fare that another one takes the place of. */
export type Bought = {
  names: readonly string[];
  /** Counts for the next fare too; nobody else may use it. */
  code: UsedCode | null;
  /** Whether the traveller who chose it is there. */
  isHere?: () => boolean;
  /** What the last of those fares came without. What is taken off it later is no loss. */
  lost?: { contract: string; names: readonly string[] };
};

export function noteBought(
  getState: () => FlightState,
  isHere = notePerson(),
  state: FlightState = getState(),
): Bought {
  const { flightPrice } = selectPriceDetails(state);
  const code = flightPrice.couponlocatorKey ? flightPrice.promoCode : flightPrice.giftCardCode;
  const { giftCards } = codeState(getState);
  const isUsed = isCodeShown(flightPrice) && code;
  return {
    names: selectUpsell(state).isFareUpgraded ? selectIncluded(state) : selectExtras(state),
    code: isUsed ? { code, email: giftCards.get(code.toUpperCase()) ?? null, isHere } : null,
    isHere,
    lost: undefined,
  };
}

/** Each brand of a fare has bags and seats of its own: call it before those of the one that is left are taken out. */
export const noteLostWithBrand = (): FlightThunk => (_dispatch, getState) => {
  const extrasGone = goneExtras(getState);
  const contract = presentContract(getState());
  const { lost } = extrasGone.lostWithBrand;
  const before = lost?.contract === contract ? lost.names : [];
  const gone = selectExtras(getState()).filter((name) => name === SEATS || name === BAGS);
  const names = [...new Set([...before, ...gone])];
  extrasGone.lostWithBrand = { contract, names, code: null, isHere: notePerson() };
};
