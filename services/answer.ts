import { casesAt, parseCases } from './cases';
import { findRoute, Reply, type ServiceRequest, ServiceState } from './router';

export type Incoming = Pick<ServiceRequest, 'method' | 'headers'> & { url: string; body?: unknown };

/** An answer that never comes, for the two cases in which the connection itself fails. */
export type Failure = 'noAnswer' | 'silent';

const defaultDelay = 1500;
const wait = (time: number) => new Promise((done) => setTimeout(done, time));

function cookiesOf(header = ''): Record<string, string> {
  const pairs = header.split(/; */).filter(Boolean);
  return Object.fromEntries(
    pairs.map((pair) => pair.split(/=(.*)/).slice(0, 2).map(decodeURIComponent) as [string, string]),
  );
}

/** The market's part of an address ("/au/…") says nothing to the services. */
export const servicePath = (url: string) =>
  url
    .replace(/[?#].*/, '')
    .replace(/\/{2,}/g, '/')
    .replace(/^\/(au|es-us)(?=\/)/i, '');

export async function answer(incoming: Incoming, state: ServiceState): Promise<Reply | Failure> {
  const { method, url, headers, body } = incoming;
  const path = servicePath(url);
  const search = /\?([^#]*)/.exec(url)?.[1] ?? '';
  const cookies = cookiesOf(headers.cookie);
  const cases = casesAt(parseCases(headers['x-case'] ?? cookies.case), path);

  for (const { name, value } of cases) {
    if (name === 'slow') await wait(Number(value) || defaultDelay);
    if (name === 'noAnswer' || name === 'silent') return name;
    const status = /^status(\d{3})$/.exec(name)?.[1];
    if (status) return new Reply({ Message: 'The service could not answer.' }, Number(status));
  }

  const found = findRoute(method, path);
  if (!found) return new Reply({ Message: `No service answers ${method} ${path}.` }, 404);

  const result = await found.handler(
    {
      method,
      path,
      params: found.params,
      query: Object.fromEntries(new URLSearchParams(search)),
      search,
      headers,
      cookies,
      body: (body ?? {}) as Record<string, unknown>,
      hasCase: (name) => cases.some((one) => one.name === name),
    },
    state,
  );
  return result instanceof Reply ? result : new Reply(result);
}

/** Calls a service without a server, as tests do; `cases` are the awkward cases by name. */
export async function callService<Answer>(
  method: 'GET' | 'POST' | 'PUT' | 'DELETE',
  url: string,
  {
    body,
    cases,
    headers,
    state = new ServiceState(),
  }: {
    body?: unknown;
    cases?: string;
    headers?: Record<string, string>;
    state?: ServiceState;
  } = {},
): Promise<{ status: number; data: Answer }> {
  const reply = await answer({ method, url, body, headers: { ...headers, 'x-case': cases } }, state);
  if (!(reply instanceof Reply)) throw new Error(`${url}: ${reply}`);
  return { status: reply.status, data: reply.body as Answer };
}
