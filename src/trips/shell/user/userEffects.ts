import { all, call } from 'redux-saga/effects';
import { apiRequest, type HttpResult } from '../../../common/apiRequest';
import { countDepartures, PERSON_LEFT, tellWhoIsSignedIn } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { SESSION_EXPIRED } from '../../../common/signIn/signInClient';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeEvery, takeLatest } from '../../../kit/store/guardedRuns';
import {
  type AnswerCallback,
  createRequestEffect,
  type EffectInput,
  inputOf,
  isRefusal,
} from '../../services/frame/createRequestEffect';
import { endedBy } from '../../services/frame/endedBy';
import { CookieName, createCookie } from '../../services/frame/siteCookies';
import { NeedHelpTokenExpiryInDays, needHelpAuthHeaders } from './needHelp';
import { type TripsUser, UserActionTypes, updateUser } from './userActions';

const userFields = ['FirstName', 'LastName', 'Email', 'PersonId'];

/** An ended session is told in a record as well, which is nobody's. */
const isNobody = (result: HttpResult<TripsUser>): boolean =>
  result.response?.Message === SESSION_EXPIRED ||
  (isRefusal(result) && !userFields.some((field) => result.response?.[field]));

export const GetUser = createRequestEffect<object, TripsUser>({
  start: UserActionTypes.FETCH_USER,
  signedIn: true,
  call: () => ({ url: `${getBaseUrls().PROFILES_V1}/traveler/userdetails` }),
  result: 'USERDETAILS_API_RESULT',
  error: 'USERDETAILS_API_ERROR',
  isFailure: isNobody,
  noAnswer: 'Cannot fetch user!',
  done: (user) => updateUser({ ...user }),
  failed: UserActionTypes.FAILED_USER,
  defaultError: 'User fetch API error.',
});

type TokenAnswer = { token?: string };

async function fetchToken(callback?: AnswerCallback<TokenAnswer>): Promise<string | undefined> {
  const departures = countDepartures();
  const { response } = await apiRequest<TokenAnswer>(
    `${getBaseUrls().NEED_HELP}/Users/authenticate`,
    { method: 'POST', responseType: 'json', headers: await needHelpAuthHeaders() },
    callback,
  );
  return departures === countDepartures() ? response?.token : undefined;
}

async function keepToken(token: string): Promise<void> {
  try {
    await createCookie(CookieName.NEED_HELP_TOKEN, token, NeedHelpTokenExpiryInDays);
  } catch (error) {
    // It serves whoever asked all the same. The next one asks anew.
    logFailure('The token for help is not kept', error);
  }
}

/**
 * The token for what travellers ask of the need-help service. Who waits for it finds none after a failure. One that comes
 * after a newer question is not kept.
 */
export function* GetAuthToken(
  action: EffectInput<object, TokenAnswer> = {},
): Generator<unknown, void, string | undefined> {
  const token = yield call(fetchToken, inputOf(action).callback);
  if (token) yield call(keepToken, token);
}

const tellUser = ({ payload }: ReturnType<typeof updateUser>) => tellWhoIsSignedIn(payload.user ?? null);

export function* UserSaga() {
  yield all([
    takeEvery(UserActionTypes.UPDATE_USER, tellUser),
    // Whoever has signed out meanwhile stays out.
    takeEvery(UserActionTypes.GET_USER, endedBy(PERSON_LEFT, GetUser)),
    takeLatest(UserActionTypes.GET_AUTH_TOKEN, GetAuthToken),
  ]);
}
