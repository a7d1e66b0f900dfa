import { journey, type Traveller } from '../journey';

const SEARCH =
  '/air/listing?d1=LAX&r1=JFK&dt1=11/15/2099&d2=JFK&r2=LAX&dt2=11/22/2099&tripType=ROUNDTRIP&ad=1&se=0&ch=0&infs=0&infl=0&cl=ECONOMY';

/** How many flights the service has found for the filters in force. */
const countOf = async ({ page }: Traveller, act: () => Promise<void>): Promise<number> => {
  const [answer] = await Promise.all([
    page.waitForResponse((response) => /applyfilter/i.test(response.url())),
    act(),
  ]);
  return (await answer.json()).Data.TotalResult;
};

journey('narrow the results down by stops, price, time and airline, then clear all', async (traveller) => {
  const { page, open, press, sees, misses, equal, picture } = traveller;
  await open({ open: SEARCH, exp: 'updatedtimefilter:variation' });
  const cards = page.getByText(/^1 Stop$/).filter({ visible: true });
  await cards.first().waitFor();

  await press('Stops');
  const counts = [await countOf(traveller, () => press('Nonstop'))];
  await picture('stops');

  await press('Price');
  const highest = page.getByRole('slider', { name: /^Highest price/ });
  counts.push(await countOf(traveller, () => highest.press('ArrowLeft')));
  await picture('price');

  await press('Time');
  counts.push(await countOf(traveller, () => press(/^Morning, /)));
  await picture('time');

  await press('Airlines');
  const airline = page.getByTestId(/^filter_[A-Z]/).first();
  counts.push(await countOf(traveller, () => airline.press(' ')));
  await picture('airline');
  equal(
    counts,
    counts.toSorted((one, other) => other - one),
  );
  equal(await page.getByRole('tab', { name: /1 in use/ }).count(), 4);

  await press('Done');
  await sees('Filter by');
  await misses(/^1 Stop$/);
  await picture('filtered list');

  await press('Airlines');
  const all = await countOf(traveller, () => press('Clear all filters'));
  equal(all > counts[0]!, true);
  equal(await page.getByRole('tab', { name: /in use/ }).count(), 0);
  await press('Done');
  await cards.first().waitFor();
});

journey('a filter that does not reach the service is taken back', async (traveller) => {
  const { page, open, press, sees, equal } = traveller;
  await open({ open: SEARCH, case: 'status500@applyfilter' });
  await press('Stops');
  const nonstop = page.getByRole('checkbox', { name: /^Nonstop/ });
  await nonstop.click();
  await sees(/did not reach us/);
  await press('OK');
  equal(await nonstop.getAttribute('aria-checked'), 'false');
});
