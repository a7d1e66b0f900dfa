import { all, call } from 'redux-saga/effects';
import { apiRequest, type HttpResult } from '../../../common/http/apiRequest';
import { countSignOuts, PERSON_LEFT, setSignedInPerson } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { SESSION_EXPIRED } from '../../../common/signIn/signInClient';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeEvery, takeLatest } from '../../../kit/store/guardedRuns';
import {
  type AnswerCallback,
  createRequestEffect,
  type EffectInput,
  hasErrorStatus,
  inputOf,
} from '../../services/frame/createRequestEffect';
import { endedBy } from '../../services/frame/endedBy';
import { CookieName, createCookie } from '../../services/frame/siteCookies';
import { NeedHelpTokenExpiryInDays, needHelpAuthHeaders } from './needHelp';
import { type TripsUser, UserActionTypes, updateUser } from './userActions';

const userFields = ['FirstName', 'LastName', 'Email', 'PersonId'];

/**
 * Returns whether the response contains no user. For an expired session, the service may respond with a message
 * instead.
 */
const hasNoUser = (result: HttpResult<TripsUser>): boolean =>
  result.response?.Message === SESSION_EXPIRED ||
  (hasErrorStatus(result) && !userFields.some((field) => result.response?.[field]));

export const GetUser = createRequestEffect<object, TripsUser>({
  start: UserActionTypes.FETCH_USER,
  needsSession: true,
  call: () => ({ url: `${getBaseUrls().PROFILES_V1}/traveler/userdetails` }),
  result: 'USERDETAILS_API_RESULT',
  error: 'USERDETAILS_API_ERROR',
  isFailure: hasNoUser,
  noAnswerError: 'Cannot fetch user!',
  done: (user) => updateUser({ ...user }),
  failed: UserActionTypes.FAILED_USER,
  defaultError: 'User fetch API error.',
});

type TokenAnswer = { token?: string };

async function fetchToken(callback?: AnswerCallback<TokenAnswer>): Promise<string | undefined> {
  const signOuts = countSignOuts();
  const { response } = await apiRequest<TokenAnswer>(
    `${getBaseUrls().NEED_HELP}/Users/authenticate`,
    { method: 'POST', responseType: 'json', headers: await needHelpAuthHeaders() },
    callback,
  );
  return signOuts === countSignOuts() ? response?.token : undefined;
}

async function saveTokenCookie(token: string): Promise<void> {
  try {
    await createCookie(CookieName.NEED_HELP_TOKEN, token, NeedHelpTokenExpiryInDays);
  } catch (error) {
    // The current request can still use the token. The next one will request a new token.
    logFailure('Failed to store the token of the help service', error);
  }
}

/**
 * Requests the token for the need-help service and passes the response to the callback. The token is stored for later
 * requests, unless the traveller has signed out in the meantime.
 */
export function* GetAuthToken(
  action: EffectInput<object, TokenAnswer> = {},
): Generator<unknown, void, string | undefined> {
  const token = yield call(fetchToken, inputOf(action).callback);
  if (token) yield call(saveTokenCookie, token);
}

const updateSignedInPerson = ({ payload }: ReturnType<typeof updateUser>) =>
  setSignedInPerson(payload.user ?? null);

export function* UserSaga() {
  yield all([
    takeEvery(UserActionTypes.UPDATE_USER, updateSignedInPerson),
    // A traveller who signs out during the request stays signed out.
    takeEvery(UserActionTypes.GET_USER, endedBy(PERSON_LEFT, GetUser)),
    takeLatest(UserActionTypes.GET_AUTH_TOKEN, GetAuthToken),
  ]);
}
