import { useCallback, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { isAndroid } from '../../../../common/platformValues';
import { measureAndScroll } from '../../../../common/ui/scrolling';
import { useIsStill } from '../../../../common/ui/stillPage';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { signInFor } from '../../../signIn/signInPurpose';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { bookRequested } from '../../car/chosenCar';
import type { StepPageProps } from '../../frame/stepPage';
import type { SelectedCar } from '../../price/panel/panelProps';
import { readCar } from '../../price/purchases';
import { isVerified, setPrevStep } from '../../steps';

const SETTLE_MS = 100;

/** Brings something to the top of the page; nothing happens while it is not laid out. */
function useBookScroll() {
  const scroll = useRef<ScrollView>(null);
  const scrollTo = useCallback((target: View | null, offset = 0) => {
    if (target) measureAndScroll({ current: target }, scroll, offset);
  }, []);
  return { scroll, scrollTo };
}

/** The rental car that was chosen beside the flight. */
function useSelectedCar() {
  const [selectedCar, setSelectedCar] = useState<SelectedCar | null>(null);
  const [removals, setRemovals] = useState(0);
  const { getState, dispatch } = useAppStore();
  useEffect(() => {
    // A car that was kept for another fare is none.
    void readCar(getState()).then(({ sent }) =>
      setSelectedCar((chosen) => chosen ?? sent.SelectedCarDetails),
    );
  }, [getState]);
  const removeCar = () => {
    logEvent(analyticsEvents.carInPathRemovedFromPrice);
    void dispatch(bookRequested({ type: 'remove' }));
    // The list of cars hears of it, too, where there is one.
    setRemovals((count) => count + 1);
    setSelectedCar(null);
  };
  return { selectedCar, setSelectedCar, removals, removeCar };
}

/** What the payment page does beside showing what is in the store. */
export function useBookPage({ bookClicked, isCheckBoxCheck }: StepPageProps) {
  const dispatch = useAppDispatch();
  const isStill = useIsStill();
  const { scroll, scrollTo } = useBookScroll();
  const consent = useRef<View>(null);
  const names = useRef<View>(null);
  const price = useRef<View>(null);
  const [isLoginShown, setLoginShown] = useState(false);

  useEffect(() => {
    if (isStill) return;
    signInFor();
  }, [isStill]);

  useEffect(() => {
    if (bookClicked > 0 && !isCheckBoxCheck) scrollTo(consent.current);
  }, [bookClicked, isCheckBoxCheck, scrollTo]);

  // After a traveller was changed the names are to be seen.
  const isBackFromNames = useAppSelector(
    (state) => state.airPayment.prevStep === 'editpax' && isVerified(selectPayment(state).verificationStatus),
  );
  useEffect(() => {
    if (!isBackFromNames || isStill) return;
    const timer = setTimeout(() => {
      scrollTo(names.current, -50);
      dispatch(setPrevStep(null));
    }, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [isBackFromNames, isStill, scrollTo, dispatch]);

  /** iOS does this by itself. */
  const handleScrollToPromoRef = () => {
    if (isAndroid) setTimeout(() => scrollTo(price.current, -10), SETTLE_MS);
  };
  const onSignIn = () => {
    if (globalThis.isHomeReactNative) globalThis.openLoginScreen?.();
    else setLoginShown(true);
  };
  return {
    scroll,
    scrollTo,
    consent,
    names,
    price,
    isLoginShown,
    closeLogin: () => setLoginShown(false),
    onSignIn,
    handleScrollToPromoRef,
    ...useSelectedCar(),
  };
}
export type BookPage = ReturnType<typeof useBookPage>;
