import { useEffect, useLayoutEffect, useState } from 'react';
import { useIsSnapshot } from '../../../common/ui/snapshotPage';
import { watchNetwork } from '../../../platform/networkState';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import { useAppDispatch, useAppSelector, useAppStore } from '../../store/hooks';
import { selectHotel } from '../../store/hotel';
import {
  selectPayment,
  selectPaymentMethods,
  selectSearchQuery,
  selectSeatMap,
} from '../../store/payment/paymentSelectors';
import { selectUser } from '../../store/session';
import { selectUserActivity } from '../../store/userActivity';
import { updateBookCount } from '../../store/userActivityActions';
import { ensurePriceKnown } from '../payment/ensurePriceKnown';
import { getProfileData } from '../payment/getProfileData';
import { initPayment } from '../payment/load/initPayment';
import { clearBookPress } from '../payment/methodActions';
import { payWithApplePay } from '../payment/payWithApplePay';
import { useOfferAfterSignIn } from '../price/points/useOfferAfterSignIn';
import { manageSteps, setNextStep } from '../steps';
import type { FrameStep, OuterProps, StepPageProps } from './stepPage';

const goTo = (pathname: string, search = airHistory.location.search) => airHistory.push({ pathname, search });

/** Steps without a case below have no way back. */
function useBack(step: FrameStep, isEditPax: boolean): () => void {
  const store = useAppStore();
  return () => {
    const state = store.getState();
    switch (step) {
      case 'review':
        return goTo('/air/listing', selectSearchQuery(state));
      case 'pax':
        return goTo(isEditPax ? '/air/book' : '/air/review');
      case 'book':
        if (selectHotel(state).IsShowCrossSellHotel) return goTo('/air/hotels');
        return goTo(selectSeatMap(state).isSeatMapAvailable ? '/air/seatmap' : '/air/pax');
      case 'applePayDetails':
        return goTo('/air/book');
    }
  };
}

/** Loads the checkout's data for the page, and ends a pending press on the book button when the page closes. */
function usePageData(step: FrameStep, search: string): void {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUser);
  const person = user && (user.PersonId ?? user.Email ?? true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, with the address that opened the page
  useEffect(() => void dispatch(initPayment(search, step)), []);
  // Requests the price again if it is unknown, now and whenever the connection returns.
  useEffect(
    () => watchNetwork((isConnected) => isConnected && void dispatch(ensurePriceKnown())),
    [dispatch],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of `person` must run this again
  useEffect(() => void dispatch(getProfileData()), [person, dispatch]);
  // A layout effect, so that the count is reset before the next page's form reads it.
  useLayoutEffect(() => () => void dispatch(clearBookPress()), [dispatch]);
}

function useBookButton(step: FrameStep, isCheckBoxCheck: boolean, setIsActive: (isActive: boolean) => void) {
  const store = useAppStore();
  const [bookClicked, setBookClicked] = useState(0);

  const onBookClicked = () => {
    const state = store.getState();
    const { selectedPaymentMethod } = selectPaymentMethods(state);
    setBookClicked((count) => count + 1);
    addAttribute('isCheckBoxCheck', isCheckBoxCheck);
    addAttribute('payment_method', selectedPaymentMethod);
    if (selectPayment(state).ShowCbxForNonExactContract && !isCheckBoxCheck) {
      setIsActive(true);
      return;
    }
    const { BookButtonCcdClickedNative, BookButtonClicked } = analyticsEvents;
    const event = step === 'ccdpayment' ? BookButtonCcdClickedNative : BookButtonClicked;
    logEvent({ ...event, Value: selectedPaymentMethod });
    store.dispatch(updateBookCount((selectUserActivity(state).bookCount || 0) + 1));
    if (selectedPaymentMethod === 'applepay') void store.dispatch(payWithApplePay());
  };
  return { bookClicked, onBookClicked };
}

export function useStepFrame(step: FrameStep, outer: OuterProps) {
  const location = outer.location ?? airHistory.location;
  const isEditPax = step === 'pax' && location.pathname === '/air/editpax';
  const dispatch = useAppDispatch();
  const isSnapshot = useIsSnapshot();
  const method = useAppSelector((state) => selectPaymentMethods(state).selectedPaymentMethod);
  const [submitCount, submit] = useState(0);
  const [isCheckBoxCheck, toggleCheckBox] = useState(false);
  const [isActive, setIsActive] = useState(false);
  const { bookClicked, onBookClicked } = useBookButton(step, isCheckBoxCheck, setIsActive);
  usePageData(step, location.search);
  useOfferAfterSignIn();

  useEffect(() => {
    if (method === 'paybright' && !isSnapshot) logEvent(analyticsEvents.paybrightClicked);
  }, [method, isSnapshot]);

  const submitPax = () => submit((count) => count + 1);
  const onNextClick = () => {
    if (step === 'review') dispatch(manageSteps('review'));
    if (step !== 'pax') return;
    logEvent({
      ...analyticsEvents.PaxStepNextClick,
      Category: 'airPayment',
      Action: 'Pax-Continue-Click',
      Label: '',
    });
    // Forgets a step that was requested earlier but not opened, because the form was invalid.
    void dispatch(setNextStep(null));
    submitPax();
  };

  const page: StepPageProps = {
    ...outer,
    submitCount,
    submit,
    bookClicked,
    isCheckBoxCheck,
    toggleCheckBox,
    isActive,
    setIsActive,
    isEditPax,
  };
  return { page, submitPax, onNextClick, onBookClicked, onBack: useBack(step, isEditPax) };
}
