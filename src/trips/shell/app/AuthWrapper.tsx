import { type ReactNode, useEffect, useState } from 'react';
import { named } from '../../../common/named';
import { onPersonCame } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { LoadingScreen } from '../../../kit/pictures/LoadingScreen';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { CookieName, createCookie } from '../../services/frame/siteCookies';
import { useTripsSelector } from '../store/hooks';
import { getSessionToken } from '../user/sessionCookies';
import { getUser, setUserLoader, type TripsUser } from '../user/userActions';
import { getUserErrorSelector, getUserLoaderSelector, getUserSelector } from '../user/userSelectors';
import { isMainApp } from './isMainApp';

export const AuthState = named('LOADING', 'UNAUTH', 'AUTH');
export type AuthState = keyof typeof AuthState;

/** The device may still hold the session of an earlier visit. */
async function resumeSession(): Promise<void> {
  try {
    if (!(await getSessionToken())) throw new Error('Session token not found!');
    dispatchTrips(getUser());
  } catch (error) {
    logFailure('Nobody is signed in', error);
    dispatchTrips(setUserLoader(false));
  }
}

/** The site greets the traveller by this name. Whether it can be written changes nothing here. */
const keepName = ({ FirstName, LastName }: TripsUser): Promise<void> =>
  createCookie(CookieName.V_NAME, [FirstName, LastName].filter(Boolean).join(' '), 1).catch((error) =>
    logFailure('The name was not kept', error),
  );

/** Shows the app once it is known who is signed in, or that nobody is. */
export function AuthWrapper({ children }: { children?: ReactNode }) {
  const user = useTripsSelector(getUserSelector);
  const isLoading = useTripsSelector(getUserLoaderSelector);
  const error = useTripsSelector(getUserErrorSelector);
  const [state, setState] = useState<AuthState>(AuthState.LOADING);

  useEffect(() => {
    // A host tells by itself who is signed in.
    if (isMainApp()) return;
    if (user) {
      dispatchTrips(setUserLoader(false));
      return;
    }
    void resumeSession();
    // He may sign in beside the Trips app, among flights.
    return onPersonCame(() => {
      if (!getUserSelector(tripsState())) void resumeSession();
    });
  }, [user]);

  useEffect(() => {
    if (isLoading) return setState(AuthState.LOADING);
    if (error || !user) return setState(AuthState.UNAUTH);
    let isCurrent = true;
    void keepName(user).then(() => isCurrent && setState(AuthState.AUTH));
    return () => {
      isCurrent = false;
    };
  }, [user, isLoading, error]);

  return state === AuthState.LOADING ? <LoadingScreen /> : children;
}
