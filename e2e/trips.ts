import { cardExpiry } from './days';
import type { Traveller } from './journey';

/** Steps in the Trips app, for journeys about booked trips. */

/**
 * Marks the introduction and all tours as seen. Otherwise they open on the first visit to the trip list, a trip or its
 * seat map.
 */
export async function skipTours({ page }: Traveller): Promise<void> {
  await page.addInitScript(() => {
    const each = <Value>(value: (n: number) => Value) => Array.from({ length: 999 }, (_, n) => value(n));
    const seenTours = {
      booking_details: each((n) => [4_102_800 + n, 41_000 + n]).flat(),
      seat_map: each((n) => `0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c00${String(n).padStart(2, '0')}`),
    };
    for (const [tour, trips] of Object.entries(seenTours))
      localStorage.setItem(`coach_marks_shown_${tour}`, JSON.stringify(JSON.stringify(trips)));
    localStorage.setItem('modal_shown', JSON.stringify(JSON.stringify('this_device')));
  });
}

export async function openTrip({ page, sees }: Traveller, number: number): Promise<void> {
  await page.getByRole('button', { name: new RegExp(`${number}`) }).click();
  await sees(`Booking no. ${number}`);
}

export async function fillNewCard(traveller: Traveller): Promise<void> {
  await traveller.press('New card');
  await fillOnlyCard(traveller);
}

/** For bookings without a saved card, where the card form is open from the start. */
export async function fillOnlyCard({ page }: Traveller): Promise<void> {
  const field = (name: string) => page.getByTestId(`new-card-form-input-new-card-${name}`);
  await field('number').fill('4111111111111111');
  await field('holder-name').fill('Sam Rivera');
  await field('expiry').fill(cardExpiry);
  await field('cvv').fill('123');
}

/** Fills in the passport form that auto check-in requires. */
export async function fillPassport(
  { page }: Traveller,
  { number, country }: { number: string; country: string },
): Promise<void> {
  const field = (name: string) =>
    page.getByTestId(`passport-form-input-${name}-input`).filter({ visible: true });
  await field('passport-number').fill(number);
  for (const name of ['passport-issue-country', 'pax-citizen-country']) {
    await field(name).click();
    await page.getByTestId('country-search-input').last().fill(country);
    await page.getByRole('radio', { name: country, exact: true }).last().click();
  }
  const year = new Date().getFullYear();
  for (const [name, date] of [
    ['passport-issue-date', `${year - 4}-02-03`],
    ['passport-expire-date', `${year + 6}-02-02`],
  ] as const) {
    await field(name).click();
    await page.getByTestId('date-wheel').fill(date);
    await page.getByTestId('date-picker-confirm').click();
    await page.getByTestId('date-picker-confirm').waitFor({ state: 'hidden' });
  }
}

export async function pullToRefresh({ page, misses }: Traveller): Promise<void> {
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await page.getByTestId('trip-booking').evaluate((it) => it.scrollTo(0, 0));
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 160, y }] : [] });
  // Sends all touches at once, as quickly as a finger can pull.
  await Promise.all([
    page.waitForResponse(/GetDetails/),
    touch('touchStart', 200),
    ...[260, 330, 400].map((y) => touch('touchMove', y)),
    touch('touchEnd'),
  ]);
  await misses('Refreshing');
}
