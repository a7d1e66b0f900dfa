import { commonInitialState } from '../../services/frame/commonState';
import { createTripsReducer, requestFields } from '../../services/frame/createTripsReducer';
import type { TripsUser } from './userActions';

export type UserState = {
  /** Nothing while nobody is signed in. */
  user?: TripsUser;
  userLoader: boolean;
  userError?: string;
  loyalty?: object;
};

const signedOut = { user: undefined, userLoader: false, userError: undefined };

export const UserReducer = createTripsReducer<UserState>(
  { ...commonInitialState, ...signedOut },
  {
    ...requestFields<UserState>(
      { result: 'user', loader: 'userLoader', error: 'userError' },
      { started: 'FETCH_USER', succeeded: 'UPDATE_USER', failed: 'FAILED_USER' },
      { clearsAtStart: true },
    ),
    SET_USER_LOADER: ({ loader }) => ({ userLoader: loader }),
    SET_USER_LOYALTY: ({ loyalty }) => ({ loyalty }),
    RESET_STORE: () => signedOut,
  },
);
