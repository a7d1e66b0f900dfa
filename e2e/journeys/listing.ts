import { isDeepStrictEqual } from 'node:util';
import { isOrdinary } from '../../services/offers/kinds';
import { amountIn, chooseFlight, plainFares, totalOf } from '../checkout';
import { day } from '../days';
import { journey, type Traveller } from '../journey';

const roundTrip = {
  open: `/air/listing?tripType=2&ad=1&class=1&segments=LAXJFK${day(20).stamp}-JFKLAX${day(27).stamp}`,
};

type Fare = { XmlId: number; PriceDetails: { DisplayPrice: number } };

/** The filters come once the search has finished. */
const hasFinished = ({ sees }: Traveller) => sees('Filter by');

/** Moves the results until something has happened. */
async function scroll({ page }: Traveller, until: () => unknown): Promise<void> {
  for (let steps = 0; steps < 200 && !(await until()); steps++) {
    await page.getByTestId('contract-list').evaluate((list) => list.scrollBy(0, 400));
    await page.waitForTimeout(50);
  }
}

/** Where the cards are, once the list stands still. */
async function placesOf({ page }: Traveller): Promise<{ text: string; top: number }[]> {
  const read = () =>
    page
      .getByTestId('contract-card')
      .evaluateAll((all) =>
        all.map((card) => ({ text: card.textContent, top: card.getBoundingClientRect().top })),
      );
  for (let before = await read(); ; ) {
    await page.waitForTimeout(300);
    const now = await read();
    if (isDeepStrictEqual(now, before)) return now;
    before = now;
  }
}

journey('results: other tab, dates and currency, a fare and back to its place', async (traveller) => {
  const { open, press, sees, misses, waitsFor, page, equal, picture } = traveller;
  const asked: string[] = [];
  let more: Fare[] = [];
  page.on('request', (request) => asked.push(request.url()));
  page.on('response', async (response) => {
    if (response.url().includes('getmorecontracts')) more = (await response.json()).Data.contracts;
  });
  const count = (call: string) => asked.filter((url) => url.includes(call)).length;

  await open({ ...roundTrip, exp: 'listing_currency_change:variation' });
  await hasFinished(traveller);
  equal(count('parsedeeplink'), 1);
  await picture('results');
  await press(/^Shortest/);
  await page.getByRole('tab', { name: /^Shortest/, selected: true }).waitFor();

  await page.getByLabel('next date').last().click();
  await press('Search the new dates');
  await page.getByText('Search the new dates').waitFor({ state: 'hidden' });
  await hasFinished(traveller);

  // On into the later pages, to a fare without surprises.
  const isPlain = ({ XmlId }: Fare) => isOrdinary(XmlId);
  await scroll(traveller, () => more.some(isPlain));
  const { PriceDetails } = more.findLast(isPlain)!;
  const price = PriceDetails.DisplayPrice.toLocaleString('en-US', { minimumFractionDigits: 2 });
  const card = page
    .getByTestId('contract-card')
    .filter({ hasText: `$${price}` })
    .first();
  await scroll(traveller, () => card.isVisible());
  await card.scrollIntoViewIfNeeded();
  // As any finger does, the press waits for the list to stand still.
  await page.waitForTimeout(300);
  const before = await card.boundingBox();
  await card.getByTestId('currency-component').click();
  await waitsFor(() => globalThis.CURRRENT_PATHNAME === '/air/review');
  await press(/^Proceed with/);
  await misses(/^Proceed with/);
  await page.getByRole('button', { name: 'Flight details', exact: true }).click();
  await page.getByTestId('tripDetailsComponent').waitFor();
  await picture('details');

  const searches = count('/listing/listing');
  await press('Back');
  await sees('Viewed');
  // The mark of a fare that was looked at makes its card a little higher.
  const after = await card.boundingBox();
  equal([Math.abs(after!.y - before!.y) < 20, count('/listing/listing')], [true, searches]);
  await picture('back');

  await press('go to top');
  await press(/^USD/);
  await press(/^CAD/);
  await picture('currency');
  await press('Save');
  await sees(/^C\$/);
});

journey('one way of a trip is chosen by itself, given up again, then the other', async (traveller) => {
  const { open, press, sees, misses, page, equal, picture } = traveller;
  await open(roundTrip);
  await hasFinished(traveller);
  await page.getByLabel('select').first().click();
  await sees('Your Departing Flight');
  await picture('chosen');
  await press('Change');
  await misses('Your Departing Flight');
  await page.getByLabel('select').nth(1).click();
  await sees('Your Return Flight');
  // The first card is the chosen way.
  const fare = plainFares(traveller).nth(1);
  const price = await amountIn(fare);
  await chooseFlight(traveller, fare);
  await press('Details');
  await picture('fare');
  equal(await totalOf(traveller), price);
});

journey('a fare that is read while the search ends stays where it is', async (traveller) => {
  const { open, page, equal, picture } = traveller;
  await open({ ...roundTrip, case: 'slow=4000@listing/listing' });
  const cards = page.getByTestId('contract-card');
  await cards.first().waitFor();
  // The second answer brings fares above and between those of the first.
  await scroll(traveller, () => page.getByTestId('contract-list').evaluate((list) => list.scrollTop > 1500));
  const places = await placesOf(traveller);
  const edge = (await page.getByTestId('contract-list').boundingBox())!.y;
  const read = places.find(({ top }) => top > edge)!;
  await hasFinished(traveller);
  await page.waitForTimeout(1500);
  const now = await cards.filter({ hasText: read.text }).first().boundingBox();
  equal(Math.abs(now!.y - read.top) < 2, true);
  await picture('read');
});
