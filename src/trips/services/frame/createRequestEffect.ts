import type { AxiosRequestConfig } from 'axios';
import type { UnknownAction } from 'redux';
import { call, put } from 'redux-saga/effects';
import { apiRequest, type HttpResult } from '../../../common/http/apiRequest';
import { countSignOuts } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { SESSION_EXPIRED } from '../../../common/signIn/signInClient';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { type EventName, EventNames } from '../../../kit/analytics/tripsEventNames';
import { batchUpdates } from '../../../kit/store/createEffectStore';
import { isOffline } from '../../../platform/networkState';
import { updateUser } from '../../shell/user/userActions';
import { isErrorAlone } from './answerMessage';
import { authHeader, type Headers } from './authHeader';
import { notSent } from './notSent';
import { type Reading, readAnswer } from './readAnswer';

export type AnswerCallback<Answer = unknown> = (result: HttpResult<Answer>) => void;

/** Input of an effect: a dispatched action, or the values from another effect that calls this one directly. */
export type EffectInput<Request, Answer = unknown> = {
  type?: string;
  payload?: { payload?: Request; callback?: AnswerCallback<Answer> };
  requestBody?: Request;
  callback?: AnswerCallback<Answer>;
};

export const requestAction = <Type extends string, Request, Answer = unknown>(
  type: Type,
  payload?: Request,
  callback?: AnswerCallback<Answer>,
) => ({ type, payload: { payload, callback } });

export function inputOf<Request, Answer>({
  payload,
  requestBody = payload?.payload,
  callback = payload?.callback,
}: EffectInput<Request, Answer>): { request: Request; callback?: AnswerCallback<Answer> } {
  return { request: (requestBody ?? {}) as Request, callback };
}

/** Ends an effect with its own error message. If the message is empty, the effect's `defaultError` is stored. */
export class RequestFailure extends Error {
  override name = 'RequestFailure';
}

export const hasErrorStatus = ({ statusCode }: HttpResult): boolean =>
  typeof statusCode === 'number' && statusCode >= 400;

export const isError = (result: HttpResult): boolean =>
  hasErrorStatus(result) || isErrorAlone(result.response);

type Puts = UnknownAction | UnknownAction[] | undefined;

/** Key of the event to log, or a function that logs an event with its own values. */
type EventOf<Subject, Request> = EventName | ((subject: Subject, request: Request) => void);

function logRequest<Subject, Request>(
  event: EventOf<Subject, Request> | undefined,
  subject: Subject,
  request: Request,
  values: Record<string, unknown>,
): void {
  if (typeof event === 'function') event(subject, request);
  else if (event) logEvent(EventNames[event], values);
}

export type RequestRow<Request, Answer> = {
  /** Types of the actions dispatched before the request, with an empty payload. */
  start?: string | string[];
  /** Returns extra headers, or null to send no headers at all. */
  headers?: (request: Request) => Headers | null;
  /** Sends nothing without a session token. With "quietly", the missing token is not logged as a separate event. */
  needsSession?: boolean | 'quietly';
  /**
   * The request costs money. Nothing is sent while the device is offline, and the callback also runs for a request that
   * was never sent.
   */
  isPurchase?: boolean;
  /** Builds the request. May throw a `RequestFailure` if the input is invalid. */
  call: (request: Request, headers: Headers) => { url: string } & AxiosRequestConfig;
  result?: EventOf<HttpResult<Answer>, Request>;
  error?: EventOf<string, Request>;
  /**
   * Returns the actions to dispatch instead if the response is no longer needed. The response is then neither logged
   * nor stored.
   */
  actionsIfOutdated?: (request: Request) => Puts;
  /** Exceptions from the cleaning of the response by `readAnswer`. */
  readOptions?: Reading;
  /** Used as the response to a 204. Without this value or `acceptsEmptyAnswer`, a 204 is a failure. */
  empty?: Answer;
  /** Returns whether a response counts as a failure although it has a body. */
  isFailure?: (result: HttpResult<Answer>) => boolean;
  /** Calls `done` with null if the response is empty, instead of failing. */
  acceptsEmptyAnswer?: boolean;
  /**
   * Error message for a missing response, unless the HTTP client provides one, and for a failure whose response gives
   * no reason.
   */
  noAnswerError: string;
  /** Returns the actions that store the response. May throw a `RequestFailure`. */
  done: (answer: Answer, request: Request, result: HttpResult<Answer>) => Puts;
  /** Type of the action dispatched after a failure. Without this type, a failure leaves the store unchanged. */
  failed?: string;
  /** Error message stored for a failure that has none. */
  defaultError: string;
};

