import { useCallback, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { isAndroid } from '../../../../common/platformValues';
import { measureAndScroll } from '../../../../common/ui/scrolling';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { setSignInPurpose } from '../../../signIn/signInPurpose';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { bookRequested } from '../../car/chosenCar';
import type { StepPageProps } from '../../frame/stepPage';
import type { SelectedCar } from '../../price/panel/panelProps';
import { readCar } from '../../price/purchases';
import { isVerified, setPrevStep } from '../../steps';

const SETTLE_MS = 100;

/** `scrollTo` scrolls an element to the top of the page, or does nothing if the element is not laid out. */
function useBookScroll() {
  const scroll = useRef<ScrollView>(null);
  const scrollTo = useCallback((target: View | null, offset = 0) => {
    if (target) measureAndScroll({ current: target }, scroll, offset);
  }, []);
  return { scroll, scrollTo };
}

function useSelectedCar() {
  const [selectedCar, setSelectedCar] = useState<SelectedCar | null>(null);
  const [removals, setRemovals] = useState(0);
  const { getState, dispatch } = useAppStore();
  useEffect(() => {
    // `readCar` ignores a car that was saved for another fare.
    void readCar(getState()).then(({ sent }) =>
      setSelectedCar((chosen) => chosen ?? sent.SelectedCarDetails),
    );
  }, [getState]);
  const removeCar = () => {
    logEvent(analyticsEvents.carInPathRemovedFromPrice);
    void dispatch(bookRequested({ type: 'remove' }));
    // Also clears the selection in the list of cars, if the page shows that list.
    setRemovals((count) => count + 1);
    setSelectedCar(null);
  };
  return { selectedCar, setSelectedCar, removals, removeCar };
}

export function useBookPage({ bookClicked, isCheckBoxCheck }: StepPageProps) {
  const dispatch = useAppDispatch();
  const isSnapshot = useIsSnapshot();
  const { scroll, scrollTo } = useBookScroll();
  const consent = useRef<View>(null);
  const names = useRef<View>(null);
  const price = useRef<View>(null);
  const [isLoginShown, setLoginShown] = useState(false);

  useEffect(() => {
    if (isSnapshot) return;
    setSignInPurpose();
  }, [isSnapshot]);

  useEffect(() => {
    if (bookClicked > 0 && !isCheckBoxCheck) scrollTo(consent.current);
  }, [bookClicked, isCheckBoxCheck, scrollTo]);

  // Scrolls to the traveller names after a traveller was edited.
  const isBackFromNames = useAppSelector(
    (state) => state.airPayment.prevStep === 'editpax' && isVerified(selectPayment(state).verificationStatus),
  );
  useEffect(() => {
    if (!isBackFromNames || isSnapshot) return;
    const timer = setTimeout(() => {
      scrollTo(names.current, -50);
      dispatch(setPrevStep(null));
    }, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [isBackFromNames, isSnapshot, scrollTo, dispatch]);

  /** Scrolls to the price on Android. iOS does so by itself. */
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
