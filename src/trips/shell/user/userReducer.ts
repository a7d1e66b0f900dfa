import { commonInitialState } from '../../services/frame/commonState';
import { createTripsReducer, requestFields } from '../../services/frame/createTripsReducer';
import type { TripsUser } from './userActions';

export type UserState = {
  /** Undefined if no traveller is signed in. */
  user?: TripsUser;
  userLoader: boolean;
  userError?: string;
  /** True if the session ended without a sign-out. The traveller sees a message about this until the next sign-in. */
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
    // If there is a user, another response has arrived since the request started, such as that of a sign-in. The error
    // is then irrelevant.
    FAILED_USER: ({ error }, { user }) => ({ userLoader: false, userError: user ? undefined : error }),
    // Keeps `hasSessionEnded`, because the host may report the same sign-out again.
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
