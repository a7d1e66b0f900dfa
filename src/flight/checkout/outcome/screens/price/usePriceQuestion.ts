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
import { paidBy } from '../../../payment/sentPurchases';
import { waitState } from '../../../payment/waitState';
import { followLeft } from '../../followBooking';
import { openAlbum, savePicture } from '../../pictures/album';
import { takePicture } from '../../pictures/takePicture';
import { rejectRebook } from '../../waysFromWait';

export type PriceQuestionProps = {
  /** Books again; 0 accepts a changed price. */
  rebook: (type: number) => Promise<void>;
};

const CHANGED_PRICE = 0;
/** The panel has to be gone before the wallet's sheet can open. */
const HIDING_MS = 300;
/** A picture for the files must not keep anybody from booking. */
const PICTURE_MS = 3000;

const newPriceLoaded = (): FlightThunk<Promise<unknown>> => (_dispatch, getState) =>
  waitState(getState).newPrice ?? Promise.resolve();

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

/** The wallet asks for the new price. Closed without paying, it leaves the fare as it is: not booked. */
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
    // Elsewhere nobody would tell how the sheet ended, and the panel has to stay.
    if (isOpen) setWalletOpen(Boolean(globalThis.isHomeReactNative));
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
    // It is asked for only when the traveller accepts.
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
    const { locatorkey, cid } = currentQuery();
    await keepPicture();
    const page = currentQuery();
    // On the page of another fare, that one would be accepted. He is asked once more.
    if (contractName(page.locatorkey, page.cid) !== contractName(locatorkey, cid))
      return dispatch(followLeft({ locatorkey, cid }));
    const asked = selectMidScreen(getState());
    // The form may have been filled in anew since, and after a new start of the app it has not been at all.
    const paidWith = await dispatch(paidBy(asked));
    const { Codes } = globalThis.torvikSetting.VersionSettings;
    const { selectedPaymentMethod, billingInfo } = selectPaymentMethods(getState());
    const method = paidWith ?? selectedPaymentMethod;
    const isAffirm = asked.isAffirmSelected === 'True' || paidWith === 'affirmpay';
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
