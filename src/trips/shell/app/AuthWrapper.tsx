import { type ReactNode, useEffect, useState } from 'react';
import { onPersonSignedIn } from '../../../common/person';
import { named } from '../../../common/records/named';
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

async function resumeSession(): Promise<void> {
  try {
    if (!(await getSessionToken())) throw new Error('Session token not found!');
    dispatchTrips(getUser());
  } catch (error) {
    logFailure('Failed to resume the session', error);
    dispatchTrips(setUserLoader(false));
  }
}

/** The site greets the traveller with this name. */
const saveNameCookie = ({ FirstName, LastName }: TripsUser): Promise<void> =>
  createCookie(CookieName.V_NAME, [FirstName, LastName].filter(Boolean).join(' '), 1).catch((error) =>
    logFailure('Failed to store the name of the user in a cookie', error),
  );

/** Renders the app once it is known whether a traveller is signed in. */
export function AuthWrapper({ children }: { children?: ReactNode }) {
  const user = useTripsSelector(getUserSelector);
  const isLoading = useTripsSelector(getUserLoaderSelector);
  const error = useTripsSelector(getUserErrorSelector);
  const [state, setState] = useState<AuthState>(AuthState.LOADING);

  useEffect(() => {
    // A host reports by itself who is signed in.
    if (isMainApp()) return;
    if (user) {
      dispatchTrips(setUserLoader(false));
      return;
    }
    void resumeSession();
    // The traveller may sign in outside the Trips app, for example in the flight search.
    return onPersonSignedIn(() => {
      if (!getUserSelector(tripsState())) void resumeSession();
    });
  }, [user]);

  useEffect(() => {
    if (isLoading) return setState(AuthState.LOADING);
    if (error || !user) return setState(AuthState.UNAUTH);
    let isCurrent = true;
    void saveNameCookie(user).then(() => isCurrent && setState(AuthState.AUTH));
    return () => {
      isCurrent = false;
    };
  }, [user, isLoading, error]);

  return state === AuthState.LOADING ? <LoadingScreen /> : children;
}
