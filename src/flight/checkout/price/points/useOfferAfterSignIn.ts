import { useEffect, useRef } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { isSignInForPoints } from '../../../signIn/signInPurpose';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectIsSignedIn } from '../../../store/session';
import { offerPoints } from './pointsOffered';

/**
 * Offers points after a sign-in during checkout, without applying any: they would block a promo code, which the member
 * may have signed in for. A sign-in from the points offer applies them itself, and another offer would remove them.
 */
export function useOfferAfterSignIn(): void {
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const wasSignedIn = useRef(isSignedIn);
  useEffect(() => {
    if (wasSignedIn.current === isSignedIn) return;
    wasSignedIn.current = isSignedIn;
    if (!isSignedIn || isSignInForPoints()) return;
    dispatch(offerPoints()).catch((error) => logFailure('The points were not offered', error));
  }, [isSignedIn, dispatch]);
}
