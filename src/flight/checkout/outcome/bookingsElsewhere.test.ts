import axios, { type AxiosAdapter } from 'axios';
import { pause, settled, until } from '../../../../test/waiting';
import { updateSettings } from '../../../entry/hostSettings';
import * as dialogs from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { beginOnResults, inTime, openCheckout, path } from '../checkout.fixture';
import { initPayment } from '../payment/load/initPayment';
import { bagKeys } from '../price/choiceKeys';
import { getBookingMidscreenData } from './askForStatus';
import { manageInusrance } from './protectionOffer';

beginOnResults();

const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
const told = () => alert.mock.calls.map(([title, message]) => title + message);
const texts = () => globalThis.iLn.PaymentResources;
const answer = () => alert.mock.lastCall?.[2]?.at(-1)?.onPress?.();

beforeEach(() => {
  alert.mockClear();
  updateSettings('culture', 'en-US');
});
afterEach(async () => {
  updateSettings('portal', 'US');
  await settled();
  globalThis.AIR_STORE = undefined;
});

async function checkout(cases = '') {
  const opened = await openCheckout({ cases });
  globalThis.AIR_STORE = opened.store;
  await opened.ready();
  return opened;
}

/** The host's own settings, and what the traveller reads next. */
async function goTo(portal: string, culture = 'en-US'): Promise<void> {
  updateSettings('portal', portal);
  updateSettings('culture', culture);
  await settled();
}

test.each([
  ['is booked', '', ['BookedWithoutPage']],
  ['is booked, without the protection that was added,', '', ['BookedWithoutPage', 'ProtectionNotBought']],
  ['is not booked', 'soldOut', ['NotBookedElsewhere']],
] as const)('a flight that %s after the country was changed', async (_, cases, ends) => {
  const { payWithCard, dispatch, state } = await checkout(cases);
  const sites = new Set<string | undefined>();
  const send = axios.defaults.adapter as AxiosAdapter;
  axios.defaults.adapter = (config) => {
    if (config.url?.endsWith('getbookingstatus')) sites.add(config.baseURL?.split('/')[2]);
    return send(config);
  };
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  if (ends.length > 1) {
    await until(() => state().bookingMidScreenData.showInsuranceOnMidScreen);
    dispatch(manageInusrance(true));
  }
  await goTo('MX', 'es-US');
  expect([path(), told()]).toEqual(['/', [texts().LastBookingNotKnownYet]]);
  expect(told()[0]).toMatch(/vuelo/);
  // The news waits until he has read that.
  await until(() => sites.size > 0);
  await pause(100);
  expect(alert).toHaveBeenCalledTimes(1);
  answer();
  await until(() => alert.mock.calls.length > 1);
  const news = told().slice(1);
  expect([path(), news.map((text) => text.replace(/^.*: \d+/, ''))]).toEqual([
    '/',
    [ends.map((end) => texts()[end]).join(' ')],
  ]);
  expect([...sites]).toEqual(['m.zentaro.example']);
});

test.each([
  ['he waits', 'NONE'],
  ['he reads how it ended', 'SUCCESS'],
])(
  'a declined card is replaced on the site of the booking alone: the country changes while %s',
  async (_, status) => {
    const { payWithCard, dispatch, callsOf, state, options } = await checkout('cardDeclined');
    await payWithCard();
    await dispatch(getBookingMidscreenData());
    await until(() => state().bookingMidScreenData.bookingStatus === status);
    expect(path()).toBe('/air/bookingmidscreen');
    await goTo('MX');
    answer();
    await until(() => alert.mock.calls.length > 1);
    expect(path()).toBe('/');
    expect(told()[1]).toMatch(/^Your booking number: \d+.*choose the country again/);
    await goTo('CA');
    expect(alert).toHaveBeenCalledTimes(2);
    await goTo('US');
    // The question still stands there when the country changes once more.
    const [, , buttons] = alert.mock.lastCall ?? [];
    await goTo('MX');
    buttons?.at(-1)?.onPress?.();
    expect([path(), told().at(-1)]).toEqual(['/', told()[1]]);
    await goTo('US');
    answer();
    expect(path()).toBe('/air/ccdpayment');

    // The same for who leaves from there.
    await goTo('MX');
    expect([path(), told().at(-1)]).toEqual(['/', told()[1]]);
    expect(callsOf('book/book')).toHaveLength(1);

    // Once it has its card, nobody asks for another one.
    await goTo('US');
    answer();
    await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
    await until(() => state().ccdUpdateCard.IsCcd);
    options.cases = '';
    await inTime(payWithCard());
    alert.mockClear();
    await goTo('MX');
    await goTo('US');
    expect([callsOf('updateCardDetails').length, told()]).toEqual([1, []]);
  },
);

test('who leaves while his press is checked hears that a card is wanted, though an earlier one may have been taken', async () => {
  const { payWithCard, dispatch, callsOf, options } = await checkout('cardDeclined');
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => path() === '/air/ccdpayment');
  options.cases = 'noAnswer';
  await inTime(payWithCard());
  options.cases = '';
  alert.mockClear();
  void payWithCard();
  await goTo('MX');
  await pause(10_000);
  expect([callsOf('updateCardDetails').length, told()]).toEqual([
    1,
    [expect.stringMatching(/choose the country again/)],
  ]);
});

test('an answer that comes on another site opens no page there', async () => {
  const { payWithCard, options } = await checkout();
  options.meanwhile = ({ path: asked }) => {
    if (asked.endsWith('/book')) updateSettings('portal', 'MX');
    return undefined;
  };
  await payWithCard();
  await pause();
  expect([path(), told()]).toEqual(['/', [texts().LastBookingNotKnownYet]]);
});

test.each([
  ['/air/book', null],
  // The host names its site after a start of the app: the page that was left there comes back.
  ['/', '/air/book?cid=1'],
])('a bag stays on its site, whoever leaves that from %s', async (page, route) => {
  const { state } = await checkout();
  const { selections } = bagKeys(state());
  airHistory.push(page);
  await saveInSessionStorage(selections, [{ TotalPrice: 30 }]);
  await globalThis.saveInLocalStorage('lastRoute', '/air/book?cid=1');
  await goTo('MX');
  expect(await getDataFromSessionStorage(selections)).toBeNull();
  expect(await globalThis.getDataFromLocalStorage('lastRoute')).toBe(route);
});
