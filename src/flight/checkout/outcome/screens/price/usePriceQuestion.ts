import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { hasApplePay, onApplePay, presentApplePay } from '../../../../../platform/applePay';
import { logEvent } from '../../../../analytics/logEvent';
import type { FlightThunk } from '../../../../store';
import { selectMidScreen } from '../../../../store/bookingMidScreen';
import { useAppSelector, useAppStore } from '../../../../store/hooks';
import { selectPaymentMethods, selectTravelers } from '../../../../store/payment/paymentSelectors';
import { updateBookCount } from '../../../../store/userActivityActions';
import { bookingLife } from '../../../bookingLife';
import { createAffirmBooking } from '../../../payment/affirmCheckout';
import { applePaySuccessHandler, type WalletResult } from '../../../payment/applePaySuccess';
import { usePayBrightCheckout } from '../../../payment/methods/paybright/usePayBrightCheckout';
import { notePurchase } from '../../../payment/purchaseNote';
import { toAmountText } from '../../../price/money';
import { openAlbum, savePicture } from '../../pictures/album';
import { takePicture } from '../../pictures/takePicture';
import { rejectRebook } from '../../rebook';

export type PriceQuestionProps = {
  /** Books again; 0 accepts a changed price. */
  rebook: (type: number) => Promise<void>;
};

const CHANGED_PRICE = 0;
/** The panel has to be gone before the wallet's sheet can open. */
const HIDING_MS = 300;
/** A picture for the files must not keep anybody from his flight. */
const PICTURE_MS = 3000;

const newPriceLoaded = (): FlightThunk<Promise<unknown>> => (_dispatch, getState) =>
  bookingLife(getState).newPrice ?? Promise.resolve();

/** The new price is on its way while what was chosen beside the fare is still being added to it. */
function useIsPriceKnown(): boolean {
  const { dispatch } = useAppStore();
  const [isKnown, setKnown] = useState(false);
  useEffect(() => {
    let isOpen = true;
    const show = () => {
      if (isOpen) setKnown(true);
    };
    dispatch(newPriceLoaded()).then(show, show);
    return () => {
      isOpen = false;
    };
  }, [dispatch]);
  return isKnown;
}

function useWallet() {
  const { dispatch, getState } = useAppStore();
  const [isWalletOpen, setWalletOpen] = useState(false);
  const failureCallback = (Value: unknown) => {
    logEvent({ Category: 'airPayment', Action: 'applepay_error', Value });
    dispatch(rejectRebook(CHANGED_PRICE));
    dispatch(updateBookCount(0));
    setWalletOpen(false);
  };
  const successCallback = (result: unknown) => {
    setWalletOpen(false);
    const state = getState();
    applePaySuccessHandler(result as WalletResult, failureCallback, dispatch, {
      travelerEmail: selectTravelers(state)?.[0]?.Email,
      totalPriceWithDiscount: selectMidScreen(state).newPrice ?? undefined,
      isRebook: true,
    });
  };
  const answers = useRef({ failureCallback, successCallback });
  answers.current = { failureCallback, successCallback };
  useEffect(() => {
    if (!globalThis.isHomeReactNative) return undefined;
    const stops = [
      onApplePay('applePayError', (value) => answers.current.failureCallback(value)),
      onApplePay('applePayResponse', (result) => answers.current.successCallback(result)),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);

  const openWallet = async () => {
    if (!hasApplePay()) return;
    await dispatch(notePurchase('applepay'));
    const state = getState();
    const { MerchantIdentifier } = selectPaymentMethods(state).paymentMethodSettings?.ApplepaySetting ?? {};
    const amount = toAmountText(Number(selectMidScreen(state).newPrice));
    // Elsewhere nobody would tell how the sheet ended, and the panel has to stay.
    setWalletOpen(Boolean(globalThis.isHomeReactNative));
    setTimeout(() => presentApplePay(MerchantIdentifier as string | undefined, amount), HIDING_MS);
  };
  return { isWalletOpen, openWallet };
}

/** Keeps what the traveller was shown, as it looked when its price was complete. */
function usePicture(isPriceKnown: boolean) {
  const view = useRef<View>(null);
  const pending = useRef<Promise<string> | null>(null);
  useEffect(() => {
    if (!isPriceKnown || !view.current) return;
    pending.current = takePicture(view);
    // It is asked for when the traveller accepts, if he does.
    pending.current.catch(() => {});
  }, [isPriceKnown]);
  const keepPicture = async () => {
    const album = openAlbum();
    const tooLate = new Promise<undefined>((resolve) => setTimeout(resolve, PICTURE_MS));
    const picture = await Promise.race([pending.current, tooLate]).catch(() => undefined);
    if (picture) savePicture(album, 'pricechange', picture, 'FareIncreaseContent');
  };
  return { view, keepPicture };
}

/** Asks whether the booking may go on at another price, and books again by the method in use. */
export function usePriceQuestion({ rebook }: PriceQuestionProps) {
  const { dispatch, getState } = useAppStore();
  const isPriceKnown = useIsPriceKnown();
  const { isWalletOpen, openWallet } = useWallet();
  const payBright = usePayBrightCheckout(true);
  const isAtLender = useAppSelector((state) => state.airPayment.addLoadingClass);
  const { view, keepPicture } = usePicture(isPriceKnown);
  const [isSending, setSending] = useState(false);
  // Two presses may come before the screen is drawn again.
  const isAccepted = useRef(false);

  const bookAgain = async () => {
    await keepPicture();
    const state = getState();
    const { Codes } = globalThis.torvikSetting.VersionSettings;
    const { selectedPaymentMethod: method, billingInfo } = selectPaymentMethods(state);
    if (selectMidScreen(state).isAffirmSelected === 'True') await dispatch(createAffirmBooking(true));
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
