import { chooseFlight, family, fillBilling, fillCard, isAt, searchForFamily } from '../checkout';
import { journey, type Traveller } from '../journey';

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

/** Rows where children may not sit. */
const exitRows = ['12', '13'];

/** Returns the first of four free seats side by side. Which seats are free changes daily. */
async function findBlockStart({ page }: Traveller): Promise<string> {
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

journey(
  'a family can choose seats as a block, by keyboard and by tapping, and book them',
  async (traveller) => {
    const { page, press, sees, waitsFor, equal, picture } = traveller;
    const booked: { preBookingSeats: { SeatList: { SeatNumber: string }[] }[] }[] = [];
    page.on('request', (request) => {
      if (/\/book$/.test(request.url())) booked.push(request.postDataJSON());
    });
    await openSeats(traveller);
    await picture('map');

    await page.getByTestId(await findBlockStart(traveller)).click();
    await picture('pop-up');
    await page.getByTestId('sit-together').click();
    await waitsFor(isOnFlight(1));

    // For the return flight, seat the first traveller with the keyboard alone and the others by pressing.
    const start = await findBlockStart(traveller);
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

    // On some days the return trip has connecting flights. Their seats stay unselected.
    const last = (await page.getByTestId(/^segment-\d/).count()) - 1;
    await page.getByTestId(`segment-${last}`).click();
    await waitsFor(isOnFlight(last));
    await press('Confirm');
    await waitsFor(isAt('/air/book'));
    // Going back from the payment page must keep the seats, even by way of the travellers page.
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
  },
);
