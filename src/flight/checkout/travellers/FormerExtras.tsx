import { useEffect } from 'react';
import type { FlightThunk } from '../../store';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { perStore } from '../../store/perStore';
import { presentContract } from '../contractNames';
import { type Bought, noteBought } from '../extras/boughtExtras';
import { LostExtras } from '../extras/LostExtras';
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
export const isOpenedAnew = (): FlightThunk<boolean> => (_dispatch, getState) => {
  const { names, contract } = formerCheckout(getState);
  return names.length > 0 && !contract;
};

/** Tells what is no longer in the price since the fare was opened anew, or took the place of one that sold out. */
export function FormerExtras() {
  const { getState } = useAppStore();
  const contract = useAppSelector(presentContract);
  const isReady = useAppSelector((state) => isVerified(selectPayment(state).verificationStatus));
  const former = formerCheckout(getState);
  useEffect(() => {
    if (isReady) former.contract ||= contract;
  }, [isReady, former, contract]);
  if (former.contract && former.contract !== contract) return <LostExtras isPriceKnown={isReady} />;
  const text = former.isOtherParty ? globalThis.iLn.TravelerResources.PartyExtrasGone : undefined;
  return <LostExtras isPriceKnown={isReady} before={former} text={text} />;
}
