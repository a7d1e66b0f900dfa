import { chooseFlight, family, fillBilling, fillCard, isAt, searchForFamily } from '../checkout';
import { journey, type Traveller } from '../journey';

/** Before the seats of both flights of a family. */
async function openSeats(traveller: Traveller): Promise<void> {
  const { page, waitsFor } = traveller;
  await searchForFamily(traveller);
  await chooseFlight(traveller);
  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/seatmap'));
  await page
    .getByTestId(/^seat-\d/)
    .first()
    .waitFor();
}

const isOnFlight = (segment: number) =>
  new Function(
    `return document.querySelector('[data-testid="segment-${segment}"]')?.getAttribute('aria-selected') === 'true'`,
  ) as () => boolean;

/** Children may not sit there. */
const exitRows = ['12', '13'];

/** A free seat from which four can sit side by side. Which ones are free changes daily. */
async function seatOfBlock({ page }: Traveller): Promise<string> {
  const free = await page
    .getByTestId(/^seat-\d/)
    .evaluateAll((seats) => seats.map((seat) => seat.getAttribute('data-testid')!));
  const block = free.find((id, at) => {
    const [, row = '', letter = ''] = /^seat-(\d+)(\w)$/.exec(id) ?? [];
    const next = [1, 2, 3].map((step) => `seat-${row}${String.fromCharCode(letter.charCodeAt(0) + step)}`);
    return !exitRows.includes(row) && next.every((one, step) => free[at + step + 1] === one);
  });
  if (!block) throw new Error('No row has four free seats side by side');
  return block;
}

journey('a family chooses seats as a block, by keyboard and by hand, and books them', async (traveller) => {
  const { page, press, sees, waitsFor, equal, picture } = traveller;
  const booked: { preBookingSeats: { SeatList: { SeatNumber: string }[] }[] }[] = [];
  page.on('request', (request) => {
    if (/\/book$/.test(request.url())) booked.push(request.postDataJSON());
  });
  await openSeats(traveller);
  await picture('map');

  await page.getByTestId(await seatOfBlock(traveller)).click();
  await picture('pop-up');
  await page.getByTestId('sit-together').click();
  await waitsFor(isOnFlight(1));

  // On the way back the first one is seated with the keyboard alone, and the others by hand.
  const start = await seatOfBlock(traveller);
  await page.getByTestId(start).focus();
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('ArrowLeft');
  await page.keyboard.press('Enter');
  await page.getByTestId('seat-pop-up').waitFor();
  const focused = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label') ?? '');
  for (let tabs = 0; tabs < 10 && !(await focused()).startsWith('Select: Ada'); tabs++) {
    await page.keyboard.press('Tab');
  }
  await page.keyboard.press('Enter');
  await page.getByTestId('seat-pop-up').waitFor({ state: 'hidden' });
  const [, row = '', letter = ''] = /^seat-(\d+)(\w)$/.exec(start)!;
  const places = family.map((_, at) => `${row}${String.fromCharCode(letter.charCodeAt(0) + at)}`);
  for (const [at, { FirstName }] of family.entries()) {
    if (at === 0) continue;
    await page.getByTestId(`seat-${places[at]}`).click();
    await press(`Select: ${FirstName} Byron`);
    await page.getByTestId('seat-pop-up').waitFor({ state: 'hidden' });
  }
  await page.getByTestId('seat-price').click();
  await picture('chosen');

  // On some days there are flights to change to, whose seats stay open.
  const last = (await page.getByTestId(/^segment-\d/).count()) - 1;
  await page.getByTestId(`segment-${last}`).click();
  await waitsFor(isOnFlight(last));
  await press('Confirm');
  await waitsFor(isAt('/air/book'));
  // Who comes back finds his seats, steps back to the travelers, and goes on with all of it.
  await press('Back');
  await sees(places[0]!);
  await picture('kept');
  await press('Back');
  await waitsFor(isAt('/air/pax'));
  await page.getByTestId('continue-button').click();
  await press('Continue to payment');
  await waitsFor(isAt('/air/book'));
  await fillCard(traveller);
  await fillBilling(traveller);
  await page.getByTestId('book-button').click();
  await waitsFor(isAt('/confirmationnext'));
  const seats = booked[0]?.preBookingSeats.map(({ SeatList }) => SeatList.map((seat) => seat.SeatNumber));
  equal(seats?.[0]?.length, 4);
  equal(seats?.[1], places);
});
