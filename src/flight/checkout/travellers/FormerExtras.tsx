import { useEffect } from 'react';
import { rememberPerson } from '../../../common/person';
import { saveInSessionStorage } from '../../config/airStorage';
import { sessionValues } from '../../config/sessionValues';
import type { FlightState, FlightThunk } from '../../store';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { perStore } from '../../store/perStore';
import { currentContractName } from '../contractNames';
import { type BoughtExtras, POINTS, RENTAL_CAR, readBoughtExtras } from '../extras/boughtExtras';
import { LostExtras, type NoticePlace } from '../extras/LostExtras';
import { isVerified } from '../steps';

type FormerCheckout = BoughtExtras & {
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
 * Notes what was bought with the current fare if `link` leads back to it, as after the end of a session. When the fare
 * reopens, the traveller is told which of these extras are missing.
 */
export const rememberFormerExtras =
  (link: string, isSameTraveller?: () => boolean): FlightThunk =>
  (_dispatch, getState) => {
    if (!link || link !== selectPayment(getState()).deeplink) return;
    const former = { ...readBoughtExtras(getState, isSameTraveller), contract: '', isOtherParty: false };
    Object.assign(formerCheckout(getState), former);
  };

/** True if the next fare to open is the one whose extras were recorded, under another contract. */
export function isFareReopened(getState: () => FlightState): boolean {
  const { names, contract } = formerCheckout(getState);
  return names.length > 0 && !contract;
}

const namesKey = (contract: string) => `selected_names_${contract}`;

/** Saves in the session what was bought with the current fare, for a return to the fare or an app restart. */
export const saveBoughtExtras = (): FlightThunk => (_dispatch, getState) => {
  const state = getState();
  if (!isVerified(selectPayment(state).verificationStatus) || state.airPayment.sent) return;
  void saveInSessionStorage(namesKey(currentContractName(state)), readBoughtExtras(getState).names);
};

/**
 * Recalls what was bought when a fare is opened again, so that the traveller is told what is no longer available. A
 * fare chosen again from the results starts without its services and protection, which are then named. The book button
 * does not wait for its seats, bags and points.
 */
export const loadBoughtExtras =
  (contract: string, isChosenAgain = false): FlightThunk =>
  (_dispatch, getState) => {
    const former = formerCheckout(getState);
    // The extras already recorded for this fare have not been shown yet, and the record holds more, such as a promo
    // code.
    if (!isChosenAgain && former.names.length && former.contract === contract && !former.lost) return;
    const savedNames = sessionValues.read<string[]>(namesKey(contract)) ?? [];
    // The list of cars itself reports a missing car. Points are applied again once the wallet is loaded.
    const isLost = (name: string) => name !== RENTAL_CAR && !(isChosenAgain && name === POINTS);
    const names = savedNames.filter(isLost);
    const record = isChosenAgain ? { names: [], lost: { contract, names } } : { names, lost: undefined };
    Object.assign(former, {
      code: null,
      isOtherParty: false,
      contract,
      ...record,
      isSameTraveller: rememberPerson(),
    });
  };

/** True if the fare included this extra before it was reopened. The extra returns if it is still sold. */
export const wasBoughtBefore = (getState: () => FlightState, name: string): boolean =>
  formerCheckout(getState).names.includes(name);

/** Lists what is no longer in the price since the fare was reopened or replaced a sold-out one. */
export function FormerExtras({ style }: NoticePlace) {
  const { getState } = useAppStore();
  const contract = useAppSelector(currentContractName);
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
