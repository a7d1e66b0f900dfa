import axios, { AxiosError, CanceledError, type InternalAxiosRequestConfig } from 'axios';
import { answer, ServiceState } from '../services';
import { COMPLAINT_HEADER } from '../services/answer';
import { Reply } from '../services/router';

export type SentRequest = { path: string; body: Record<string, unknown> };

type Options = {
  /** Names of the unusual responses that the stand-in services should send. */
  cases?: string;
  /** Lets a test delay a response or replace it. Return undefined to keep the response. */
  intercept?: (request: SentRequest, answer: unknown) => unknown;
};

/** Parses the body of a request. A plain string stays as it was sent, including its quotes. */
const parsed = (data: unknown) => {
  try {
    const value = typeof data === 'string' ? JSON.parse(data) : data;
    return typeof value === 'string' ? data : value;
  } catch {
    return data;
  }
};

/** Connects the app's HTTP clients to the stand-in services, without a server. All requests are added to `sent`. */
export function connectServices(options: Options = {}) {
  const state = new ServiceState();
  const sent: SentRequest[] = [];
  const complaints: string[] = [];

  async function send(config: InternalAxiosRequestConfig) {
    const url = axios.getUri(config).replace(/^\w+:\/\/[^/]*/, '');
    const request = { path: url.replace(/[?#].*/s, '').replace(/\/{2,}/g, '/'), body: parsed(config.data) };
    sent.push(request);
    const headers = Object.fromEntries(
      Object.entries(config.headers.toJSON()).map(([name, value]) => [name.toLowerCase(), String(value)]),
    );
    const reply = await answer(
      {
        method: (config.method ?? 'get').toUpperCase(),
        url,
        body: request.body,
        headers: { ...headers, 'x-case': options.cases },
      },
      state,
    );
    const complaintHeader = reply instanceof Reply && reply.headers[COMPLAINT_HEADER];
    if (complaintHeader) complaints.push(...JSON.parse(decodeURIComponent(complaintHeader)));
    const instead = await options.intercept?.(request, reply instanceof Reply ? reply.body : undefined);
    if (config.signal?.aborted) throw new CanceledError();
    if (!(reply instanceof Reply)) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    const response = {
      data: instead ?? reply.body,
      status: reply.status,
      statusText: '',
      headers: {},
      config,
    };
    // Some clients accept every status.
    if (config.validateStatus?.(reply.status) ?? reply.status < 400) return response;
    throw new AxiosError(`Status ${reply.status}`, AxiosError.ERR_BAD_RESPONSE, config, null, response);
  }

  axios.defaults.adapter = send;
  return {
    state,
    sent,
    /** Errors that the services have found in the requests. */
    complaints,
    options,
    callsOf: (end: string) => sent.filter(({ path }) => path.toLowerCase().endsWith(end.toLowerCase())),
  };
}
