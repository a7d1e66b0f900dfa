/*
 * Sets up an app running in a phone for tests against a local HTTP server. The phone's
 * `SERVICE_ORIGIN` must already be set, because signing in sends requests there before anything is
 * mounted. Both open functions sign in first, then mount one root; progress after that is observed
 * by polling the phone's views.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { ServiceState, serviceMiddleware } from '../../services';
import type { Phone, View } from './phone';

/**
 * Starts the stand-in services with a single trip, a sample with almost every extra on sale. `change` may modify their
 * responses.
 */
export async function startServices(change = (_url: string, answer: string) => answer) {
  const state = new ServiceState();
  const server = createServer((request, response) => {
    const { url = '/' } = request;
    const end = response.end.bind(response) as (answer?: string) => typeof response;
    // Wraps `end` so that `change` sees the body just before it is sent. An empty body skips
    // `change`.
    response.end = ((answer?: string) => end(answer && change(url, answer))) as typeof response.end;
    // Replaces any case that the request itself sent in this header.
    request.headers['x-case'] = 'only=1';
    void serviceMiddleware(request, response, () => response.writeHead(404).end(), state);
  });
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  return { server, origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}` };
}

/**
 * Polls every 10 ms and returns the first truthy result. `look` runs before the checks, so a
 * result wins over a fault; otherwise any recorded fault ends the wait at once, not after 30
 * seconds.
 */
export async function waitFor<Found>(phone: Phone, look: () => Found | undefined | false, name: string) {
  const end = Date.now() + 30_000;
  for (let found = look(); ; found = look()) {
    if (found) return found;
    if (phone.faults.length || Date.now() > end) {
      throw new Error(
        `Gave up waiting for ${name}.\n${phone.faults.join('\n') || `The phone shows: ${phone.text()}`}`,
      );
    }
    await new Promise((next) => setTimeout(next, 10));
  }
}

async function signIn({ app }: Phone) {
  const ask = async (path: string, request: RequestInit) =>
    (await fetch(`${app.SERVICE_ORIGIN}/profiles/${path}`, request)).json();
  const { SessionToken: sessionToken } = await ask('publicapi/v5/Authentication/RecaptchaSignIn', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ UserName: 'sam.rivera@mail.example', Password: 'demo' }),
  });
  const headers = { 'X-AuthType': '1', 'X-SessionToken': sessionToken };
  const user = await ask('api/v1/traveler/userdetails', { headers });
  // These requests bypass the app, so it gets the session as cookies.
  for (const [name, value] of Object.entries(headers)) await app.createCookie(name, value, 1);
  return { user, sessionToken };
}

/** Opens the Trips app with a signed-in traveller and returns the card of their trip. */
export async function openTrips(phone: Phone): Promise<View> {
  const { user, sessionToken } = await signIn(phone);
  const globalSettingsReducer = { sessionToken, personGuid: user.PersonGuid };
  phone.mount('Trips', { selfServShown: true, parentStore: { getState: () => ({ globalSettingsReducer }) } });
  phone.app.setUserDetails(user);
  const isCard = ({ props }: View) => String(props.testID).startsWith('trip-list-card');
  return waitFor(phone, () => phone.views().find(isCard), 'the trip card');
}

/**
 * Returns right after mounting, without waiting for the card to appear.
 */
export async function openNextTrip(phone: Phone): Promise<void> {
  const { sessionToken } = await signIn(phone);
  const headers = { cookie: `X-SessionToken=${sessionToken}` };
  const answer = await fetch(`${phone.app.SERVICE_ORIGIN}/hostapi/trip`, { headers });
  phone.mount('UpcomingTripCard', { ...(await answer.json()), onViewDetailsPress() {} });
}
