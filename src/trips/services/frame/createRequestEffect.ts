import type { AxiosRequestConfig } from 'axios';
import type { UnknownAction } from 'redux';
import { call, put } from 'redux-saga/effects';
import { apiRequest, type HttpResult } from '../../../common/apiRequest';
import { countDepartures } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { SESSION_EXPIRED } from '../../../common/signIn/signInClient';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { type EventName, EventNames } from '../../../kit/analytics/tripsEventNames';
import { drawnTogether } from '../../../kit/store/createEffectStore';
import { isOffline } from '../../../platform/networkState';
import { updateUser } from '../../shell/user/userActions';
import { isErrorAlone } from './answerMessage';
import { authHeader, type Headers } from './authHeader';
import { notSent } from './notSent';
import { type Reading, readAnswer } from './readAnswer';

export type AnswerCallback<Answer = unknown> = (result: HttpResult<Answer>) => void;

/** What starts an effect: a dispatched action, or another effect that runs it at once. */
export type EffectInput<Request, Answer = unknown> = {
  type?: string;
  payload?: { payload?: Request; callback?: AnswerCallback<Answer> };
  requestBody?: Request;
  callback?: AnswerCallback<Answer>;
};

/** The action that starts an effect. */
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

/** Ends an effect with a text of its own; an empty one stands for the effect's default text. */
export class RequestFailure extends Error {
  override name = 'RequestFailure';
}

/** An answer with this status or a higher one is a refusal, whatever its body says. */
export const isRefusal = ({ statusCode }: HttpResult): boolean =>
  typeof statusCode === 'number' && statusCode >= 400;

/** A refusal, or an error that comes with a good status. */
export const isError = (result: HttpResult): boolean => isRefusal(result) || isErrorAlone(result.response);

type Puts = UnknownAction | UnknownAction[] | undefined;

/** An event by its key, or a function that logs one with values of its own. */
type EventOf<Subject, Request> = EventName | ((subject: Subject, request: Request) => void);

function tell<Subject, Request>(
  event: EventOf<Subject, Request> | undefined,
  subject: Subject,
  request: Request,
  values: Record<string, unknown>,
): void {
  if (typeof event === 'function') event(subject, request);
  else if (event) logEvent(EventNames[event], values);
}

export type RequestRow<Request, Answer> = {
  /** Put first, with an empty payload. */
  start?: string | string[];
  /** Extra headers; null for a service that gets none at all. */
  headers?: (request: Request) => Headers | null;
  /** Nothing is sent without a session token. "quietly": the lack is not an event of its own. */
  signedIn?: boolean | 'quietly';
  /** It costs money: nothing is sent without a connection, and the callback hears of what was never sent, too. */
  isPurchase?: boolean;
  /** The request, and the place to check the input: throw a `RequestFailure`. */
  call: (request: Request, headers: Headers) => { url: string } & AxiosRequestConfig;
  result?: EventOf<HttpResult<Answer>, Request>;
  error?: EventOf<string, Request>;
  /** What is put when nobody waits for the answer any more; it is then neither logged nor stored. */
  unwanted?: (request: Request) => Puts;
  /** What of the answer is not to be cleaned. */
  reading?: Reading;
  /** What stands for the answer of a 204. Without it a 204 fails. */
  empty?: Answer;
  /** Whether an answer with a body is none after all. */
  isFailure?: (result: HttpResult<Answer>) => boolean;
  /** `done` also hears of a request without an answer, with null. */
  takesNothing?: boolean;
  /** Told when no answer came and the client has no word for it. */
  noAnswer: string;
  /** What the answer changes. It may throw a `RequestFailure`. */
  done: (answer: Answer, request: Request, result: HttpResult<Answer>) => Puts;
  /** Without it a failure changes nothing in the store. */
  failed?: string;
  /** Stored when a failure has no text of its own. */
  defaultError: string;
};

const NO_CONTENT = 204;
const UNAUTHORIZED = 401;

