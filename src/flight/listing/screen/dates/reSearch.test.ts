import { pause, stopClock } from '../../../../../test/waiting';
import { airHistory } from '../../../config/airHistory';
import { airStorage } from '../../../config/airStorage';
import { openListing } from '../../listing.fixture';
import { resetListing } from '../../search/listingRun';
import { search } from './reSearch';

beforeEach(stopClock);

test.each([
  ['unless the search form was opened meanwhile', () => airHistory.push('/'), false, undefined],
  [
    'unless other results were opened meanwhile',
    () => airHistory.push('/air/listing?sid=7'),
    true,
    undefined,
  ],
  // The service completes the URL like this when the traveller returns to results.
  [
    "even if the page's address was completed meanwhile",
    () => airHistory.replace('/air/listing?sid=7&cl=1'),
    false,
    true,
  ],
])('a search on other dates opens its results, %s', async (_where, go, isEmptied, isFound) => {
  const { services, listing, store } = await openListing();
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  services.options.intercept = () => held;
  const days = [new Date(2099, 10, 20), new Date(2099, 10, 25)] as const;
  const searched = store.dispatch(search(listing().listing.criteria!, ...days));
  await pause();
  go();
  if (isEmptied) store.dispatch(resetListing());
  const { location } = airHistory;
  release();
  // While the location stays the same, the new dates are not copied to the search form either.
  expect([await searched, airHistory.location !== location]).toEqual([isFound, Boolean(isFound)]);
});

test.each([
  ['', /^\?sid=\d+$/],
  ['expired@validatesearch', /segments=LAXJFK20991120-JFKLAX20991125/],
])('an expired session does not restore the dates searched before: "%s"', async (cases, address) => {
  const { services, listing, store } = await openListing();
  services.options.cases = cases;
  const days = [new Date(2099, 10, 20), new Date(2099, 10, 25)] as const;
  await store.dispatch(search(listing().listing.criteria!, ...days));
  await pause();
  expect(airHistory.location.pathname).toBe('/air/listing');
  expect(airHistory.location.search).toMatch(address);
  expect(await airStorage.getDataFromLocalStorage('listing_deeplink')).toContain('20991120');
});
