import { leaksCard } from './bookings/cardNumbers';
import { casesAt, parseCases } from './cases';
import { translateResponse } from './languages';
import { findRoute, Reply, type ServiceRequest, ServiceState } from './router';

export type Incoming = Pick<ServiceRequest, 'method' | 'headers'> & { url: string; body?: unknown };

/** Cases in which no response is sent: the connection fails, or the request never ends. */
export type Failure = 'noAnswer' | 'silent';

/** Calls that belong to a search or checkout and so report when its session has ended. */
const sessionCalls =
  /^\/((air|flight)searchapi\/(listing|flightsearch|verification)|airpaymentapi\/api(?!\/deeplink)|(seat|baggage|additionalservice)api)\//i;

/** Calls about booked trips. They fail with status 401 when the session has ended. */
const tripCalls =
  /^\/(kestrova|boardingpassapi|confirmationapi\/api\/confirmation|seatapi\/api\/postbook|baggageapi\/postbooking|additionalserviceapi\/api\/additionalservices\/(ancillary|getadditionalservicedetails|purchase)|api\/(actions|users|hotel|crosssellv1|car))/i;

/** Calls whose texts are written in English and translated here. The trip services translate their own. */
const bookingCalls = /^\/(airsearch|flightsearch|airpayment|seat|baggage|additionalservice|tavo)\w*\//i;

const defaultDelay = 1500;
const wait = (time: number) => new Promise((done) => setTimeout(done, time));

function cookiesOf(header = ''): Record<string, string> {
  const pairs = header.split(/; */).filter(Boolean);
  return Object.fromEntries(
    pairs.map((pair) => pair.split(/=(.*)/).slice(0, 2).map(decodeURIComponent) as [string, string]),
  );
}

/** Returns the path without its market prefix ("/au/…"), which makes no difference to the services. */
export const servicePath = (url: string) =>
  url
    .replace(/[?#].*/, '')
    .replace(/\/{2,}/g, '/')
    .replace(/^\/(au|es-us)(?=\/)/i, '');

/** Read by the journeys and the stand-in host. */
export const COMPLAINT_HEADER = 'x-complaint';

const withComplaints = (reply: Reply, complaints: string[]) =>
  complaints.length
    ? new Reply(
        reply.body,
        reply.status,
        { ...reply.headers, [COMPLAINT_HEADER]: encodeURIComponent(JSON.stringify(complaints)) },
        reply.delay,
      )
    : reply;

const complaintsOf = (reply: Reply): string[] =>
  JSON.parse(decodeURIComponent(reply.headers[COMPLAINT_HEADER] ?? '[]'));

export async function answer(incoming: Incoming, state: ServiceState): Promise<Reply | Failure> {
  const { method, url, headers, body } = incoming;
  const path = servicePath(url);
  const search = /\?([^#]*)/.exec(url)?.[1] ?? '';
  const cookies = cookiesOf(headers.cookie);
  const cases = casesAt(parseCases(headers['x-case'] ?? cookies.case), path);

  for (const { name, value } of cases) {
    if (name === 'slow') await wait(Number(value) || defaultDelay);
    if (name === 'noAnswer' || name === 'silent') return name;
    if (name === 'expired' && tripCalls.test(path)) return new Reply({ Message: 'Session Expired.' }, 401);
    if (name === 'expired' && sessionCalls.test(path)) return new Reply({ IsSession: false });
    const status = /^status(\d{3})$/.exec(name)?.[1];
    if (status === '204') return new Reply(null, 204);
    if (status) return new Reply({ Message: 'The service could not answer.' }, Number(status));
  }

  const found = findRoute(method, path);
  if (!found) return new Reply({ Message: `No service answers ${method} ${path}.` }, 404);

  const complaints: string[] = [];
  if (leaksCard(path, body, state)) complaints.push(`${path} was sent a card number`);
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
      cases,
      complain: (text) => complaints.push(text),
    },
    state,
  );
  if (cases.some(({ name }) => name === 'lostAnswer')) return 'noAnswer';
  const reply = result instanceof Reply ? result : new Reply(result);
  const translated = bookingCalls.test(path) ? translateResponse({ cookies }, reply.body) : reply.body;
  return withComplaints(new Reply(translated, reply.status, reply.headers, reply.delay), complaints);
}

/** Calls a service directly, without a server, for tests. `cases` are named as in `cases.ts`. */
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
): Promise<{ status: number; data: Answer; complaints: string[] }> {
  const reply = await answer({ method, url, body, headers: { ...headers, 'x-case': cases } }, state);
  if (!(reply instanceof Reply)) throw new Error(`${url}: ${reply}`);
  return { status: reply.status, data: reply.body as Answer, complaints: complaintsOf(reply) };
}
