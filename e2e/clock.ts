import type { BrowserContext } from 'playwright-core';

/**
 * The day on which all journeys take place. The stand-in services invent flights, fares and trips from the date, so
 * every run finds the same ones.
 */
const day = process.env.E2E_DAY ?? '2027-06-08';

/**
 * How far the clock is moved, in ms: to the morning of that day in America. A running server (`E2E_URL`) has its own
 * clock, so journeys that use one take place on the real day.
 */
const shift = process.env.E2E_URL ? 0 : Date.parse(`${day}T15:00:00Z`) - Date.now();

/** Runs in Node and in pages. Timers are unaffected. */
function moveClock(by: number): void {
  const RealDate = Date;
  const now = () => RealDate.now() + by;
  globalThis.Date = new Proxy(RealDate, {
    construct: (real, values, newTarget) =>
      Reflect.construct(real, values.length ? values : [now()], newTarget),
    get: (real, name) => (name === 'now' ? now : Reflect.get(real, name)),
  });
  if (typeof document === 'undefined') return;
  // The browser still deletes expired cookies by its own clock.
  const cookie = Object.getOwnPropertyDescriptor(Document.prototype, 'cookie')!;
  const realExpiry = (date: string) => new RealDate(Date.parse(date) - by).toUTCString();
  Object.defineProperty(Document.prototype, 'cookie', {
    ...cookie,
    set(text: string) {
      cookie.set!.call(this, text.replace(/(?<=expires=)[^;]+/i, realExpiry));
    },
  });
}

/** Sets the clock of this process, which includes the stand-in services. */
export function setClock(): void {
  if (Number.isNaN(shift)) throw new Error(`E2E_DAY is "${day}" and not a date such as 2028-02-29`);
  moveClock(shift);
}

/** Sets the clock of all pages that the browser context will open. */
export const setPageClock = (context: BrowserContext): Promise<unknown> =>
  context.addInitScript(moveClock, shift);
