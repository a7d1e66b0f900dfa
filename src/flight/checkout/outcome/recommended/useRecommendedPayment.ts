import { useCallback, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { isAndroid } from '../../../../common/platformValues';
import { logFailure } from '../../../../common/safeLog';
import { measureAndScroll, scrollToPosition } from '../../../../common/ui/scrolling';
import { airHistory } from '../../../config/airHistory';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import {
  selectContract,
  selectPayment,
  selectPriceDetails,
  selectSearchQuery,
} from '../../../store/payment/paymentSelectors';
import { updatePointConsumed } from '../../../store/userActivityActions';
import { currentQuery } from '../../checkoutRoutes';
import { createRecommendedBooking } from '../../payment/bookWithMethod';
import { initPayment } from '../../payment/load/initPayment';
import { needsOrdinarySteps } from '../../payment/reusableCard';
import { applyRedemptionPointV2 } from '../../price/points/applyPoints';
import { nonSingUserStatus } from '../../price/points/offerKinds';
import { isVerified } from '../../steps';

const DETAILS_OFFSET = 330;
const PRICE_OFFSET = -10;
const SETTLE_MS = 100;

/**
 * Once the fare is verified, applies points to it, up to its limit, if the traveller has chosen to pay with points.
 * Otherwise removes all points from the price.
 */
function useRedemption(isReady: boolean): void {
  const { dispatch, getState } = useAppStore();
  useEffect(() => {
    if (!isReady) return;
    const manageRedemPoints = async () => {
      const state = getState();
      const allowed = selectContract(state)?.PriceDetails?.MaxAllowedRedeemAmount ?? 0;
      if (state.userActivity.isRedeemSubscribed) {
        dispatch(updatePointConsumed(null));
        await dispatch(applyRedemptionPointV2('ADD', 'Air', allowed));
      } else if (selectPriceDetails(state).irPrice.redeemAmount) {
        await dispatch(applyRedemptionPointV2('REMOVE', 'ALL', allowed));
      }
    };
    manageRedemPoints().catch((error) =>
      logFailure('Failed to update the points for the recommended fare', error),
    );
  }, [isReady, dispatch, getState]);
}

/** A fare that needs consent is not booked without it. The page scrolls to the missing consent instead. */
function useConsent(scroll: React.RefObject<ScrollView | null>) {
  const { dispatch, getState } = useAppStore();
  const [isCheckBoxCheck, toggleCheckBox] = useState(false);
  const [isActive, setIsActive] = useState(false);
  const [bookTaps, setBookTaps] = useState(0);
  const row = useRef<View>(null);
  useEffect(() => {
    if (!isCheckBoxCheck && bookTaps > 0) measureAndScroll(row, scroll, 0);
  }, [isCheckBoxCheck, bookTaps, scroll]);
  const onBookClicked = () => {
    setBookTaps((taps) => taps + 1);
    if (selectPayment(getState()).ShowCbxForNonExactContract && !isCheckBoxCheck) setIsActive(true);
    else void dispatch(createRecommendedBooking());
  };
  return { consent: { row, isCheckBoxCheck, toggleCheckBox, isActive, setIsActive }, onBookClicked };
}

const goToPrevStep = (search: string) => {
  const isFromAll = currentQuery().isrecommendedall === 'true';
  airHistory.push({ pathname: `/air/recommendedlisting${isFromAll ? 'all' : ''}`, search });
};

export function useRecommendedPayment() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const scroll = useRef<ScrollView>(null);
  const price = useRef<View>(null);
  const isReady = useAppSelector((state) => isVerified(selectPayment(state).verificationStatus));
  // Number of requests to sign in. Each one opens a new pop-up, because the pop-up closes by itself.
  const [signIns, setSignIns] = useState(0);

  useEffect(() => void dispatch(initPayment(airHistory.location.search, 'recommendedpayment')), [dispatch]);
  useRedemption(isReady);
  const onSignIn = useCallback(() => {
    dispatch(nonSingUserStatus(false));
    if (globalThis.isHomeReactNative) {
      globalThis.irModuleSource = globalThis.applyPromoAfterLogin ? '' : 'IRPopup';
      globalThis.openLoginScreen?.();
    } else setSignIns((count) => count + 1);
  }, [dispatch]);
  return {
    scroll,
    price,
    isReady,
    /**
     * False until the fare is verified, and while the ordinary steps are about to replace this page. Nothing may be
     * announced or changed in that time.
     */
    isSettled: isReady && !needsOrdinarySteps(getState),
    signIns,
    onSignIn,
    closeLogin: useCallback(() => setSignIns(0), []),
    goBack: () => goToPrevStep(selectSearchQuery(getState())),
    handleFlightDetailsScroll: useCallback(
      (isOpen: boolean) => scrollToPosition(scroll, isOpen ? DETAILS_OFFSET : 0),
      [],
    ),
    /** Scrolls to the price on Android. iOS does this by itself. */
    handleScrollToPromoRef: useCallback(() => {
      if (isAndroid) setTimeout(() => measureAndScroll(price, scroll, PRICE_OFFSET), SETTLE_MS);
    }, []),
    ...useConsent(scroll),
  };
}