const NO_CONTENT = 204;
const UNAUTHORIZED = 401;

/** The services use different field names for the reason. */
function reasonIn(body: unknown): string {
  const { Message, message, errorMessage } = (body ?? {}) as Record<string, unknown>;
  const text = Message || message || errorMessage;
  return typeof text === 'string' ? text : '';
}

/**
 * Returns whether the session has expired. Repeating the request would not help, because the traveller must sign in
 * again.
 */
const hasSessionEnded = ({ statusCode, response }: HttpResult): boolean =>
  statusCode === UNAUTHORIZED && reasonIn(response) === SESSION_EXPIRED;

/**
 * Returns whether the current session is a newer one than the request used, for example after another sign-in or on
 * another site. False if there is no session, which means that the traveller is signed out.
 */
async function hasNewerSession(sent: Headers): Promise<boolean> {
  const { 'X-SessionToken': currentToken } = await authHeader();
  return Boolean(currentToken) && currentToken !== sent['X-SessionToken'];
}

function answerOf<Request, Answer>(row: RequestRow<Request, Answer>, result: HttpResult<Answer>): Answer {
  const { response, statusCode, message } = result;
  const isEmpty = response === null || response === undefined || (response as unknown) === '';
  if (isEmpty && statusCode === NO_CONTENT && row.empty !== undefined) return row.empty;
  if (isEmpty && row.acceptsEmptyAnswer) return null as Answer;
  if (isEmpty) throw new RequestFailure((statusCode !== NO_CONTENT && message) || row.noAnswerError);
  if (row.isFailure?.(result)) throw new RequestFailure(reasonIn(response) || row.noAnswerError);
  return response;
}

function reportNotSent(callback?: AnswerCallback<never>): void {
  try {
    callback?.(notSent);
  } catch (error) {
    logFailure('The callback for a purchase that was not sent failed', error);
  }
}

/**
 * Creates an effect that calls a service and stores the response. The callback runs before the response is stored. The
 * effect never throws, and never repeats the request.
 */
export function createRequestEffect<Request, Answer = unknown>(row: RequestRow<Request, Answer>) {
  return function* requestEffect(action: EffectInput<Request, Answer>): Generator<unknown, void, never> {
    const { request, callback } = inputOf(action);
    for (const type of [row.start ?? []].flat()) yield put({ type, payload: {} });
    let isSent = false;
    try {
      const extra = row.headers ? row.headers(request) : {};
      const headers: Headers = extra ? yield call(authHeader, extra) : {};
      if (row.needsSession && !headers['X-SessionToken']) {
        if (row.needsSession !== 'quietly' && typeof row.error === 'string')
          logEvent(EventNames[row.error], {}, { message: 'no session token' });
        throw new RequestFailure('Authentication failed.');
      }
      const { url, ...options } = row.call(request, headers);
      const sent = Object.fromEntries(Object.entries(headers).filter(([, value]) => value !== undefined));
      if (row.isPurchase && (yield call(isOffline))) throw new RequestFailure(row.noAnswerError);
      const signOuts = countSignOuts();
      isSent = true;
      let result: HttpResult<Answer> = { message: '', response: null };
      yield call(
        apiRequest<Answer>,
        url,
        { responseType: 'json', headers: sent as Record<string, string>, ...options },
        (received) => {
          result = { ...received, response: readAnswer(received.response, row.readOptions) };
          batchUpdates(() => callback?.(result));
        },
      );
      // A late response for a traveller who has left, or for an earlier session, must not sign out the current
      // traveller.
      const hasEnded = hasSessionEnded(result) && !(yield call(hasNewerSession, headers));
      if (hasEnded && signOuts === countSignOuts()) yield put(updateUser(undefined, true));
      const instead = row.actionsIfOutdated?.(request);
      if (!instead) logRequest(row.result, result, request, { responseResults: result });
      const puts = instead ?? row.done(answerOf(row, result), request, result);
      for (const next of [puts ?? []].flat()) yield put(next);
    } catch (error) {
      const text = error instanceof Error ? error.message : String(error ?? '');
      logRequest(row.error, text, request, { errorMessage: text });
      if (row.isPurchase && !isSent) reportNotSent(callback);
      if (row.failed) yield put({ type: row.failed, payload: { error: text || row.defaultError } });
    }
  };
}
