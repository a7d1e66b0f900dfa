import { isDeepStrictEqual } from 'node:util';
import { isOrdinary } from '../../services/offers/kinds';
import { amountIn, chooseFlight, plainFares, scrollResults, totalOf } from '../checkout';
import { day } from '../days';
import { journey, type Traveller } from '../journey';

const roundTrip = {
  open: `/air/listing?tripType=2&ad=1&class=1&segments=LAXJFK${day(20).stamp}-JFKLAX${day(27).stamp}`,
};

type Fare = { XmlId: number; PriceDetails: { DisplayPrice: number } };

/** Waits for the filters, which appear once the search has finished. */
const waitForSearchEnd = ({ sees }: Traveller) => sees('Filter by');

/** Returns the positions of the fare cards once the list has stopped moving. */
async function readCardPositions({ page }: Traveller): Promise<{ text: string; top: number }[]> {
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

journey(
  'the results follow a new tab, date or currency, and keep their place after a fare was viewed',
  async (traveller) => {
    const { open, press, sees, misses, waitsFor, page, equal, picture } = traveller;
    const requestedUrls: string[] = [];
    let more: Fare[] = [];
    page.on('request', (request) => requestedUrls.push(request.url()));
    page.on('response', async (response) => {
      if (response.url().includes('getmorecontracts')) more = (await response.json()).Data.contracts;
    });
    const count = (call: string) => requestedUrls.filter((url) => url.includes(call)).length;

    await open({ ...roundTrip, exp: 'listing_currency_change:variation' });
    await waitForSearchEnd(traveller);
    equal(count('parsedeeplink'), 1);
    await picture('results');
    await press(/^Shortest/);
    await page.getByRole('tab', { name: /^Shortest/, selected: true }).waitFor();

    await page.getByLabel('next date').last().click();
    await press('Search the new dates');
    await page.getByText('Search the new dates').waitFor({ state: 'hidden' });
    await waitForSearchEnd(traveller);

    // Scroll through further pages to an ordinary fare.
    const isPlain = ({ XmlId }: Fare) => isOrdinary(XmlId);
    await scrollResults(traveller, () => more.some(isPlain));
    const { PriceDetails } = more.findLast(isPlain)!;
    const price = PriceDetails.DisplayPrice.toLocaleString('en-US', { minimumFractionDigits: 2 });
    const card = page
      .getByTestId('contract-card')
      .filter({ hasText: `$${price}` })
      .first();
    await scrollResults(traveller, () => card.isVisible());
    await card.scrollIntoViewIfNeeded();
    // Let the list come to rest, as a traveller would before pressing.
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
    // The "Viewed" label makes the card slightly taller.
    const after = await card.boundingBox();
    equal([Math.abs(after!.y - before!.y) < 20, count('/listing/listing')], [true, searches]);
    await picture('back');

    await press('go to top');
    await press(/^USD/);
    await press(/^CAD/);
    await picture('currency');
    await press('Save');
    await sees(/^C\$/);
  },
);

journey(
  'departure and return flights can be chosen separately, and a choice can be undone',
  async (traveller) => {
    const { open, press, sees, misses, page, equal, picture } = traveller;
    await open(roundTrip);
    await waitForSearchEnd(traveller);
    await page.getByLabel('select').first().click();
    await sees('Your Departing Flight');
    await picture('chosen');
    await press('Change');
    await misses('Your Departing Flight');
    await page.getByLabel('select').nth(1).click();
    await sees('Your Return Flight');
    // The first card is the selected return flight.
    const fare = plainFares(traveller).nth(1);
    const price = await amountIn(fare);
    await chooseFlight(traveller, fare);
    await press('Details');
    await picture('fare');
    equal(await totalOf(traveller), price);
  },
);

journey('the fare in view keeps its position when more results arrive', async (traveller) => {
  const { open, page, equal, picture } = traveller;
  await open({ ...roundTrip, case: 'slow=4000@listing/listing' });
  const cards = page.getByTestId('contract-card');
  await cards.first().waitFor();
  // The second response inserts fares above and between those of the first.
  await scrollResults(traveller, () =>
    page.getByTestId('contract-list').evaluate((list) => list.scrollTop > 1500),
  );
  const places = await readCardPositions(traveller);
  const edge = (await page.getByTestId('contract-list').boundingBox())!.y;
  const read = places.find(({ top }) => top > edge)!;
  await waitForSearchEnd(traveller);
  await page.waitForTimeout(1500);
  const now = await cards.filter({ hasText: read.text }).first().boundingBox();
  equal(Math.abs(now!.y - read.top) < 2, true);
  await picture('read');
});
