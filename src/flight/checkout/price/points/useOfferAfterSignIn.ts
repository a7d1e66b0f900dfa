import { useEffect, useRef } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectIsSignedIn } from '../../../store/session';
import { offerPoints } from './pointsOffered';

/**
 * Who signs in for a code is still offered his points, without any being used: they would keep the code out. Whoever
 * signs in for the points gets them from the sign-in itself.
 */
export function useOfferAfterSignIn(): void {
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const wasSignedIn = useRef(isSignedIn);
  useEffect(() => {
    if (wasSignedIn.current === isSignedIn) return;
    wasSignedIn.current = isSignedIn;
    if (!isSignedIn || !globalThis.applyPromoAfterLogin) return;
    dispatch(offerPoints()).catch((error) => logFailure('The points were not offered', error));
  }, [isSignedIn, dispatch]);
}
