import { useEffect } from 'react';
import { notePerson } from '../../../common/person';
import { saveInSessionStorage } from '../../config/airStorage';
import { sessionValues } from '../../config/sessionValues';
import type { FlightState, FlightThunk } from '../../store';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { perStore } from '../../store/perStore';
import { presentContract } from '../contractNames';
import { type Bought, noteBought, POINTS, RENTAL_CAR } from '../extras/boughtExtras';
import { LostExtras, type NoticePlace } from '../extras/LostExtras';
import { isVerified } from '../steps';

type FormerCheckout = Bought & {
  /** The contract that took its place; empty until that is open. */
  contract: string;
  /** Another party travels; else a session has ended. */
  isOtherParty: boolean;
};

/** What was bought beside a fare before it was opened anew. */
export const formerCheckout = perStore<FormerCheckout>(() => ({
  contract: '',
  names: [],
  code: null,
  isOtherParty: false,
}));

/** After the end of a session a link leads back to the same fare, without what was bought beside it. */
export const noteFormerExtras =
  (link: string, isHere?: () => boolean): FlightThunk =>
  (_dispatch, getState) => {
    if (!link || link !== selectPayment(getState()).deeplink) return;
    const former = { ...noteBought(getState, isHere), contract: '', isOtherParty: false };
    Object.assign(formerCheckout(getState), former);
  };

/** Whether the fare that opens next is the one that stands there, under another contract. */
export function isOpenedAnew(getState: () => FlightState): boolean {
  const { names, contract } = formerCheckout(getState);
  return names.length > 0 && !contract;
}

const namesOf = (contract: string) => `selected_names_${contract}`;

/** Notes in the session what was bought beside the open fare, for a return to it, also after a new start of the app. */
export const keepBought = (): FlightThunk => (_dispatch, getState) => {
  const state = getState();
  if (!isVerified(selectPayment(state).verificationStatus) || state.airPayment.sent) return;
  void saveInSessionStorage(namesOf(presentContract(state)), noteBought(getState).names);
};

/**
 * The fare is opened once more: what of it the services have dropped meanwhile will be named. When it is chosen among the
 * results, it begins without its extras: those are named too, and no press waits for them.
 */
export const recallBought =
  (contract: string, isChosenAnew = false): FlightThunk =>
  (_dispatch, getState) => {
    const former = formerCheckout(getState);
    // What was noted for this fare is not shown yet, and holds more, such as a code.
    if (!isChosenAnew && former.names.length && former.contract === contract && !former.lost) return;
    const kept = sessionValues.read<string[]>(namesOf(contract)) ?? [];
    // The list of cars tells by itself that one is gone. Points are taken off anew, once the wallet is known.
    const isLost = (name: string) => name !== RENTAL_CAR && !(isChosenAnew && name === POINTS);
    const names = kept.filter(isLost);
    const noted = isChosenAnew ? { names: [], lost: { contract, names } } : { names, lost: undefined };
    Object.assign(former, { code: null, isOtherParty: false, contract, ...noted, isHere: notePerson() });
  };

/** Whether the fare had it before it was opened anew: it comes back, as far as it is still sold. */
export const isAwaited = (getState: () => FlightState, name: string): boolean =>
  formerCheckout(getState).names.includes(name);

/** Tells what is no longer in the price since the fare was opened anew, or took the place of one that sold out. */
export function FormerExtras({ style }: NoticePlace) {
  const { getState } = useAppStore();
  const contract = useAppSelector(presentContract);
  const isReady = useAppSelector((state) => isVerified(selectPayment(state).verificationStatus));
  const former = formerCheckout(getState);
  useEffect(() => {
    if (isReady) former.contract ||= contract;
  }, [isReady, former, contract]);
  // A refused booking leads from the page of a recommended fare to the ordinary steps.
  if (former.contract && former.contract !== contract)
    return <LostExtras isPriceKnown={isReady} style={style} />;
  const text = former.isOtherParty ? globalThis.iLn.TravelerResources.PartyExtrasGone : undefined;
  return <LostExtras isPriceKnown={isReady} before={former} text={text} style={style} />;
}
