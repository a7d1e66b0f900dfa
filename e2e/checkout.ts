import type { Locator, Page, Response } from 'playwright-core';
import { cardExpiry, day } from './days';
import type { Traveller } from './journey';

/** Helpers for journeys: they search for flights, fill in the forms of the checkout and continue to its later pages. */

export const isAt = (path: string) =>
  new Function(`return globalThis.CURRRENT_PATHNAME === '${path}'`) as () => boolean;

const hasFocus = (label: string) =>
  new Function(
    `return Boolean(document.activeElement?.getAttribute('aria-label')?.endsWith('${label}'))`,
  ) as () => boolean;

const born = (age: number) => `05/12/${new Date().getFullYear() - age}`;
export const family = [
  { Type: 'ADULT', FirstName: 'Ada', BirthDate: born(40) },
  { Type: 'ADULT', FirstName: 'Ben', BirthDate: born(41) },
  { Type: 'CHILD', FirstName: 'Cleo', BirthDate: born(5) },
  { Type: 'CHILD', FirstName: 'Dan', BirthDate: born(9) },
].map((one) => ({ ...one, MiddleName: '', LastName: 'Byron', Gender: '1', Email: 'ada.byron@mail.example' }));

/**
 * Searches for a round trip for two adults and two children, then stores their details as if they had been typed in for
 * an earlier fare.
 */
export async function searchForFamily(
  traveller: Traveller,
  settings?: Record<string, string>,
): Promise<void> {
  const party = 'ad=2&ch=2&childAge=c0-5c1-9';
  await searchFlights(traveller, { isRoundTrip: true, party, ...settings });
  await traveller.page.evaluate(
    (travelers) => globalThis.saveInSessionStorage('travelersDetails', { version: '1.0', travelers }),
    family,
  );
}

/** Returns the first dollar amount in an element's text, or 0 without one. */
export async function amountIn(place: Locator): Promise<number> {
  const [, amount = ''] = /\$([\d,]+\.\d\d)/.exec((await place.textContent()) ?? '') ?? [];
  return Number(amount.replaceAll(',', ''));
}

export const totalOf = ({ page }: Traveller): Promise<number> =>
  amountIn(page.getByTestId('total-price').filter({ visible: true }));

/** No fare can be selected before the search is complete. */
export const waitForAllResults = (page: Page): Promise<Response> =>
  page.waitForResponse(
    async (response) =>
      /listing/i.test(response.url()) && /"IsSearchCompleted":true/.test(await response.text()),
  );

/** Searches for a flight from Los Angeles, by default to New York, and waits for all results. */
export async function searchFlights(
  { open, page }: Traveller,
  {
    isRoundTrip = false,
    party = 'ad=1',
    to = 'JFK',
    ...settings
  }: { isRoundTrip?: boolean; party?: string; to?: string } & Record<string, string | boolean> = {},
): Promise<void> {
  const segments = `LAX${to}${day(10).stamp}${isRoundTrip ? `-${to}LAX${day(17).stamp}` : ''}`;
  const link = `/air/clienthandler?tripType=${isRoundTrip ? 2 : 1}&${party}&class=1&segments=${segments}`;
  await Promise.all([waitForAllResults(page), open({ open: link, ...(settings as Record<string, string>) })]);
}

/** The button that keeps the selected fare when a better one is offered, in English or French. */
export const KEEP_FARE = /^(Proceed with|Continuer avec)/;

/** Fares for exactly the dates and airports of the search. The recommended fare comes first, then the cheapest. */
export const plainFares = ({ page }: Traveller): Locator =>
  page
    .getByTestId('contract-card')
    .filter({ hasNotText: /^Other dates|nearby airport/ })
    .getByTestId('contract-press');

/** Scrolls down the results, which render only the fares near the screen, until the condition is true. */
export async function scrollResults({ page }: Traveller, until: () => unknown): Promise<void> {
  for (let steps = 0; steps < 200 && !(await until()); steps++) {
    await page.getByTestId('contract-list').evaluate((list) => list.scrollBy(0, 400));
    await page.waitForTimeout(50);
  }
}

/** Selects a fare, declines the upsell and continues to the travellers page. */
export async function chooseFlight({ page, press, waitsFor }: Traveller, flight?: Locator): Promise<void> {
  await (flight ?? page.getByTestId('contract-press').first()).click();
  await press(KEEP_FARE);
  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/pax'));
}

export async function fillTraveller({ press, type, page, waitsFor }: Traveller): Promise<void> {
  await type('First name*', 'Ada');
  await type('Last name*', 'Byron');
  // The page moves the focus from box to box. Their order depends on the country.
  const date = page.getByRole('group', { name: 'Date of birth' }).first();
  if (/^\s*Day/.test(await date.innerText())) {
    await date.getByLabel(/Day/).click();
    await page.keyboard.type('12');
    await press('May');
  } else {
    await press(/^Date of birth: Month/);
    await press('May');
    await waitsFor(hasFocus('Day*'));
    await page.keyboard.type('12');
  }
  await waitsFor(hasFocus('Year*'));
  await page.keyboard.type('1988');
  await press('female');
  await type('Email address*', 'ada.byron@mail.example');
}

export async function fillBilling({ press, type }: Traveller): Promise<void> {
  await type('Address *', '2200 Ocean Ave., #4B');
  await type('City *', 'Santa Monica');
  await press(/^State: /);
  await press('CA - CALIFORNIA');
  await type('ZIP code *', '90405');
  await type('Phone *', '3105550123');
}

export async function fillCanadianBilling({ press, type }: Traveller): Promise<void> {
  await type('Address *', '12 Rue Sainte-Catherine');
  await type('City *', 'Montreal');
  await press(/^Province: /);
  await press(/^QC/);
  await type('Postal code *', 'H2X 1L4');
  await type('Phone *', '5145550123');
}

export async function fillCard({ type }: Traveller): Promise<void> {
  await type('Card number *', '4111111111111111');
  await type('Name on card *', 'Ada Byron');
  await type('Expiry (MM/YY) *', cardExpiry);
  await type('CVV *', '123');
}

/** Searches for a flight and continues to the payment page. A signed-in traveller has nothing to fill in. */
export async function goToPayment(
  traveller: Traveller,
  settings?: Parameters<typeof searchFlights>[1],
): Promise<void> {
  await searchFlights(traveller, { case: 'noSeatMap', ...settings });
  await chooseFlight(traveller);
  await submitTravellers(traveller, settings);
}

export async function submitTravellers(
  traveller: Traveller,
  settings: Parameters<typeof searchFlights>[1] = {},
): Promise<void> {
  if (!settings.user) await fillTraveller(traveller);
  await traveller.page.getByTestId('continue-button').click();
  await traveller.waitsFor(isAt('/air/book'));
  await traveller.page.getByTestId('book-button').waitFor();
}

/**
 * Continues from the review page to the seat map and presses a seat. The travellers' details must be complete already.
 */
export async function tapSeat({ page, waitsFor }: Traveller, end: 'first' | 'last'): Promise<void> {
  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/pax'));
  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/seatmap'));
  await page
    .getByTestId(/^seat-\d/)
    [end]()
    .click();
}
