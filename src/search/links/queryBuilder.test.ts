/*
 * Checks the link texts, package offers and form rules behind a flight search. Forms built by the
 * searchForm, flight and party helpers go straight into the functions, and the returned text, flag
 * or form is compared with a literal. The service call is replaced by a spy, whereas cookies,
 * message texts and host settings are shared state that the tests really change. Those changes are
 * not undone here, so a test added further down starts with them.
 */
import { flight, party, searchForm } from '../../../test/searchForm';
import { createCookie } from '../../common/storage/deviceCookies';
import type { FlightSearchDetails, Travelers } from '../../flight/store/types';
import { webCommonAir } from '../../flight/webcommon/variants/air';
import { updateValidations } from '../../flight/widget/minorsMessage';
import { updateSearchTripType, validateSegments } from '../../flight/widget/siteSegments';
import * as widgetClient from '../client/widgetClient';
import { getWidgetInitialState } from '../form/siteForm';
import {
  getChildAgeDetails,
  isOnDExistInDeltaOnDList,
  isVacationSearchCriteria,
  startBackendSearch,
} from './queryBuilder';
import { createFlightDeeplink } from './siteSearchLinks';

/**
 * The return flight leaves from SFO although the outbound one lands at LAX. Several tests share
 * this form, so copy it with a spread instead of changing it.
 */
const openJaw = searchForm({
  isOpenJaw: true,
  segments: [flight('JFK', 'LAX', '2025-03-07'), flight('SFO', 'JFK', '2025-03-14')],
});

test('a form handed over without flights gets two empty ones', () => {
  const { tripType, segments } = getWidgetInitialState({ tripType: 'ONEWAYTRIP', segments: [] });
  expect([tripType, ...segments.map(({ origin }) => origin)]).toEqual(['ONEWAYTRIP', '', '']);
});

test("createFlightDeeplink writes open-jaw and multi-city searches in the web site's format", () => {
  // The second flight's route goes into rfrom and rto, and its date into toDt.
  expect(createFlightDeeplink(openJaw)).toBe(
    '&from=JFK&to=LAX&fromDt=03/07/2025&toDt=03/14/2025&fromTm=1100&toTm=1100&rt=true&ad=1&se=0&ch=0&infl=0&infs=0' +
      '&class=1&airpref=&preftyp=1&daan=&raan=&dst=&rst=&IsNS=false&rfrom=SFO&rto=JFK&lang=en-US',
  );
  // The third flight has no destination yet, so the link ends its list of flights at d2 and r2.
  const begun = [flight('JFK', 'LAX', '2025-03-07'), flight('LAX', 'SFO', '2025-03-09'), flight('SFO', '')];
  expect(createFlightDeeplink(searchForm({ tripType: 'MULTICITY', segments: begun }))).toBe(
    '&d1=JFK&r1=LAX&dt1=03/07/2025&tm1=1100&d2=LAX&r2=SFO&dt2=03/09/2025&tm2=1100' +
      '&ad=1&sr=0&ch=0&il=0&is=0&class=1&al=&ns=false&lang=en-US',
  );
});

// Outside packages, the numbering runs on from children to infants: c2-1L, c3-1S. For packages,
// infants are dropped and a blank age becomes 7. In the last row one age is stored for two
// children: the count is min(2, 1 + 1) = 2, so the second child also gets 7.
test.each<[Partial<Travelers>, boolean, string]>([
  [{ child: 2, childAge: [5, 9], infantsOnLap: 1, infantsOnSeat: 1 }, false, 'c0-5c1-9c2-1Lc3-1S'],
  [{ child: 2, childAge: [5, ''], infantsOnLap: 1 }, true, 'c0-5c1-7'],
  [{ child: 2, childAge: [5] }, true, 'c0-5c1-7'],
])("the deep link lists the children's ages of %j (package: %s)", (travelers, isVacation, text) => {
  expect(getChildAgeDetails({ travelers: party(travelers) }, isVacation)).toBe(text);
});

test("a partner's route applies in both directions, but not to multi-city and open-jaw trips", () => {
  const pair = [flight('JFK', 'LAX')];
  // The list holds only LAXJFK while the flight is JFK to LAX, so a match proves that the reversed
  // pair is looked up too.
  const isServed = (more: Partial<FlightSearchDetails>) =>
    isOnDExistInDeltaOnDList(searchForm(more), ['LAXJFK']);
  expect(isServed({ tripType: 'ONEWAYTRIP', segments: pair })).toBe(true);
  expect(isServed({ tripType: 'MULTICITY', segments: pair })).toBe(false);
  // The first flight alone would match the list, so only the open-jaw condition can make this
  // false.
  expect(isServed({ ...openJaw })).toBe(false);
});

