import { journey, type Traveller } from '../journey';

const SEARCH =
  '/air/listing?d1=LAX&r1=JFK&dt1=11/15/2099&d2=JFK&r2=LAX&dt2=11/22/2099&tripType=ROUNDTRIP&ad=1&se=0&ch=0&infs=0&infl=0&cl=ECONOMY';

/** Changes a filter and returns how many flights remain. */
async function countAfter({ page }: Traveller, choose: () => Promise<void>): Promise<number> {
  const responsePromise = page.waitForResponse((answer) => /applyfilter/i.test(answer.url()));
  await choose();
  return (await (await responsePromise).json()).Data.TotalResult;
}

journey(
  'results can be filtered by stops, price, time and airline, and all filters cleared',
  async (traveller) => {
    const { page, open, press, sees, misses, equal, picture } = traveller;
    const tab = (name: string | RegExp) => page.getByRole('tab', { name });
    const option = (name: RegExp) => page.getByRole('checkbox', { name }).first();
    await open({ open: SEARCH, exp: 'updatedtimefilter:variation' });
    await sees(/^1 Stop$/);

    await press('Stops');
    const counts = [await countAfter(traveller, () => option(/^Nonstop/).click())];
    await picture('stops');

    await tab('Price').click();
    const highest = page.getByRole('slider', { name: /^Highest price/ });
    counts.push(await countAfter(traveller, () => highest.press('ArrowLeft')));
    await picture('price');

    await tab('Time').click();
    counts.push(await countAfter(traveller, () => option(/^Morning/).click()));
    await picture('time');

    await tab('Airlines').click();
    counts.push(
      await countAfter(traveller, () =>
        page
          .getByTestId(/^filter_[A-Z]/)
          .first()
          .press(' '),
      ),
    );
    await picture('airline');
    equal(
      counts,
      counts.toSorted((one, other) => other - one),
    );
    equal(await tab(/1 in use/).count(), 4);

    await press('Done');
    await misses(/^1 Stop$/);

    await press('Airlines');
    const all = await countAfter(traveller, () => press('Clear all filters'));
    equal(all > counts[0]!, true);
    equal(await tab(/in use/).count(), 0);
    await press('Done');
    await sees(/^1 Stop$/);
  },
);

journey('a filter is undone when the service cannot apply it', async (traveller) => {
  const { page, open, press, sees, equal } = traveller;
  await open({ open: SEARCH, case: 'status500@applyfilter' });
  await press('Stops');
  const nonstop = page.getByRole('checkbox', { name: /^Nonstop/ });
  await nonstop.click();
  await sees(/did not reach us/);
  await press('OK');
  equal(await nonstop.getAttribute('aria-checked'), 'false');
});
