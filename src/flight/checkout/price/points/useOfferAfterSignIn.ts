import { useEffect, useRef } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { isSignInForPoints } from '../../../signIn/signInPurpose';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectIsSignedIn } from '../../../store/session';
import { offerPoints } from './pointsOffered';

/**
 * Who signs in during the checkout is offered his points, without any being used: they would keep out the code that he may
 * have signed in for. Whoever signs in for the points gets them from the sign-in itself: an offer would take them off.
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
