import axios, { type AxiosAdapter } from 'axios';
import { pause, settled, until } from '../../../../test/waiting';
import { updateSettings } from '../../../entry/hostSettings';
import * as dialogs from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { openCheckout, path, startTestsOnResults, untilSettled } from '../checkout.fixture';
import { initPayment } from '../payment/load/initPayment';
import { bagKeys } from '../price/choiceKeys';
import { getBookingMidscreenData } from './pollBookingStatus';
import { manageInusrance } from './protectionOffer';

startTestsOnResults();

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

/** Changes country and language, as the host does. */
async function goTo(portal: string, culture = 'en-US'): Promise<void> {
  updateSettings('portal', portal);
  updateSettings('culture', culture);
  await settled();
}

test.each([
  ['is booked', '', ['BookedWithoutPage']],
  ['is booked without the added protection', '', ['BookedWithoutPage', 'ProtectionNotBought']],
  ['is not booked', 'soldOut', ['NotBookedElsewhere']],
] as const)(
  'a flight that %s after a change of country is reported on the new site',
  async (_, cases, ends) => {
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
    // The outcome is announced only after the traveller has closed the first message.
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
  },
);

test.each([
  ['the outcome is still unknown', 'NONE'],
  ['the outcome is being shown', 'SUCCESS'],
])(
  'a declined card is replaced only on the site of its booking if the country changes while %s',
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
    // The question is still open when the country changes again.
    const [, , buttons] = alert.mock.lastCall ?? [];
    await goTo('MX');
    buttons?.at(-1)?.onPress?.();
    expect([path(), told().at(-1)]).toEqual(['/', told()[1]]);
    await goTo('US');
    answer();
    expect(path()).toBe('/air/ccdpayment');

    // The same happens to a traveller who is on the card page when the country changes.
    await goTo('MX');
    expect([path(), told().at(-1)]).toEqual(['/', told()[1]]);
    expect(callsOf('book/book')).toHaveLength(1);

    // A booking that has received its new card does not ask for another one.
    await goTo('US');
    answer();
    await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
    await until(() => state().ccdUpdateCard.IsCcd);
    options.cases = '';
    await untilSettled(payWithCard());
    alert.mockClear();
    await goTo('MX');
    await goTo('US');
    expect([callsOf('updateCardDetails').length, told()]).toEqual([1, []]);
  },
);

test('changing the country while a new card is checked reports that a card is still needed', async () => {
  const { payWithCard, dispatch, callsOf, options } = await checkout('cardDeclined');
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => path() === '/air/ccdpayment');
  options.cases = 'noAnswer';
  await untilSettled(payWithCard());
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

test('a booking response that arrives on another site opens no page there', async () => {
  const { payWithCard, options } = await checkout();
  options.intercept = ({ path: asked }) => {
    if (asked.endsWith('/book')) updateSettings('portal', 'MX');
    return undefined;
  };
  await payWithCard();
  await pause();
  expect([path(), told()]).toEqual(['/', [texts().LastBookingNotKnownYet]]);
});

test.each([
  ['/air/book', null],
  // The host may set its site only after the app has started. The page that was open last time must then be restored.
  ['/', '/air/book?cid=1'],
])('a bag is not carried over to another site when the country changes on %s', async (page, route) => {
  const { state } = await checkout();
  const { selections } = bagKeys(state());
  airHistory.push(page);
  await saveInSessionStorage(selections, [{ TotalPrice: 30 }]);
  await globalThis.saveInLocalStorage('lastRoute', '/air/book?cid=1');
  await goTo('MX');
  expect(await getDataFromSessionStorage(selections)).toBeNull();
  expect(await globalThis.getDataFromLocalStorage('lastRoute')).toBe(route);
});
