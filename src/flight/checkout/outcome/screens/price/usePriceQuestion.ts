import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { alertDialog } from '../../../../../platform/alertDialog';
import type { FlightThunk } from '../../../../store';
import { selectMidScreen } from '../../../../store/bookingMidScreen';
import { useAppSelector, useAppStore } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { currentQuery } from '../../../checkoutRoutes';
import { contractName } from '../../../contractNames';
import { createAffirmBooking } from '../../../payment/affirmCheckout';
import { usePayBrightCheckout } from '../../../payment/methods/paybright/usePayBrightCheckout';
import { payWithApplePay } from '../../../payment/payWithApplePay';
import { readSentPaymentMethod } from '../../../payment/sentPurchases';
import { waitState } from '../../../payment/waitState';
import { followBookingInBackground } from '../../followBooking';
import { getAlbum, savePicture } from '../../pictures/album';
import { takePicture } from '../../pictures/takePicture';
import { rejectRebook } from '../../waitRedirections';

export type PriceQuestionProps = {
  /** Continues the booking. Type 0 accepts a changed price. */
  rebook: (type: number) => Promise<void>;
};

const CHANGED_PRICE = 0;
/** Time that the panel needs to close before the wallet's sheet can open, in ms. */
const HIDING_MS = 300;
/** Maximum time to wait for the screenshot, in ms. A missing one must not prevent the booking. */
const PICTURE_MS = 3000;

const waitForNewPrice = (): FlightThunk<Promise<unknown>> => (_dispatch, getState) =>
  waitState(getState).newPrice ?? Promise.resolve();

/** Returns false while the chosen extras are still being added to the new price. */
function useIsPriceKnown(): boolean {
  const { dispatch } = useAppStore();
  const [isKnown, setKnown] = useState(false);
  useEffect(() => {
    let isOpen = true;
    const show = () => {
      if (isOpen) setKnown(true);
    };
    dispatch(waitForNewPrice()).then(show, show);
    return () => {
      isOpen = false;
    };
  }, [dispatch]);
  return isKnown;
}

/**
 * Lets a wallet pay the new price. If the wallet is closed without paying, the price is refused and the fare is not
 * booked.
 */
function useWallet() {
  const { dispatch } = useAppStore();
  const [isWalletOpen, setWalletOpen] = useState(false);
  const close = (hasFailed: boolean) => {
    setWalletOpen(false);
    if (!hasFailed) return;
    dispatch(rejectRebook(CHANGED_PRICE));
    alertDialog('', globalThis.iLn.PaymentResources.ApplePayNewPriceNotPaid);
  };
  const openWallet = async () => {
    const isOpen = await dispatch(payWithApplePay({ isRebook: true, delay: HIDING_MS, onClose: close }));
    // Only inside the home screen is the app notified when the wallet's sheet closes. Otherwise the panel must stay
    // visible.
    if (isOpen) setWalletOpen(Boolean(globalThis.isHomeReactNative));
  };
  return { isWalletOpen, openWallet };
}

/**
 * Takes a screenshot of the question as soon as the price is complete. `keepPicture` saves it for the agency's records.
 */
function usePicture(isPriceKnown: boolean) {
  const view = useRef<View>(null);
  const pending = useRef<Promise<string> | null>(null);
  useEffect(() => {
    if (!isPriceKnown || !view.current) return;
    pending.current = takePicture(view);
    // Prevents an unhandled rejection: the screenshot is only awaited if the traveller accepts.
    pending.current.catch(() => {});
  }, [isPriceKnown]);
  const keepPicture = async () => {
    const album = getAlbum();
    const tooLate = new Promise<undefined>((resolve) => setTimeout(resolve, PICTURE_MS));
    const picture = await Promise.race([pending.current, tooLate]).catch(() => undefined);
    if (picture) savePicture(album, 'pricechange', picture, 'FareIncreaseContent');
  };
  return { view, keepPicture };
}

/** After an acceptance, the booking continues with the payment method that it was sent with. */
export function usePriceQuestion({ rebook }: PriceQuestionProps) {
  const { dispatch, getState } = useAppStore();
  const isPriceKnown = useIsPriceKnown();
  const { isWalletOpen, openWallet } = useWallet();
  const payBright = usePayBrightCheckout(true);
  const isAtLender = useAppSelector((state) => state.airPayment.addLoadingClass);
  const { view, keepPicture } = usePicture(isPriceKnown);
  const [isSending, setSending] = useState(false);
  // A ref, because a second press may come before the next render.
  const isAccepted = useRef(false);

  const bookAgain = async () => {
    const { locatorkey, cid } = currentQuery();
    await keepPicture();
    const page = currentQuery();
    // If another fare has been opened meanwhile, the acceptance would apply to that one. The traveller is asked again
    // instead.
    if (contractName(page.locatorkey, page.cid) !== contractName(locatorkey, cid))
      return dispatch(followBookingInBackground({ locatorkey, cid }));
    const midScreen = selectMidScreen(getState());
    // The recorded method is preferred: the payment form may have changed since, and is empty after an app restart.
    const paidWith = await dispatch(readSentPaymentMethod(midScreen));
    const { Codes } = globalThis.torvikSetting.VersionSettings;
    const { selectedPaymentMethod, billingInfo } = selectPaymentMethods(getState());
    const method = paidWith ?? selectedPaymentMethod;
    const isAffirm = midScreen.isAffirmSelected === 'True' || paidWith === 'affirmpay';
    if (isAffirm) await dispatch(createAffirmBooking(true));
    else if (method === 'paybright' && billingInfo) await payBright.start(billingInfo);
    else if (Codes?.includes('applepricechange') && method === 'applepay') await openWallet();
    else await rebook(CHANGED_PRICE);
  };
  const saveScreenAndRebook = () => {
    if (isAccepted.current) return;
    isAccepted.current = true;
    setSending(true);
    void bookAgain().finally(() => {
      isAccepted.current = false;
      setSending(false);
    });
  };
  return {
    view,
    isPriceKnown,
    isWalletOpen,
    payBright,
    isBusy: isSending || isAtLender || !isPriceKnown,
    saveScreenAndRebook,
    refuse: () => {
      if (!isAccepted.current) dispatch(rejectRebook(CHANGED_PRICE));
    },
  };
}
