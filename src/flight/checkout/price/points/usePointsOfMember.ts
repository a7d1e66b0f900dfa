import { useEffect, useRef } from 'react';
import { logFailure } from '../../../../common/safeLog';
import type { FlightThunk } from '../../../store';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectIsSignedIn } from '../../../store/session';
import { selectRedemptionPoints } from '../../../store/userActivity';
import { initializeRedemptionFlow, removePointsAfterSignOut } from '../redemptionFlow';
import { showIRLoyaltyPopUp } from '../rewardsOffer';

/** Who signed in for a code has not asked for the points: they are only offered. */
const offerPoints = (): FlightThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(
    initializeRedemptionFlow(
      selectRedemptionPoints(getState()).maxAllowedRedeemAmount,
      false,
      true,
      showIRLoyaltyPopUp,
    ),
  );

/** Points come into the checkout, and leave its price, together with the member whose they are. */
export function usePointsOfMember(): void {
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const wasSignedIn = useRef(isSignedIn);
  useEffect(() => {
    if (wasSignedIn.current === isSignedIn) return;
    wasSignedIn.current = isSignedIn;
    if (isSignedIn && !globalThis.applyPromoAfterLogin) return;
    dispatch(isSignedIn ? offerPoints() : removePointsAfterSignOut()).catch((error) =>
      logFailure('The points did not follow their member', error),
    );
  }, [isSignedIn, dispatch]);
}