/** The texts of a refusal, as the services spell them. */
function reasonIn(body: unknown): string {
  const { Message, message, errorMessage } = (body ?? {}) as Record<string, unknown>;
  const text = Message || message || errorMessage;
  return typeof text === 'string' ? text : '';
}

/** To ask again would not help: whoever asked has to sign in anew. */
const hasSessionEnded = ({ statusCode, response }: HttpResult): boolean =>
  statusCode === UNAUTHORIZED && reasonIn(response) === SESSION_EXPIRED;

/** The traveller may have signed in anew since, or have gone to another site. Without any session he is out. */
async function hasNewerSession(sent: Headers): Promise<boolean> {
  const { 'X-SessionToken': present } = await authHeader();
  return Boolean(present) && present !== sent['X-SessionToken'];
}

function answerOf<Request, Answer>(row: RequestRow<Request, Answer>, result: HttpResult<Answer>): Answer {
  const { response, statusCode, message } = result;
  const isEmpty = response === null || response === undefined || (response as unknown) === '';
  if (isEmpty && statusCode === NO_CONTENT && row.empty !== undefined) return row.empty;
  if (isEmpty && row.takesNothing) return null as Answer;
  if (isEmpty) throw new RequestFailure((statusCode !== NO_CONTENT && message) || row.noAnswer);
  if (row.isFailure?.(result)) throw new RequestFailure(reasonIn(response) || row.noAnswer);
  return response;
}

function tellNotSent(callback?: AnswerCallback<never>): void {
  try {
    callback?.(notSent);
  } catch (error) {
    logFailure('The callback of a purchase that was not sent failed', error);
  }
}

/**
 * An effect that asks a service and puts the answer into the store. The callback hears of the answer first. It never
 * throws, and it asks once.
 */
export function createRequestEffect<Request, Answer = unknown>(row: RequestRow<Request, Answer>) {
  return function* requestEffect(action: EffectInput<Request, Answer>): Generator<unknown, void, never> {
    const { request, callback } = inputOf(action);
    for (const type of [row.start ?? []].flat()) yield put({ type, payload: {} });
    let isSent = false;
    try {
      const extra = row.headers ? row.headers(request) : {};
      const headers: Headers = extra ? yield call(authHeader, extra) : {};
      if (row.signedIn && !headers['X-SessionToken']) {
        if (row.signedIn !== 'quietly' && typeof row.error === 'string')
          logEvent(EventNames[row.error], {}, { message: 'no session token' });
        throw new RequestFailure('Authentication failed.');
      }
      const { url, ...options } = row.call(request, headers);
      const sent = Object.fromEntries(Object.entries(headers).filter(([, value]) => value !== undefined));
      if (row.isPurchase && (yield call(isOffline))) throw new RequestFailure(row.noAnswer);
      const departures = countDepartures();
      isSent = true;
      let result: HttpResult<Answer> = { message: '', response: null };
      yield call(
        apiRequest<Answer>,
        url,
        { responseType: 'json', headers: sent as Record<string, string>, ...options },
        (came) => {
          result = { ...came, response: readAnswer(came.response, row.reading) };
          drawnTogether(() => callback?.(result));
        },
      );
      // A late answer to somebody who has left, or to a former session, says nothing about whoever is here now.
      const hasEnded = hasSessionEnded(result) && !(yield call(hasNewerSession, headers));
      if (hasEnded && departures === countDepartures()) yield put(updateUser(undefined, true));
      const instead = row.unwanted?.(request);
      if (!instead) tell(row.result, result, request, { responseResults: result });
      const puts = instead ?? row.done(answerOf(row, result), request, result);
      for (const next of [puts ?? []].flat()) yield put(next);
    } catch (error) {
      const text = error instanceof Error ? error.message : String(error ?? '');
      tell(row.error, text, request, { errorMessage: text });
      if (row.isPurchase && !isSent) tellNotSent(callback);
      if (row.failed) yield put({ type: row.failed, payload: { error: text || row.defaultError } });
    }
  };
}
