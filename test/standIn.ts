import axios, { AxiosError, CanceledError, type InternalAxiosRequestConfig } from 'axios';
import { answer, ServiceState } from '../services';
import { COMPLAINT_HEADER } from '../services/answer';
import { Reply } from '../services/router';

export type SentRequest = { path: string; body: Record<string, unknown> };

type Options = {
  /** Awkward answers by name, as the stand-in services know them. */
  cases?: string;
  /** Lets a test hold an answer back, or put another in its place; nothing leaves it as it is. */
  meanwhile?: (request: SentRequest, answer: unknown) => unknown;
};

/** A text stays as it was sent, quotes included. */
const parsed = (data: unknown) => {
  try {
    const value = typeof data === 'string' ? JSON.parse(data) : data;
    return typeof value === 'string' ? data : value;
  } catch {
    return data;
  }
};

/** Connects the app's HTTP clients with the stand-in services, without a server. Gives the requests as they are sent. */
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
    const held = reply instanceof Reply && reply.headers[COMPLAINT_HEADER];
    if (held) complaints.push(...JSON.parse(decodeURIComponent(held)));
    const instead = await options.meanwhile?.(request, reply instanceof Reply ? reply.body : undefined);
    if (config.signal?.aborted) throw new CanceledError();
    if (!(reply instanceof Reply)) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    const response = {
      data: instead ?? reply.body,
      status: reply.status,
      statusText: '',
      headers: {},
      config,
    };
    // Some clients take every status for an answer.
    if (config.validateStatus?.(reply.status) ?? reply.status < 400) return response;
    throw new AxiosError(`Status ${reply.status}`, AxiosError.ERR_BAD_RESPONSE, config, null, response);
  }

  axios.defaults.adapter = send;
  return {
    state,
    sent,
    /** What the services hold against the requests. */
    complaints,
    options,
    /** How often a call was made, by the end of its path. */
    callsOf: (end: string) => sent.filter(({ path }) => path.toLowerCase().endsWith(end.toLowerCase())),
  };
}
