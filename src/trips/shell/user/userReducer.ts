import { commonInitialState } from '../../services/frame/commonState';
import { createTripsReducer, requestFields } from '../../services/frame/createTripsReducer';
import type { TripsUser } from './userActions';

export type UserState = {
  /** Nothing while nobody is signed in. */
  user?: TripsUser;
  userLoader: boolean;
  userError?: string;
  /** He has not signed out by himself, and is told so until somebody signs in. */
  hasSessionEnded?: boolean;
  loyalty?: object;
};

const signedOut = {
  user: undefined,
  userLoader: false,
  userError: undefined,
  hasSessionEnded: undefined,
};

export const UserReducer = createTripsReducer<UserState>(
  { ...commonInitialState, ...signedOut },
  {
    ...requestFields<UserState>(
      { result: 'user', loader: 'userLoader', error: 'userError' },
      { started: 'FETCH_USER', succeeded: 'UPDATE_USER', failed: 'FAILED_USER' },
      { clearsAtStart: true },
    ),
    // Whoever is there has been told since the question: another one, such as that of a sign-in, was answered.
    FAILED_USER: ({ error }, { user }) => ({ userLoader: false, userError: user ? undefined : error }),
    // The host may say once more that nobody is signed in.
    UPDATE_USER: ({ user, hasSessionEnded }, before) => ({
      user,
      userLoader: false,
      userError: undefined,
      hasSessionEnded: user ? undefined : hasSessionEnded || before.hasSessionEnded,
    }),
    SET_USER_LOADER: ({ loader }) => ({ userLoader: loader }),
    SET_USER_LOYALTY: ({ loyalty }) => ({ loyalty }),
    RESET_STORE: () => signedOut,
  },
);
