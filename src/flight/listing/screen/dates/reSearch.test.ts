import { pause, stopClock } from '../../../../../test/waiting';
import { airHistory } from '../../../config/airHistory';
import { airStorage } from '../../../config/airStorage';
import { listed } from '../../listed.fixture';
import { resetListing } from '../../search/listingRun';
import { search } from './reSearch';

beforeEach(stopClock);

test.each([
  ['not from the search form', () => airHistory.push('/'), false, undefined],
  ['not from other results', () => airHistory.push('/air/listing?sid=7'), true, undefined],
  // As the service does when the traveller comes back to results.
  [
    'also from an address that was completed',
    () => airHistory.replace('/air/listing?sid=7&cl=1'),
    false,
    true,
  ],
])('a search on other days leads to its results, %s', async (_where, go, isEmptied, isFound) => {
  const { services, listing, store } = await listed();
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  services.options.meanwhile = () => held;
  const days = [new Date(2099, 10, 20), new Date(2099, 10, 25)] as const;
  const searched = store.dispatch(search(listing().listing.criteria!, ...days));
  await pause();
  go();
  if (isEmptied) store.dispatch(resetListing());
  const { location } = airHistory;
  release();
  // Where it does not, the search form does not tell its days either.
  expect([await searched, airHistory.location !== location]).toEqual([isFound, Boolean(isFound)]);
});

test.each([
  ['', /^\?sid=\d+$/],
  ['expired@validatesearch', /segments=LAXJFK20991120-JFKLAX20991125/],
])('an ended session brings back no earlier days: "%s"', async (cases, address) => {
  const { services, listing, store } = await listed();
  services.options.cases = cases;
  const days = [new Date(2099, 10, 20), new Date(2099, 10, 25)] as const;
  await store.dispatch(search(listing().listing.criteria!, ...days));
  await pause();
  expect(airHistory.location.pathname).toBe('/air/listing');
  expect(airHistory.location.search).toMatch(address);
  expect(await airStorage.getDataFromLocalStorage('listing_deeplink')).toContain('20991120');
});
