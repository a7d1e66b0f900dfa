import { type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { pause } from '../../common/async/pause';
import { createHttpClient } from '../../common/http/createHttpClient';
import { logToHost } from '../utils/hostLog';
import { apiSettings, type Endpoint, type EndpointKey, type EndpointTable } from './apiSettings';

/** Key of an endpoint, a key with a path to append to its address, or a complete address. */
export type WidgetRequest = EndpointKey | (string & {}) | { name: EndpointKey; url: string };
export type WidgetRequestOptions = {
  headers?: Endpoint['headers'];
  /**
   * Request body. Some GET requests need one, too, because the content type header is only sent together with a body.
   */
  data?: unknown;
  /** Timeout per attempt in ms. Replaces that of the endpoint. */
  timeout?: number;
} & Pick<AxiosRequestConfig, 'shape' | 'signal'>;
export type WidgetAnswer<Data> = { status: number; data: Data; headers: Record<string, unknown> };

type SendOptions = WidgetRequestOptions & { method: 'GET' | 'POST' | 'DELETE' };

const DEFAULT_TIMEOUT_MS = 10_000;
const SECRET_HEADER = /cookie|token|auth|key|guid/i;

let endpoints: EndpointTable | undefined;

/** Runs on the first request, and again when the portal changes. */
export function initApiClient(): void {
  endpoints = apiSettings();
}

function findEndpoint(request: WidgetRequest): Endpoint {
  if (!endpoints) initApiClient();
  const name = typeof request === 'string' ? request : request.name;
  const endpoint = endpoints?.[name as EndpointKey];
  if (endpoint?.baseURL) return endpoint;
  if (typeof request === 'string' && /^(https?:)?\//.test(request)) return { baseURL: request };
  throw new Error(`The service ${name} has no address`);
}

function addressOf(request: WidgetRequest, { baseURL = '' }: Endpoint): string {
  const address =
    typeof request === 'string'
      ? baseURL
      : `${baseURL.replace(/\/+$/, '')}/${request.url.replace(/^\/+/, '')}`;
  if (address.startsWith('//')) return `https:${address}`;
  return address.startsWith('/') ? globalThis.URL_PREFIX + address : address;
}

const sentHeaders = (headers: NonNullable<Endpoint['headers']>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(headers).flatMap(([name, value]) => (value === undefined ? [] : [[name, String(value)]])),
  );

/**
 * True if a retry may succeed: the service did not respond, or had an internal error. A rejection would only be
 * repeated.
 */
const isRetryable = (error: unknown, signal?: SendOptions['signal']) =>
  isAxiosError(error) && !signal?.aborted && (!error.response || error.response.status >= 500);

async function send<Data>(
  request: WidgetRequest,
  { method, headers, data, timeout, shape, signal }: SendOptions,
) {
  const endpoint = findEndpoint(request);
  const { retryCount, retryDelay } = endpoint.handlers ?? { retryCount: 0, retryDelay: 0 };
  const client = createHttpClient({
    headers: sentHeaders({ ...endpoint.headers, ...headers }),
    timeout: timeout ?? endpoint.timeout ?? DEFAULT_TIMEOUT_MS,
  });
  const url = addressOf(request, endpoint);
  for (let retriesLeft = retryCount; ; retriesLeft--) {
    try {
      return await client.request<Data>({ method, url, data, shape, signal });
    } catch (error) {
      if (retriesLeft === 0 || !isRetryable(error, signal)) throw error;
      await pause(retryDelay);
    }
  }
}

const safeHeaders = (headers: AxiosResponse['headers']) =>
  Object.fromEntries(Object.entries(headers ?? {}).filter(([name]) => !SECRET_HEADER.test(name)));

type FailureRecord = Partial<
  Record<'customMessage' | 'data' | 'status' | 'headers' | 'request' | 'message', string>
>;

function failureRecord(error: unknown): FailureRecord {
  const record: FailureRecord = {};
  if (!error) return record;
  try {
    if (isAxiosError(error) && error.response) {
      record.customMessage = 'Request made and server responded';
      record.data = JSON.stringify(error.response.data);
      record.status = JSON.stringify(error.response.status);
      record.headers = JSON.stringify(safeHeaders(error.response.headers));
    } else if (isAxiosError(error) && error.request) {
      record.customMessage = 'The request was made but no response was received';
      const { method, url } = error.config ?? {};
      // The query is left out because it can identify the visitor.
      record.request = JSON.stringify({ method, url: url?.replace(/\?.*/s, '') });
      record.status = JSON.stringify(error.request.status);
    } else {
      record.customMessage = 'Something happened in setting up the request that triggered an Error';
      record.message = JSON.stringify(error instanceof Error ? error.message : error);
    }
  } catch {
    record.customMessage = 'Parsing error exception';
  }
  return record;
}

export function logError(request: WidgetRequest, error?: unknown): void {
  const failure = failureRecord(error);
  logToHost(typeof request === 'string' ? request : request.name, 'apiclient_failure', {
    error: failure,
    statusCode: failure.status,
  });
}

async function sendSafely<Data>(
  request: WidgetRequest,
  options: SendOptions,
): Promise<WidgetAnswer<Data> | undefined> {
  try {
    // The other fields of the response are left out, because they include the request with its API keys.
    const { status, data, headers } = await send<Data>(request, options);
    return { status, data, headers: { ...headers } };
  } catch (error) {
    logError(request, error);
    return undefined;
  }
}

/** `get`, `post` and `remove` never reject: a failure is logged, and the result is undefined. */
export const get = <Data = unknown>(request: WidgetRequest, options?: WidgetRequestOptions) =>
  sendSafely<Data>(request, { ...options, method: 'GET' });

export const post = <Data = unknown>(
  request: WidgetRequest,
  body?: unknown,
  options?: WidgetRequestOptions,
) => sendSafely<Data>(request, { ...options, method: 'POST', data: body });

export const remove = <Data = unknown>(
  request: WidgetRequest,
  body?: unknown,
  options?: WidgetRequestOptions,
) => sendSafely<Data>(request, { ...options, method: 'DELETE', data: body });
