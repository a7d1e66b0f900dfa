import { createSelector } from '@reduxjs/toolkit';
import { notePerson } from '../../../common/person';
import type { FlightState, FlightThunk } from '../../store';
import {
  selectContract,
  selectOptionalServices,
  selectPriceDetails,
  selectUpsell,
} from '../../store/payment/paymentSelectors';
import { bookingLife } from '../bookingLife';
import { presentContract } from '../contractNames';
import { selectLedger } from '../price/ledger';
import { renderTitle } from '../price/panel/extraRowRules';
import { isCodeShown } from '../price/promo/promoCodeRules';

/** What is bought beside the fare, as the price names it. */
export const selectExtras = createSelector(
  [selectLedger, selectOptionalServices, selectPriceDetails],
  ({ seats, bags, protection, hotel, carNow, carDesk }, services, { flightPrice }): string[] => {
    const t = globalThis.iLn.PaymentResources;
    const chosen = services?.filter(({ Selected }) => Selected) ?? [];
    const { couponlocatorKey, promoCode } = flightPrice;
    return [
      seats > 0 ? t.Seats : '',
      bags > 0 ? t.Baggage : '',
      protection > 0 ? 'Pellmora' : '',
      ...chosen.map(({ ServiceType }) => renderTitle(ServiceType)),
      hotel > 0 ? t.HotelPrice : '',
      carNow + carDesk > 0 ? t.CarPriceDetails : '',
      couponlocatorKey ? `${t.PromoCodePlaceholder2} ${promoCode}` : '',
      !couponlocatorKey && isCodeShown(flightPrice) ? t.GiftCard : '',
    ].filter(Boolean);
  },
);

/** With the fare's brands: an upgrade is lost unless the next fare comes with the same. */
export const selectIncluded = createSelector([selectExtras, selectContract], (extras, contract): string[] => {
  const flights = contract?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  return [...extras, ...new Set(flights.flatMap(({ CurrentBrandName }) => CurrentBrandName || []))];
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
  /** Whether whoever chose it is there. */
  isHere?: () => boolean;
  /** What the last of those fares came without. What is taken off it later is no loss. */
  lost?: { contract: string; names: readonly string[] };
};

export function noteBought(getState: () => FlightState, isHere = notePerson()): Bought {
  const state = getState();
  const { flightPrice } = selectPriceDetails(state);
  const code = flightPrice.couponlocatorKey ? flightPrice.promoCode : flightPrice.giftCardCode;
  const email = bookingLife(getState).giftCardEmail;
  const isUsed = isCodeShown(flightPrice) && code;
  return {
    names: selectUpsell(state).isFareUpgraded ? selectIncluded(state) : selectExtras(state),
    code: isUsed ? { code, email, isHere } : null,
    isHere,
    lost: undefined,
  };
}

/** Each brand of a fare has bags and seats of its own: call it before those of the one that is left are taken out. */
export const noteLostWithBrand = (): FlightThunk => (_dispatch, getState) => {
  const { Seats, Baggage } = globalThis.iLn.PaymentResources;
  const life = bookingLife(getState);
  const contract = presentContract(getState());
  const before = life.lostWithBrand.contract === contract ? life.lostWithBrand.names : [];
  const gone = selectExtras(getState()).filter((name) => name === Seats || name === Baggage);
  const names = [...new Set([...before, ...gone])];
  life.lostWithBrand = { contract, names, code: null, isHere: notePerson(), lost: { contract, names } };
};
