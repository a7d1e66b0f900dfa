import { amountIn, chooseFlight, isAt, KEEP_FARE, submitTravellers, waitForAllResults } from '../checkout';
import { day } from '../days';
import { journey, type Traveller } from '../journey';

const [departureDay, returnDay] = [day(10), day(17)];

async function chooseDestination({ press, type }: Traveller, typed: string, place: RegExp): Promise<void> {
  await press('Where to?');
  await type('Enter a city or airport', typed);
  await press(place);
}

/** Presses the search button and returns the location that the app asks the host to open. */
async function search({ press, waitsFor, told }: Traveller) {
  await press('Search flights');
  await waitsFor(() => globalThis.HOST_EVENTS.some(({ to }) => to === 'pushAirHistory'));
  const [[location]] = (await told('pushAirHistory')) as [[{ pathname: string; search: string }]];
  return location;
}

const listing = (trip: number, segments: string, party = 'ad=1&se=0&ch=0&infs=0&infl=0&class=1') => ({
  pathname: '/air/listing',
  search: `tripType=${trip}&${party}&airpref=&curr=&segments=${segments}`,
});

journey('a round-trip search is remembered at the next start', async (traveller) => {
  const { open, press, sees, equal, picture } = traveller;
  const expected = listing(2, `LAXJFK${departureDay.stamp}-JFKLAX${returnDay.stamp}`);
  await open();
  await chooseDestination(traveller, 'new york', /John F\. Kennedy/);
  await picture('calendar');
  await press(departureDay.label);
  await press(returnDay.label);
  await picture('form');
  equal(await search(traveller), expected);
  await press('Back to the home screen');
  await sees('Pick up where you left off');
  await picture('home');

  await open();
  await sees(/JFK - New York/);
  equal(await search(traveller), expected);
});

journey('the cheapest day in the calendar leads to a fare at the price shown there', async (traveller) => {
  const { page, open, press, sees, waitsFor, equal, picture } = traveller;
  const waitForDayFares = () => page.waitForResponse(/GetExploreMapResultAsync/);
  await open();
  await Promise.all([waitForDayFares(), chooseDestination(traveller, 'new york', /John F\. Kennedy/)]);
  const priced = page.getByRole('button', { name: /, from \$\d+$/ });
  await priced.nth(300).waitFor();
  await picture('fares');
  const fares = await priced.evaluateAll((days) =>
    days.map((it) => Number(it.getAttribute('aria-label')?.split('$')[1])),
  );
  const lowest = Math.min(...fares);
  const cheapest = new RegExp(`, from \\$${lowest}$`);
  await Promise.all([waitForDayFares(), press(cheapest)]);
  await sees('When are you returning?');
  await picture('returns');
  await press(cheapest);
  await Promise.all([waitForAllResults(page), press('Search flights')]);

  const price = new RegExp(`\\$(${lowest}\\.[0-4]|${lowest - 1}\\.[5-9])`);
  await page.getByTestId('contract-press').filter({ hasText: price }).first().click();
  await press(KEEP_FARE);
  await waitsFor(isAt('/air/review'));
  equal(Math.round(await amountIn(page.getByTestId('contract-press').last())), lowest);
  await sees(/^Depart {2}- \w+, \w+ \d+$/);
  await picture('details');
});

journey('a one-way search for a family in business class opens the right listing', async (traveller) => {
  const { open, press, equal, picture } = traveller;
  await open();
  await press('One way');
  await chooseDestination(traveller, 'lhr', /Heathrow/);
  await press(departureDay.label);
  await press(/^1 Traveler/);
  await press('Business');
  await press(/^More: Adult/);
  await press(/^More: Child/);
  await press('5');
  await picture('party');
  await press('Confirm');
  const party = 'ad=2&se=0&ch=1&infs=0&infl=0&class=2';
  equal(await search(traveller), listing(1, `LAXLHR${departureDay.stamp}&childAge=c0-5`, party));
});

journey('a multi-city trip can be searched with a misspelt city, and booked', async (traveller) => {
  const { page, open, press, sees, type, waitsFor, equal, picture } = traveller;
  const user = 'sam.rivera@mail.example';
  await open({ user, case: 'noSeatMap' });
  await press('Multi-city');
  await chooseDestination(traveller, 'new york', /John F\. Kennedy/);
  await press(departureDay.label);
  await chooseDestination(traveller, 'chicgo', /O'Hare/);
  await press(returnDay.label);
  await picture('form');
  equal(await search(traveller), listing(4, `LAXJFK${departureDay.stamp}-JFKORD${returnDay.stamp}`));

  await sees('Filter by');
  await chooseFlight(traveller);
  await submitTravellers(traveller, { user });
  await picture('payment');
  await type('CVV *', '123');
  await page.getByTestId('book-button').click();
  await waitsFor(isAt('/confirmationnext'));
});

journey('a search without a destination shows an error and is not sent', async (traveller) => {
  const { open, press, sees, misses, told, equal, picture } = traveller;
  await open();
  await sees(/Los Angeles/);
  await press('Search flights');
  await sees('Please choose where you are flying to.');
  await picture('message');
  await press('OK');
  await misses('Please choose where you are flying to.');
  equal(await told('pushAirHistory'), []);
});

journey(
  'the place list shows that it is loading, reports a failure and loads after a retry',
  async (traveller) => {
    const { open, press, sees, misses, page, equal, picture } = traveller;
    const setCase = (awkwardCase: string) =>
      page.evaluate((value) => {
        // biome-ignore lint/suspicious/noDocumentCookie: sets one plain test cookie, which the stand-in services read
        document.cookie = `case=${encodeURIComponent(value)}; path=/`;
      }, awkwardCase);
    const input = page.getByPlaceholder('Enter a city or airport').last();

    await open();
    await press('Where to?');
    await setCase('slow=2500@airautosuggestapi');
    await input.pressSequentially('bost');
    equal(await input.inputValue(), 'bost');
    await misses(/Logan/);
    await page.getByLabel('Looking for places…').waitFor();
    await sees(/Logan/);

    await setCase('noAnswer@airautosuggestapi');
    await input.pressSequentially('on');
    await sees(/could not load any places/);
    equal(await input.inputValue(), 'boston');
    await picture('failed');
    await setCase('');
    await press('Try again');
    await misses(/could not load any places/);
    await press(/Logan/);
    await sees('When are you departing?');
  },
);