test('packages are offered only to small groups on short simple trips that have not declined them', async () => {
  const oneWay = searchForm({ tripType: 'ONEWAYTRIP', segments: [flight('JFK', 'LAX', '2025-03-07')] });
  // Counted from March 7, a return on April 6 is 30 days later and still accepted, while April 7
  // makes 31 and is refused.
  const until = (date: string) =>
    searchForm({ segments: [flight('JFK', 'LAX', '2025-03-07'), flight('LAX', 'JFK', date)] });
  expect([oneWay, until('2025-04-06')].map(isVacationSearchCriteria)).toEqual([true, true]);
  const crowd = { ...oneWay, travelers: party({ adults: 5 }) };
  expect([crowd, until('2025-04-07'), openJaw].map(isVacationSearchCriteria)).toEqual([false, false, false]);
  // This must come last: the cookie names the destination of the outbound flight, so it would turn
  // the accepted forms above into refusals.
  await createCookie('pgpopup', 'LAX');
  expect(isVacationSearchCriteria(oneWay)).toBe(false);
});

test('a search started on the server returns the URL of its results, or rejects without a response', async () => {
  const get = jest.spyOn(widgetClient, 'get');
  get.mockResolvedValueOnce({ status: 200, headers: {}, data: { RedirectURL: 'listing?sid=7' } });
  await expect(startBackendSearch('tripType=1')).resolves.toBe('/air/listing?sid=7');
  expect(get).toHaveBeenCalledWith({ name: 'parseDeepLink', url: '?tripType=1&nodeuid=' });
  // An undefined answer has no RedirectURL, which leads to the rejection with null.
  get.mockResolvedValueOnce(undefined);
  await expect(startBackendSearch('')).rejects.toBeNull();
});

test('validateSegments checks each flight of the form separately', () => {
  const { flight: messages } = webCommonAir.validateFlightSearchDetails.globalMessage;
  // Each message is replaced by its own key, so the expectations below name the rule that failed
  // and do not depend on wording.
  for (const key of Object.keys(messages)) messages[key as keyof typeof messages] = key;
  const typed = flight('123', 'LAX', '2025-03-07', { originText: '123' });
  // The second flight has no date, which a round trip reports as RETURN in the first entry. An
  // empty text, as for DEPART, means no error.
  expect(validateSegments(searchForm({ segments: [typed, flight('LAS', 'LAS')] }))).toEqual([
    { RETURN: 'emptyReturnDate', DEPART: '', FROM: 'invalidOrigin' },
    { FROM: 'sameOriginAndDestination' },
  ]);
  const disordered = [flight('JFK', 'LAX', '2025-03-07'), flight('LAX', 'JFK', '2025-03-06')];
  expect(validateSegments(searchForm({ tripType: 'MULTICITY', segments: disordered }))[1]).toEqual({
    DEPART: 'invalidDepartureDate',
  });
});

// The second flight is compared with the reverse of the first. One differing end makes an open
// jaw, and two make a multi-city trip.
test.each([
  ['LAX', 'JFK', 'ROUNDTRIP', false],
  ['LAX', 'BOS', 'ROUNDTRIP', true],
  ['SFO', 'JFK', 'ROUNDTRIP', true],
  ['SFO', 'BOS', 'MULTICITY', false],
])('JFK to LAX, then %s to %s is a %s (open jaw: %s)', (from, to, tripType, isOpenJaw) => {
  const segments = [flight('JFK', 'LAX'), flight(from, to)];
  expect(updateSearchTripType(searchForm({ segments }))).toMatchObject({ tripType, isOpenJaw });
});

test("the message on unaccompanied children shows the host's phone number once there is one", () => {
  const texts = globalThis.iLn.WidgetResources;
  texts.unaccompaniedMinorMsgDomestic = 'Call <a href="tel:1">1</a> or <a href="/help">ask</a>.';
  globalThis.appSettings.dynamicPhoneNumber = '';
  updateValidations();
  expect(texts.unaccompaniedMinorMsgDomestic).toContain('<a href="tel:1">1</a>');
  // In a replacement string, $' would insert the text after the match. This number therefore shows
  // that it is inserted literally.
  globalThis.appSettings.dynamicPhoneNumber = "$'5";
  updateValidations();
  expect(texts.unaccompaniedMinorMsgDomestic).toBe(
    'Call <a class="is--blue" href="tel:$\'5"> $\'5</a> or <a href="/help">ask</a>.',
  );
});
