import { useEffect, useRef } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { isSignInForPoints } from '../../../signIn/signInPurpose';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectIsSignedIn } from '../../../store/session';
import { offerPoints } from './pointsOffered';

/**
 * After a sign-in during the checkout points are offered, and none are used: they would keep out a code, for which the
 * member may have signed in. A sign-in for the points uses them by itself: an offer would take them off.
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
