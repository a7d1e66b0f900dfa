import { useEffect } from 'react';
import { rememberPerson } from '../../../common/person';
import { saveInSessionStorage } from '../../config/airStorage';
import { sessionValues } from '../../config/sessionValues';
import type { FlightState, FlightThunk } from '../../store';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { perStore } from '../../store/perStore';
import { presentContract } from '../contractNames';
import { type Bought, POINTS, RENTAL_CAR, readBoughtExtras } from '../extras/boughtExtras';
import { LostExtras, type NoticePlace } from '../extras/LostExtras';
import { isVerified } from '../steps';

type FormerCheckout = Bought & {
  /** Contract under which the fare was reopened. Empty until that contract is open. */
  contract: string;
  /** True if the fare was reopened for a changed party. */
  isOtherParty: boolean;
};

/** What was bought with a fare before the fare was reopened. */
export const formerCheckout = perStore<FormerCheckout>(() => ({
  contract: '',
  names: [],
  code: null,
  isOtherParty: false,
}));

/**
 * Notes what was bought with the current fare if `link` leads back to it, as after the end of a session. The fare then
 * reopens without these extras.
 */
export const rememberFormerExtras =
  (link: string, isSameTraveller?: () => boolean): FlightThunk =>
  (_dispatch, getState) => {
    if (!link || link !== selectPayment(getState()).deeplink) return;
    const former = { ...readBoughtExtras(getState, isSameTraveller), contract: '', isOtherParty: false };
    Object.assign(formerCheckout(getState), former);
  };

/** True if the next fare to open is the one whose extras were noted, under another contract. */
export function isFareReopened(getState: () => FlightState): boolean {
  const { names, contract } = formerCheckout(getState);
  return names.length > 0 && !contract;
}

const namesOf = (contract: string) => `selected_names_${contract}`;

/** Saves in the session what was bought with the current fare, for a return to the fare or an app restart. */
export const saveBoughtExtras = (): FlightThunk => (_dispatch, getState) => {
  const state = getState();
  if (!isVerified(selectPayment(state).verificationStatus) || state.airPayment.sent) return;
  void saveInSessionStorage(namesOf(presentContract(state)), readBoughtExtras(getState).names);
};

/**
 * Recalls what was bought when a fare is opened again, so that the traveller is told what is no longer available. A
 * fare chosen again from the results starts without extras: all are named, and the book button does not wait for them.
 */
export const recallBoughtExtras =
  (contract: string, isChosenAnew = false): FlightThunk =>
  (_dispatch, getState) => {
    const former = formerCheckout(getState);
    // The notes already made for this fare are not shown yet, and hold more, such as a promo code.
    if (!isChosenAnew && former.names.length && former.contract === contract && !former.lost) return;
    const kept = sessionValues.read<string[]>(namesOf(contract)) ?? [];
    // The list of cars itself reports a missing car. Points are applied again once the wallet is loaded.
    const isLost = (name: string) => name !== RENTAL_CAR && !(isChosenAnew && name === POINTS);
    const names = kept.filter(isLost);
    const noted = isChosenAnew ? { names: [], lost: { contract, names } } : { names, lost: undefined };
    Object.assign(former, {
      code: null,
      isOtherParty: false,
      contract,
      ...noted,
      isSameTraveller: rememberPerson(),
    });
  };

/** True if the fare included this extra before it was reopened. The extra returns if it is still sold. */
export const wasBoughtBefore = (getState: () => FlightState, name: string): boolean =>
  formerCheckout(getState).names.includes(name);

/** Lists what is no longer in the price since the fare was reopened or replaced a sold-out one. */
export function FormerExtras({ style }: NoticePlace) {
  const { getState } = useAppStore();
  const contract = useAppSelector(presentContract);
  const isReady = useAppSelector((state) => isVerified(selectPayment(state).verificationStatus));
  const former = formerCheckout(getState);
  useEffect(() => {
    if (isReady) former.contract ||= contract;
  }, [isReady, former, contract]);
  // After a refused booking, a recommended fare continues in the ordinary steps.
  if (former.contract && former.contract !== contract)
    return <LostExtras isPriceKnown={isReady} style={style} />;
  const text = former.isOtherParty ? globalThis.iLn.TravelerResources.PartyExtrasGone : undefined;
  return <LostExtras isPriceKnown={isReady} before={former} text={text} style={style} />;
}
